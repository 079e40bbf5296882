import { RemoteError } from '@/backend'
import { loadCode } from '@/limits'

/** The rows of a text file of comma-separated values, each a list of its fields; nothing is skipped or trimmed. */
export async function readCsv(file: File): Promise<string[][]> {
  const [{ default: Papa }, text] = await Promise.all([loadCode(() => import('papaparse')), file.text()])
  const { data, errors } = Papa.parse<string[]>(text)
  // A list of one column has no delimiter to detect, which is reported, too.
  const fault = errors.find(({ type }) => type === 'Quotes')
  if (fault) throw new RemoteError(fault.code, 'upload_open_quote')
  return data
}
