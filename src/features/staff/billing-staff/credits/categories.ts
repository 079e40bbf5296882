interface Category {
  value: string
  label: string
  /** What the form is filled with; without a comment staff write their own. */
  comment?: string
  invoiced?: boolean
}

/** Why credits are added or removed. */
export const categories = [
  { value: 'INITIAL_CREDITS', label: 'Initial credits', comment: 'Initial credits added', invoiced: false },
  { value: 'BANK_TRANSFER_INVOICED', label: 'Bank transfer invoiced', comment: 'Bank transfer', invoiced: false },
  {
    value: 'BANK_TRANSFER_NON_INVOICED',
    label: 'Bank transfer non invoiced',
    comment: 'Bank transfer',
    invoiced: true,
  },
  { value: 'ADJUSTMENT', label: 'Adjustment', comment: 'Adjustment', invoiced: false },
  { value: 'FREE_CREDITS', label: 'Free credits', comment: 'Free credits', invoiced: false },
  { value: 'OTHER', label: 'Other' },
] as const satisfies Category[]

export type CategoryId = (typeof categories)[number]['value']

export const categoryOf = (id: CategoryId): Category => categories.find(({ value }) => value === id)!
