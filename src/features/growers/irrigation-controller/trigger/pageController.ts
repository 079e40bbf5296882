import { effectScope, inject, provide, shallowRef, watch, type InjectionKey, type ShallowRef } from 'vue'
import type { IrrigationSystemDetails } from '../backend'
import { useController, type Controller } from './useController'

const KEY: InjectionKey<ShallowRef<Controller | undefined>> = Symbol('irrigation controller')

/** The controller of the plot that a page shows; another plot gets one of its own, and the old one falls silent. */
export function provideController(details: () => IrrigationSystemDetails | undefined) {
  const controller = shallowRef<Controller>()
  watch(
    () => [details()?.plotId, details()?.system.identifier],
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
