import { today } from './now'

/** Bills are due at the start of each month. */
export const nextDueDate = () => new Date(today.value.getFullYear(), today.value.getMonth() + 1, 1)
