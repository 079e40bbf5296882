import CircularProgress from './CircularProgress.vue'
import DialGuage from './DialGauge.vue'
import IrrigationAnswer from './IrrigationAnswer.vue'
import ReadingPill from './ReadingPill.vue'
import SensorDialV3 from './SensorDialV3.vue'
import SensorGauge from './SensorGauge.vue'
import Slider from './Slider.vue'

export const dials = { CircularProgress, DialGuage, IrrigationAnswer, ReadingPill, SensorDialV3, SensorGauge, Slider }
