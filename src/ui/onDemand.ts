import { defineAsyncComponent, type Component } from 'vue'
import { loadCode } from '@/limits'
import { confirm, createToast } from '@/notices'
import { appIsReachable, reloadPage } from '@/session'
import { t } from '@/texts'

export type Load<C> = () => Promise<{ default: C } | C>

const MOST_TRIES = 8

let asking = false

/** Entries may be on screen: the user says when the app starts anew. */
async function offerNewStart() {
  if (asking) return
  asking = true
  const agreed = await confirm({ title: 'part_did_not_load', text: 'part_needs_new_start', confirmLabel: 'try_again' })
  asking = false
  if (agreed) reloadPage('hard')
}

/** Asks for code until it is there or all hope is lost: then `lost` may ask again, or leave it. */
export function latePart<C>(
  load: Load<C>,
  lost: (retry: () => void, fail: () => void) => void,
  waiting?: Component,
): C {
  return defineAsyncComponent({
    loader: () => loadCode(load as () => Promise<Component>),
    loadingComponent: waiting,
    delay: 0,
    async onError(_, retry, fail, tries) {
      const isGone = tries > 1 && (await appIsReachable())
      if (!isGone && tries < MOST_TRIES) return void setTimeout(retry, 250 * 2 ** tries)
      if (isGone) await offerNewStart()
      else createToast('part-did-not-load', t('part_did_not_load'), 'error')
      lost(retry, fail)
    },
  }) as C
}

/**
 * A component whose code comes when it is first shown. On a weak signal it asks again, after growing pauses. After a
 * release the server no longer has the code that this window would load: only a new start finds it.
 */
export const onDemand = <C>(load: Load<C>, failed?: () => void, waiting?: Component): C =>
  latePart(
    load,
    (_, fail) => {
      fail()
      failed?.()
    },
    waiting,
  )
