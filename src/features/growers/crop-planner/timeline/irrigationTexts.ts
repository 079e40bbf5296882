import { words } from '@/features/growers/advisories'
import { formatAs } from '@/format'
import { localizeDynamically, t, type Params } from '@/texts'
import type { PlannerActivity } from '../backend'
import { adviceOf, isUnknown, tooNew, type Wording } from '../cards/wording'

/** The advice text that only the irrigation service knows, by its key. */
export const serviceKey = ({ irrigationData, data }: PlannerActivity) =>
  irrigationData?.withIrrigationFramework
    ? irrigationData.decision?.messages?.plannerActionItem
    : data?.withIrrigationFramework
      ? (data.message as string | undefined)
      : undefined

export const isTextThere = (key: string) => localizeDynamically(key) !== key

/** Records hold more than can stand in a text. */
const plain = (values: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => typeof value !== 'object')) as Params

function ofDecision({ irrigationData }: PlannerActivity): Wording {
  const { decision, withIrrigationFramework } = irrigationData ?? {}
  const params = {
    ...decision,
    cropwater: decision?.water ?? '—',
    time: formatAs('h a', decision?.value as Date) ?? '—',
  }
  return withIrrigationFramework
    ? { text: localizeDynamically(decision?.messages?.plannerActionItem ?? '', params) }
    : adviceOf(decision?.message, plain(params))
}

function ofSecondFramework({ message, data }: PlannerActivity): Wording {
  const key = Number(data?.plotSize) ? message : message && `${message}_without_plot_size`
  const text = t(key)
  if (key && text && text !== key) {
    const { params } = words(text, plain(data ?? {}))
    return { text, params: { ...params, plotName: '', farmName: '' } }
  }
  const sent = localizeDynamically((data?.message as string | undefined) ?? message ?? '', data)
  // The texts of the irrigation service may still be on their way.
  return !data?.withIrrigationFramework && isUnknown(sent) ? tooNew() : { text: sent }
}

/** How much to irrigate, and when. */
export const irrigationWording = (activity: PlannerActivity) =>
  activity.irrigationData ? ofDecision(activity) : ofSecondFramework(activity)
