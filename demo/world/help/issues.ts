/*
 * Keeps a fixed list of common device troubles, each with its wording and a piece of HTML that
 * explains what to do.
 */
import type { SupportIssue } from '../../../src/features/common/help-desk/backend'

/**
 * Each row has to give an id, a wording and a category type, or it does not compile.
 */
interface IssueRow extends SupportIssue {
  _id: string
  issue: string
  categoryType: string
}

/**
 * Spread first into each issue, so a field written after it would win, and a new name here reaches
 * all of them.
 */
const devices = { categoryType: 'DEVICE', categoryName: 'Devices' }

/** Faults that many have, with what helps. */
export const issues: IssueRow[] = [
  {
    ...devices,
    _id: 'issue-no-readings',
    issue: 'My device shows no readings',
    descriptionHTML:
      '<p>A device reports every 15 minutes. When nothing comes for <b>two hours</b>:</p><ol><li>Wipe the solar panel.</li><li>Look whether the antenna stands upright.</li><li>Press the button once. The light blinks green when it has a signal.</li></ol>',
  },
  {
    ...devices,
    _id: 'issue-moved',
    issue: 'I want to move a device to another plot',
    descriptionHTML: '<p>Open <b>My devices</b>, choose the device and detach it. Then add it on the other plot.</p>',
  },
  { ...devices, _id: 'issue-broken', issue: 'My device is broken', descriptionHTML: '' },
]
