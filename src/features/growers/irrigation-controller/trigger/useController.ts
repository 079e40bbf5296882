import { computed, nextTick, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { callNow, connectionStatus, LineError, NO_ANSWER } from '@/backend'
import { now } from '@/format'
import { patiently } from '@/notices'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { IrrigationOrder, IrrigationStatusRecord, IrrigationSystemDetails, Outcome } from '../backend'
import { sayFailed, sayRefused } from '../says'

const EVERY = 25_000

/**
 * What a plot's controller says, and the orders to it. Only the controller knows whether water runs: its status is
 * never guessed, it is asked for again until the water has stopped.
 */
export function useController({ plotId, system: { identifier } }: IrrigationSystemDetails) {
  const status = shallowRef<IrrigationStatusRecord>()
  /** The last question went without an answer: what is known is old. */
  const silent = ref(false)
  /** An order has gone out, and the controller has not said since what became of it. */
  const unsure = ref(false)
  const busy = ref(false)
  const isSheetOpen = ref(false)
  const success = ref<string>()

  let newest = 0
  let reading = false
  const isOpen = whilePageIsOpen()

  /** An answer from before an order tells nothing about now. */
  function forgetQuestions() {
    newest++
    reading = false
  }

  /** Tells whether anything came back. */
  async function read(): Promise<boolean> {
    const question = ++newest
    reading = true
    let answer: IrrigationStatusRecord | undefined
    let heard = true
    try {
      answer = await callNow('irrigationIntegration.getPlotIrrigationStatus', plotId, identifier)
    } catch (error) {
      heard = !(error instanceof LineError)
      if (heard && question === newest) sayFailed(error)
    }
    if (question !== newest) return heard
    reading = false
    silent.value = !answer
    if (answer) {
      status.value = answer
      unsure.value = false
    }
    return heard
  }

  const isMoving = computed(() => unsure.value || (!!status.value && status.value.status !== 'STOPPED'))
  watch(isMoving, (moving, _, onCleanup) => {
    if (!moving) return
    const timer = setInterval(() => void (reading || read()), EVERY)
    onCleanup(() => clearInterval(timer))
  })
  // After a cut anything may have happened.
  watch(connectionStatus, (line) => void (line === 'connected' && read()))
  onScopeDispose(() => {
    forgetQuestions()
  })
  void read()

  /** From now on the water may run or stand: nobody knows before the controller has been asked. */
  function askWhatHappened() {
    if (!isOpen()) return
    unsure.value = true
    void read()
  }

  async function order(send: () => Promise<Outcome | undefined>, done: string) {
    forgetQuestions()
    try {
      const outcome = await patiently(send()).finally(() => (isSheetOpen.value = false))
      if (outcome?.status === 'failure') return sayRefused(outcome.reason)
      askWhatHappened()
      if (outcome?.status !== 'success') return sayRefused(outcome?.reason ?? 'irrigation_order_without_answer')
      // Not before the sheet is gone.
      await nextTick()
      if (isOpen()) success.value = done
    } catch (error) {
      if (!(error instanceof LineError) || error.error !== NO_ANSWER) return sayFailed(error)
      sayRefused('irrigation_order_without_answer')
      askWhatHappened()
    }
  }

  /** One at a time, with the spinner in place of the control. */
  async function alone(act: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await act()
    } finally {
      busy.value = false
    }
  }

  return {
    identifier,
    status,
    silent,
    unsure,
    isSheetOpen,
    success,
    loading: computed(() => busy.value || (!status.value && !silent.value && !unsure.value)),
    read,

    /** The sheet opens only where there is electricity for the pump. */
    openSheet: () =>
      alone(async () => {
        try {
          const hasPower = await patiently(
            callNow('irrigationIntegration.checkPlotElectricityAvailability', plotId, identifier),
          )
          if (hasPower && isOpen()) isSheetOpen.value = true
        } catch (error) {
          sayFailed(error)
        }
      }),

    async start(wanted: Omit<IrrigationOrder, 'triggeredOn'>) {
      // Over a dead line the order could wait and open the valve later: it goes out only after a sign of life.
      const isAlive = (await patiently(read())) && connectionStatus.value === 'connected'
      if (!isAlive || !isOpen() || !isSheetOpen.value) return sayRefused('not_sent_error')
      await order(
        () =>
          callNow('irrigationIntegration.startPlotIrrigation', plotId, identifier, { ...wanted, triggeredOn: now() }),
        'irrigation_integration_modal_start_success_label',
      )
    },

    stop: () =>
      alone(() =>
        order(
          () => callNow('irrigationIntegration.stopPlotIrrigation', plotId, identifier, now()),
          'irrigation_integration_modal_stop_success_label',
        ),
      ),
  }
}

export type Controller = ReturnType<typeof useController>
