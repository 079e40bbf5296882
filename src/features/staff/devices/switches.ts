/*
 * Changes whether a device is billable or active, after a confirmation. The target state picks the
 * texts and the tone, and the call is handed to the dialog as `send`.
 */
import { call } from '@/backend'
import { confirm } from '@/notices'

const ask = (to: 'billable' | 'nonbillable' | 'active' | 'revoke', send: () => Promise<unknown>) =>
  confirm({
    title: 'are_you_sure',
    text: `manage_device_list_swal_set_${to}`,
    confirmLabel: `manage_device_list_swal_button_${to}`,
    tone: to === 'billable' || to === 'active' ? 'warning' : 'danger',
    send,
  })

/** Both ask first, and tell whether the server has agreed. */
export const switchBillable = (serial: string, isBillable: boolean) =>
  ask(isBillable ? 'billable' : 'nonbillable', () => call('toggleDeviceBillable', serial, isBillable))

/**
 * The call takes the opposite of `isActive`: activating sends false, revoking sends true.
 */
export const switchActive = (serial: string, isActive: boolean, customer?: string) =>
  ask(isActive ? 'active' : 'revoke', () => call('toggleDeviceStatus', serial, !isActive, customer))
