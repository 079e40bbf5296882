/*
 * Passes three components on as dynamic imports, so that using this object loads none statically.
 */
import { onDemand } from '../onDemand'

const Carousel = onDemand(() => import('./Carousel.vue'))
const ModelPictures = onDemand(() => import('./ModelPictures.vue'))
const PictureViewer = onDemand(() => import('./PictureViewer.vue'))

export const carousel = { Carousel, ModelPictures, PictureViewer }
