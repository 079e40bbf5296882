import { defineAsyncComponent, type Component } from 'vue'

const MOST_TRIES = 8

/** A component whose code comes when it is first shown. On a weak signal it asks again, after growing pauses. */
export const onDemand = <C>(load: () => Promise<C>): C =>
  defineAsyncComponent({
    loader: load as () => Promise<Component>,
    onError(_, retry, fail, tries) {
      if (tries < MOST_TRIES) setTimeout(retry, 250 * 2 ** tries)
      else fail()
    },
  }) as C
