/*
 * Builds the addresses of crops, varieties and property sets in the second framework, all beneath
 * `HOME`.
 */
import { pathTo } from '@/format/addresses'

export const HOME = '/information-management/crop-v2'

export const cropAddress = (crop: string) => pathTo`${HOME}/crop/${crop}`
export const varietyAddress = (crop: string, variety: string) => pathTo`${HOME}/crop/${crop}/variety/${variety}`
export const setAddress = (id: unknown) => pathTo`${HOME}/varietyProperties/${String(id)}`
