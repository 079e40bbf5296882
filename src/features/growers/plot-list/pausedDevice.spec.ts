// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, plot, signedIn } from '@/testing'
import { show } from '@/testing/page'
import PlotList from './PlotList.vue'

test('a plot whose only device is paused still tells what is due', async () => {
  // Session and answers are set up before the page is shown. The notifications are keyed by plot
  // id, so 'plot-1' has to be the same in both answers.
  signedIn()
  const dueTasks = [{ ACTIVITY_TYPE: 'STATIC', ACTIVITY_NAME: 'Tie the shoots' }]
  answer({
    getAllFarm: [{ name: 'Sahyadri', plots: [plot({ _id: 'plot-1', sensorNodes: [] })] }],
    getActionableNotificationByPlotIds: {
      filteredNotifications: { 'plot-1': [{ type: 'PLANNER_ACTIVITIES', plannerData: dueTasks }] },
    },
  })
  expect((await show(PlotList)).text()).toContain('Tie the shoots')
})
