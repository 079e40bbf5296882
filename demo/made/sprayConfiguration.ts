/*
 * Makes a CSV with the products for one pest model. The three risk levels differ only in their
 * label, and an unknown model gives undefined.
 */
import { pestModels, pestModelTexts, productsFor } from '../world'

/** What a model's general file recommends. */
export function sprayConfiguration(name: string) {
  const model = pestModels.get(decodeURIComponent(name))
  if (!model) return undefined
  const { inorganicSpray, organicSpray } = productsFor(model.pestIdentifier)
  return `Model,Risk,Chemical,Organic\n${['LOW', 'MEDIUM', 'HIGH']
    .map((risk) => [pestModelTexts.get(model.name)?.text, risk, inorganicSpray, organicSpray].join(','))
    .join('\n')}\n`
}
