import { confirm } from '@/notices'

/** Asks first, naming what would go. The question stays open after a refusal. */
export const askToDelete = (facts: string[], send: () => Promise<unknown>) =>
  confirm({
    title: 'manage_agro_climatic_zone_delete_label',
    text: facts.join('\n'),
    confirmLabel: 'manage_agro_climatic_zone_delete_label',
    tone: 'danger',
    send,
  })
