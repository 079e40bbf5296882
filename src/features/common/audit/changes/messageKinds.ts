/*
 * Tells changes to home page prompts and contextual help tooltips. Prompts are told by their
 * audience, once when added and as a from and to pair when edited, while tooltips become tables of
 * old against updated values.
 */
import { plainText } from '@/format'
import { languageName, t } from '@/texts'
import { OLD_AND_UPDATED, fact, heading, lines, list, record, table, type View } from './blocks'

/** For whom a prompt is. */
function audience(value: unknown) {
  // Codes are turned into names before joining: languages through languageName, crops by cutting
  // the prefix, so 'KIRVO_CROP_BELL_PEPPER' reads 'BELL PEPPER'. With 'ALL_CROPS' the crops list
  // is ignored.
  const { customerTypes, languages: codes, cropMode, crops } = record(value)
  const joined = (all: unknown, read = (one: string) => one) => list(all).map(plainText).map(read).join(', ')
  return lines(
    fact('audit_page__modal_customer_types', joined(customerTypes)),
    fact('audit_page__modal_language', joined(codes, languageName)),
    cropMode === 'ALL_CROPS'
      ? fact('audit_page__modal_crops', t('audit_page__modal_all_crops'))
      : fact(
          'audit_page__modal_crop',
          joined(crops, (crop) => crop.replace('KIRVO_CROP_', '').replaceAll('_', ' ')),
        ),
  )
}

export const promptAdded: View = ({ entity }) => [audience(entity)]

export const promptEdited: View = ({ entity }) => [
  heading('audit_page__modal_from'),
  audience(record(entity).oldValue),
  heading('audit_page__modal_To'),
  audience(record(entity).newValue),
]

const TOOLTIP = ['title', 'description', 'videos', 'primaryCTA', 'secondaryCTA', 'primaryCTALinks', 'secondaryCTALinks']

/** Texts and links by language, one after the other. */
const written = (value: unknown) =>
  !value
    ? '---'
    : typeof value === 'object' && !(value instanceof Date)
      ? Object.entries(value)
          .map(([key, inner]) => `${key}::${plainText(inner)}\n`)
          .join('')
      : plainText(value)

/**
 * Both sides are turned into text before they are compared; two separate objects would differ even
 * with equal content. { en: 'Hi' } becomes 'en::Hi' and a line break, and a field empty on both
 * sides is '---' twice, so its row drops out.
 */
export const tooltipModified: View = ({ oldValue, newValue }) => [
  heading('audit_page__modal_contextual_help'),
  table(
    OLD_AND_UPDATED,
    TOOLTIP.map((field) => [field, written(record(oldValue)[field]), written(record(newValue)[field])]).filter(
      ([, before, after]) => before !== after,
    ),
  ),
]

export const tooltipSwitched: View = ({ id, oldValue, newValue }) => [
  heading('audit_page__modal_contextual_help'),
  table(
    ['audit_page__modal_identifier', 'audit_page__modal_old_value', 'audit_page__modal_updated_value'],
    [[id, oldValue, newValue]],
  ),
]
