import type { Caller } from '../../protocol/caller'
import { nameIn, type PlotRow } from '../../world'

/** The soil of a plot in the words of whoever asks. */
export const soilFor = (caller: Caller, { soil }: PlotRow) =>
  soil && { ...soil, type: soil.type && nameIn(caller.signedIn().profile?.lang, soil.type) }
