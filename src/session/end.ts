import { watch } from 'vue'
import { signOut, userId } from '@/backend'
import { signedOut } from '@/errors'
import {
  closeDialog,
  hasUnsaved,
  lostSaves,
  openQuestion,
  pageName,
  setLoaderActive,
  tellLost,
  updateTopNavigationData,
} from '@/notices'
import { clearCropTexts, clearServerTexts, deviceLanguage, language } from '@/texts'
import { currentRoute, go, reloadPage } from './navigation'
import { resetSessionValues } from './sessionValues'

/** Leaves nothing of the user behind. */
function clearSession() {
  openQuestion.value?.answer('closed')
  closeDialog()
  setLoaderActive(false)
  updateTopNavigationData('')
  language.value = deviceLanguage()
  resetSessionValues()
  clearCropTexts()
  clearServerTexts()
}

async function leave(wanted: boolean) {
  if (wanted || currentRoute()?.meta.group !== 'public') await go('/?skip=1', { replace: true })
  // Another window has signed somebody else in meanwhile: nothing on this page is theirs.
  if (userId.value) reloadPage('hard')
  else clearSession()
}

let wanted = false

/** Signs out and returns to the sign-in page. */
export async function endSession() {
  wanted = true
  await signOut()
}

/** Every way out ends here: signed out by the user, an expired sign-in, a password changed elsewhere. */
export function followSignOut() {
  let last: string | undefined
  watch(userId, (id, before) => {
    // What was lost concerns nobody else.
    if (id && id !== last) lostSaves.clear()
    last = id ?? before
    if (id || !before) return
    if (!wanted && hasUnsaved()) tellLost(pageName(), signedOut())
    void leave(wanted)
    wanted = false
  })
}
