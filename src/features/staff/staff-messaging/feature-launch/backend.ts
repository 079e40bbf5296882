import type { StoredFile } from '@/backend'
import type { FeatureContent } from '@/features/common/engagement'

export type AlertStatus = 'ACTIVE' | 'EXPIRED'

/** A list of customers that staff have sent as a file. */
export interface CustomerList {
  /** Made of the file by the server. */
  customerList: string[]
  fileUploadFileDetails: StoredFile
  fileName: string
}

export interface FeaturePromptData extends FeatureContent {
  /** What staff call it. */
  updateName?: string
  expiryDate?: Date
  cropMode?: 'ALL_CROPS' | 'SPECIFIC_CROPS'
  crops?: string[]
  customerMode?: 'CUSTOMER_TYPE' | 'CUSTOMER_CSV'
  customerTypes?: string[]
  customerCsvData?: CustomerList
  customerCategories?: string[]
  /** All of them have to be active on the customer's account. */
  entitlements?: string[]
}

/** Tells customers about a new feature of the app. */
export interface FeatureLaunchAlert {
  _id: string
  promptData: FeaturePromptData
}

export interface AlertFilter {
  types?: AlertStatus[]
  sortBy?: 'ASC' | 'DESC'
}

export interface FeatureLaunchMethods {
  /** Ten on a page, from 0. */
  getAllFeatureLaunchDiscoveryAlerts(page: number, filter: AlertFilter): FeatureLaunchAlert[]
  getFeatureLaunchDiscoveryAlert(id: string): FeatureLaunchAlert | undefined
  endFeatureLaunchDiscoveryAlert(id: string, now: Date): void
  /** The customers whom an uploaded file lists. */
  processCSVforAllFeatureLaunchDiscoveryAlerts(file: StoredFile): string[]
  /** Without an id it adds one; answers with its id. */
  updateFeatureLaunchDiscoveryAlert(id: string | undefined, data: FeaturePromptData): string
}

declare module '@/backend/call' {
  interface RemoteMethods extends FeatureLaunchMethods {}
}
