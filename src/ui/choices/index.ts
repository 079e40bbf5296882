export const choices = {}
