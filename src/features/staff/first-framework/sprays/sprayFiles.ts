import { call } from '@/backend'
import { keysAlone } from '@/features/staff/propertyKeys'
import { hasAccess } from '@/session'
import type { PendingSheet, SheetInForce, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { PageInfo } from '../backend'
import {
  requestOf,
  runningFile,
  type ConfigurationFile,
  type ConfigurationScope,
} from '../configurations/configurations'

const right = 'UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK'
export const mayChangeSprays = () => hasAccess(right)

const course = {
  endpoint: '/api/upload-smart-irrigation-configuration',
  right,
  check: async (scope) => runningFile(await call('checkSprayRecommendationExcelParserInProgress', scope)),
  queue: (sheet, scope) => call('queueSprayRecommendationExcelForParsing', requestOf(sheet, scope)),
  mark: (sheet, scope) => call('setSprayRecommendationExcelParserInProgress', requestOf(sheet, scope)),
} satisfies Partial<SpreadsheetKind<ConfigurationScope>>

/** The sprays of one set of properties. */
export const sprayFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  ...course,
  inForce: async (scope) => (mayChangeSprays() ? call('getSprayRecommendationExcelForVariety', scope) : undefined),
}

/** The sprays of a crop wherever no set has its own. */
export const defaultSprayFile: SpreadsheetKind<ConfigurationScope, ConfigurationFile> = {
  ...course,
  inForce: (scope) => call('getSprayRecommendationExcelForVariety', scope),
}

type RunningFile = PendingSheet & { uploadedOn?: Date }

/** The sprays of one customer. Without a choice the server refuses the file: it would be everybody's. */
export const customerSprayFile: SpreadsheetKind<PageInfo, SheetInForce, RunningFile, { customerId: string }> = {
  ...course,
  async check(scope) {
    const mark = await call('checkSprayRecommendationExcelParserInProgress', keysAlone(scope))
    return mark?.uploadInfo?.fileName ? mark.uploadInfo : undefined
  },
}
