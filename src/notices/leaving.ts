import { confirm } from './dialogs'
import { hasUnsaved, isAllOnItsWay } from './entries'

/** Before what somebody has entered goes with what closes. */
export const mayLose = () =>
  confirm({
    ...(isAllOnItsWay()
      ? { title: 'still_saving_question', text: 'still_saving_question_help', tone: 'warning' }
      : { title: 'unsaved_question', text: 'unsaved_question_help', tone: 'danger' }),
    confirmLabel: 'unsaved_question_leave',
    cancelLabel: 'unsaved_question_stay',
  })

/** For whatever leads to another page at the user's wish: loses no entries unasked. */
export async function leavePage(leave: () => unknown) {
  if (!hasUnsaved() || (await mayLose())) await leave()
}
