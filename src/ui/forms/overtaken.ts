import { inject, provide, type InjectionKey } from 'vue'
import { confirm } from '@/notices'

/** Tells whether the record that a form began with has changed while somebody wrote, and shows it as it is now. */
export interface Overtaking {
  isOvertaken: () => boolean
  showNewer: () => unknown
}

export const OVERTAKING: InjectionKey<Overtaking | undefined> = Symbol('overtaking')

/** For the form that begins with the record of its page: `maySave` asks before the change of another is saved over. */
export function useOvertaking() {
  const { isOvertaken, showNewer } = inject(OVERTAKING, undefined) ?? { isOvertaken: () => false, showNewer() {} }
  // What lies inside the form changes the form, not the record.
  provide(OVERTAKING, undefined)
  return {
    isOvertaken,
    showNewer,
    maySave: async () =>
      !isOvertaken() ||
      confirm({
        title: 'save_over_question',
        text: 'save_over_question_help',
        tone: 'warning',
        confirmLabel: 'page_plotDetails_save',
      }),
  }
}
