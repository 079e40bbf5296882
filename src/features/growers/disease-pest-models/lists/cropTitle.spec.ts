// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { topNavigationData } from '@/notices'
import { answer, settled, signedIn } from '@/testing'
import { publish } from '@/testing/backend'
import { openPage } from '@/testing/page'

// The names come from different places: a published record, a text delivered with updatedLocale,
// and the name field of the two crop answers.
test.each([
  ['/pest-prediction/my-models/OUR_VINEYARD', 'Our vineyard pest models'],
  ['/pest-models-v2/crop/KIRVO_CROP_BOTTLE_GOURD', 'Bottle Gourd Pest models'],
  ['/diesease-prediction/GRAPE', 'द्राक्ष disease models'],
  ['/pest-detection/CHILI', 'मिरची pest models'],
])('%s is headed by the name that the list shows: %s', async (address, title) => {
  signedIn({ rights: ['VIEW_FARM'] })
  publish('pestPredictionModel', Object.assign({ _id: 'own' }, { identifier: 'OUR_VINEYARD', name: 'Our vineyard' }))
  // The same answers stand ready for each address, so the cases differ only in the page they open.
  answer({
    getPestInfo: { updatedLocale: [{ _id: 'en', lang: { KIRVO_CROP_BOTTLE_GOURD: 'Bottle Gourd' } }] },
    getCropDiseasePredictionModel: { name: 'द्राक्ष', disease: [] },
    getCropPestDetectionModel: { name: 'मिरची', pest: [] },
  })
  await openPage(address)
  // The names arrive asynchronously, so the title is read only after the answers have settled.
  await settled()
  expect(topNavigationData.value.title).toBe(title)
})
