export const ALERTS = '/information-management/feature-launch-discovery-alerts'

/** Opens a stored alert, or a new one as "NEW", which may begin as a copy of another. */
export const editorOf = (id: string, cloneFrom?: string) =>
  `${ALERTS}/modify/${encodeURIComponent(id)}${cloneFrom ? `?cloneFrom=${encodeURIComponent(cloneFrom)}` : ''}`
