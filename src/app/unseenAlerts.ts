import { computed } from 'vue'
import { collection, userId } from '@/backend'

const documents = collection('unseenAlertsExists')

/** True until the backend has said that the user has seen them all. */
export const hasUnseenAlerts = computed(() => {
  const document = documents.findOne(userId.value)
  return !document || document.exists
})
