/**
 * Leads to the `add` address while the status is `NEW`, and to `edit` for any other.
 */
const TOOLTIPS = '/information-management/manage-help-text-and-tooltips'

export const editorOf = ({ _id, status }: { _id: string; status: string }) =>
  `${TOOLTIPS}/${status === 'NEW' ? 'add' : 'edit'}-tooltip/${encodeURIComponent(_id)}`
