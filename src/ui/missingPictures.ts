import standIn from './missingPicture.svg?inline'

/** A picture that can't be had gives way to a plain one, wherever it stands: no page shows the browser's broken sign. */
export function replaceMissingPictures() {
  addEventListener(
    'error',
    ({ target }) => {
      if (target instanceof HTMLImageElement && target.src !== standIn) target.src = standIn
    },
    true,
  )
}
