import { computed, nextTick, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { callNow, connectionStatus, LineError, NO_ANSWER, type RemoteError } from '@/backend'
import { now } from '@/format'
import { patiently } from '@/notices'
import { onReturn } from '@/ui/onReturn'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type {
  IrrigationOrder,
  IrrigationStatus,
  IrrigationStatusRecord,
  IrrigationSystemDetails,
  Outcome,
} from '../backend'
import { sayFailed, sayRefused } from '../says'
import { STARTS_WITHIN, useOpenStart } from './openStart'

const EVERY = 25_000
const EVERY_WHILE_STARTING = 5_000
/** Then a controller is silent, whatever the line does. */
const ANSWERS_WITHIN = 8_000

/** What came of an order; one that was never sent has changed nothing. */
type Fate = 'accepted' | 'refused' | 'unknown' | 'unsent'

/** What speaks against one more start. */
const OBSTACLES: Partial<Record<IrrigationStatus, string>> = {
  IRRIGATING: 'irrigation_runs_already_error',
  START_QUEUED: 'irrigation_integration_start_delay_message',
  STOP_QUEUED: 'irrigation_integration_stop_delay_message',
  INTERRUPTED: 'irrigation_integration_interrupted_irrigation_message',
}

/**
 * What a plot's controller says, and the orders to it. Only the controller knows whether water runs: its status is
 * never guessed, it is asked for again until the water has stopped.
 */
export function useController({ plotId, system: { identifier } }: IrrigationSystemDetails) {
  const status = shallowRef<IrrigationStatusRecord>()
  /** The last question went without an answer: what is known is old. */
  const silent = ref(false)
  /** An order has gone out, and the controller has not said since what became of it. */
  const isOrderOpen = ref(false)
  const openStart = useOpenStart(plotId)
  const wasAccepted = ref(false)
  const isStarting = computed(() => openStart.isOpen.value && openStart.isNew.value && wasAccepted.value)
  /** What was queued may have come while the controller is silent. */
  const isUnheard = () => {
    const said = status.value?.status
    const isQueued = isStarting.value || said === 'START_QUEUED' || said === 'STOP_QUEUED'
    return isQueued ? silent.value : openStart.isOpen.value
  }
  const unsure = computed(() => isOrderOpen.value || isUnheard())
  /** The water stands, and nothing speaks for a change. */
  const isOver = ref<boolean>()
  /** Whatever refuses a start may be water that another phone has ordered. */
  let refusedAt = -Infinity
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

  /** Only what says something changes what is known. */
  function take(answer: IrrigationStatusRecord) {
    isOver.value = answer.status === 'STOPPED' && Date.now() - refusedAt >= STARTS_WITHIN
    if (!answer.status) return
    status.value = answer
    isOrderOpen.value = false
    openStart.hear(answer)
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
    silent.value = !answer?.status
    if (answer) take(answer)
    return heard
  }

  const asksEvery = computed(() => {
    if (isStarting.value) return EVERY_WHILE_STARTING
    return unsure.value || isOver.value === false ? EVERY : undefined
  })
  watch(
    asksEvery,
    (pause, _, onCleanup) => {
      if (!pause) return
      const timer = setInterval(() => void (reading || read()), pause)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
  // After a cut anything may have happened.
  watch(connectionStatus, (line) => void (line === 'connected' && read()))
  // So it may have while nobody looked: another phone starts and stops the same water.
  onReturn(() => reading || read())
  onScopeDispose(forgetQuestions)
  void read()

  /** From now on the water may run or stand: nobody knows before the controller has been asked. */
  function askWhatHappened() {
    if (!isOpen()) return
    isOrderOpen.value = true
    void read()
  }

  async function order(send: () => Promise<Outcome | undefined>, done: string): Promise<Fate> {
    forgetQuestions()
    try {
      const outcome = await patiently(send()).finally(() => (isSheetOpen.value = false))
      if (outcome?.status !== 'success') {
        const isRefused = outcome?.status === 'failure'
        sayRefused(outcome?.reason ?? (isRefused ? undefined : 'irrigation_order_without_answer'))
        return isRefused ? 'refused' : 'unknown'
      }
      // Not before the sheet is gone.
      await nextTick()
      if (isOpen()) success.value = done
      return 'accepted'
    } catch (error) {
      const { error: code, silent: isSignedOut } = error as RemoteError
      if (code === NO_ANSWER) sayRefused('irrigation_order_without_answer')
      else sayFailed(error)
      if (code === NO_ANSWER || isSignedOut) return 'unknown'
      return error instanceof LineError ? 'unsent' : 'refused'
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

  /** Over a dead line the order could wait and open the valve later: it goes out only after a sign of life. */
  async function lineLives() {
    const silence = new Promise<undefined>((resolve) => setTimeout(resolve, ANSWERS_WITHIN))
    const heard = await Promise.race([read(), silence])
    // It may be the controller alone that is silent. Then the server still answers for itself.
    const isAlive =
      heard ??
      (await callNow('getHashOfLanguage').then(
        () => true,
        () => false,
      ))
    return isAlive && connectionStatus.value === 'connected'
  }

  return {
    identifier,
    status: computed((): IrrigationStatusRecord | undefined =>
      isStarting.value && status.value?.status === 'STOPPED' ? { status: 'START_QUEUED' } : status.value,
    ),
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
      const isAlive = await lineLives()
      if (!isOpen() || !isSheetOpen.value) return
      if (!isAlive) return sayRefused('not_sent_error')
      openStart.follow()
      const obstacle =
        OBSTACLES[status.value?.status ?? 'STOPPED'] ?? (openStart.isOpen.value && 'irrigation_order_open')
      if (obstacle) {
        isSheetOpen.value = false
        return sayRefused(obstacle)
      }
      wasAccepted.value = false
      openStart.note()
      const fate = await order(
        () =>
          callNow('irrigationIntegration.startPlotIrrigation', plotId, identifier, { ...wanted, triggeredOn: now() }),
        'irrigation_integration_modal_start_success_label',
      )
      wasAccepted.value = fate === 'accepted'
      if (fate === 'refused') refusedAt = Date.now()
      if (fate === 'refused' || fate === 'unsent') openStart.forget()
      if (fate === 'refused') askWhatHappened()
      else if (isOpen()) void read()
    },

    stop: () =>
      alone(async () => {
        const fate = await order(
          () => callNow('irrigationIntegration.stopPlotIrrigation', plotId, identifier, now()),
          'irrigation_integration_modal_stop_success_label',
        )
        if (fate !== 'unsent') askWhatHappened()
      }),
  }
}

export type Controller = ReturnType<typeof useController>
