/** Driest tension (cb) at which plants on this soil still drink with ease. */
export const soils = [
  { identifier: 'KIRVO_SOIL_SANDY', soil: 'Sandy', dryAt: 25 },
  { identifier: 'KIRVO_SOIL_SANDY_LOAM', soil: 'Sandy loam', dryAt: 30 },
  { identifier: 'KIRVO_SOIL_SANDY_CLAY', soil: 'Sandy clay', dryAt: 30 },
  { identifier: 'KIRVO_SOIL_SANDY_CLAY_LOAM', soil: 'Sandy clay loam', dryAt: 30 },
  { identifier: 'KIRVO_SOIL_SILT', soil: 'Silt', dryAt: 35 },
  { identifier: 'KIRVO_SOIL_SILT_LOAM', soil: 'Silt loam', dryAt: 40 },
  { identifier: 'KIRVO_SOIL_SILT_CLAY', soil: 'Silt clay', dryAt: 40 },
  { identifier: 'KIRVO_SOIL_SILT_CLAY_LOAM', soil: 'Silt clay loam', dryAt: 40 },
  { identifier: 'KIRVO_SOIL_HEAVY_CLAY', soil: 'Heavy clay', dryAt: 45 },
]

export const soilOf = (identifier: string | undefined) =>
  soils.find((soil) => soil.identifier === identifier) ?? soils[0]!
