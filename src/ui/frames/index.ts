import Card from './Card.vue'
import LoadState from './LoadState.vue'
import Notice from './Notice.vue'
import Skeleton from './Skeleton.vue'

export const frames = { Card, LoadState, Notice, Skeleton }
