import { outlines } from '@/ui/lists/outlines'

/** What staff can do with the models of the second framework. `outline` is drawn on a field of 24 by 24. */
export const tools = [
  {
    id: 'disease-pest-models',
    text: 'Disease and Pest Models',
    outline: outlines.bug,
  },
  {
    id: 'monitoring-interval',
    text: 'Pest Monitoring Interval',
    outline:
      'M11.795 21h-6.795a2 2 0 0 1 -2 -2v-12a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v4M14 18a4 4 0 1 0 8 0a4 4 0 1 0 -8 0M15 3v4M7 3v4M3 11h16M18 16.496v1.504l1 1',
  },
  {
    id: 'risk-categories',
    text: 'Risk Categories',
    outline:
      'M3 13a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v6a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -6M15 9a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v10a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -10M9 5a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v14a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -14M4 20h14',
  },
  {
    id: 'pest-monitoring-window',
    text: 'Pest Monitoring Window',
    outline: outlines.calendar,
  },
]
