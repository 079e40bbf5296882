/** Crop, when it is thirstiest, how much water a day then, and how it is given. */
const crops: [string, string, number, string][] = [
  ['grapes', 'while the berries grow', 5, 'drip'],
  ['pomegranates', 'when the fruit swells', 6, 'drip'],
  ['bananas', 'from the fifth month on', 9, 'drip'],
  ['tomatoes', 'from the first fruit on', 6, 'drip'],
  ['onions', 'while the bulbs form', 5, 'sprinklers'],
  ['chillies', 'in bloom', 5, 'drip'],
  ['potatoes', 'while the tubers grow', 6, 'sprinklers'],
  ['mangoes', 'after the fruit has set', 7, 'basins'],
  ['guavas', 'when the fruit swells', 5, 'basins'],
  ['oranges', 'in the hot months before the rain', 6, 'drip'],
  ['apples', 'six weeks before the harvest', 5, 'drip'],
  ['sugar cane', 'while it shoots up', 8, 'furrows'],
  ['cotton', 'when the bolls form', 6, 'furrows'],
  ['maize', 'when the silk shows', 7, 'furrows'],
  ['wheat', 'three weeks after sowing', 4, 'basins'],
  ['groundnuts', 'when the pegs enter the soil', 5, 'sprinklers'],
  ['turmeric', 'from the third month on', 6, 'drip'],
  ['ginger', 'while the roots thicken', 5, 'drip'],
  ['watermelons', 'until the fruit is as large as a fist', 6, 'drip'],
  ['cucumbers', 'from the first picking on', 5, 'drip'],
  ['brinjals', 'in bloom', 5, 'furrows'],
  ['papayas', 'all year round', 8, 'basins'],
]

/** One guide for each crop: a long list to scroll through. */
export const watering = crops.map(([crop, time, litres, way]) => ({
  _id: `watering-${crop.replace(' ', '-')}`,
  title: `Watering ${crop}`,
  category: 'IRRIGATION',
  keywords: ['irrigation', crop],
  editorContent: `<p>They are thirstiest ${time}: give about ${litres} litres a day for each square metre then, by ${way}.</p><p>Let the upper sensor dry a little between two rounds, so that the roots go down.</p>`,
}))
