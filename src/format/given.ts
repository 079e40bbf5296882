/** A record without the fields that have no value, so that it leaves the defaults alone over which it is laid. */
export const given = <T extends object>(fields: T) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<T>
