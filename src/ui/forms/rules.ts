import { all as standardRules } from '@vee-validate/rules'
import { defineRule } from 'vee-validate'
import { settings } from '@/backend'
import { isWebAddress } from '@/format'

const known = new Set(Object.keys(standardRules))

/** Rules that came from outside, without those that nobody knows here: they would let no form pass. */
export const knownRules = (rules = '') =>
  rules
    .split('|')
    .filter((rule) => known.has(rule.split(':')[0]!.trim()))
    .join('|')

/** A rule of a page. `message` is a text key or plain words, looked up when it is shown. */
export function addRule(name: string, passes: (value: unknown, params: unknown[]) => boolean, message: string) {
  known.add(name)
  defineRule(name, (value: unknown, params: unknown[]) => passes(value, params) || message)
}

/** Links may come without a protocol; something must follow the host. An empty field is the business of `required`. */
const leadsTo = (hosts: () => (string | undefined)[]) => (value: unknown) => {
  const [, host] = /^(?:https?:\/\/)?([^/]+)\/./.exec(String(value ?? '')) ?? []
  return !value || (!!host && hosts().includes(host))
}

const videoHosts = () => {
  const { site, short } = settings.videoHosts ?? {}
  return [site, site && `www.${site}`, short]
}

for (const [name, rule] of Object.entries(standardRules)) defineRule(name, rule)

addRule('required', (value, params) => standardRules.required!(value, params) === true, 'page_dashboard_required')
/** Written before `required`, which takes blanks for an empty field. */
addRule('noSpace', (value) => !value || !!String(value).trim(), 'input_validation_space_is_not_allowed')
/** With a point and below zero, too, which `numeric` refuses. `number:2` takes at most two decimals. */
addRule(
  'number',
  (value, [most = Infinity]) => {
    const text = String(value ?? '').trim()
    const found = /^-?(?:\d+\.?|\d*\.(\d+))$/.exec(text)
    return !text || (!!found && (found[1] ?? '').length <= Number(most))
  },
  'input_validation_number',
)
addRule('youtubeUrl', leadsTo(videoHosts), 'Please enter a valid youtube url')
addRule('validateUrl', (value) => !value || isWebAddress(String(value)), 'Please enter a valid url')
addRule(
  'kirvoUrl',
  leadsTo(() => settings.ownHosts ?? [location.host]),
  'Please enter a valid Kirvo App url',
)
