/*
 * Turns a device type into a label and, for some types, an icon. The table keeps text keys, which
 * are translated at each call instead of once at load. `getNameOfDevice` goes through the same
 * lookup and falls back to the type itself.
 */
import { t } from '@/texts'

/**
 * `icon` is optional, and the Zigbee types have none, so callers must be ready for a label alone.
 */
const DEVICES: Record<string, { label: string; icon?: string }> = {
  GSM_GATEWAY: { label: 'device_add_gsm_gateway', icon: '/device-icons-v2/main-unit.png' },
  GSM_NODE1: { label: 'device_add_gsm_irrigation_node', icon: '/device-icons-v2/irrigation-unit.png' },
  GSM_NODE2: { label: 'device_add_gsm_solar_radiation_node', icon: '/branch-unit-icon.svg' },
  GSM_NODE3: { label: 'device_add_gsm_ec_ph_node', icon: '/branch-unit-icon.svg' },
  GSM_NODE4: { label: 'device_add_gsm_soil_moisture_node', icon: '/device-icons-v2/soil-moisture-unit.png' },
  GSM_NODE5: { label: 'device_add_gsm_nursery_node', icon: '/device-icons-v2/nursery-unit.png' },
  GSM_POLYHOUSE: { label: 'device_add_polyhouse', icon: '/device-icons-v2/poly-house-unit.png' },
  ZIGBEE_GATEWAY: { label: 'device_add_zigbee_gateway' },
  ZIGBEE_NODE1: { label: 'device_add_zigbee_soil_moisture_node' },
  ZIGBEE_NODE2: { label: 'device_add_zigbee_solar_radiation_node' },
  ZIGBEE_NODE3: { label: 'device_add_zigbee_ec_ph_node' },
}

export function getDeviceLabelIcon(type?: string): { label: string; icon?: string } | undefined {
  const device = type ? DEVICES[type] : undefined
  // The copy keeps the table's text key intact for the next call; an unknown type passes through
  // as undefined.
  return device && { ...device, label: t(device.label) }
}

export const getNameOfDevice = (type: string): string => getDeviceLabelIcon(type)?.label ?? type

/** Whether a device measures on a plot. */
export const hasDevice = ({ sensorNodes }: { sensorNodes?: readonly unknown[] }) => !!sensorNodes?.length
