/** Each picture with the growth stages that share it. */
const PICTURES: Record<number, string[]> = {
  1: ['SEEDLING', 'CANE MATURITY BEGINS'],
  2: ['EARLY VEGETATIVE', 'CANE MATURITY & LEAF SENESCENCE'],
  3: ['VEGETATIVE GROWTH', 'NEW LEAVES', 'POST BUD DIFFERENTIATION', 'VEGETATIVE REST PERIOD'],
  4: [
    '1ST LEAF',
    'FIRST LEAF',
    'BUD DIFFERENTIATION',
    'CRITICAL GROWTH',
    'FRUIT BUD DIFFERENTIATION',
    'LEAF GROWTH',
    'FLOWER BUD INITIATION',
  ],
  5: [
    'INFLORESCENCE DEV',
    'FLOWERING INITIATION',
    'FLOWER INITIATION',
    'INFLORESCENCE DEVELOPMENT',
    'PRE FLOWERING',
    'INFLORESCENCE',
  ],
  6: ['FLOWERING', 'FLOWERING (50%) & FRUIT SETTING', 'BLOOMING', 'BLOOM', 'PRE BLOOMING', 'FLOWER OPENING'],
  7: ['FRUIT SET', 'FRUIT SETTING', 'FINGER SETTING', 'NUT DEVELOPMENT', 'CAPSULE DEVELOPMENT'],
  8: ['PEA SIZE', 'FRUIT DEVELOPMENT', 'BERRY TOUCH'],
  9: ['FRUIT MATURITY', 'VERAISON', 'RIPENING', 'BUNCH DEVELOPMENT', 'FRUIT MATURATION'],
  10: ['HARVESTING', 'LATE FLOWERING AND FRUITING', 'CONTINUOUS HARVESTING'],
  11: [
    'PRUNING',
    'DEFOLIATION',
    'DORMANT',
    'LEAF FALL',
    'REST PERIOD',
    'FORWARD PRUNING',
    'PRUNED STAGE',
    'STRESS BREAKING',
  ],
  12: ['BUD SWELL', 'PRE BUD DIFFERENTIATION'],
  13: ['BUD BURST', 'BUD BREAK', 'GREEN TIP', 'PANICLE EMERGENCE AND DEVELOPMENT'],
  14: ['NUT FORMATION', 'PANICLE EMERGENCE AND FLOWERING'],
  15: ['SILVER TIP', 'BUD EMERGENCE'],
  16: ['PINK STAGE'],
  17: ['PETAL FALL'],
  18: ['SUCKERS', 'RATOON', 'NEW PLANTATION', 'SHOOT DEVELOPMENT'],
}

/** Stage names in upper case. */
export const cropStageIconMap: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.entries(PICTURES).flatMap(([number, stages]) =>
    stages.map((stage) => [stage, `/cropstages/crop-stage-img-${number}.png`]),
  ),
)

/**
 * The case of the name doesn't matter, since it is raised to match the keys: "Flowering" becomes
 * "FLOWERING", which is listed under 6 and gives `/cropstages/crop-stage-img-6.png`. Nothing else
 * is evened out, so a trailing space or another spelling finds no picture; a new spelling needs
 * its own entry in `PICTURES`. A missing name and an unknown one both give undefined, so callers
 * have to cope without a picture. Each name should stand under one picture only, because the map
 * is built from pairs and a later pair would replace an earlier one.
 */
export const getCropStageIcon = (stageName?: string | null) => cropStageIconMap[stageName?.toUpperCase() ?? '']
