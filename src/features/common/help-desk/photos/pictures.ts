/** A photo, or another file in its place. */
export interface Picture {
  url: string
  /** No picture: it opens in the phone's own viewer. */
  isFile?: boolean
  /** On its way to the server. */
  isSending?: boolean
  /** It did not get there. */
  failed?: boolean
}
