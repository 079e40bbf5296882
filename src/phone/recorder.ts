import { RemoteError } from '@/backend'

export interface SoundRecording {
  /** How loud the last moment was, 0 to 1. */
  level(): number
  /** Ends it, unless it has ended by itself: a call came in, the microphone was pulled out. */
  stop(): void
  /** All that was heard, once it has ended. */
  content: Promise<Blob>
}

/** Speech, small enough for a weak signal. */
const BITS_PER_SECOND = 32_000
const LEVEL_OVER = 16_384

async function openMicrophone() {
  // Over plain http there is none.
  if (!navigator.mediaDevices?.getUserMedia || !('MediaRecorder' in globalThis))
    throw new RemoteError('no-microphone', 'microphone_missing')
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: true })
  } catch (error) {
    const refused = (error as Error).name === 'NotAllowedError'
    throw new RemoteError('no-microphone', refused ? 'microphone_refused' : 'microphone_missing')
  }
}

const close = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop())

/** Lets the phone ask for the microphone before it is needed. */
export const askForMicrophone = () => openMicrophone().then(close, () => {})

/** Records what is said until it is stopped. Fails with a reason when there is no microphone to be had. */
export async function recordSound(): Promise<SoundRecording> {
  const stream = await openMicrophone()
  const context = new AudioContext()
  const analyser = new AnalyserNode(context, { fftSize: LEVEL_OVER })
  context.createMediaStreamSource(stream).connect(analyser)
  const samples = new Float32Array(analyser.fftSize)

  const playsEverywhere = 'audio/mp4'
  const recorder = new MediaRecorder(stream, {
    audioBitsPerSecond: BITS_PER_SECOND,
    mimeType: MediaRecorder.isTypeSupported(playsEverywhere) ? playsEverywhere : undefined,
  })
  const parts: Blob[] = []
  recorder.ondataavailable = ({ data }) => parts.push(data)
  const content = new Promise<Blob>((resolve) => {
    recorder.onstop = () => {
      close(stream)
      void context.close()
      // Once it has stopped, Firefox's recorder no longer knows its type.
      resolve(new Blob(parts, { type: parts[0]?.type }))
    }
  })
  recorder.start()

  return {
    level() {
      analyser.getFloatTimeDomainData(samples)
      return Math.min(
        1,
        samples.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0),
      )
    },
    stop: () => recorder.state !== 'inactive' && recorder.stop(),
    content,
  }
}
