import type { PlotCropRecord, PlotRecord } from '@/backend'
import { t, tCrop } from '@/texts'

/** Crops of the first years are stored as bare codes. */
const FIRST_CROPS: Record<string, string> = {
  GRAPE: 'page_plot_grape',
  TOMATO: 'page_plot_tomato',
  IVY_GUARD: 'page_plot_ivy',
  EGG_PLANT: 'page_plot_eggplant',
  CAPSICUM: 'page_plot_capsicum',
  ONION: 'page_plot_onion',
}

export const firstCropName = (code: unknown) =>
  typeof code === 'string' && Object.hasOwn(FIRST_CROPS, code) ? t(FIRST_CROPS[code]!) : ''

export interface Row {
  label: string
  value: string
}

export const cropLabel = ({ crop, activeCropName }: PlotRecord & { activeCropName?: string }) =>
  tCrop(crop?.cropName || crop?.cropIdentifier) || firstCropName(activeCropName)

/** The name of a record, or a key of the second framework. */
const nameOf = (value: unknown) =>
  tCrop(typeof value === 'string' ? value : (value as { name?: string } | undefined)?.name)

/** What is known of the crop beside its name. */
export function cropRows(crop: PlotCropRecord): Row[] {
  const { varietyName, varietyIdentifier, season, age, ageMin = 0, ageMax, varietyClass, varietyType } = crop
  const name = tCrop(varietyName)
  const variety = tCrop(varietyIdentifier)
  // An identifier without a text of its own says nothing beside the name.
  const saysMore = !name || (variety !== varietyIdentifier && variety !== name)
  const rows: [string, string | undefined | false][] = [
    ['page_plotdetail_crop_variety', name],
    ['page_plotdetail_crop_variety', saysMore && variety],
    ['page_plotdetail_crop_season_name_label', nameOf(season)],
    ['page_plotdetail_crop_age_name_label', nameOf(age)],
    ['page_plotdetail_crop_age_name_label', !!ageMax && t('plot_crop_age_range', { min: ageMin, max: ageMax })],
    ['page_plotdetail_crop_variety_class', tCrop(varietyClass)],
    ['page_plotdetail_crop_variety_type', tCrop(varietyType)],
  ]
  return rows.flatMap(([label, value]) => (value ? [{ label, value }] : []))
}
