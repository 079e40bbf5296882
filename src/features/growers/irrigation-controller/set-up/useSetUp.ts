/*
 * Holds the state that the screens for connecting an irrigation system share: the list, the chosen
 * system, its form or details and whether an edit is open. `choice` leads from the list to the
 * details or the form, `authenticate` has values checked, and `endEdit` and `removed` lead back to
 * the list. Answers can arrive after the user has moved on, so they are matched against a step
 * counter or the system's identifier before they change what is shown.
 */
import { ref, shallowReactive, shallowRef, watch } from 'vue'
import { call, needed } from '@/backend'
import { createToast, hasUnsaved } from '@/notices'
import { hasAccess } from '@/session'
import { closeOnBack } from '@/ui/overlays/backStack'
import { sharedByPage } from '@/ui/sharedByPage'
import { useLoad } from '@/ui/useLoad'
import { useSaving } from '@/ui/useSaving'
import type { Configuration, ConfigurationForm, ConnectedSystem, IrrigationSystem, Outcome } from '../backend'
import { sayDone, sayRefused } from '../says'

export type Screen = 'system-select' | 'system-authentication' | 'system-authentication-success' | 'system-details'

export const mayUpdate = () => hasAccess('MANAGE_FARM_IRRIGATION_UPDATE')

const askDetails = (system: string) => needed(call('irrigationSystem.getSystemDetailsForCustomer', system))

/** An answer may be neither a success nor an error. Then it says why, and nothing follows. */
async function accept(answer: Promise<Outcome | undefined>) {
  const outcome = await answer
  if (outcome?.status === 'success') return
  sayRefused(outcome?.reason)
  // Rejects without a reason, since the user has just been told it. The rejection keeps the code
  // after `accept` from running.
  await Promise.reject()
}

function setUp() {
  const screen = ref<Screen>('system-select')
  const editing = ref(false)
  const selected = shallowRef<IrrigationSystem>()
  const form = shallowRef<ConfigurationForm>()
  const details = shallowRef<ConnectedSystem>()
  const { data: systems, state, renew } = useLoad(async () => (await call('irrigationIntegration.getAllSystems')) ?? [])
  /** Connected since the list came. */
  const connected = shallowReactive(new Set<string>())
  // The loaded list doesn't learn of a new connection by itself, so either source is enough.
  const isConnected = ({ identifier, configured }: IrrigationSystem) => !!configured || connected.has(identifier)

  /** What was asked for on a screen that the user has left leads nowhere. */
  let step = 0
  // Has to run synchronously: a delayed watcher could let an answer slip through between the
  // change of screen and the count. Leaving and coming back counts twice, which comparing screen
  // names would miss.
  watch(screen, () => step++, { flush: 'sync' })

  function startOver() {
    // Leaving another screen also raises `step`, so a choice still under way is dropped.
    screen.value = 'system-select'
    editing.value = false
    selected.value = details.value = undefined
  }

  /** Leads on to the details of a connected system, or to the form that connects it. */
  const choice = useSaving({
    isQuestion: true,
    async send(system: IrrigationSystem) {
      // Remembered before the first await, to be compared with `step` once the answer is there.
      const asked = step
      const { identifier } = system
      selected.value = system
      let next: Screen | undefined
      if (isConnected(system)) {
        // Details of the same system are reused, including values accepted meanwhile. After
        // `startOver` there are none, so they are asked for again.
        const known = details.value?.identifier === identifier ? details.value : await askDetails(identifier)
        if (asked === step) details.value = known
        next = 'system-details'
      } else if (mayUpdate()) {
        const wanted = await needed(call('irrigationIntegration.getSystemConfigurationForm', identifier))
        if (asked === step) form.value = wanted
        next = 'system-authentication'
      } else sayRefused('irrigation_integration_no_access_to_add_or_edit_api_key_warning')
      // Nothing is returned after a refusal or when the user has left, and `done` then keeps the
      // current screen.
      return asked === step ? next : undefined
    },
    done: (next) => {
      if (next) screen.value = next
    },
  })

  const sync = useSaving({
    async send() {
      const { identifier } = selected.value!
      await accept(call('irrigationIntegration.updateCustomerSystemAndPlotMap', identifier))
      return askDetails(identifier)
    },
    done(fresh) {
      // While the sync ran, the details may have been cleared or replaced by another system's;
      // then the fresh ones are discarded.
      if (details.value?.identifier === fresh.identifier) details.value = fresh
      sayDone('irrigation_integratoin_sync_successful_message')
    },
  })

  closeOnBack(
    () => screen.value !== 'system-select',
    () => (screen.value = 'system-select'),
    hasUnsaved,
  )
  closeOnBack(
    () => editing.value,
    () => (editing.value = false),
    hasUnsaved,
  )

  return {
    screen,
    editing,
    selected,
    form,
    details,
    systems,
    state,
    isConnected,
    choice,
    sync,
    markConnected: (system: IrrigationSystem) => void connected.add(system.identifier),

    /** Has the system check the values; once it has accepted them, they are what is shown. */
    async authenticate(identifier: string, values: Configuration) {
      await accept(call('irrigationIntegration.authenticateCustomer', identifier, values))
      // Does nothing when no details are held, as after `startOver`. A new object is needed
      // because a shallow ref doesn't notice changes inside its value.
      if (details.value?.identifier === identifier) details.value = { ...details.value, currentConfig: values }
    },

    endEdit() {
      startOver()
      createToast('success', 'config edited successfully', 'success')
    },

    removed() {
      startOver()
      // Without this, `isConnected` would go on saying yes for the removed system, whatever the
      // renewed list says.
      connected.clear()
      void renew(() => undefined)
      sayDone('irrigation_integration_api_key_removal_success_message')
    },
  }
}

export const [provideSetUp, useSetUp] = sharedByPage(setUp)
