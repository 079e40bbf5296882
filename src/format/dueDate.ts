/** Bills are due at the start of each month. */
export const nextDueDate = (now = new Date()) => new Date(now.getFullYear(), now.getMonth() + 1, 1)
