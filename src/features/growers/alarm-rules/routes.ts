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
    props: true,
    rebuildOn: ['ruleId'],
  },
  {
    path: '/edit/rule/:ruleId',
    name: 'editrule',
    sample: { at: '/edit/rule/alarm-dry-ground' },
    title: 'page_rule_edit_rule',
    back,
    page: 'addRule',
    load: () => import('./editor/AlarmEditorPage.vue'),
    props: true,
    rebuildOn: ['ruleId'],
  },
  {
    path: '/view/rule/:ruleId',
    name: 'viewRule',
    sample: { at: '/view/rule/alarm-dry-ground' },
    title: 'page_alarm_rule_heading',
    back,
    page: 'viewRule',
    load: () => import('./view/AlarmPage.vue'),
    props: true,
    rebuildOn: ['ruleId'],
  },
  {
    path: '/alert/rule/:alertId',
    name: 'alertRule',
    sample: { at: '/alert/rule/alert-of-cold-night' },
    title: 'page_alarm_rule_heading',
    back,
    page: 'viewRuleAlert',
    load: () => import('./view/RuleAlertPage.vue'),
    props: true,
    rebuildOn: ['alertId'],
  },
] satisfies AreaRoute[]
