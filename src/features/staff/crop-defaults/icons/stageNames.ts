/** With which the identifier of every growth stage begins. */
export const STAGE = 'KIRVO_CROP_STAGE_'

export const shortName = (identifier: string) => identifier.slice(STAGE.length)
