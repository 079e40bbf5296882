/**
 * Remembers the one recording that plays, so that announcing another through playAlone stops and
 * rewinds it first.
 */
let playing: HTMLAudioElement | undefined

export function stop(sound: HTMLAudioElement) {
  sound.pause()
  sound.currentTime = 0
}

/** One recording plays at a time. */
export function playAlone(sound: HTMLAudioElement) {
  if (playing !== sound) stopPlaying()
  playing = sound
}

export function stopPlaying() {
  if (playing) stop(playing)
  playing = undefined
}
