/*
 * Connects the irrigation file calls to the shared configuration steps. Irrigation and soil
 * moisture files go through the same functions and differ only in the kind they pass. The file of
 * texts has no scope: it is kept under one fixed id and talks to the sheet queue directly.
 */
import type { IrrigationFileMethods } from '../../../src/features/staff/first-framework/irrigation/backend'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import { fileInForce, IRRIGATION_TEXTS, runningParse } from '../../world'
import type { Handlers } from '../handlers'
import { configurationFile, configurationMark, queueConfiguration } from './configurations'

/**
 * Needed for uploading; looking at files takes VIEW_INFORMATION_MANAGEMENT instead.
 */
const RIGHT = 'UPDATE_IRRIGATION_FRAMEWORK'

export const irrigationFiles: Handlers<IrrigationFileMethods> = {
  checkSmartIrrigationConfigurationParserInProgress(of) {
    return configurationMark(this, 'irrigation', of)
  },
  getSmartIrrigationConfigurationForVariety(of) {
    return configurationFile(this, 'irrigation', of)
  },
  queueSmartIrrigationConfigurationForParsing(request) {
    queueConfiguration(this, RIGHT, 'irrigation', request)
  },
  // Stores nothing: the matching check call gets its answer from runningParse, so there is no flag
  // to set here.
  setSmartIrrigationConfigurationParserInProgress() {
    this.need(RIGHT)
  },

  checkSmartIrrigationConfigurationForSMParserInProgress(of) {
    return configurationMark(this, 'soil-moisture', of)
  },
  getSmartIrrigationConfigurationForSMForVariety(of) {
    return configurationFile(this, 'soil-moisture', of)
  },
  queueSmartIrrigationConfigurationForSMForParsing(request) {
    queueConfiguration(this, RIGHT, 'soil-moisture', request)
  },
  setSmartIrrigationConfigurationParserForSMInProgress() {
    this.need(RIGHT)
  },

  checkSmartIrrigationLocalizationParserInProgress() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const file = runningParse(IRRIGATION_TEXTS)
    // Without a running parse the empty value is returned as it is, which tells the page that
    // nothing is in progress.
    return file && { uploadInfo: { fileName: file.fileName } }
  },
  getSmartIrrigationLocalizationFile() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    const file = fileInForce(IRRIGATION_TEXTS)
    return file && { fileName: file.fileName, user: file.uploadedByName, email: file.email, signedURL: file.signedURL }
  },
  // Skips queueConfiguration because there is no set of properties to verify. The upload details
  // may be missing, in which case the file name is undefined.
  queueSmartIrrigationLocalizationForParsing({ awsResponse, uploadInfo }) {
    queueSheet(this, RIGHT, {
      _id: IRRIGATION_TEXTS,
      stored: awsResponse,
      fileName: uploadInfo?.fileName,
      layout: layouts.texts,
    })
  },
  setSmartIrrigationLocalizationParserInProgress() {
    this.need(RIGHT)
  },
}
