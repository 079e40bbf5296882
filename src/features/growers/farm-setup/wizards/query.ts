/** A value of the address that may stand there several times or not at all. */
export const textOf = (value: unknown): string => String((Array.isArray(value) ? value[0] : value) ?? '')
