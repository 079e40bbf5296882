/*
 * Gives types to what each onboarding step saves and to the two backend methods that deal with it.
 * `OnboardingRecords` is the centre: `RecordKey` and `OnboardingData` are derived from it, so a
 * step added there reaches both. The module declaration at the end merges the methods into
 * `RemoteMethods`, the interface behind `call`.
 */
import type { Cultivation, NamedChoice, Point, SensorDepths, VarietyChoice } from '@/features/common/set-up-steps'
import type { Screen } from './screens'

export interface PersonalDetails {
  name: string
  email: string
  country: string
  state: string
  district: string
  town: string
  pincode?: string
  totalLandSize?: number
  whatsappConsent: boolean
  markettingChannelName?: string
  markettingChannelSubCategoryName?: string
}

export interface FarmDetails {
  farmName: string
  /** Acres. */
  farmSize: number
  farmAddress: string
  farmAddressLine?: string
}

export interface PlotDetails {
  plotName: string
  plotSizeUnit: 'Acres'
  /** As typed. */
  plotSize: string
  cultivationType: Cultivation
}

/** What each step leaves behind. */
export interface OnboardingRecords {
  'onboarding-started': { onboardingStarted: true }
  'details-form': PersonalDetails
  'farm-form': FarmDetails
  'plot-form': PlotDetails
  'location-form': { lat: Point['lat']; long: Point['lng'] }
  'device-addition': { deviceId: string }
  'moisture-depth': SensorDepths
  'soil-form': { identifier?: string; soil?: string; skipDeviceAttachment: boolean }
  'crop-form': { cropIdentifier: string; cropName: string }
  'variety-form': VarietyChoice & { isOnlySingleVarietyAvailableForSelectedCrop?: true }
  'crop-growing-details-form': { date: Date; transplantedOn?: Date; season?: NamedChoice; age?: NamedChoice }
  /**
   * Like "onboarding-started", this key is no `Screen`, so the wizard can't pass it to `save` and
   * hands it to `send` with a screen of its own choice.
   */
  params: { onboardingFinished: true }
}
export type RecordKey = keyof OnboardingRecords

/** The profile's `onboardingData`. */
export type OnboardingData = Partial<Omit<OnboardingRecords, 'details-form'>> & {
  'details-form'?: Partial<PersonalDetails>
  /** The step saved last. */
  lastSavedState?: Screen
}

/**
 * The types here don't tie `record` to `key`: a farm record under "plot-form" would compile. The
 * generic `send` in the wizard is what pairs them.
 */
export interface OnboardingMethods {
  showCustomerMarketingDetailsForUser(): boolean
  /** Saving "params" ends the onboarding and answers with the plot made from the records. */
  updateOnboardingData(
    record: OnboardingRecords[RecordKey] | null,
    key: RecordKey,
    step: Screen,
    customerType?: string,
  ): { plotId?: string } | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends OnboardingMethods {}
}
