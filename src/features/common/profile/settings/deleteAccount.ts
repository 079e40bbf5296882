import { reactive } from 'vue'
import { call, RemoteError, sha256, userId } from '@/backend'
import { confirm, errorText, openQuestion, patiently, showError, showSuccess } from '@/notices'
import { endSession } from '@/session'
import DeletionReason from './DeletionReason.vue'

const toldAlready = { silent: true }

/** The account goes once nobody is signed in to it any more; whoever asked for it learns what came of it. */
async function deleteAccount(reason: string, digest: string, id: string) {
  await endSession()
  try {
    await patiently(call('deleteMyAccount', reason, digest, id))
    showSuccess('account_deleted')
  } catch (error) {
    showError(error)
  }
}

export async function askToDeleteAccount() {
  const isSure = await confirm({
    title: 'account_settings_delete_account',
    text: 'account_delete_conformation_msg',
    tone: 'danger',
    confirmLabel: 'account_delete_yes_delete',
    cancelLabel: 'account_delete_no_delete',
  })
  const id = userId.value
  if (!isSure || !id) return

  const form = reactive({ reason: '', password: '', fault: '' })
  let digest = ''
  async function check() {
    form.fault = ''
    try {
      if (!form.reason || !form.password) throw new RemoteError('incomplete', 'account_delete_validation_message')
      digest = await sha256(form.password)
      await call('checkMyPassword', digest)
    } catch (error) {
      form.fault = errorText(error)
      throw toldAlready
    }
    // Whoever closes the dialog while the password is being checked has thought better of it.
    if (openQuestion.value !== question) throw toldAlready
  }
  const confirmed = confirm({
    title: 'account_settings_delete_account',
    content: DeletionReason,
    contentProps: { form },
    tone: 'danger',
    confirmLabel: 'account_settings_delete_account',
    send: check,
  })
  const question = openQuestion.value
  if (await confirmed) await deleteAccount(form.reason, digest, id)
}
