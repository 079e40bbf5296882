import { rowsInForce } from '../knowledge/parses'

/** What helps against diseases and pests, by a part of the model's name: for every farm, and for organic ones. */
const products: [RegExp, [mineral: string, organic: string]][] = [
  [/DOWNY|LATE_BLIGHT/, ['Mancozeb 75 WP', 'Bordeaux mixture 1 %']],
  [/POWDERY/, ['Sulphur 80 WDG', 'Potassium bicarbonate']],
  [/WILT|NEMATODE|ROT$/, ['Carbendazim 50 WP', 'Trichoderma viride']],
  [/THRIPS|APHID|JASSID|BEETLE|WHITEFLY|MINER|BUG|MOTH|FLY/, ['Azadirachtin 1 EC', 'Neem oil']],
]
const ANY: [string, string] = ['Copper oxychloride 50 WP', 'Bordeaux mixture 1 %']

export function productsFor(model: string) {
  const sent = rowsInForce('sprays/').find(({ MODEL }) => MODEL === model)
  const [mineral, organic] = products.find(([name]) => name.test(model))?.[1] ?? ANY
  const { INORGANIC: inorganicSpray = mineral, ORGANIC: organicSpray = organic } = sent ?? {}
  return { inorganicSpray, organicSpray }
}
