import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { RemoteError, type User } from '@/backend'
import type { OnboardingData } from './backend'
import { takeBack } from '@/ui/overlays/backStack'
import { useWizard } from './useWizard'

const call = vi.hoisted(() => vi.fn())
const account = vi.hoisted(() => ({ user: {} as { value?: User } }))
vi.mock('@/backend', async (original) => ({ ...(await original<typeof import('@/backend')>()), call }))
vi.mock('@/session', async (original) => ({ ...(await original<typeof import('@/session')>()), user: account.user }))

const SOIL = { identifier: 'KIRVO_SOIL_SILT', soil: 'Silt' }
const FARM = { farmName: 'Kale', farmSize: 4, farmAddress: 'Niphad 12' }
const ROYAL = { varietyIdentifier: 'ROYAL', varietyName: 'Royal' }

function open(onboardingData?: OnboardingData, user_role = 'CUSTOMER_ADMIN') {
  account.user.value = {
    _id: 'a',
    username: '9',
    user_role,
    profile: { onboardingData: onboardingData as Record<string, unknown> },
  }
  return effectScope().run(useWizard)!
}
const saved = (key: string) =>
  call.mock.calls.filter(([method, , savedAs]) => method === 'updateOnboardingData' && savedAs === key)

beforeEach(() => void call.mockReset().mockResolvedValue(undefined))

it('sends a press once, and keeps the step and its entries when the save fails', async () => {
  const wizard = open({ lastSavedState: 'details-form' })
  await wizard.start()
  expect(wizard.screen.value).toBe('farm-form')
  call.mockRejectedValueOnce(new RemoteError(500, 'Busy'))
  void wizard.saveFarm(FARM)
  await wizard.saveFarm(FARM)
  await flushPromises()
  expect(saved('farm-form')).toHaveLength(1)
  expect([wizard.screen.value, wizard.records['farm-form'], wizard.busy.value]).toEqual(['farm-form', FARM, false])

  call.mockRejectedValueOnce(new RemoteError('ERROR_NO_COUNTRY_FOUND', 'input_validation_select_country'))
  await wizard.saveFarm(FARM)
  expect(wizard.screen.value).toBe('details-form')
})

it('attaches the device of somebody who declined first and has one after all', async () => {
  const wizard = open({ lastSavedState: 'plot-form' })
  await wizard.start()
  wizard.answerOptIn(false)
  await wizard.saveSoil(SOIL)
  takeBack()
  takeBack()
  expect(wizard.screen.value).toBe('device-addition-flow')
  wizard.answerOptIn(true)
  wizard.deviceReady()
  await wizard.saveLocation({ lat: 20, lng: 74 })
  await wizard.saveDevice('123')
  await wizard.saveDepths({ primary: 6, secondary: 12 })
  await wizard.saveSoil(SOIL)
  expect(saved('soil-form').map(([, record]) => record.skipDeviceAttachment)).toEqual([true, false])
  expect(saved('location-form')[0]![1]).toEqual({ lat: 20, long: 74 })
})

it('asks a worker who comes back for no farm', async () => {
  const wizard = open({ lastSavedState: 'details-form' }, 'FARM_VIEWER')
  await wizard.start()
  expect(wizard.screen.value).toBe('congratulations-screen')
})

it.each<[string, OnboardingData, string]>([
  [
    'the only variety is the one of the crop before',
    { lastSavedState: 'crop-form', 'crop-form': { cropIdentifier: 'GRAPE', cropName: 'Grape' } },
    'variety-form',
  ],
  [
    'the crop has just this variety',
    { lastSavedState: 'crop-form', 'crop-form': { cropIdentifier: 'APPLE', cropName: 'Apple' } },
    'crop-growing-details-form',
  ],
  ['the crop itself is missing', { lastSavedState: 'crop-form' }, 'crop-form'],
  [
    'the variety is missing',
    {
      lastSavedState: 'variety-form',
      'crop-form': { cropIdentifier: 'GRAPE', cropName: 'Grape' },
      'variety-form': undefined,
    },
    'variety-form',
  ],
  ['all is saved', { lastSavedState: 'congratulations-screen' }, 'congratulations-screen'],
  ['the last step is unknown', { lastSavedState: 'gone' as never }, 'details-form'],
])('goes on at the right place when %s', async (_, data, screen) => {
  const varieties: Record<string, string[]> = { APPLE: ['ROYAL'], GRAPE: ['SONAKA', 'ROYAL'] }
  call.mockImplementation(async (method: string, crop: string) =>
    method === 'getCropVarieties' ? varieties[crop]!.map((identifier) => ({ identifier })) : undefined,
  )
  const wizard = open({ 'variety-form': { ...ROYAL, isOnlySingleVarietyAvailableForSelectedCrop: true }, ...data })
  await wizard.start()
  expect(wizard.screen.value).toBe(screen)
})
