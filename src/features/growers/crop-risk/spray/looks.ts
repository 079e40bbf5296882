import type { SprayStatus } from './sprayWindow'

const picture = (name: string) => `/newDashboardV3/new-delta-t/${name}.svg`

/** How a verdict looks; `tone` names the colours of the theme. */
export const looks: Record<
  SprayStatus,
  { label: string; answer: string; picture: string; figure: string; tone: string }
> = {
  YES: {
    label: 'risk_indicator_delta_t_spray',
    answer: 'spray_now_yes',
    picture: picture('do-spray'),
    figure: picture('vector-spraying'),
    tone: 'good',
  },
  MAYBE: {
    label: 'risk_indicator_delta_t_maybe_spray',
    answer: 'spray_now_maybe',
    picture: picture('maybe-spray'),
    figure: picture('vector-maybe-spraying'),
    tone: 'watch',
  },
  NO: {
    label: 'risk_indicator_delta_t_do_not_spray',
    answer: 'spray_now_no',
    picture: picture('do-not-spray'),
    figure: picture('vector-not-spraying'),
    tone: 'danger',
  },
}

/** The soft ground of a verdict, and text that can be read on it. */
export const colorsOf = (status?: SprayStatus) => ({
  '--ground-of-verdict': status ? `var(--${looks[status].tone}-soft)` : 'var(--well)',
  '--ink-of-verdict': status ? `var(--${looks[status].tone}-ink)` : 'var(--ink)',
})
