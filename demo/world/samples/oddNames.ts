/*
 * Adds one customer whose person, farm and plot names hold angle brackets and ampersands, for
 * testing how names are escaped.
 */
import { sampleCustomer } from './sampleCustomer'

// The `$&` in the plot name stands for the matched text if the name is used as a replacement
// string in String.replace.
sampleCustomer({
  _id: 'customer-odd-names',
  name: 'Tests & <Trials>',
  people: [{ mobile: '9000000041', name: 'Odd <i>Names</i>', who: 'For tests: names that look like markup' }],
  farms: [
    {
      _id: 'farm-odd-names',
      name: 'Hill <Orchard> & Garden',
      size: 9,
      place: 'nashik',
      plots: [{ _id: 'plot-odd-names', name: 'Plot <b>7</b> $&', planting: { crop: 'TOMATO', gdd: 640 } }],
    },
  ],
})
