import type { Samples } from '@/features/routes'

export default {
  '/oauth/authorize': {
    at: '/oauth/authorize?client_id=field-notes&redirect_uri=%2Foauth%2Fsample-application&state=7',
  },
} satisfies Samples
