/*
 * Builds the spray list of one crop cycle from the world's risk models. Each model of the crop
 * becomes an entry with its products, or false if it is soil-borne. The entries hold text keys,
 * and localizedValues carries the words for those keys, so both must be built with the same key
 * functions.
 */
import type { SprayListRecord } from '../../../src/features/growers/crop-planner/backend'
import { type CropCycle, cropTexts, LANGUAGES, productsFor, riskModels } from '../../world'
import { textIn } from '../shared/textTables'

const modelsOf = (cropIdentifier: string | undefined) => riskModels.filter(({ crop }) => crop === cropIdentifier)

const nameKey = (model: string) => `PEST_${model}_NAME`
/**
 * Each run of other characters becomes one underscore: "Neem Oil 0.3%" gives
 * CHEMICAL_NEEM_OIL_0_3_. Names that differ just in punctuation share a key.
 */
const productKey = (name: string) => `CHEMICAL_${name.toUpperCase().replace(/[^A-Z0-9]+/g, '_')}`

/** Names of a crop's diseases and pests, under the keys of the second framework. */
export const modelTexts = (cropIdentifier: string, lang: (typeof LANGUAGES)[number]) =>
  Object.fromEntries(
    modelsOf(cropIdentifier).flatMap(({ identifier }) => {
      const name = textIn(lang, `planner_${identifier}`)
      // A model without a text in this language is left out, so no empty name is sent.
      return name ? [[nameKey(identifier), name]] : []
    }),
  )

/** Nothing is registered against what lives in the ground. */
export const pestsWithSprays = (cropIdentifier: string | undefined) =>
  modelsOf(cropIdentifier)
    .filter(({ soilBorne }) => !soilBorne)
    .map(({ identifier }) => identifier)

export function sprayList(cycle: CropCycle): SprayListRecord {
  const { cropIdentifier } = cycle.crop
  const registered = pestsWithSprays(cropIdentifier)
  const models = modelsOf(cropIdentifier)
  // Collected a second time as plain names, to give each chemicalName key its English text below.
  const products = models.flatMap(({ identifier }) => Object.values(productsFor(identifier, cycle)))
  return {
    cropIdentifier,
    sprayList: Object.fromEntries(
      models.map(({ identifier }) => [
        nameKey(identifier),
        registered.includes(identifier) && {
          sprayDetails: Object.values(productsFor(identifier, cycle)).map((name, index) => ({
            chemicalName: productKey(name),
            preHarvestInterval: index ? 3 : 21,
          })),
        },
      ]),
    ),
    localizedValues: [
      ...cropTexts(cropIdentifier),
      ...LANGUAGES.map((_id) => ({ _id, lang: modelTexts(cropIdentifier, _id) })),
      { _id: 'en', lang: Object.fromEntries(products.map((name) => [productKey(name), name])) },
    ],
  }
}
