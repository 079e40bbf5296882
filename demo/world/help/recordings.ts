/*
 * Builds a WAV file in memory, a 44-byte header and then one byte for each sample, and hands it to
 * the upload store. What the store returns goes back to the caller, who uses it as the address of
 * the recording.
 */
import { keep } from '../../uploads/store'

const RATE = 8000

/** A few seconds of somebody humming, as there is nobody here to speak. */
export function hum(seconds: number, tone = 150) {
  const count = RATE * seconds
  const file = Buffer.alloc(44 + count)
  file.write('RIFF', 0)
  // RIFF counts what follows its first eight bytes: the other 36 of the header and the samples.
  // Five seconds make 40000 samples, so 40036.
  file.writeUInt32LE(36 + count, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(RATE, 24)
  // Bytes a second equal the sample rate, as there is one channel of one byte.
  file.writeUInt32LE(RATE, 28)
  file.writeUInt16LE(1, 32)
  file.writeUInt16LE(8, 34)
  file.write('data', 36)
  file.writeUInt32LE(count, 40)
  for (let n = 0; n < count; n++) {
    const time = n / RATE
    // The negative half of the wave is cut to 0, which leaves a pause after each swell.
    const syllable = Math.max(0, Math.sin(time * 2 * Math.PI * 2.3))
    const pitch = tone * (1 + 0.15 * Math.sin(time * 4))
    // Samples of 8 bits are unsigned with silence at 128; a swing of 60 keeps them between 68 and
    // 188, so none wraps around.
    file[44 + n] = 128 + Math.round(60 * syllable * Math.sin(2 * Math.PI * pitch * time))
  }
  return keep({ name: 'recording.wav', type: 'audio/wav', bytes: file })
}
