/*
 * Checks the right to edit, then fetches one property set, failing with 404 if it is missing and
 * 409 while its crop is being copied.
 */
import type { Caller } from '../../protocol/caller'
import { cropConfigurations, frameworkJobs } from '../../world'

/** One that no copy is about to change. */
export function changeableSet(caller: Caller, id: unknown) {
  caller.need('ADD_CROP_V2_INFO_MGMT')
  frameworkJobs.finish()
  const set = cropConfigurations.get(String(id)) ?? caller.fail(404, 'These properties are no longer there.')
  if (frameworkJobs.running(`copy/${set.cropIdentifier}`)) caller.fail(409, 'Properties of this crop are being copied.')
  return set
}
