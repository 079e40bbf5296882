import { ref } from 'vue'
import { call } from '@/backend'
import { showError } from '@/notices'
import { user } from '@/session'

const ENOUGH = 3

/** Points out the disease and pest tab until the user has opened it three times. */
export function useDiseasePestBadge() {
  let taps = user.value?.profile?.diseasePestAnimationCount ?? 0
  const shown = ref(taps < ENOUGH)

  function count() {
    taps++
    if (taps > ENOUGH) shown.value = false
    else call('updateDiseaseTabAnimationCount', 'diseasePestAnimationCount', taps).catch(showError)
  }

  return { shown, count }
}
