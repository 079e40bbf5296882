/*
 * Words the alerts about pests and diseases, as templates paired with the values of the record.
 * One wording follows a key chosen by the server; the other two put together several lines, with
 * the degree days that both share.
 */
import { isComplete, words } from '@/features/growers/advisories'
import { t, tCropName } from '@/texts'
import type { AlertRecord } from '../backend'
import { placeAfter, valuesOf, type Say } from './wording'

export const isInsect = ({ pestType }: AlertRecord) => pestType === 'INSECT' || pestType === 'OTHER'

/** The server chooses the text. Where that one names a spray and the alert knows none, its twin without sprays speaks. */
export const pestV2: Say = (alert) => {
  const key = alert.messageToSend
  if (!key) return undefined
  const { pestIdentifier: pest } = alert
  const values = { ...valuesOf(alert), pestName: pest && tCropName(pest, `PEST_${pest}_NAME`) }
  // For example, pest_v2_email_content_with_molecule_HIGH becomes
  // pest_v2_email_content_without_molecule_HIGH. A key of another form stays as it is.
  const unnamed = key.replace(/(pest_v2_email_content_)(?:[a-z_]+_)?([A-Z_]+)$/, '$1without_molecule_$2')
  // The server's own key is tried first, and the twin only if that one is not complete with these
  // values. If neither is, the pest's name and the place make up the text.
  const known = [key, unnamed].find((name) => isComplete(name, values))
  return words(known ? t(known) : `__pestName__${placeAfter('page_alert_disease_on')}`, values)
}

/**
 * Number(null) would be 0 and show as "0.00", so a missing total is turned into NaN and shows as a
 * dash. A total of 412.5 shows as "412.50".
 */
const degreeDays = ({ totalPDD }: AlertRecord) =>
  `${t('page_alert_pest_current_pdd')} : ${Number.isFinite(Number(totalPDD ?? NaN)) ? Number(totalPDD).toFixed(2) : '—'}`

const lines = (...parts: string[]) => parts.join('<br>')

export const stageOfPest: Say = (alert) =>
  words(
    lines(
      `__pestName__ ${t('page_alert_pdd_threshold_alert')}${placeAfter('page_alert_for')}`,
      `${t('page_alert_pest_stage')} '__threshold__'${alert.status === 0 ? ' almost reached' : ''}`,
      degreeDays(alert),
      t('alerts_scout_plot'),
    ),
    valuesOf(alert),
  )

export const pestUnwatched: Say = (alert) =>
  words(
    lines(
      `<b>__pestName__</b> ${t('page_alert_pdd_unapplied')}${placeAfter()}`,
      t('page_alert_pdd_reapply_for_continue'),
      degreeDays(alert),
    ),
    valuesOf(alert),
  )
