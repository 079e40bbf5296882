/*
 * Lets staff upload sheets of sensor ranges and edit the list of status colours. An upload is
 * queued under the id that rangesId makes of its scope, and the progress check looks up a running
 * parse by that same id. Reading needs the view right, changes need the add right.
 */
import type { OptimumRangeMethods, RangesScope } from '../../../src/features/staff/optimum-ranges/backend'
import { isWhole } from '../../../src/features/staff/optimum-ranges/colours/strips'
import { isSoilMoisture, sensorProperties } from '../../../src/features/staff/optimum-ranges/sensorProperties'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import { propertySets, rangesId, runningParse, statusColours } from '../../world'
import type { Handlers } from '../handlers'

/**
 * 'DEFAULT' needs no property set; any other crop must have one. Soil moisture and names outside
 * sensorProperties are refused.
 */
const isKnown = ({ propertyIdentifier, cropIdentifier, cropPropertyId }: RangesScope) =>
  Object.hasOwn(sensorProperties, propertyIdentifier) &&
  !isSoilMoisture(propertyIdentifier) &&
  (cropIdentifier === 'DEFAULT' || !!propertySets.get(cropPropertyId))

export const optimumRangeFiles: Handlers<OptimumRangeMethods> = {
  checkOptimumRangeExcelParserInProgress(scope) {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return !!runningParse(rangesId(scope.propertyIdentifier, scope))
  },
  queueOptimumRangeExcelForParsing({ awsResponse, uploadInfo, ...scope }) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    if (!isKnown(scope)) this.fail(404, 'Unknown set of properties')
    queueSheet(this, 'ADD_INFORMATION_MANAGEMENT', {
      _id: rangesId(scope.propertyIdentifier, scope),
      stored: awsResponse,
      fileName: uploadInfo?.fileName,
      layout: layouts.ranges,
    })
  },
  setOptimumRangeExcelParserInProgress() {
    // Checks the right and stores nothing; the progress answer comes from runningParse.
    this.need('ADD_INFORMATION_MANAGEMENT')
  },

  getColourCodeList() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return statusColours.all()
  },
  getDistinctStatusList() {
    this.need('VIEW_INFORMATION_MANAGEMENT')
    return statusColours.all().map(({ key }) => key)
  },
  storeStatusColorCodes(colours) {
    this.need('ADD_INFORMATION_MANAGEMENT')
    // An empty list is refused, and this check precedes the removal, so a bad list leaves the old
    // colours in place.
    if (!colours.length || !colours.every(({ key, colour }) => !!key && isWhole({ key, colour: String(colour) })))
      this.fail(400, 'Please check the entries')
    for (const { _id } of statusColours.all()) statusColours.remove(_id)
    // The position keeps ids distinct when a key occurs twice, such as 0-WET and 1-WET.
    for (const [at, { key, colour }] of colours.entries())
      statusColours.insert({ _id: `${at}-${key}`, key: String(key), colour })
  },
}
