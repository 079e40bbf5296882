/*
 * Writes the activity diaries of two customers. Small helpers each build one part of an activity,
 * such as labour, machines, a sale or goods out of the store, with its total cost already worked
 * out; the lists of work spread these parts into entries. A last function turns each entry into a
 * full record and hands it to recordActivity. It runs on import and looks up customers, plots,
 * crops and lots, so those samples must be loaded first.
 */
import type {
  ActivityRecord,
  FuelExpenseDetails,
  LabourDetails,
  MachineDetails,
  NamedCost,
  OtherExpenseDetails,
  UsedItem,
  UsedStock,
} from '../../../src/backend/records'
import { measurementTypeOf, type StockUnit } from '../../../src/format/stockUnits'
import { dayNumber, dayStart } from '../clock'
import { crops } from '../crops/crops'
import { plots } from '../land/plots'
import { customers } from '../people/customers'
import { recordActivity } from '../diary/activities'
import { lotRecord, lots } from '../store/lots'

/**
 * An activity as it is written in the lists below: only the type and the age are required. The age
 * and the plots are taken out before the rest is spread into the record, where they become
 * activityDate, plotId and plotIds.
 */
type Work = Pick<ActivityRecord, 'type'> &
  Partial<ActivityRecord> & {
    /**
     * Whole days back from today, so 0 is today.
     */
    daysAgo: number
    /** None for what concerns the whole farm. */
    on?: string[]
  }

/**
 * Gives the start of a day, not the present time minus some hours. A negative count lies ahead:
 * dayAgo(-40) is forty days from now, as the estimated harvest dates use it.
 */
const dayAgo = (days: number) => dayStart(dayNumber(Date.now()) - days)

/**
 * The cost is for one worker and is multiplied: workers(9, 420) gives a total of 3780. The number
 * is stored as a string.
 */
const workers = (number: number, cost: number): { labourDetails: LabourDetails } => ({
  labourDetails: { isAdvanced: false, labours: [{ number: String(number), cost }], totalCost: number * cost },
})

/**
 * An empty list gives 0.
 */
const sum = (costs: { cost: number }[]) => costs.reduce((all, { cost }) => all + cost, 0)

/**
 * Here each cost is the whole amount for that name and is only added up, never multiplied: 5280,
 * 440 and 440 give 6160.
 */
const namedWorkers = (labours: NamedCost[]): { labourDetails: LabourDetails } => ({
  labourDetails: { isAdvanced: true, labours, totalCost: sum(labours) },
})

/**
 * A single machine is also stored as a list of one, and its cost is the amount paid, not a rate.
 */
const machines = (...list: NamedCost[]): { machineDetails: MachineDetails } => ({
  machineDetails: { isAdvanced: true, machines: list, totalCost: sum(list) },
})

const other = (...otherExpenses: NamedCost[]): { otherExpenseDetails: OtherExpenseDetails } => ({
  otherExpenseDetails: { otherExpenses, totalCost: sum(otherExpenses) },
})

const fuel = (totalCost: number): { fuelExpenseDetails: FuelExpenseDetails } => ({ fuelExpenseDetails: { totalCost } })

/**
 * Keeps two decimals, so 10.126 becomes 10.13.
 */
const rounded = (amount: number) => Math.round(100 * amount) / 100

/** An item out of the store, from its lots one after the other. */
function fromStore(name: string, unit: StockUnit, draws: [lotId: string, quantity: number][]): UsedStock {
  // The price comes from the lot itself, for the unit asked for, so two lots of one item can cost
  // different amounts. The unit must be one that the lot has a price for; otherwise the cost
  // becomes NaN. Each draw is rounded by itself, so the total below is the sum of the amounts
  // stored per lot.
  const all = draws.map(([stockId, quantity]) => {
    const { itemId } = lots.get(stockId)!
    return { itemId, stockId, quantity, unit, cost: rounded(lotRecord(lots.get(stockId)!).price[unit]! * quantity) }
  })
  // The item id is that of the first draw, so there must be at least one draw and all lots must
  // belong to the same item. Draws of 50 and 12 give a quantity of 62 with two entries in
  // stocksInvolved, from which the item id is left out.
  return {
    name,
    measurement: measurementTypeOf(unit),
    itemId: all[0]!.itemId,
    quantity: all.reduce((sum, { quantity }) => sum + quantity, 0),
    unit,
    stocksInvolved: all.map(({ itemId: _itemId, ...draw }) => draw),
    cost: sum(all),
  }
}

/**
 * The selling price is gross: 31 quintals at 4150 give 128650, and an agent fee of 5200 stands
 * beside it without being subtracted. Quantity and price share one unit here, so no conversion is
 * needed.
 */
const sale = (quantity: number, price: number, fees: Partial<ActivityRecord> = {}): Partial<ActivityRecord> => ({
  soldQuantity: { quantity, unit: 'QUINTAL' },
  sellingPriceBreakdown: { price, unit: 'QUINTAL' },
  sellingPrice: quantity * price,
  ...fees,
})

/**
 * Takes items from the store and items bought elsewhere alike, since only their cost is added up.
 */
const fertilizers = (...used: UsedItem[]): Partial<ActivityRecord> => ({
  fertilizerDetails: { fertilizers: used, totalCost: sum(used) },
})
const sprays = (...used: UsedItem[]): Partial<ActivityRecord> => ({
  sprayDetails: { sprays: used, totalCost: sum(used) },
})

const thompson = ['plot-thompson']
/**
 * Several entries share this array, and it is passed on as plotIds without a copy, so it must not
 * be changed in place. The first plot also becomes the plotId of the record.
 */
const vineyard = ['plot-thompson', 'plot-sonaka']

/** Days since the crop now on the plot came there, or was pruned. */
const seasonLength = (plotId: string) =>
  dayNumber(Date.now()) - dayNumber(crops.get(plots.get(plotId)!.activeCropId)!.createdOn)

/** What is divided by size between plots of 3.5 and 2 acres is a multiple of 11, so that each gets whole rupees. */
const patil = (): Work[] => {
  // Ages are counted from the start of the crop, so the entries stay in the right season as time
  // passes: season is the day of the pruning, season + 48 lies before it in the last season, and
  // season - 3 is three days after it. As for the division by size, the 6160 for labour splits
  // into 3920 for 3.5 acres and 2240 for 2 acres.
  const season = seasonLength('plot-thompson')
  const tomatoes = seasonLength('plot-seven')
  return [
    { type: 'PLOUGHING', daysAgo: season + 163, on: thompson, ...machines({ name: 'Tractor, rented', cost: 2800 }) },
    { type: 'PRUNING', daysAgo: season + 160, on: thompson, ...workers(9, 420) },
    { type: 'IRRIGATION', daysAgo: season + 110, on: thompson, waterCost: 640, irrigationDuration: { hour: 4 } },
    { type: 'HARVEST', daysAgo: season + 48, on: thompson, harvestQuantity: 31, harvestUnit: 'QUINTAL', ...workers(12, 400) }, // prettier-ignore
    { type: 'CROP_SALE', daysAgo: season + 45, on: thompson, ...sale(31, 4150, { agentFee: 5200 }) },

    { type: 'PRUNING', daysAgo: season, on: thompson, ...workers(5, 440) },
    { type: 'MULCHING', daysAgo: 22, on: vineyard, mulchCost: 5400, ...workers(4, 400) },
    {
      type: 'MACHINE_PURCHASE',
      daysAgo: 33,
      on: thompson,
      machinePurchasedName: 'Drip filter',
      machinePurchasedCost: 3250,
    },
    { type: 'WEEDING', daysAgo: 27, on: thompson, ...workers(6, 380), ...fuel(120) },
    {
      type: 'FERTIGATION',
      daysAgo: 20,
      on: vineyard,
      fertigationDuration: { hour: 1, minutes: 15 },
      ...fertilizers(
        fromStore('Urea', 'KILO_GRAM', [
          ['item-patil-urea-lot-1', 50],
          ['item-patil-urea-lot-2', 12],
        ]),
      ),
    },
    {
      type: 'FERTIGATION',
      daysAgo: 18,
      on: thompson,
      fertigationDuration: { minutes: 45 },
      ...fertilizers(fromStore('Potassium humate', 'LITRE', [['item-patil-potassium-humate-lot-2', 4]]), {
        name: 'Seaweed extract, from the neighbour',
        cost: 420,
        quantity: 1.5,
        unit: 'LITRE',
        measurement: { standard: 'SI', type: 'VOLUME' },
        isNew: true,
      }),
    },
    {
      type: 'SPRAY',
      daysAgo: 14,
      on: thompson,
      ...sprays(
        fromStore('Neem oil', 'LITRE', [['item-patil-neem-oil-lot-1', 2]]),
        fromStore('Wettable sulphur', 'GRAM', [['item-patil-wettable-sulphur-lot-1', 750]]),
      ),
      ...workers(2, 450),
    },
    {
      type: 'SCOUTING',
      daysAgo: 12,
      on: thompson,
      observations: [
        {
          observation: 'Yellow spots on the lower leaves of the first three rows, none on the berries.',
          attachments: ['/activity-samples/leaf-spots.png', '/activity-samples/first-rows.png'],
        },
      ],
      ...other({ name: 'Hand lens', cost: 90 }),
    },
    {
      type: 'HARVEST',
      daysAgo: season + 42,
      on: vineyard,
      costDivision: 'PLOT_SIZE',
      harvestQuantity: 42.5,
      harvestUnit: 'QUINTAL',
      ...namedWorkers([
        { name: 'Ramesh and his group', cost: 5280 },
        { name: 'Savitri', cost: 440 },
        { name: 'Kiran', cost: 440 },
      ]),
      ...machines({ name: 'Tractor with trailer', cost: 1760 }),
      ...fuel(990),
    },
    {
      type: 'CROP_SALE',
      daysAgo: season + 41,
      on: vineyard,
      costDivision: 'PLOT_SIZE',
      ...sale(40, 4290, { agentFee: 6820, transportationCharges: 3520 }),
    },
    { type: 'NEW_ACTIVITY', daysAgo: season - 3, on: thompson, transactionType: 'REVENUE', incomeName: 'Cuttings sold to the nursery', incomeAmount: 2600 }, // prettier-ignore
    {
      type: 'NEW_ACTIVITY',
      daysAgo: 5,
      on: thompson,
      ...other({ name: 'Bird nets mended', cost: 1150 }),
      ...workers(2, 400),
    },
    { type: 'IRRIGATION', daysAgo: 2, on: thompson, waterQuantity: 18, waterCost: 120, irrigationDuration: { hour: 2, minutes: 30 } }, // prettier-ignore
    { type: 'PLOUGHING', daysAgo: 0, on: thompson, ...machines({ name: 'Power tiller', cost: 900 }), ...fuel(260) },

    { type: 'SEED_PURCHASE', daysAgo: tomatoes - 1, on: ['plot-seven'], crop: 'KIRVO_CROP_TOMATO', variety: 'Abhinav', seedQuantity: 120, seedQuantityUnit: 'GRAM', seedTotalCost: 4300, expectedYield: 25, expectedYieldUnit: 'TON_PER_ACRE' }, // prettier-ignore
    {
      type: 'SOWING',
      daysAgo: tomatoes - 2,
      on: ['plot-seven'],
      estimatedHarvestDate: dayAgo(-40),
      ...workers(5, 380),
    },
    { type: 'TRANSPLANTATION', daysAgo: 24, on: ['plot-seven'], estimatedHarvestDate: dayAgo(-45), ...workers(7, 380) },
    { type: 'NURSERY_PURCHASE', daysAgo: 25, on: ['plot-seven'], crop: 'KIRVO_CROP_TOMATO', variety: 'Arka Rakshak', seedTotalCost: 1850, ...other({ name: 'Crates, returned', cost: 60 }) }, // prettier-ignore
    { type: 'HARVEST', daysAgo: 4, on: ['plot-onion'], harvestQuantity: 3.2, harvestUnit: 'TON' },
    {
      type: 'CROP_SALE',
      daysAgo: 3,
      on: ['plot-onion'],
      ...sale(30, 1650, { agentFee: 2400, transportationCharges: 1100 }),
    },
    { type: 'PRUNING', daysAgo: seasonLength('plot-sonaka'), on: ['plot-sonaka'], ...workers(3, 440) },

    { type: 'MACHINE_PURCHASE', daysAgo: 70, machinePurchasedName: 'Battery sprayer', machinePurchasedCost: 6400 },
    { type: 'MACHINE_PURCHASE', daysAgo: 15, machinePurchasedName: 'Brush cutter', machinePurchasedCost: 11800 },
    { type: 'MACHINE_PURCHASE', daysAgo: 15, machinePurchasedName: 'Chaff cutter', machinePurchasedCost: 18500 },
  ]
}

/**
 * The sale is written out by hand because the sale helper fixes both units to quintals. Here the
 * quantity is in tons and the price per pound: 1.5 tons at 2000 pounds each and 1.4 a pound give
 * 4200. The potash likewise carries its own cost, as it names no lot from which a price could be
 * taken.
 */
const dsouza = (): Work[] => [
  { type: 'WEEDING', daysAgo: 11, on: ['plot-mango'], ...workers(3, 18) },
  {
    type: 'CROP_SALE',
    daysAgo: seasonLength('plot-mango') + 41,
    on: ['plot-mango'],
    soldQuantity: { quantity: 1.5, unit: 'TON' },
    sellingPriceBreakdown: { price: 1.4, unit: 'LBS' },
    sellingPrice: 4200,
    transportationCharges: 160,
  },
  { type: 'MACHINE_PURCHASE', daysAgo: 20, machinePurchasedName: 'Pole pruner', machinePurchasedCost: 85 },
  // Entries did not always name the lots that they drew on.
  {
    type: 'FERTIGATION',
    daysAgo: 62,
    on: ['plot-mango'],
    fertigationDuration: { minutes: 40 },
    ...fertilizers({
      name: 'Potash',
      measurement: 'WEIGHT',
      itemId: 'item-dsouza-potash',
      quantity: 6,
      unit: 'LBS',
      cost: 9,
      stocksInvolved: [],
    }),
  },
]

/** What a grower has written down so far. */
function diary(customer: string, creator: string, work: Work[]) {
  // The customer must be registered already. One without settings for other countries yields two
  // undefined values, and then the record gets neither key.
  const { currencyType, measurementStandard } = customers.get(customer)!.internationalization ?? {}
  // Ids count from 1 in list order, as in activity-dsouza-1, so an entry put in the middle
  // renumbers all that follow. The details are spread last so that an entry can replace the
  // defaults: a NEW_ACTIVITY can be REVENUE, and a cost can be divided by PLOT_SIZE. Without
  // plots, the plotId is DIRECT, plotIds is empty and the entry is marked as farm level.
  for (const [index, { daysAgo, on = [], type, ...details }] of work.entries()) {
    const _id = `activity-${customer.replace('customer-', '')}-${index + 1}`
    recordActivity(
      { _id, customer, creator },
      {
        type,
        activityDate: dayAgo(daysAgo),
        transactionType: type === 'CROP_SALE' ? 'REVENUE' : 'EXPENSE',
        plotId: on[0] ?? 'DIRECT',
        plotIds: on,
        costDivision: 'EQUALLY',
        ...(currencyType && { currency: currencyType }),
        ...(measurementStandard && { measurementStandard }),
        version: 2,
        ...(!on.length && { farmLevelActivity: true }),
        ...details,
      },
    )
  }
}

// The lists are built only now, when the lengths of the seasons can be read. The creator is the
// user id of a person of that customer, made of user- and the mobile number.
diary('customer-patil', 'user-9000000001', patil())
diary('customer-dsouza', 'user-9000000007', dsouza())
