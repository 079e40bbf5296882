import { call } from '@/backend'

/** What devices can be and where they report to. A form that lacks either would store a device without them. */
export async function loadDeviceLists() {
  const [catalogue, brokers] = await Promise.all([call('getDeviceType'), call('getBrokerList')])
  if (!catalogue?.length || !brokers?.length) throw new Error('A list is empty')
  return { catalogue, brokers: brokers.map(({ broker }) => ({ label: broker, value: broker })) }
}
