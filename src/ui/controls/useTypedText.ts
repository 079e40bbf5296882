import { computed, nextTick, ref } from 'vue'
import { plainDigits } from '@/format/digits'
import { readNumber, showTaken, takeNumber } from './numberEntry'

interface Field {
  element: () => HTMLInputElement | HTMLTextAreaElement | null
  /** A number alone, digits among other things, or any text. */
  asksFor: () => 'number' | 'digits' | 'text'
  /** What the page holds. */
  held: () => string | number | null
  tellPage: (text: string) => void
}

/** What may stand in the field while one types. */
const takers = { number: takeNumber, digits: plainDigits, text: (text: string) => text }

/**
 * What one types into a field, and what its page is told of it. A page that takes something else, or nothing, has the
 * last word. Only half a word, which a keyboard is still composing, is left alone: corrected before it is done, it would
 * come twice.
 */
export function useTypedText({ element, asksFor, held, tellPage }: Field) {
  /** What stands in the field, until it is left. */
  const typed = ref<string>()
  /** The page has been told of half a word, and has not taken it in yet. */
  const isTellingHalfWord = ref(false)
  /** What the page holds since then. Something else there has nothing to do with the half word, and replaces it. */
  const madeOfHalfWord = ref<unknown>()
  /** The field was left with something that is no number. */
  const isUnreadable = ref(false)

  const take = (text: string) => takers[asksFor()](text)
  const read = (text: string) => (asksFor() === 'number' ? readNumber(text) : take(text))

  const shownText = computed(() => {
    const now = held()
    if (typed.value !== undefined) {
      const meant = read(typed.value)
      const isHeld = typeof now === 'number' ? Number(meant) === now : meant === (now ?? '')
      if (isHeld || isTellingHalfWord.value || madeOfHalfWord.value === now) return typed.value
    }
    return String(now ?? '')
  })

  async function showHeld(isHalfWord: boolean) {
    isTellingHalfWord.value = isHalfWord
    await nextTick()
    madeOfHalfWord.value = isHalfWord ? held() : undefined
    isTellingHalfWord.value = false
    const field = element()
    if (field && field.value !== shownText.value) field.value = shownText.value
  }

  return {
    shownText,
    isUnreadable,

    /** With each `input`. */
    report(event: Event) {
      const field = event.target as HTMLInputElement
      const { isComposing } = event as InputEvent
      if (!isComposing) showTaken(field, take)
      typed.value = field.value
      isUnreadable.value = false
      tellPage(read(field.value))
      void showHeld(isComposing)
    },

    /** With `compositionend`: the page knows the word already. */
    endWord(event: Event) {
      const field = event.target as HTMLInputElement
      showTaken(field, take)
      typed.value = field.value
      void showHeld(false)
    },

    /** With `blur`. */
    endTyping() {
      typed.value = undefined
      madeOfHalfWord.value = undefined
      isUnreadable.value = !!element()?.validity?.patternMismatch
    },
  }
}
