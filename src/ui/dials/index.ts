export const dials = {}
