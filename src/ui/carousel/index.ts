import { onDemand } from '../onDemand'
import type CarouselType from './Carousel.vue'
import type ModelPicturesType from './ModelPictures.vue'
import type PictureViewerType from './PictureViewer.vue'

const Carousel: typeof CarouselType = onDemand(() => import('./Carousel.vue').then((part) => part.default))
const ModelPictures: typeof ModelPicturesType = onDemand(() =>
  import('./ModelPictures.vue').then((part) => part.default),
)
const PictureViewer: typeof PictureViewerType = onDemand(() =>
  import('./PictureViewer.vue').then((part) => part.default),
)

export const carousel = { Carousel, ModelPictures, PictureViewer }
