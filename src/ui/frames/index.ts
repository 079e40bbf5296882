export const frames = {}
