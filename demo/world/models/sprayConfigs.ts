import type { SprayConfigRecord, SprayUploadInfo } from '../../../src/features/staff/model-administration/backend'
import { ago, DAY, HOUR } from '../clock'
import type { Whose } from '../knowledge/inForce'
import { earlierFile, finishParses, sheets, startParse, type KnowledgeFile, type SheetRow } from '../knowledge/parses'
import { places } from '../land/places'
import { plots } from '../land/plots'
import { customers } from '../people/customers'
import { Table } from '../table'
import { pestModels } from './pestModels'

/** A file is for a model, and there for a country or for one customer. */
type Target = Pick<SprayUploadInfo, 'pestIdentifier' | 'country' | 'customerId'>

function configOf(target: Target, file: KnowledgeFile, parsedOn = new Date()): SprayConfigRecord {
  const { pestIdentifier, country, customerId } = target
  const { fileName, uploadedOn, uploadedBy, uploadedByName, signedURL } = file
  const customer = customers.get(customerId)
  return {
    _id: `spray-${pestIdentifier}-${country ?? customerId}`,
    status: 'ACTIVE',
    country,
    customer: customer && [{ _id: customer._id, name: customer.name }],
    parsedOn,
    uploadInfo: {
      ...target,
      fileName,
      uploadedOn,
      uploadedBy,
      uploadedByName,
      awsResponse: { Location: signedURL },
      cropIdentifier: pestModels.get(pestIdentifier)!.cropIdentifier,
    },
  }
}

function sampleFile({ pestIdentifier, country, customerId }: Target, uploadedOn: Date): KnowledgeFile {
  const name = `${pestIdentifier}-${country ?? customers.get(customerId)!.name}`
  return {
    ...earlierFile(sprayParse(pestIdentifier, !country), '', uploadedOn),
    fileName: `${name.toLowerCase().replace(/[ _]/g, '-')}.csv`,
    signedURL: `/made/spray-configuration/${encodeURIComponent(pestIdentifier)}.csv`,
  }
}

const sample = (target: Target, daysAgo: number) =>
  configOf(target, sampleFile(target, ago(daysAgo * DAY + HOUR)), ago(daysAgo * DAY))

/** What the backend has read of chemicals for each model: one file a country, and some for a customer alone. */
export const sprayConfigs = new Table<SprayConfigRecord>('sprayConfigs', () =>
  pestModels
    .find(({ genericSprayUploaded }) => genericSprayUploaded)
    .flatMap(({ pestIdentifier }, at) => [
      sample({ pestIdentifier, country: 'INDIA' }, 40 + at),
      ...(at % 3
        ? []
        : [
            { ...sample({ pestIdentifier, country: 'NEPAL' }, 12), status: 'DEACTIVE' as const },
            sample({ pestIdentifier, customerId: 'customer-patil' }, 3),
          ]),
    ]),
)

export const sprayParse = (pestIdentifier: string, forCustomers: boolean) =>
  `model-sprays/${pestIdentifier}/${forCustomers}`

/** Takes the place of the file before. */
export const addSprayConfig = (target: Target) => (file: KnowledgeFile) => {
  sprayConfigs.insert(configOf(target, file))
  if (target.country) pestModels.update(target.pestIdentifier, { genericSprayUploaded: true })
}

/**
 * What the files of a model recommend where a crop of the second framework grows: the customer's own one stands over
 * that of the country.
 */
export function modelSprays(model: string, whose: Whose): SheetRow | undefined {
  if (typeof whose === 'string' || !('crop' in whose) || !whose.crop.propertyId) return undefined
  finishParses()
  const place = plots.get(whose.plotId)?.place
  const country = place && places[place].geoCode.country?.toUpperCase()
  const [pest] = pestModels.find(({ watches }) => watches === model)
  for (const whom of [whose.customer, country]) {
    const config = sprayConfigs.get(`spray-${pest?.pestIdentifier}-${whom}`)
    const rows = config?.status === 'ACTIVE' ? sheets.get(config.uploadInfo.awsResponse?.Location)?.rows : undefined
    // Growers are advised to spray once the risk is high.
    const row = rows?.find(({ RISK }) => RISK?.toUpperCase() === 'HIGH') ?? rows?.[0]
    if (row) return row
  }
}

const KENYA = { pestIdentifier: 'GRAPE_FUNGAL_POWDERY_MILDEW', country: 'KENYA' }
startParse(sampleFile(KENYA, new Date()), addSprayConfig(KENYA), 2 * HOUR)
