import { inForce, type Whose } from '../knowledge/inForce'
import { rowsInForce } from '../knowledge/parses'
import { modelSprays } from '../models/sprayConfigs'

/** What helps against diseases and pests, by a part of the model's name: for every farm, and for organic ones. */
const products: [RegExp, [mineral: string, organic: string]][] = [
  [/DOWNY|LATE_BLIGHT/, ['Mancozeb 75 WP', 'Bordeaux mixture 1 %']],
  [/POWDERY/, ['Sulphur 80 WDG', 'Potassium bicarbonate']],
  [/WILT|NEMATODE|ROT$/, ['Carbendazim 50 WP', 'Trichoderma viride']],
  [/THRIPS|APHID|JASSID|BEETLE|WHITEFLY|MINER|BUG|MOTH|FLY/, ['Azadirachtin 1 EC', 'Neem oil']],
]
const ANY: [string, string] = ['Copper oxychloride 50 WP', 'Bordeaux mixture 1 %']

/** Without a grower, what the service knows by itself. */
export function productsFor(model: string, whose?: Whose) {
  const [mineral, organic] = products.find(([name]) => name.test(model))?.[1] ?? ANY
  const rowAt = (key: string) => rowsInForce(`sprays/${key}`).find(({ MODEL }) => MODEL === model)
  const sent = whose ? (modelSprays(model, whose) ?? inForce(whose, rowAt)) : undefined
  return { inorganicSpray: sent?.INORGANIC || mineral, organicSpray: sent?.ORGANIC || organic }
}
