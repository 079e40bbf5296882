/*
 * Keeps files of settings for irrigation, soil moisture and sprays in force, each under an id made
 * of its kind and the key of a set of properties. On loading, it puts earlier files in force,
 * copies those of one grape variety to another and starts a parse. Sprays for single customers are
 * listed in a table of their own and also put in force under a longer id.
 */
import type { Customer } from '../../../src/backend/records'
import type { CustomerSprayConfigRecord } from '../../../src/features/staff/first-framework/sprays/backend'
import type { PropertyKeys } from '../../../src/features/staff/propertyKeys'
import { ago, DAY, newestFirst } from '../clock'
import { keyOf } from '../knowledge/inForce'
import { earlierFile, fileInForce, putInForce, startParse, type KnowledgeFile } from '../knowledge/parses'
import { customers } from '../people/customers'
import { Table } from '../table'
import { IRRIGATION_TEXTS } from './irrigationTexts'
import { rangesId } from './ranges'

type Kind = 'irrigation' | 'soil-moisture' | 'sprays'
/**
 * What copyConfigurations goes through: a kind missing here stays behind when a variety is copied.
 */
const kinds: Kind[] = ['irrigation', 'soil-moisture', 'sprays']

/** Of the file of one set of properties, or of the one for everything that reads "DEFAULT". */
export const configurationId = (kind: Kind, of: Partial<PropertyKeys>) => `${kind}/${keyOf(of)}`

type Copied = KnowledgeFile & { clonedFrom?: string; varietyName?: string }

/** The files of a variety come along when it is copied. */
export function copyConfigurations(from: PropertyKeys, to: PropertyKeys, varietyName: string) {
  for (const kind of kinds) {
    const file = fileInForce(configurationId(kind, from))
    // The new id must come after the spread, or the copy would keep the id of its source. Without
    // a file this object is incomplete, and the check below drops it.
    const copy: Copied = { ...file!, _id: configurationId(kind, to), clonedFrom: from.varietyIdentifier, varietyName }
    if (file) putInForce(copy)
  }
}

const grapes = (varietyIdentifier: string): PropertyKeys => {
  // GRAPE_SONAKA becomes grape-sonaka, so the season reads
  // season-grape-forward-pruning-grape-sonaka.
  const variety = varietyIdentifier.toLowerCase().replaceAll('_', '-')
  return {
    cropIdentifier: 'KIRVO_CROP_GRAPE',
    varietyIdentifier,
    seasonId: `season-grape-forward-pruning-${variety}`,
    ageId: `age-grape-forward-pruning-bearing-${variety}`,
    climaticZoneId: 'zone-western-plateau',
  }
}
const sonaka = grapes('GRAPE_SONAKA')
const thompson = grapes('GRAPE_THOMPSON_SEEDLESS')

/**
 * Id, file name and age in days.
 */
const started: [string, string, number][] = [
  [configurationId('irrigation', {}), 'irrigation-all-crops', 210],
  [configurationId('sprays', { cropIdentifier: 'KIRVO_CROP_GRAPE' }), 'sprays-grape', 120],
  [configurationId('irrigation', sonaka), 'irrigation-grape-sonaka', 48],
  [configurationId('soil-moisture', sonaka), 'irrigation-grape-sonaka-soil-moisture', 47],
  [configurationId('sprays', sonaka), 'sprays-grape-sonaka', 31],
  [rangesId('temperature', sonaka), 'optimum-ranges-grape-sonaka', 52],
  [rangesId('humidity', {}), 'optimum-ranges-all-crops', 300],
  [IRRIGATION_TEXTS, 'irrigation-texts-2026', 88],
]
// Has to run before the copying below, which finds only what is already in force.
for (const [id, name, days] of started) putInForce(earlierFile(id, name, ago(days * DAY)))
// Sonaka has a file of each kind by now, so Thompson gets three. The optimum ranges are no such
// kind and aren't copied.
copyConfigurations(sonaka, thompson, 'Sonaka')

// A long one, to look at.
const coast = { ...sonaka, climaticZoneId: 'zone-west-coast' }
startParse(earlierFile(configurationId('sprays', coast), 'sprays-grape-coast', new Date()), putInForce, DAY)

/** Sprays that single customers want for a set of properties. */
const customerSprayFiles = new Table<CustomerSprayConfigRecord & { set: string }>('customerSprayFiles', () =>
  customers
    .all()
    .slice(0, 2)
    .map(({ name }, at) => {
      const { _id, ...file } = earlierFile(`customer-sprays-${at + 1}`, `sprays-grape-customer-${at + 1}`, ago(9 * DAY))
      return { ...file, _id, customer: { name }, set: keyOf(sonaka) }
    }),
)
/**
 * Only files of exactly this set; unlike a lookup with defaults, nothing wider is searched.
 */
export const customerSpraysOf = (of: PropertyKeys) =>
  newestFirst(
    customerSprayFiles.find(({ set }) => set === keyOf(of)),
    ({ uploadedOn }) => uploadedOn,
  )

export function addCustomerSprays(of: PropertyKeys, { _id: customer, name }: Customer, file: KnowledgeFile) {
  // The time of upload is part of the id, so a later file of the same id gets a row of its own in
  // the list.
  const _id = `customer-${file._id}-${Number(file.uploadedOn)}`
  customerSprayFiles.insert({ ...file, _id, customer: { name }, set: keyOf(of) })
  // The id ends in the customer, not the time: it differs from that of the general file and stays
  // the same for the customer's next one.
  putInForce({ ...file, _id: `${configurationId('sprays', of)}/${customer}` })
}
