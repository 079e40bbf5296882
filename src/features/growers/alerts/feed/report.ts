import { call, settings } from '@/backend'
import { formatAs } from '@/format'
import { fetchFile } from '@/limits'
import { createToast } from '@/notices'
import { inAppOpen, webAddress } from '@/phone'
import { openFile } from '@/phone/files'
import { t } from '@/texts'
import type { AlertRecord, StoredReport } from '../backend'

const signedAddress = (report?: StoredReport) => call('getWeeklyReportAwsSignedURL', report)

const NOT_FETCHED = 'alerts_report_not_fetched'

async function fetchReport(address?: string): Promise<Blob> {
  const url = address ? webAddress(address) : undefined
  const answer = url && (await fetchFile(url).catch(() => undefined))
  // The page that tells of an expired address is no report.
  if (!answer?.ok) throw new Error(NOT_FETCHED)
  return new Blob([await answer.arrayBuffer()], { type: 'application/pdf' })
}

/** Fetches a weekly report and opens it. */
export async function openReport({ datetime, awsResponse }: AlertRecord) {
  createToast('alerts-v2-report-download-toast', t('alerts_v2_report_download_toast_label'))
  const address = settings.env === 'production' ? await signedAddress(awsResponse) : awsResponse?.Location
  const day = formatAs('MMMM D, YYYY', datetime) ?? ''
  await openFile(`Kirvo Weekly Report-${day}.pdf`, await fetchReport(address))
}

/** The same beside the app, in a viewer for documents where the settings name one. */
export async function viewReport({ awsResponse }: AlertRecord) {
  const address = await signedAddress(awsResponse)
  if (!address) throw new Error(NOT_FETCHED)
  const viewer = settings.documentViewer
  if (!viewer) return inAppOpen(address)
  const page = new URL(viewer, location.href)
  page.searchParams.set('url', new URL(address, location.href).href)
  await inAppOpen(page.href)
}
