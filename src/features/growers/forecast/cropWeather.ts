export interface CropWeather {
  condition: 'good' | 'normal' | 'bad'
  /** Text key of the sentence: the condition with `_weather_condition_for_crop_label`. */
  conditionLabel?: string
  /** The crop's name. */
  crop?: string
}
