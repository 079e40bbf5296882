/*
 * Gives the older audit page its own telling of changes. olderKinds starts from the shared kinds
 * and replaces some entries, either with views written here or with shared views wrapped to alter
 * their result. olderDetails runs detailsOf with that table and then rewrites labels, heads and
 * 'false' values in the blocks that come back. A kind added to the shared table therefore shows up
 * here too, unless it is overridden below the spread.
 */
import { plainText, roundOfOrHyphen } from '@/format'
import { hasText, t } from '@/texts'
import { applied, listingFacts, listingRows } from '../changes/accountKinds'
import {
  OLD_AND_UPDATED,
  fact,
  lines,
  record,
  sentence,
  strong,
  table,
  time,
  type Block,
  type Fact,
  type Subject,
  type Values,
  type View,
  type Word,
} from '../changes/blocks'
import { cutOffChanged } from '../changes/irrigationKinds'
import { detailsOf, kinds } from '../changes/kinds'
import { thresholdsUpdated, weightagesUpdated } from '../changes/modelKinds'

/**
 * Kinds mapped to this show no details here. The explicit entry is needed because the spread of
 * kinds would otherwise bring in the shared view.
 */
const nothing: View = () => []
/**
 * A word is recognised by its strong key, so a bare { text } object does not count and would go
 * through plainText in words.
 */
const isWord = (value: unknown): value is Word => !!value && typeof value === 'object' && 'strong' in value
const words = (...all: unknown[]) => sentence(...all.map((word) => (isWord(word) ? word : plainText(word))))

/** Headings name the kind of thing that was applied. */
const appliedToKind: View = (change, subject) => {
  // Adds the translated kind to each heading, after a space. A kind without a text of its own
  // leaves the heading as it was.
  const key = `page_audit_${plainText(change.type)}`
  const kind = hasText(key) ? ` ${t(key)}` : ''
  return applied(change, subject).map((block) =>
    block?.as === 'heading' ? { ...block, text: block.text + kind } : block,
  )
}

/**
 * One row for each field of the new value; fields found only in the old one are left out. The
 * filler replaces null and undefined alone, so 0, false and empty text stay as they are: with '-',
 * an old value of 0 still shows as 0.
 */
const rowsOf = ({ oldValue, newValue }: Values, none: string) =>
  Object.entries(record(newValue)).map(([field, value]) => [field, record(oldValue)[field] ?? none, value ?? none])

const transplanted: View = ({ entity }) => [
  lines(fact('page_plotDetails_update_transplantation_date_input_label', record(entity).transplantationDate, time)),
]

const place = ({ latitude, longitude }: Values) => [latitude, longitude].map(roundOfOrHyphen).join(',')

const produceAdded: View = ({ entity }) => [listingFacts(entity, place)]

/**
 * The position is told only if the new value has a latitude; otherwise listingRows gets false in
 * place of the formatter.
 */
const produceEdited: View = (change) => [table([], listingRows(change, !!record(change.newValue).latitude && place))]

/** The header also tells when. */
const withTime =
  (view: View): View =>
  (change, subject) => {
    // Only the first block can receive the time, and only if it is a sentence. It is copied with
    // the extra words at its end, so the block from the wrapped view is not changed. Without
    // updatedOn nothing is added.
    const [header, ...others] = view(change, subject)
    const when = change.updatedOn ? [{ text: 'on' }, { text: plainText(change.updatedOn) }] : []
    return [header?.as === 'sentence' ? { ...header, words: [...header.words, ...when] } : header, ...others]
  }

/**
 * Keeps just the header of the shared view, with its time, and words the two values anew. The
 * header is taken from kinds, not from olderKinds, whose entry for this type is this very view.
 */
const modelInterval: View = (change, subject) => [
  withTime(kinds.DISEASE_PEST_V2_MODEL_PMI_UPDATE!)(change, subject)[0],
  words('Old value -', strong(change.oldValue)),
  words('New Value -', strong(change.newValue)),
]

/**
 * An update from 3 to 5 reads 'from 3 to 5'; any other action reads 'PMI value - 5'. In both cases
 * 'on' and the time follow only if timeAndDate is set.
 */
const interval = (entity: Values) =>
  entity.action === 'updated'
    ? [
        'from',
        strong(entity.oldPestMonitoringInterval),
        'to',
        strong(entity.pestMonitoringInterval),
        entity.timeAndDate && 'on',
        entity.timeAndDate,
      ]
    : ['PMI value -', strong(entity.pestMonitoringInterval), entity.timeAndDate && 'on', entity.timeAndDate]

const intervalAdded: View = ({ entity }, { actor }) => {
  const set = record(entity)
  const subject = [set.crop, set.pestType, set.growthStageName].map(plainText).join(', ')
  const start = [strong(actor), set.action, 'the Pest Monitoring Interval for', strong(subject)]
  // An update runs on as one sentence, since its interval begins with 'from'. Otherwise the value
  // gets a sentence of its own.
  return set.action === 'updated' ? [words(...start, ...interval(set))] : [words(...start), words(...interval(set))]
}

const userLine = ({ actor }: Subject) => words('User Name -', strong(actor))

const intervalUpdated: View = ({ entity }, subject) => {
  const set = record(entity)
  return [
    userLine(subject),
    words(strong(subject.actor), 'updated Pest Monitoring Interval'),
    words('Pest Type -', strong(set.pestType)),
    words('Growth Stage Code -', strong(set.growthStageName)),
    words('Pest Monitoring Interval -', ...interval(set)),
  ]
}

const windowChanged: View = ({ flag, oldValue, newValue }, subject) => {
  // Labels are fixed English here. As in the shared view, a hyphen stands for a missing old value
  // as a whole, not for a single missing field.
  const row = (label: string, field: string) => [
    label,
    oldValue ? record(oldValue)[field] : '-',
    record(newValue)[field],
  ]
  return [
    userLine(subject),
    words(flag, 'pest monitoring window for', strong(record(newValue).cropName)),
    table(['key', 'old value', 'new value'], [row('Start Window', 'startWindow'), row('Stop Window', 'stopWindow')]),
  ]
}

const cutOff: View = (change, subject) => {
  const { existingData, irrigationCutoffValue } = record(change.entity)
  // Takes only the opening sentence of the shared view and replaces its fact lines with two
  // sentences.
  return [
    cutOffChanged(change, subject)[0],
    words('Old value -', strong(existingData)),
    words('New Value -', strong(irrigationCutoffValue)),
  ]
}

const announcementAdded: View = ({ entity }, { actor }) => {
  const { title, startDate, endDate, createdOn, priority, clonedFrom } = record(entity)
  return [
    lines(
      fact('page_audit_announcement_title', title),
      fact('page_audit_announcement_created_by', actor),
      fact('page_audit_announcement_start_date', startDate),
      fact('page_audit_announcement_end_date', endDate),
      fact('page_audit_announcement_created_on', createdOn),
      fact('page_audit_announcement_priority', priority),
      !!clonedFrom && fact('page_audit_announcement_cloned_from', clonedFrom),
    ),
  ]
}

/**
 * The serial number comes from the subject's id, not from the change.
 */
const deviceUpdated: View = (change, { id }) => [
  lines(fact('audit_page__modal_device_serial_number', id)),
  table(OLD_AND_UPDATED, rowsOf(change, '-')),
]

/**
 * Missing values become empty cells, and the formatter blanks false as well; 0 still goes through
 * plainText.
 */
const announcementModified: View = (change): Block[] => [
  table(OLD_AND_UPDATED, rowsOf(change, ''), (value) => (value === false ? '' : plainText(value))),
]

/** The older page tells some kinds of change in its own way. */
export const olderKinds: Readonly<Record<string, View>> = {
  ...kinds,
  RULE_APPLY: appliedToKind,
  PEST_PREDICTION_APPLY: appliedToKind,
  DISEASE_PREDICTION_APPLY: appliedToKind,
  PEST_DETECTION_APPLY: appliedToKind,
  PLOT_SHARE: appliedToKind,
  DEVICE_UPDATE: deviceUpdated,
  ADD_TRANSPLANTATION_DATE: transplanted,
  UPDATE_TRANSPLANTATION_DATE: transplanted,
  // Just the harvest date is told here, read from the entity.
  PLOT_CROP_HARVEST: ({ entity }) => [lines(fact('page_audit_harvest_date_label', record(entity).harvestDate, time))],
  FRESH_SELL_ADD: produceAdded,
  FRESH_SELL_EDIT: produceEdited,
  DISEASE_PEST_V2_MODEL_SENSORS_UPDATE: withTime(thresholdsUpdated),
  DISEASE_PEST_V2_MODEL_WEIGHTAGE_UPDATE: withTime(weightagesUpdated),
  DISEASE_PEST_V2_MODEL_PMI_UPDATE: modelInterval,
  CROP_V2_IRRIGATION_CUTOFF: cutOff,
  CROP_V2_ADD_PEST_MONITORING_INTERVAL: intervalAdded,
  CROP_V2_UPDATE_PEST_MONITORING_INTERVAL: intervalUpdated,
  CROP_V2_PEST_MONITORING_WINDOW: windowChanged,
  ANNOUNCEMENT_ADD: announcementAdded,
  ANNOUNCEMENT_MODIFY: announcementModified,
  PLOT_EDIT_V2: nothing,
  PLOT_TOTAL_GDD_UPDATE: nothing,
  PLOT_LAT_LONG_ADDED: nothing,
  CREATED_NOTIFICATION_COMPOSER: nothing,
  UPDATED_NOTIFICATION_COMPOSER: nothing,
  DISEASE_PEST_V2_MODEL_PMI_UPDATEP: nothing,
  CROP_V2_DRIP_DETAILS_EDIT: nothing,
}

/** They read the same in every language here. */
const FIXED = {
  audit_page__modal_key: 'Key',
  audit_page__modal_old_value: 'Old Value',
  audit_page__modal_updated_value: 'Updated Value',
  audit_page__modal_plot_name: 'Plot Name',
  audit_page__modal_crop_name: 'Crop Name',
  audit_page__modal_variety_name: 'Variety Name',
}
/**
 * Blocks arrive with labels already translated, so the key is found by translating each one and
 * comparing the texts. A label that matches none stays as it is. If two keys share a translation,
 * the one listed first in FIXED wins.
 */
const fixed = (label: string) => Object.entries(FIXED).find(([key]) => t(key) === label)?.[1] ?? label
/**
 * Values of facts are compared as text, so this looks for the word 'false' and not the boolean.
 */
const written = ({ label, value }: Fact): Fact => ({ label: fixed(label), value: value === 'false' ? '' : value })

export const olderDetails = (type: string | undefined, change: unknown, subject: Subject): Block[] =>
  detailsOf(type, change, subject, olderKinds).map((block) => {
    // Blocks with facts get new labels and values; tables get new heads only, and their cells and
    // groups stay untouched. All other blocks pass through. Changed blocks are copies. The in
    // check relies on detailsOf having removed undefined blocks.
    if ('facts' in block) return { ...block, facts: block.facts.map(written) }
    return block.as === 'table' ? { ...block, heads: block.heads.map(fixed) } : block
  })
