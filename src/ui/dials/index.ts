import CircularProgress from './CircularProgress.vue'
import FigureText from './FigureText.vue'
import IrrigationAnswer from './IrrigationAnswer.vue'
import ReadingPill from './ReadingPill.vue'
import SensorDialV3 from './SensorDialV3.vue'
import Slider from './Slider.vue'

/** The small gauges are on older pages alone, which take them from their files. */
export const dials = { CircularProgress, FigureText, IrrigationAnswer, ReadingPill, SensorDialV3, Slider }
