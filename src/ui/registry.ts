import type { App, Component } from 'vue'
import { loadCode } from '@/limits'
import { controls } from './controls'
import { frames } from './frames'
import MarkedText from './help/MarkedText.vue'
import { overlays } from './overlays'
import type { pageComponents } from './pageComponents'

const components = { ...controls, ...frames, ...overlays, MarkedText }

let app: App

function register(named: Record<string, unknown>) {
  for (const [name, component] of Object.entries(named)) app.component(name, component as Component)
}

/** Every page may use these by name. */
export function registerSharedComponents(to: App) {
  app = to
  register(components)
}

let rest: Promise<void> | undefined

/** The other shared components. They come with the first page behind the sign-in, which waits for them. */
export const registerPageComponents = () =>
  (rest ??= loadCode(() => import('./pageComponents'))
    .then(({ pageComponents }) => register(pageComponents))
    .catch((error) => {
      rest = undefined
      throw error
    }))

type Registered = typeof components & typeof pageComponents

declare module 'vue' {
  interface GlobalComponents extends Registered {}
}
