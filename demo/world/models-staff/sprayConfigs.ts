/*
 * Makes the spray configurations that exist at the start, and one upload that is still being read.
 * Both come from upload, which turns a pest model, an age in days and a target (a country or a
 * customer) into a full record.
 */
import type { SprayConfigRecord, SprayUploadInfo } from '../../../src/features/model-administration/backend'
import { ago, DAY, HOUR } from '../clock'
import { customers } from '../people/customers'
import { Table } from '../table'
import { pestModels } from './pestModels'

/**
 * The file counts as uploaded an hour before it was parsed. The id joins model and target, so a
 * second upload for the same pair would get the same id.
 */
const upload = (
  { pestIdentifier, cropIdentifier }: { pestIdentifier: string; cropIdentifier: string },
  daysAgo: number,
  kind: Pick<SprayUploadInfo, 'country' | 'customerId'>,
): SprayConfigRecord => {
  const _id = `spray-${pestIdentifier}-${kind.country ?? kind.customerId}`
  const customer = customers.get(kind.customerId ?? '')
  // GRAPE_FUNGAL_DOWNY_MILDEW for INDIA gives grape-fungal-downy-mildew-india.csv.
  const name = pestIdentifier.toLowerCase().replaceAll('_', '-')
  return {
    _id,
    status: kind.country === 'NEPAL' ? 'DEACTIVE' : 'ACTIVE',
    country: kind.country,
    customer: customer && [{ _id: customer._id, name: customer.name }],
    parsedOn: ago(daysAgo * DAY),
    uploadInfo: {
      uploadedOn: ago(daysAgo * DAY + HOUR),
      cropIdentifier,
      uploadedBy: 'user-9000000032',
      pestIdentifier,
      ...kind,
      fileName: `${name}-${(kind.country ?? customer?.name ?? '').toLowerCase().replaceAll(' ', '-')}.csv`,
      uploadedByName: 'Prakash Rao',
      awsResponse: { Location: `/made/spray-configuration/${encodeURIComponent(pestIdentifier)}.csv` },
    },
  }
}

/** What the backend has read of chemicals for each model: one file a country, and some for a customer alone. */
export const sprayConfigs = new Table<SprayConfigRecord>('sprayConfigs', () =>
  pestModels
    .find(({ genericSprayUploaded }) => genericSprayUploaded)
    .flatMap((model, at) => [
      upload(model, 40 + at, { country: 'INDIA' }),
      ...(at % 3 ? [] : [upload(model, 12, { country: 'NEPAL' }), upload(model, 3, { customerId: 'customer-patil' })]),
    ]),
)

/** A file that is being read; it then turns into a configuration. */
export interface SprayParse {
  _id: string
  until: number
  config: SprayConfigRecord
}

/**
 * The country is not part of it, so files of two countries for one model share an id.
 */
export const parseId = (pestIdentifier: string, forCustomer: boolean) => `${pestIdentifier}/${forCustomer}`

/**
 * Takes the second model with a generic file, so there must be at least two. KENYA occurs in no
 * configuration above, which keeps the new id free.
 */
export const sprayParses = new Table<SprayParse>('sprayParses', () => {
  const model = pestModels.find(({ genericSprayUploaded }) => genericSprayUploaded)[1]!
  const config = upload(model, 0, { country: 'KENYA' })
  return [{ _id: parseId(model.pestIdentifier, false), until: Date.now() + 2 * HOUR, config }]
})
