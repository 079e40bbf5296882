import { inForce, type Whose } from '../knowledge/inForce'
import { rowsInForce } from '../knowledge/parses'
import { soilOf } from '../land/soils'

/** From which tension (cb) on a crop wants water in its soil: as staff say of it, else as the soil has it. */
export function dryPointFor(soil: string | undefined, whose: Whose | undefined) {
  const { identifier, dryAt } = soilOf(soil)
  const said = inForce(whose ?? '', (key) => {
    const rows = rowsInForce(`irrigation/${key}`, `soil-moisture/${key}`, `water/${key}`)
    return rows.find(({ SOIL, WATER_THRESHOLD }) => SOIL === identifier && Number(WATER_THRESHOLD) > 0)
  })
  return Number(said?.WATER_THRESHOLD ?? dryAt)
}
