import { inject, provide, type InjectionKey } from 'vue'

const paneShown: InjectionKey<() => boolean> = Symbol('whether the pane around is shown')

/** Whether the tab that holds this component is the one on screen, with every tab around it. */
export const usePaneShown = () => inject(paneShown, () => true)

export function providePaneShown(isSelected: () => boolean) {
  const around = usePaneShown()
  provide(paneShown, () => isSelected() && around())
}
