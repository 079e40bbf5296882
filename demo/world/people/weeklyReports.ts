import { createHmac, randomBytes } from 'node:crypto'

const SECRET = randomBytes(32)

const fileOf = (customer: string) => `${customer}.${createHmac('sha256', SECRET).update(customer).digest('base64url')}`

/** Where a customer finds the weekly report; nobody can guess that of another. */
export const reportAddress = (customer: string) => `/made/weekly-report/${fileOf(customer)}.pdf`

export function customerOfReport(file: string) {
  const customer = file.replace(/\.[^.]*$/, '')
  return file === fileOf(customer) ? customer : undefined
}
