/** Whether the camera may be used without asking. */
export async function cameraAllowed(): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: 'camera' as PermissionName })).state === 'granted'
  } catch {
    return false
  }
}

export type Facing = 'environment' | 'user'

/** Opens a camera; rejects when there is none or its use is refused. */
export const openCamera = (facing: Facing) =>
  navigator.mediaDevices.getUserMedia({ video: { facingMode: facing, width: { ideal: 1280 } } })

/** Switches the lamp beside the camera. */
export const lightCamera = (camera: MediaStream, on: boolean) =>
  camera.getVideoTracks()[0]!.applyConstraints({ advanced: [{ torch: on } as MediaTrackConstraintSet] })

export const hasLight = (camera: MediaStream) =>
  !!(camera.getVideoTracks()[0]?.getCapabilities?.() as { torch?: boolean } | undefined)?.torch

interface Reader {
  detect(picture: HTMLVideoElement): Promise<{ rawValue: string }[]>
}

let reader: Promise<Reader> | undefined

async function makeReader(): Promise<Reader> {
  const own = (
    globalThis as { BarcodeDetector?: { new (o: object): Reader; getSupportedFormats(): Promise<string[]> } }
  ).BarcodeDetector
  const formats = { formats: ['qr_code'] }
  if ((await own?.getSupportedFormats().catch((): string[] => []))?.includes('qr_code')) return new own!(formats)
  const [{ BarcodeDetector, prepareZXingModule }, { default: wasm }] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ])
  prepareZXingModule({ overrides: { locateFile: () => wasm } })
  return new BarcodeDetector({ formats: ['qr_code'] })
}

/** The text of a QR code that the camera sees right now. */
export async function readQrCode(picture: HTMLVideoElement): Promise<string | undefined> {
  reader ??= makeReader().catch((error) => {
    reader = undefined
    throw error
  })
  const [code] = await (await reader).detect(picture)
  return code?.rawValue
}
