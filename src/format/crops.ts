/**
 * Derives a crop's icon and the event that starts its season from its identifier. The tables hold
 * bare names such as `TOMATO`, while callers pass the name with this prefix: the icon lookup cuts
 * the prefix off, and the season lookup has it added to its keys beforehand.
 */
const PREFIX = 'KIRVO_CROP_'

export const CROPS_WITH_ICON = new Set(
  `OTHER APPLE BANANA BITTER_GOURD BOTTLE_GOURD CABBAGE CAPSICUM CHILLI COCONUT COFFEE CORN COWPEA CUCUMBER CUMIN
  CUSTARD_APPLE DATE_PALM EGGPLANT GRAPE GUAVA IVY_GOURD LEMON MANGO MULBERRY MUSKMELON OIL_PALM ONION ORANGE PADDY
  PAPAYA PEA POMEGRANATE POMELO POTATO RIDGE_GOURD SANDALWOOD TEA TEAK TOMATO TURMERIC WATER_MELON ARECANUT
  DRAGON_FRUIT CARDAMOM`.split(/\s+/),
)

/**
 * Splitting `KIRVO_CROP_TOMATO` at the prefix leaves an empty part and `TOMATO`. An identifier
 * without the prefix has no second part and gets the `OTHER` icon, as does a name outside the set;
 * only an empty or missing identifier gives undefined.
 */
export function getCropIconImage(cropIdentifier?: string | null): string | undefined {
  if (!cropIdentifier) return undefined
  const name = cropIdentifier.split(PREFIX)[1] ?? ''
  return `/crop-icons/${CROPS_WITH_ICON.has(name) ? name : 'OTHER'}.png`
}

export type SeasonStart = 'TRANSPLANTATION' | 'PRUNING' | 'ETHREL_DATE' | 'SILVER_TIP'

/**
 * A crop belongs under one event: in the map made from this, a later listing would replace an
 * earlier one.
 */
const SEASON_STARTS: Record<SeasonStart, string[]> = {
  TRANSPLANTATION: [
    'TOMATO',
    'IVY_GOURD',
    'EGGPLANT',
    'CAPSICUM',
    'ONION',
    'CHILLI',
    'BOTTLE_GOURD',
    'CUCUMBER',
    'BITTER_GOURD',
  ],
  PRUNING: ['GRAPE', 'TEA', 'COFFEE', 'ORANGE', 'MANGO'],
  ETHREL_DATE: ['POMEGRANATE'],
  SILVER_TIP: ['APPLE'],
}

const startOfCrop = new Map(
  Object.entries(SEASON_STARTS).flatMap(([start, crops]) =>
    crops.map((crop) => [PREFIX + crop, start as SeasonStart] as const),
  ),
)

/** The event that starts a crop's season; nothing for crops without one. */
export const cropAdditionProcess = (cropIdentifier?: string | null) => startOfCrop.get(cropIdentifier ?? '')

/** Text keys of these events in the first crop framework. */
export const SEASON_START_LABELS: Record<SeasonStart, string> = {
  TRANSPLANTATION: 'page_add_crop_transplantation_toggle_checkbox_label',
  PRUNING: 'page_add_crop_pruning_toggle_checkbox_label',
  SILVER_TIP: 'page_add_crop_silver_tip_label',
  ETHREL_DATE: 'page_add_crop_ethrel_date_label',
}
