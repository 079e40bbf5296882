import type { StoredFile } from '@/backend'
import type { PropertyKeys } from '@/features/staff/propertyKeys'
import type { PendingSheet, SheetInForce, SheetToRead } from '@/ui/uploads/spreadsheets'
import type { PageInfo } from '../backend'

/** What a file is for: a set of properties with its names, or "DEFAULT" wherever it doesn't matter. */
export type ConfigurationScope = PropertyKeys & Partial<PageInfo>

export interface ConfigurationFile extends SheetInForce {
  /** The file came with a copied variety; `varietyName` is the one it was copied from. */
  clonedFrom?: string
  varietyName?: string
}

/** The file that is being read. */
export interface ConfigurationMark {
  smartIrrigationConfigInfo?: PendingSheet
}

export interface ConfigurationRequest {
  awsResponse: StoredFile
  uploadInfo: SheetToRead['uploadInfo'] &
    ConfigurationScope & {
      /** Absent in the files of one set. */
      isDefaultConfiguration?: true
      /** The file is for this customer alone. */
      customerId?: string
    }
}

export const requestOf = (
  { awsResponse, uploadInfo }: SheetToRead,
  scope: ConfigurationScope,
): ConfigurationRequest => ({
  awsResponse,
  uploadInfo: {
    ...scope,
    ...uploadInfo,
    ...(scope.varietyIdentifier === 'DEFAULT' && { isDefaultConfiguration: true }),
  },
})

export const runningFile = (mark?: ConfigurationMark | null | false) =>
  mark ? (mark.smartIrrigationConfigInfo ?? (true as const)) : undefined
