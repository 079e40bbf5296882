/*
 * Finds the page of the app that an alert opens: its type selects a function that builds the path
 * from the record, and targetOf passes the path on only if the app knows it.
 */
import { pathTo } from '@/format'
import { isKnown } from '@/session'
import type { AlertRecord } from '../backend'

const bill = () => '/billing-details'

const targets: Record<string, (alert: AlertRecord) => string | undefined | false> = {
  RULE_EVALUATION: ({ _id }) => pathTo`/alert/rule/${String(_id)}`,
  BILL_GENERATED: bill,
  BILL_PAID: bill,
  PAID_INVOICE_GENERATED: bill,
  NEW_KIRVO_ARTICLE: ({ article }) => !!article && pathTo`/help-section/article/${article}`,
  NEW_SATELLITE_IMAGE_AVAILABLE({ plot, imageData }) {
    // The image is optional, the plot is not: without a plot id the whole expression is false, as
    // + binds before &&.
    const image = imageData?.data?.gisHealthImageId
    return !!plot?._id && pathTo`/satellite-imagery-overlay/${plot._id}` + (image ? pathTo`?showImage=${image}` : '')
  },
}

/** The page to which an alert leads; nothing where it has none, or the app lacks it. */
export function targetOf(alert: AlertRecord): string | undefined {
  const target = Object.hasOwn(targets, alert.type) && targets[alert.type]!(alert)
  return target && isKnown(target) ? target : undefined
}
