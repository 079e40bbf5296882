export interface Application {
  clientId: string
  name: string
  /** Where its users are sent back to. */
  redirectPaths: string[]
}

/** Outside programs that may ask users for access. */
export const applications: Application[] = [
  { clientId: 'field-notes', name: 'Field Notes', redirectPaths: ['/oauth/sample-application'] },
]
