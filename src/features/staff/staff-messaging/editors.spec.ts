// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { h, type Component } from 'vue'
import { SignedUploadService } from '@/backend/uploads'
import { hasUnsaved, lateSaves, openQuestion } from '@/notices'
import { router } from '@/router'
import { answer, callsOf, later, settled, signedIn, type Answers } from '@/testing'
import { openPage, show } from '@/testing/page'
import { FormGroup } from '@/ui/forms'
import { ImgUploader } from '@/ui/publishing'
import { alertEditor, announcementEditor, NOTIFICATIONS, TOOLTIPS } from './addresses'
import CustomerCsvUpload from './feature-launch/CustomerCsvUpload.vue'
import BannerPicker from './notifications/composer/BannerPicker.vue'
import CustomerList from './targeting/CustomerList.vue'
import { notificationTargeting } from './targeting/kinds'
import { byList } from './targeting/targeting'

// Stands in for the photo picker: whoever asks for a photo gets a tiny PNG at once, without a
// dialog.
vi.mock('@/phone/photos', () => ({ pickPhoto: async () => new File(['a'], 'a.png', { type: 'image/png' }) }))

beforeEach(() =>
  signedIn({
    rights: [
      'UPDATE_PUSH_NOTIFICATIONS_IM',
      'UPDATE_FEATURE_ALERT_IM',
      'ADD_INFORMATION_MANAGEMENT',
      'MANAGE_TOOLTIP_LOCALIZATION_IM',
      'VIEW_PUSH_NOTIFICATIONS_IM',
    ],
  }),
)

/**
 * Shared by the notification and the announcement; the latter adds `story`, `type` and `cta` to
 * it.
 */
const block = { id: 'a', languages: ['en'], title: 'Rain', description: 'Soon', link: '', banner: '/a.png' }
/**
 * The first of January of a year. Years far ahead keep the dates from being refused as past.
 */
const day = (year: number) => new Date(year, 0, 1)

/**
 * One row for each kind of editor. `stored` builds the server's answers around a title, so a test
 * can load a record and then pretend that somebody has corrected it.
 */
const editors: [
  string,
  { address: string; stored: (title: string) => Answers; field: string; button: string; saves: keyof Answers },
][] = [
  [
    'a notification',
    {
      address: `${NOTIFICATIONS}/edit-notification/n1`,
      stored: (title) => ({ getNotificationComposerDetails: { title, notification: [block] } }),
      field: '#notification-title',
      button: 'Save Changes',
      saves: 'editNotificationComposer',
    },
  ],
  [
    'an announcement',
    {
      address: announcementEditor('modify', 'n1'),
      // The empty `checkDateRange` says that no announcement is live in that time, so the date
      // check lets the save go on to the question under test.
      stored: (title) => ({
        getAnnouncementDetails: {
          title,
          priority: 'HIGH',
          startDate: day(2098),
          endDate: day(2099),
          customerFilters: { states: ['Goa'] },
          story: [{ ...block, story: '/a.png', type: 'image', cta: {} }],
        },
        checkDateRange: [],
      }),
      field: '#announcement-title',
      button: 'Save Changes',
      saves: 'modifyAnnouncement',
    },
  ],
  [
    'a tooltip',
    {
      address: `${TOOLTIPS}/edit-tooltip/n1`,
      stored: (title) => ({
        getTooltipDetails: { _id: 'n1', title, description: 'b', status: 'ON' },
        checkLocalizationForKeys: { title: true, description: true },
      }),
      field: '#title-key',
      button: 'Save',
      saves: 'modifyTooltipData',
    },
  ],
]

test.each(editors)(
  '%s is not saved over its own correction unasked',
  async (_, { address, stored, field, button, saves }) => {
    answer(stored('First'))
    const page = await openPage(address)
    await page.get(field).setValue('Mine')
    // From here on the server holds another title than the one the page was opened with, while the
    // field holds a third, 'Mine'.
    answer(stored('Corrected'))
    lateSaves.value++
    await settled()
    await page
      .findAll('button')
      .find((one) => one.text() === button)!
      .trigger('click')
    await settled()
    // Its own question comes first.
    if (openQuestion.value?.title === 'Tooltip Details') openQuestion.value.answer('yes')
    await settled()
    // The call must still be missing while the question is open: saving waits for the answer.
    expect([openQuestion.value?.title, callsOf(saves).length]).toEqual(['save_over_question', 0])
  },
)

test('a copy of an announcement is published without a question about its source', async () => {
  // Borrows the row by its name, so renaming that row would make this line throw.
  const [, { stored }] = editors.find(([name]) => name === 'an announcement')!
  answer({ ...stored('First'), createAnnouncement: 'n2' })
  const page = await openPage(announcementEditor('clone', 'n1'))
  await page.get('#announcement-title').setValue('Mine')
  // The same correction that raises a question when editing. A clone is stored as a new record, so
  // here it must raise none.
  answer(stored('Corrected'))
  // Publishing takes two steps, and the page has to settle after 'Preview' before 'Publish' is
  // looked up.
  for (const button of ['Preview', 'Publish']) {
    await page
      .findAll('button')
      .find((one) => one.text() === button)!
      .trigger('click')
    await settled()
  }
  // `toMatchObject` lets the record have more fields than the title, but arrays must have the same
  // length, so exactly one call is demanded.
  expect([openQuestion.value, callsOf('createAnnouncement')]).toMatchObject([undefined, [[{ title: 'Mine' }]]])
})

test('an alert that is published from its preview is looked at before each try', async () => {
  const stored = (updateName: string): Answers => ({
    getFeatureLaunchDiscoveryAlert: {
      _id: 'a1',
      promptData: {
        updateName,
        bannerTitle: 'Share a plot',
        bannerImage: '/a.png',
        expiryDate: day(2099),
        customerMode: 'CUSTOMER_TYPE',
        customerTypes: ['FARMER'],
        customerCategories: ['RETAIL'],
        entitlements: ['DASHBOARD'],
      },
    },
    allEntitlement: [{ name: 'Dashboard', entitlement: 'DASHBOARD' }],
    updateFeatureLaunchDiscoveryAlert: 'a1',
  })
  answer(stored('First'))
  const page = await openPage(alertEditor('a1'))
  await page.get('form').trigger('submit')
  await settled()
  // The correction comes after the form was submitted, so only a look at the server when
  // publishing can notice it.
  answer(stored('Corrected'))
  // Presses the button, expects the question with nothing sent so far, and then answers it. As it
  // demands that there are no calls yet, 'yes' can only be the last outcome tried.
  const publish = async (outcome: 'yes' | 'no') => {
    // Several buttons may bear this text; the last one on the page is pressed.
    await page
      .findAll('button')
      .filter((one) => one.text() === 'Preview and publish')
      .at(-1)!
      .trigger('click')
    await settled()
    expect([openQuestion.value?.title, callsOf('updateFeatureLaunchDiscoveryAlert')]).toEqual([
      'save_over_question',
      [],
    ])
    openQuestion.value!.answer(outcome)
    await settled()
  }
  // After a 'no' nothing is sent, and the next try has to ask again instead of relying on the
  // earlier look.
  await publish('no')
  await publish('yes')
  expect(callsOf('updateFeatureLaunchDiscoveryAlert')).toHaveLength(1)
  expect(hasUnsaved()).toBe(false)
})

test('a tooltip that is saved at last leads nobody back who has gone on', async () => {
  // Keeps the save on its way until `give` is called, which leaves time to go to another page.
  const { promise, give } = later<void>()
  answer({
    getTooltipDetails: { _id: 'n1', title: 'a', description: 'b', status: 'ON' },
    checkLocalizationForKeys: { title: true, description: true },
    modifyTooltipData: () => promise,
  })
  const page = await openPage(`${TOOLTIPS}/edit-tooltip/n1`)
  await page.get('form').trigger('submit')
  await settled()
  openQuestion.value?.answer('yes')
  await settled()
  await router.push(NOTIFICATIONS)
  // Watched only after the move to the other page, so the calls counted are those that follow the
  // late answer.
  const step = vi.spyOn(router, 'go')
  give()
  await settled()
  expect(callsOf('modifyTooltipData')).toHaveLength(1)
  // No step through the history, and still the page that was gone to.
  expect([step.mock.calls, router.currentRoute.value.path]).toEqual([[], NOTIFICATIONS])
})

const file = { Location: '/a.csv', name: 'a.csv', sizeBytes: 20 }
// Each row gives a part, its props and the button whose press changes its value.
test.each<[string, Component, object, string]>([
  ['a banner', BannerPicker, { modelValue: '' }, 'Choose file'],
  ['a picture', ImgUploader, { id: 'a' }, 'Select Image'],
  [
    'a list of customers',
    CustomerList,
    { kind: notificationTargeting, modelValue: byList(['a'], file) },
    'Remove file',
  ],
  ['that of an alert', CustomerCsvUpload, { modelValue: { customerList: ['a'], fileName: 'a.csv' } }, 'Remove file'],
])('%s is an entry like what is typed', async (_, part, props, button) => {
  // Uploads succeed at once with a fixed address, so nothing is sent.
  vi.spyOn(SignedUploadService.prototype, 'send').mockResolvedValue('/a.png')
  const form = await show({ render: () => h(FormGroup, () => h(part, props)) })
  // Showing the part with its first value must not count as a change; otherwise the last
  // expectation would prove nothing.
  expect(hasUnsaved()).toBe(false)
  await form
    .findAll('button')
    .find((one) => one.text() === button)!
    .trigger('click')
  // Picking and storing a file take several asynchronous steps, so the expectation is tried until
  // it holds.
  await vi.waitFor(() => expect(hasUnsaved()).toBe(true))
})
