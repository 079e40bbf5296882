/*
 * Shared steps behind the irrigation, soil moisture and spray files: reading the file in force,
 * reporting the one being parsed, and queueing a new one. A file's id is made from its kind and
 * its scope by configurationId, and using that same id in all three steps is what ties them
 * together.
 */
import type { Right } from '../../../src/backend/records'
import type {
  ConfigurationFile,
  ConfigurationRequest,
  ConfigurationScope,
} from '../../../src/features/staff/first-framework/configurations/configurations'
import type { Caller } from '../../protocol/caller'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import { configurationId, cropKind, fileInForce, propertySetOf, runningParse, type KnowledgeFile } from '../../world'

/**
 * Taken from configurationId's own parameter, so the two cannot drift apart.
 */
type Kind = Parameters<typeof configurationId>[0]

export function configurationFile(caller: Caller, kind: Kind, of: ConfigurationScope): ConfigurationFile | undefined {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  const file: (KnowledgeFile & ConfigurationFile) | undefined = fileInForce(configurationId(kind, of))
  if (!file) return undefined
  const { fileName, uploadedByName, email, signedURL, clonedFrom, varietyName } = file
  // The variety's name is added only for a file copied from another variety, to tell where it came
  // from.
  return { fileName, uploadedByName, email, signedURL, ...(clonedFrom && { clonedFrom, varietyName }) }
}

/** Pages look for the file that is being read under either name. */
export function configurationMark(caller: Caller, kind: Kind, of: ConfigurationScope) {
  caller.need('VIEW_INFORMATION_MANAGEMENT')
  const file = runningParse(configurationId(kind, of))
  if (!file) return undefined
  const { fileName, uploadedOn } = file
  return { smartIrrigationConfigInfo: { fileName }, uploadInfo: { fileName, uploadedOn } }
}

/** Files are for sets that exist, for a crop or for all of them. */
function isKnown(of: ConfigurationScope) {
  const { cropIdentifier, varietyIdentifier, seasonId, ageId, climaticZoneId } = of
  // With the other four keys on DEFAULT, the crop must be known or DEFAULT itself. A mixture, such
  // as a real variety with a default season, has to exist as a property set.
  if ([varietyIdentifier, seasonId, ageId, climaticZoneId].every((id) => id === 'DEFAULT'))
    return cropIdentifier === 'DEFAULT' || !!cropKind(cropIdentifier)
  return !!propertySetOf(of)
}

export function queueConfiguration(
  caller: Caller,
  right: Right,
  kind: Kind,
  { awsResponse, uploadInfo }: ConfigurationRequest,
  done?: (file: KnowledgeFile) => void,
) {
  caller.need(right)
  if (!isKnown(uploadInfo)) caller.fail(404, 'Unknown set of properties')
  // Irrigation and soil moisture files share a layout; only the kind passed to configurationId
  // tells them apart.
  const layout = kind === 'sprays' ? layouts.sprays : layouts.irrigation
  const _id = configurationId(kind, uploadInfo)
  queueSheet(caller, right, { _id, stored: awsResponse, fileName: uploadInfo.fileName, layout }, done)
}
