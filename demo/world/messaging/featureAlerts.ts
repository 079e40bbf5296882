/*
 * Stores the prompts that present new features and picks those a user should get. Samples are
 * written with an expiry in days from now and defaults that each can override; their creation
 * dates are added when the table is filled. A prompt reaches a user while it has not expired and
 * if the customer passes its filters, its customer list and its entitlements. Who has already seen
 * it is kept on the row but does not affect that choice.
 */
import type { User } from '../../../src/backend/records'
import type { FeaturePromptData } from '../../../src/features/staff/staff-messaging/feature-launch/backend'
import { ago, DAY, newestFirst } from '../clock'
import { customers } from '../people/customers'
import { Table } from '../table'
import { isMeant } from './targeting'

interface FeatureAlertRow {
  _id: string
  createdOn: Date
  promptData: FeaturePromptData
  /** Ids of the users who have seen it. */
  visitedBy: string[]
}

/**
 * Counted from 0 when used below: `steps[4]` shows step 5, and `at === 1` makes step 2 the
 * clickable one.
 */
const steps = [1, 2, 3, 4, 5, 6].map((step) => ({ image: `/feature-launch/step-${step}.svg` }))
/**
 * `endsIn` counts days from now: 21 expires in three weeks, while -3 expired three days ago.
 */
const sample = (
  name: string,
  picture: string,
  endsIn: number,
  about: Partial<FeaturePromptData> & { visitedBy?: string[] },
): Omit<FeatureAlertRow, 'createdOn'> => {
  // `visitedBy` belongs to the row, so it is taken out before the rest is spread over the defaults
  // of the prompt.
  const { visitedBy = [], ...data } = about
  return {
    _id: `alert-${name}`,
    visitedBy,
    promptData: {
      bannerImage: `/feature-launch/banner-${picture}.svg`,
      images: [{ image: `/feature-launch/detail-${picture}.svg` }],
      expiryDate: ago(-endsIn * DAY),
      cropMode: 'ALL_CROPS',
      customerCategories: ['RETAIL_CUSTOMER'],
      entitlements: ['ENABLE_DASHBOARD'],
      ...data,
    },
  }
}

/**
 * Names customers by id; isFor reads this list just when the mode is 'CUSTOMER_CSV'.
 */
const only = (...customerList: string[]): Partial<FeaturePromptData> => ({
  customerMode: 'CUSTOMER_CSV',
  customerCsvData: {
    customerList,
    fileUploadFileDetails: { Location: '/sample-lists/customers.csv' },
    fileName: 'new-feature-customers.csv',
  },
})
const sampleReader = only('customer-features')
/**
 * The other way to choose customers: by type, with no list of ids.
 */
const types = (...customerTypes: string[]): Partial<FeaturePromptData> => ({
  customerMode: 'CUSTOMER_TYPE',
  customerTypes,
})

/** The newest first. Those that live are for one sample customer alone, or they would greet everybody. */
const samples = [
  sample('satellite', 'satellite', 21, {
    updateName: 'Satellite view, June release',
    bannerTitle: 'See from above where your crop needs you',
    images: steps.map((step, at) => (at === 1 ? { ...step, isClickable: true, link: '/dashboard' } : step)),
    ...sampleReader,
  }),
  sample('irrigation', 'irrigation', 12, {
    updateName: 'Smart irrigation for drip lines',
    bannerTitle: 'Water at the right hour',
    images: [
      {
        image: '/feature-launch/detail-irrigation.svg',
        isClickable: true,
        link: 'https://my.farm.example/alarmdashboard',
      },
      steps[4]!,
    ],
    visitedBy: ['user-9000000072'],
    ...sampleReader,
  }),
  sample('prices', 'prices', 5, {
    updateName: 'Market prices of your district',
    bannerTitle: 'Know the price before you drive to the market',
    images: [],
    visitedBy: ['user-9000000072'],
    ...sampleReader,
  }),
  sample('chilling', 'chilling', 40, {
    updateName: 'Chilling hours for apples',
    bannerTitle: 'Has your orchard slept long enough?',
    cropMode: 'SPECIFIC_CROPS',
    crops: ['KIRVO_CROP_APPLE'],
    ...sampleReader,
  }),
  sample('planner', 'planner', -3, {
    updateName: 'Crop planner, second generation',
    bannerTitle: 'A plan for every week of your season',
    ...types('TRIAL', 'PAID'),
  }),
  sample('planner-grape', 'planner', -30, {
    updateName: 'Crop planner for grapes',
    bannerTitle: 'Your vines have a plan now',
    cropMode: 'SPECIFIC_CROPS',
    crops: ['KIRVO_CROP_GRAPE'],
    ...types('PAID'),
  }),
  ...['Farm expenses', 'Scouting photos', 'Shared plots', 'Wind warnings', 'Soil sensors', 'First weather station'].map(
    (updateName, at) =>
      sample(`earlier-${at + 1}`, ['prices', 'satellite', 'planner', 'chilling'][at % 4]!, -60 - 45 * at, {
        updateName,
        bannerTitle: `New: ${updateName.toLowerCase()}`,
        ...types('DEMO', 'TRIAL', 'PAID'),
      }),
  ),
]

/**
 * The order of the samples sets their age: the first is 2 days old, the second 42, the twelfth
 * 442. Moving a sample therefore changes its date too.
 */
export const featureAlerts = new Table<FeatureAlertRow>('featureAlerts', () =>
  samples.map((alert, at) => ({ ...alert, createdOn: ago((2 + at * 40) * DAY) })),
)

/**
 * Without an expiry date an alert is not live at all.
 */
export const isLive = ({ promptData: { expiryDate } }: FeatureAlertRow) => !!expiryDate && expiryDate > new Date()

function isFor(user: User, data: FeaturePromptData) {
  // The customer decides, not the single user: all users of one customer get the same answer.
  const customer = customers.get(user.customer)
  const { cropMode, crops = [], customerMode, customerTypes = [], customerCategories = [] } = data
  // Crops and types count just in the mode that uses them, so a list left over from another mode
  // narrows nothing.
  const customerFilters = {
    category: customerCategories,
    ...(cropMode === 'SPECIFIC_CROPS' && { crops }),
    ...(customerMode === 'CUSTOMER_TYPE' && { type: customerTypes }),
  }
  // Each condition has to hold. The list of ids comes on top of the filters, so a listed customer
  // still needs the right category and, where asked, the right crop. The customer must own each
  // entitlement named: an empty list asks for none, but a missing one lets nobody through.
  return (
    !!customer &&
    isMeant(customer, { customerFilters }) &&
    (customerMode !== 'CUSTOMER_CSV' || isMeant(customer, { ids: data.customerCsvData?.customerList })) &&
    !!data.entitlements?.every((name) => customer.entitlements?.some((own) => own === name))
  )
}

/** What is new in the app for somebody, the newest first. */
export const liveAlertsFor = (user: User) =>
  newestFirst(
    featureAlerts.find((alert) => isLive(alert) && isFor(user, alert.promptData)),
    ({ createdOn }) => createdOn,
  )
