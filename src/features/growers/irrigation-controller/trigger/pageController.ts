import { effectScope, inject, provide, shallowRef, watch, type InjectionKey, type ShallowRef } from 'vue'
import type { IrrigationSystemDetails } from '../backend'
import { useController, type Controller } from './useController'

const KEY: InjectionKey<ShallowRef<Controller | undefined>> = Symbol('irrigation controller')

/** The controller of the plot that a page shows; another plot gets one of its own, and the old one falls silent. */
export function provideController(details: () => IrrigationSystemDetails | undefined) {
  const controller = shallowRef<Controller>()
  watch(
    // A text stays the same while the records around it change.
    () => [details()?.plotId, details()?.system.identifier].join(' '),
    (_, __, onCleanup) => {
      const given = details()
      const scope = effectScope()
      controller.value = given && scope.run(() => useController(given))
      onCleanup(() => scope.stop())
    },
    { immediate: true },
  )
  provide(KEY, controller)
  return controller
}

export const usePageController = () => inject(KEY, undefined)
