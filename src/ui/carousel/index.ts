import Carousel from './Carousel.vue'

export const carousel = { Carousel }
