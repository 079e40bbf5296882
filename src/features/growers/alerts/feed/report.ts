import { call, RemoteError, settings } from '@/backend'
import { formatAs } from '@/format'
import { fetchFile } from '@/limits'
import { createToast } from '@/notices'
import { inAppOpen, isPhone, webAddress } from '@/phone'
import { openFile } from '@/phone/files'
import { t } from '@/texts'
import type { AlertRecord, StoredReport } from '../backend'

const signedAddress = (report?: StoredReport) => call('getWeeklyReportAwsSignedURL', report)

const notFetched = () => new RemoteError('no-report', 'alerts_report_not_fetched')

async function fetchReport(address?: string): Promise<Blob> {
  const url = address ? webAddress(address) : undefined
  const answer = url && (await fetchFile(url).catch(() => undefined))
  // The page that tells of an expired address is no report.
  if (!answer?.ok) throw notFetched()
  return new Blob([await answer.arrayBuffer()], { type: 'application/pdf' })
}

/** Fetches a weekly report and opens it. */
export async function openReport({ datetime, awsResponse }: AlertRecord) {
  createToast('alerts-v2-report-download-toast', t('alerts_v2_report_download_toast_label'))
  const address = settings.env === 'production' ? await signedAddress(awsResponse) : awsResponse?.Location
  const day = formatAs('MMMM D, YYYY', datetime) ?? ''
  await openFile(`Kirvo Weekly Report-${day}.pdf`, await fetchReport(address))
}

async function viewerAddress(report?: StoredReport) {
  const address = await signedAddress(report)
  if (!address) throw notFetched()
  const viewer = settings.documentViewer
  if (!viewer) return address
  const page = new URL(viewer, location.href)
  page.searchParams.set('url', new URL(address, location.href).href)
  return page.href
}

/** The same beside the app, in a viewer for documents where the settings name one. */
export async function viewReport({ awsResponse }: AlertRecord) {
  // Some browsers open a window only in the tap itself: it waits there for the address.
  const beside = isPhone ? null : window.open('', '_blank')
  if (beside) beside.opener = null
  try {
    const address = await viewerAddress(awsResponse)
    if (!beside) return await inAppOpen(address)
    const url = webAddress(address)
    if (!url) throw notFetched()
    beside.location.replace(url)
  } catch (error) {
    beside?.close()
    throw error
  }
}
