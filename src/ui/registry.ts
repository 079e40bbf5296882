import type { App, Component } from 'vue'
import { carousel } from './carousel'
import { charts } from './charts'
import { choices } from './choices'
import { controls } from './controls'
import { dates } from './dates'
import { dials } from './dials'
import { frames } from './frames'
import { help } from './help'
import { maps } from './maps'
import { overlays } from './overlays'
import { status } from './status'
import { uploads } from './uploads'

const components = {
  ...controls,
  ...frames,
  ...overlays,
  ...choices,
  ...dates,
  ...carousel,
  ...charts,
  ...maps,
  ...dials,
  ...status,
  ...uploads,
  ...help,
}

/** Every page may use these by name. */
export function registerSharedComponents(app: App) {
  for (const [name, component] of Object.entries(components)) app.component(name, component as Component)
}

type Registered = typeof components

declare module 'vue' {
  interface GlobalComponents extends Registered {}
}
