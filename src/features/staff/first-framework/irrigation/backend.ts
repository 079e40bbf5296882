/*
 * Types the remote calls behind three kinds of irrigation spreadsheet: the configuration of a
 * variety, its counterpart for soil moisture, and the one sheet of texts. Each kind has the same
 * four calls: look for a running parser, fetch the file in force, queue a stored upload for
 * parsing, and mark the parser as running. The declaration at the end merges them into the remote
 * methods of the call module.
 */
import type { SheetToRead } from '@/ui/uploads/spreadsheets'
import type {
  ConfigurationFile,
  ConfigurationMark,
  ConfigurationRequest,
  ConfigurationScope,
} from '../configurations/configurations'

export interface IrrigationTextsFile {
  fileName: string
  /** Name of who uploaded it. */
  user: string
  email: string
  signedURL: string
}

export interface IrrigationFileMethods {
  checkSmartIrrigationConfigurationParserInProgress(of: ConfigurationScope): ConfigurationMark | undefined
  getSmartIrrigationConfigurationForVariety(of: ConfigurationScope): ConfigurationFile | undefined
  queueSmartIrrigationConfigurationForParsing(request: ConfigurationRequest): unknown
  setSmartIrrigationConfigurationParserInProgress(request: ConfigurationRequest): unknown

  checkSmartIrrigationConfigurationForSMParserInProgress(of: ConfigurationScope): ConfigurationMark | undefined
  getSmartIrrigationConfigurationForSMForVariety(of: ConfigurationScope): ConfigurationFile | undefined
  queueSmartIrrigationConfigurationForSMForParsing(request: ConfigurationRequest): unknown
  setSmartIrrigationConfigurationParserForSMInProgress(request: ConfigurationRequest): unknown

  /**
   * The texts have no scope, as they are not kept per variety. A mark may lack its uploadInfo, so
   * its presence alone tells that a file is being read.
   */
  checkSmartIrrigationLocalizationParserInProgress(): { uploadInfo?: { fileName?: string } } | undefined
  getSmartIrrigationLocalizationFile(): IrrigationTextsFile | undefined
  queueSmartIrrigationLocalizationForParsing(request: SheetToRead): unknown
  setSmartIrrigationLocalizationParserInProgress(request: SheetToRead): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends IrrigationFileMethods {}
}
