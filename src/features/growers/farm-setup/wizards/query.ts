import { currentRoute } from '@/session'

/** A value of the address that may stand there several times or not at all. */
export const textOf = (value: unknown): string => String((Array.isArray(value) ? value[0] : value) ?? '')

/** The farm that was chosen stands in the address alone: a reload keeps it, and a new farm comes back in it. */
export const chosenFarm = () => textOf(currentRoute()?.query.farmId)
