import type { DeviceMethods } from '../../../src/features/staff/devices/backend'
import type { Caller } from '../../protocol/caller'
import { readSpreadsheet } from '../../uploads/spreadsheet'

type NewDevice = Parameters<DeviceMethods['createNewDevice']>

/** The columns of the sample file that the app offers. */
const asNewDevice = (cell: (name: string) => string): NewDevice => {
  const imei = cell('IMEI')
  const sensors = cell('Sensors')
    .split(/[\s,]+/)
    .filter(Boolean) as NewDevice[3]
  const none = [undefined, undefined, undefined, undefined] as const
  return [
    ...([imei, imei, cell('Device type') as NewDevice[2], sensors, cell('Broker'), ...none] as const),
    Number(cell('Version')),
    /^(yes|true|1)$/i.test(cell('Billable')),
    Number(cell('Hardware version')),
    cell('Status') as NewDevice[12],
    cell('Initial credits'),
    Number(cell('SSL')) as NewDevice[14],
    cell('Network provider') || undefined,
    cell('SIM number'),
  ]
}

const NEEDED = ['IMEI', 'Device type', 'Sensors', 'Broker', 'Hardware version', 'Status']

/** The columns without which no device can be read. */
export function missingColumns(bytes: Buffer): string[] {
  try {
    const [heads = []] = readSpreadsheet(bytes)
    return NEEDED.filter((name) => !heads.includes(name))
  } catch {
    return NEEDED
  }
}

/** Adds a device for each row, and says of each row that was refused why: the text of the mail that follows. */
export function addFromSheet(caller: Caller, bytes: Buffer, create: (...device: NewDevice) => unknown): string {
  const [heads = [], ...rows] = readSpreadsheet(bytes)
  const filled = rows.filter((row) => row.some((text) => text.trim()))
  const refusals = filled.flatMap((row, place) => {
    try {
      create.call(caller, ...asNewDevice((name) => row[heads.indexOf(name)]?.trim() ?? ''))
      return []
    } catch (error) {
      return [`Row ${place + 2}: ${(error as { reason?: string }).reason ?? 'could not be read'}`]
    }
  })
  return [`${filled.length - refusals.length} of ${filled.length} devices added`, ...refusals].join('\n  ')
}
