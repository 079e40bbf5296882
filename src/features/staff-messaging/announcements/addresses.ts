/**
 * Builds the announcements' addresses, with the id encoded so that a slash in it stays within its
 * segment.
 */
export const ANNOUNCEMENTS = '/information-management/in-app-announcements'

export const editorOf = (how: 'modify' | 'clone', id: string) => `${ANNOUNCEMENTS}/${how}/${encodeURIComponent(id)}`
