import { onDemand } from '../onDemand'
import type CarouselType from './Carousel.vue'

const Carousel: typeof CarouselType = onDemand(() => import('./Carousel.vue').then((part) => part.default))

export const carousel = { Carousel }
