/*
 * Builds the two zoom entries of a chart's options, one worked inside the plot and one drawn as a
 * bar, both starting with the whole range in view. Colours come from `paint`, and the bar's labels
 * from the setup or from a default.
 */
import { momentText, type Drawing } from './drawing'
import type { Moment } from './lines'

/** Two fingers on the chart, and the slider below it. */
export function sliderOption({ setup, paint, words, isTime, momentAt }: Drawing) {
  // Defaults are filled in from left to right, so a setup with only `timeText` changes the
  // slider's labels too.
  const { timeText = (at: Moment) => momentText(at, isTime ? 'D MMM\nh:mm A' : 'D MMM'), sliderText = timeText } = setup
  return [
    { type: 'inside', start: 0, end: 100, zoomOnMouseWheel: 'ctrl', preventDefaultMouseMove: false },
    {
      type: 'slider',
      start: 0,
      end: 100,
      height: 30,
      bottom: 14,
      left: 78,
      right: 78,
      borderColor: 'transparent',
      borderRadius: 8,
      backgroundColor: paint('--well'),
      fillerColor: `${paint('--good')}30`,
      dataBackground: { lineStyle: { opacity: 0.3 }, areaStyle: { opacity: 0.1 } },
      selectedDataBackground: {
        lineStyle: { color: paint('--good') },
        areaStyle: { color: paint('--good'), opacity: 0.3 },
      },
      handleSize: 30,
      handleIcon: 'path://M-7,0a7,7 0 0 1 14,0v16a7,7 0 0 1 -14,0z',
      handleStyle: {
        color: paint('--card'),
        borderColor: paint('--edge'),
        shadowBlur: 4,
        shadowColor: 'rgba(0,0,0,0.25)',
      },
      moveHandleSize: 0,
      brushSelect: false,
      handleLabel: { show: true },
      textStyle: { ...words, fontSize: 11, lineHeight: 14 },
      // On a time axis the value is the moment itself. Elsewhere the moment has to be looked up by
      // the text of the label.
      labelFormatter: (value: number, text: string) => sliderText(isTime ? value : momentAt(text)),
    },
  ]
}
