/*
 * Lists the pages of the alarms with their paths and the way back to the dashboard. Each page is
 * imported only when its `load` is called. Adding and editing share one editor page, and only the
 * path for editing carries a `ruleId`, as there is no alarm yet when one is added.
 */
import type { AreaRoute } from '@/features/routes'

const back = '/alarmdashboard'

export default [
  {
    path: '/alarmdashboard',
    name: 'alarmdashboard',
    topLevel: true,
    page: 'alarmDashboard',
    load: () => import('./list/AlarmsPage.vue'),
  },
  {
    path: '/add/rule',
    name: 'addrule',
    title: 'page_rule_add_rule',
    back,
    page: 'addRule',
    load: () => import('./editor/AlarmEditorPage.vue'),
  },
  {
    path: '/edit/rule/:ruleId',
    name: 'editrule',
    title: 'page_rule_edit_rule',
    back,
    page: 'addRule',
    load: () => import('./editor/AlarmEditorPage.vue'),
  },
  {
    path: '/view/rule/:ruleId',
    name: 'viewRule',
    title: 'page_alarm_rule_heading',
    back,
    page: 'viewRule',
    load: () => import('./view/AlarmPage.vue'),
  },
  {
    path: '/alert/rule/:alertId',
    name: 'alertRule',
    title: 'page_alarm_rule_heading',
    back,
    page: 'viewRuleAlert',
    load: () => import('./view/RuleAlertPage.vue'),
  },
] satisfies AreaRoute[]
