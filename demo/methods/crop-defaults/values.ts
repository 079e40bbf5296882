/*
 * Lists and stores the default values per crop, and the moisture bands per soil. Listings ask only
 * for a signed-in caller and rename the stored `_id` to the field the client knows. Writers go
 * through a fixed order: right, known crop or soil, valid values, then the insert. Where a change
 * is noted, the held row is fetched before the insert, because the note needs the old value beside
 * the new one.
 */
import type { DripDetails } from '../../../src/backend/records'
import type { CropSettingsMethods, MoistureBand } from '../../../src/features/staff/crop-defaults/backend'
import type { Caller } from '../../protocol/caller'
import {
  cropKind,
  cropTexts,
  dripSystems,
  dripTimes,
  irrigationCutoffs,
  noteChange,
  rootZones,
  seasonStarts,
  soilContributions,
  soils,
} from '../../world'
import type { Handlers } from '../handlers'
import { isDripSystem } from '../shared/drip'

type Methods =
  | 'getSeasonStartDateList'
  | 'storeSeasonStartDateDetail'
  | 'getRootZoneList'
  | 'storeCropRootZoneDetail'
  | 'irrigationCutoffData'
  | 'addIrrigationCutoff'
  | 'getDripSystemInformationRecords'
  | 'addDripSystemInformation'
  | 'getDripTimeInformationRecords'
  | 'addDripTimeInformation'
  | 'getAllSoilMoistureContributionInfoRecords'
  | 'addSoilMoistureContributionInfoRecord'

const REFUSED = 'Please check the entries'
const HAS_ONE = 'There is one already. Please edit it.'

function cropFrom(caller: Caller, identifier: unknown) {
  // The right is checked before the lookup, so a caller without it is refused whether or not the
  // crop exists.
  caller.need('ADD_CROP_V2_INFO_MGMT')
  // A missing identifier turns into the text "undefined" and is looked up like any other, so it
  // needs no check of its own.
  return cropKind(String(identifier)) ?? caller.fail(404, 'Unknown crop')
}

/** What is added must be new, and what is changed must be there. Says when both happened. */
function datesOf(caller: Caller, mode: unknown, held: { createdOn: Date } | undefined) {
  if (mode === 'add' && held) caller.fail(409, HAS_ONE)
  // Every mode other than exactly 'add' counts as a change, a missing mode included.
  if (mode !== 'add' && !held) caller.fail(404, 'This is no longer there.')
  const updatedOn = new Date()
  // One Date serves both fields, so a new row has equal dates, while a changed row keeps its first
  // createdOn.
  return { createdOn: held?.createdOn ?? updatedOn, updatedOn }
}

/**
 * The topmost band is open and has 'ABOVE' for its max. The contribution may come as text: { min:
 * 50, max: 'ABOVE', contribution: '12' } passes, while 'abc' becomes NaN, and NaN >= 0 is false.
 */
const isBand = ({ min, max, contribution }: MoistureBand) =>
  typeof min === 'number' && (max === 'ABOVE' || typeof max === 'number') && Number(contribution) >= 0

const startNames = { ETHREL: 'Ethrel', TRANSPLANTATION: 'Transplantation' }

export const cropValues: Handlers<Pick<CropSettingsMethods, Methods>> = {
  getSeasonStartDateList() {
    this.signedIn()
    return {
      seasonStartDateData: seasonStarts
        .all()
        .map(({ _id, name }) => ({ cropName: _id, seasonStartDateIdentiifier: name })),
      updatedLocale: [{ _id: 'en', lang: startNames }, ...cropTexts()],
    }
  },
  storeSeasonStartDateDetail({ cropName, seasonStartDateIdentiifier: name }) {
    const { identifier: _id } = cropFrom(this, cropName)
    // Trimming serves the check alone: a name of blanks is refused, but an accepted name is stored
    // with its spaces.
    if (typeof name !== 'string' || !name.trim()) this.fail(400, REFUSED)
    seasonStarts.insert({ _id, name })
  },

  getRootZoneList() {
    this.signedIn()
    return {
      cropRootZoneData: rootZones.all().map(({ _id, value }) => ({ cropName: _id, rootZoneDepth: value })),
      updatedLocale: cropTexts(),
    }
  },
  storeCropRootZoneDetail({ cropName, rootZoneDepth }) {
    const { identifier: _id } = cropFrom(this, cropName)
    // Blank input needs its own test because Number('') is 0 and would pass for a depth. So '0' is
    // stored, while '', null and 'abc' are refused.
    if (String(rootZoneDepth ?? '').trim() === '' || Number.isNaN(Number(rootZoneDepth))) this.fail(400, REFUSED)
    rootZones.insert({ _id, value: String(rootZoneDepth) })
  },

  irrigationCutoffData() {
    this.signedIn()
    return {
      data: irrigationCutoffs.all().map(({ _id, value }) => ({ cropIdentifier: _id, irrigationCutoffValue: value })),
      updatedLocale: cropTexts(),
    }
  },
  addIrrigationCutoff({ cropIdentifier, irrigationCutoffValue: value, flag }) {
    const { identifier: _id } = cropFrom(this, cropIdentifier)
    const held = irrigationCutoffs.get(_id)
    // Bad values are returned as { error } here, whereas a missing right or an unknown crop still
    // throws, so callers have to handle both. Zero is allowed; the text '5' is not an integer and
    // is refused.
    if (!Number.isInteger(value) || value < 0) return { error: REFUSED }
    if (held && flag === 'added') return { error: HAS_ONE }
    irrigationCutoffs.insert({ _id, value })
    const existingData = held?.value
    const entity = { flag, cropIdentifier: _id, createdOn: new Date(), existingData, irrigationCutoffValue: value }
    noteChange(this, 'CROP_V2_IRRIGATION_CUTOFF', { _id }, { entity })
    // The wording follows what was held, not the flag: any flag but 'added' on a crop without a
    // cutoff stores one and reports "added".
    return `Irrigation cutoff ${held ? 'updated' : 'added'} successfully`
  },

  getDripSystemInformationRecords() {
    this.signedIn()
    return dripSystems.all().map(({ _id, cropName, details }) => ({ cropIdentifier: _id, cropName, ...details }))
  },
  // What remains after the crop fields is gathered in `given` and checked as a whole before it is
  // used.
  addDripSystemInformation({ cropIdentifier, cropName, ...given }, mode) {
    const { identifier: _id } = cropFrom(this, cropIdentifier)
    if (!isDripSystem(given)) this.fail(400, REFUSED)
    const held = dripSystems.get(_id)
    const dates = datesOf(this, mode, held)
    // Named one by one so that further fields sent by the client reach neither the store nor the
    // note.
    const { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate } = given
    const details: DripDetails = { emitterSpacing, lateralSpacing, emitterCount, efficiency, flowRate }
    // Shared by the stored row and the note, so that both carry the same dates and the same crop
    // name.
    const about = { cropIdentifier: _id, cropName: String(cropName), ...dates }
    dripSystems.insert({ _id, cropName: about.cropName, ...dates, details })
    noteChange(
      this,
      'CROP_V2_IRRIGATION_DRIP_INFORMATION',
      { _id },
      { flag: mode, oldValue: held?.details, newValue: { ...about, ...details } },
    )
  },

  getDripTimeInformationRecords() {
    this.signedIn()
    return dripTimes.all().map(({ _id, cropName, dripTime }) => ({ cropIdentifier: _id, cropName, dripTime }))
  },
  addDripTimeInformation({ cropIdentifier, cropName, dripTime }, mode) {
    const { identifier: _id } = cropFrom(this, cropIdentifier)
    // At least 1 and a whole number: 0, 1.5 and the text '2' are all refused.
    if (!Number.isInteger(dripTime) || dripTime < 1) this.fail(400, REFUSED)
    const held = dripTimes.get(_id)
    const row = { cropName: String(cropName), dripTime, ...datesOf(this, mode, held) }
    // Stays undefined for a first entry, which leaves the note without an old value.
    const oldValue = held && { dripTime: held.dripTime }
    dripTimes.insert({ _id, ...row })
    noteChange(
      this,
      'CROP_V2_IRRIGATION_DRIP_TIME',
      { _id },
      { flag: mode, oldValue, newValue: { cropIdentifier: _id, ...row } },
    )
  },

  getAllSoilMoistureContributionInfoRecords() {
    this.signedIn()
    return soilContributions
      .all()
      .map(({ _id, soil, bands }) => ({ soilIdentifier: _id, soil, moistureInformation: bands }))
  },
  addSoilMoistureContributionInfoRecord({ soilIdentifier, moistureInformation }, mode) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // The soil's name comes from the stored soil, so a name sent along by the client has no
    // effect.
    const { identifier: _id, soil } = soils.get(String(soilIdentifier)) ?? this.fail(404, 'Unknown soil')
    // One bad band refuses the whole list. An empty list passes, because `every` holds when there
    // is nothing to test.
    if (!Array.isArray(moistureInformation) || !moistureInformation.every(isBand)) this.fail(400, REFUSED)
    const held = soilContributions.get(_id)
    const dates = datesOf(this, mode, held)
    const bands = moistureInformation.map(({ min, max, contribution }) => ({ min, max, contribution }))
    soilContributions.insert({ _id, soil, bands, ...dates })
    noteChange(
      this,
      'CROP_V2_IRRIGATION_SOIL_CONTRIBUTION',
      { _id },
      {
        flag: mode,
        oldValue: held && { moistureInformation: held.bands },
        newValue: { soil, moistureInformation: bands, ...dates },
      },
    )
  },
}
