import { ref } from 'vue'
import { call } from '@/backend'
import { customer } from '@/session'

/** The customer who has enrolled here: their record may tell of it late. */
const enrolled = ref<string>()

/** Whether the customer sells through the fresh-produce programme. */
export const isEnrolled = () =>
  !!customer.value && (!!customer.value.enrolledFresh || enrolled.value === customer.value._id)

export async function enrol() {
  const id = customer.value?._id
  await call('enrollCustomerInKirvoFresh')
  enrolled.value = id
}
