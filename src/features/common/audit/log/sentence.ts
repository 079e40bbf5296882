/*
 * Builds the one-line summary of an audit record as a list of words, some of them strong. Missing
 * parts become empty text first and are filtered out at the end, so the order of the list is the
 * order of the sentence.
 */
import { hasText, t } from '@/texts'
import type { AuditLogRecord } from '../backend'
import { looked, type Word } from '../changes/blocks'

/** A word that is new to this version of the app stands for itself. */
const codeWord = (word?: string) => {
  // The code is looked up with its prefix: 'PLOT_EDIT' uses the text 'page_audit_PLOT_EDIT' if
  // there is one and otherwise reads 'PLOT EDIT'.
  if (!word) return undefined
  const key = `page_audit_${word}`
  return hasText(key) ? t(key) : word.replaceAll('_', ' ')
}

/** "Asha Patil edited plot Thompson, Sahyadri Vineyards" */
export function sentenceOf({ auditData }: AuditLogRecord, ofParent = ', '): Word[] {
  const { actor, action, object } = auditData ?? {}
  const { preverb, verb, changeVector } = action?.perfomed ?? {}
  const plain = (text?: string) => ({ text: text ?? '' })
  const strong = (text?: string) => ({ text: text ?? '', strong: true })
  return [
    strong(actor?.name),
    plain(codeWord(action?.verb)),
    plain(codeWord(action?.type)),
    strong(looked(action?.with?.name)),
    plain(object?.verb),
    strong(object?.name && [object.name, object.parent?.name].filter(Boolean).join(ofParent)),
    ...(changeVector?.inAudit
      ? [plain(preverb), strong(looked(changeVector.oldValue)), plain(verb), strong(looked(changeVector.newValue))]
      : []),
  ].filter(({ text }) => text)
}
