// @vitest-environment node
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { createAccounts } from '../../../src/backend/accounts'
import { createClient } from '../../../src/backend/client'
import { memoryStore } from '../../../src/backend/storage'
import { createDemoServer } from '../../server'
import { audits, world } from '../../world'

// The client is handed no socket class, so the global one has to be in place before anybody
// connects.
vi.stubGlobal('WebSocket', WebSocket)

const server = createDemoServer(() => {})
const ends: (() => void)[] = []
let port: number

beforeAll(async () => {
  // Port 0 lets the system choose a free one. It is known only once the server listens, hence the
  // wait before it is read.
  await once(server.listen(0), 'listening')
  port = (server.address() as AddressInfo).port
})
afterAll(() => {
  // Clients are stopped before the server, as open connections can keep it from closing.
  ends.forEach((end) => end())
  server.close()
})

/**
 * Goes the whole way over a real socket, so rights are checked as they are for the app. Each
 * caller has a client and a store of its own, which lets two people be signed in side by side.
 */
async function signInAs(mobile: string) {
  const client = createClient({ address: () => `ws://localhost:${port}/websocket`, pause: () => 20 })
  client.connect()
  ends.push(client.stop)
  await createAccounts(client, memoryStore(new Map()), 50).signIn(mobile, 'farm1234')
  return (method: string, ...args: unknown[]) => client.call(method, args)
}

const farm = 'farm-sahyadri'
const plot = 'plot-thompson'
/**
 * Crop and device are looked up in the world that the server in this process also works on, so the
 * calls below name things that really belong to the plot.
 */
const crop = world.plots.get(plot)!.activeCropId
const serial = world.devices.find(({ plotId }) => plotId === plot)[0]!.deviceSerialNo
/**
 * These values are well formed, so that a refusal below comes from who is asking and not from what
 * was sent.
 */
const depths = { primary: 8, secondary: 16 }
const drip = { emitterSpacing: 1, lateralSpacing: 1, emitterCount: 1, efficiency: 90, flowRate: 2 }
const soil = { identifier: 'KIRVO_SOIL_SANDY', soil: 'Sandy' }
const draft = { name: 'Terrace', plotSize: 2, sensorNodes: [], farmId: farm, cultivationType: 'OPEN_CULTIVATION' }

/** Takes a right that somebody who only looks at farms does not have. */
const guarded: [string, ...unknown[]][] = [
  ['updateFarmDetails', { _id: farm, name: 'Sahyadri', size: 18 }],
  ['deleteFarm', farm],
  ['updatePlotNameAndSize', { _id: plot, name: 'Thompson', plotSize: 3 }],
  ['deletePlot', plot],
  ['getSharedUserForPlot', plot],
  ['sharePlotWithUsers', plot, []],
  ['detachSensorNode', plot, serial],
  ['changePlotStatus', plot, false],
  ['toggleWeatherAPIForPlot', plot, { primary: 'apixu' }],
  ['updateRainFallThreshould', plot, 5],
  ['updateGDDValue', plot, '14', false],
  ['createNewPlot', draft],
  ['updatePlotNameAndSizeWhilePlotCreation', { ...draft, _id: plot }],
  ['saveUpdatedGDD', plot, crop, 1],
  ['updateTransplantationDate', crop, new Date()],
  ['updateSoilTypeOfPlot', plot, soil],
  ['updateCultivationTypeOfPlot', plot, 'OPEN_CULTIVATION'],
  ['updateCropV2IrrigationDripTimeForPlot', plot, 30],
  ['updateCropV2IrrigationDripDetailsForPlot', plot, drip],
  ['endSeasonWithGivenEndDate', plot, new Date()],
  ['saveTransplantationDate', { plotId: plot, transplantedOn: new Date() }],
  ['addDripDetailsToPlot', drip, plot],
  ['addNewCropToPlot', plot, 'Grape', { date: new Date(), crop: { cropIdentifier: 'KIRVO_CROP_GRAPE' } }],
  ['addV2NewCropToPlot', { _id: plot }, { propertyId: 'any' }],
  ['saveLocationOfPlot', plot, { latitude: 20.17, longnitude: 73.98 }],
  ['setSoilMoistureDepth', depths, plot, serial],
  ['updateSoilMoistureDepth', depths, plot, serial],
  ['setSoilTypeByPlotId', plot, { ...soil, type: soil.soil }],
  ['attachDeviceToCustomerPlotAndConvertCustomer', '200000123456789', plot],
]

/** Open to everybody of the customer to whom the plot belongs. */
const own: [string, ...unknown[]][] = [
  ['getPlotsInFarm', farm, 0],
  ['getNoDeviceActivePlotsByFarmId', farm],
  ['getPlotDetailsWithLocalization', plot],
  ['getSensorAttachedTodevices/v2', { _id: plot }, true],
  ['getPlotCropHistory', plot],
  ['getCropHistoryData', crop],
  ['getCurrentTotalGDD', plot, crop],
]

// The viewer belongs to the customer but lacks the rights, so each guarded call must end in 403.
// The neighbour is a stranger, for whom 404 will do as well. The lists hold deletions, and the
// viewer's reads at the end would fail if one of them had gone through.
it('lets nobody near the farms of others, and changes nothing for those who may only look', async () => {
  const [viewer, neighbour] = await Promise.all([signInAs('9000000010'), signInAs('9000000002')])
  for (const [method, ...args] of guarded) {
    // The method name is given as the message, so a failing run tells which call was let through.
    await expect(viewer(method, ...args), method).rejects.toMatchObject({ error: 403 })
    await expect(neighbour(method, ...args), method).rejects.toMatchObject({ error: expect.toSatisfy(isRefusal) })
  }
  for (const [method, ...args] of own) {
    await expect(neighbour(method, ...args), method).rejects.toMatchObject({ error: expect.toSatisfy(isRefusal) })
    // Has no expectation of its own: a refusal rejects, and that fails the test.
    await viewer(method, ...args)
  }
})
/**
 * Stands below the test that uses it, which works because the test body runs after the whole
 * module has been read.
 */
const isRefusal = (error: unknown) => error === 403 || error === 404

// Both ask for the same farm. The viewer gets an empty list and no error, while the grower finds
// one plot without a device.
it('offers a device only the plots that its owner may see', async () => {
  const viewer = await signInAs('9000000010')
  const grower = await signInAs('9000000001')
  const free = async (call: typeof viewer) => ((await call('getNoDeviceActivePlotsByFarmId', farm)) as unknown[]).length
  expect([await free(viewer), await free(grower)]).toEqual([0, 1])
})

it('notes who changed what, and how it was before', async () => {
  const grower = await signInAs('9000000001')
  await grower('updatePlotNameAndSize', { _id: plot, name: 'Old well', plotSize: 3.5 })
  // Takes the newest note, so nothing else may be noted between the rename and this line.
  const { customer, auditData, details } = audits.all().at(-1)!
  expect([customer, auditData.actor.name]).toEqual(['customer-patil', 'Asha Patil'])
  expect(auditData.object).toMatchObject({ id: plot, parent: { name: 'Sahyadri Vineyards' } })
  const oldValue = { name: expect.stringMatching(/^Thompson/) }
  // The size is sent along too, but the change must name the plot's name alone: toEqual would fail
  // on a further field with a value.
  expect(details).toEqual({ type: 'PLOT_EDIT_V2', changeVector: { oldValue, newValue: { name: 'Old well' } } })
})

it('names the soil in the language of whoever asks', async () => {
  const grower = await signInAs('9000000001')
  // The language is changed on the server first, and the calls that follow do not mention it. The
  // two methods place the soil differently, at the top and under plotDetails, but must give the
  // same word.
  await grower('changeLanguageOfuser', 'mr')
  const answers = [await grower('getPlotDetails', plot), await grower('getPlotDetailsWithLocalization', plot)]
  expect(answers).toMatchObject([{ soil: { type: 'रेताड पोयटा' } }, { plotDetails: { soil: { type: 'रेताड पोयटा' } } }])
})
