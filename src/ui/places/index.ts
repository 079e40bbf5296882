/** Countries, their states and towns, each list following from the choice before. */
export { default as PhoneNumber } from './PhoneNumber.vue'
export { default as PlaceSelect } from './PlaceSelect.vue'
export { usePlaces } from './placeLists'
