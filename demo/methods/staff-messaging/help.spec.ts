/*
 * Tests feature alerts and help tooltips from both sides: what staff may change and what growers
 * then get to see. The handlers are called directly and answer at once, so a refusal is a plain
 * throw and no test awaits anything. They share one world of sample data, from which the alert and
 * the tooltip at the top are taken. The last test moves the clock by hand to see an uploaded file
 * of texts come into use.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { as } from '../../testing'
import { keep } from '../../uploads/store'
import { audits, featureAlerts, helpItemOf, MINUTE } from '../../world'
import { engagement } from '../engagement/engagement'
import { help } from '../shared/help'
import { featureLaunch } from './featureLaunch'
import { tooltips } from './tooltips'

const editor = as('9000000032')
const reader = as('9000000036')
const grower = as('9000000072')
const [alert] = featureAlerts.all()
/**
 * The identifier is kept from before any change, so that a later test can show that saving does
 * not alter it.
 */
const { _id: humidity, identifier } = helpItemOf('Humidity')!
const content = { title: 'help_wind_title', description: 'help_wind_text' }

// Without this a test that runs after the one with the fake clock would still see the shifted
// time.
afterEach(() => void vi.useRealTimers())

test('who may look changes nothing, and growers see only what is shown to them', () => {
  // Two callers times four changes: each of the eight must fail for want of the right, which the
  // message confirms, and not for some other reason.
  for (const who of [reader, grower])
    for (const change of [
      () => featureLaunch.endFeatureLaunchDiscoveryAlert.call(who, alert!._id, new Date()),
      () => featureLaunch.updateFeatureLaunchDiscoveryAlert.call(who, alert!._id, alert!.promptData),
      () => tooltips.toggleTooltipStatus.call(who, humidity),
      () => tooltips.modifyTooltipData.call(who, content, humidity),
    ])
      expect(change).toThrow('not allowed')
  expect(tooltips.getAllTooltipDetails.call(reader)).toHaveLength(12)
  expect(() => tooltips.getAllTooltipDetails.call(grower)).toThrow()
  expect(() => featureLaunch.getAllFeatureLaunchDiscoveryAlerts.call(grower, 0, {})).toThrow()
  // As one string, field names and values at any depth can be searched together.
  const shown = JSON.stringify([
    engagement.getActiveFLDPromptsForCustomer.call(grower, true),
    engagement.getActiveHomePagePromptsForCustomer.call(grower),
  ])
  // Proves that the alert is in the answer at all; otherwise the next check could pass on an empty
  // one.
  expect(shown).toContain(alert!.promptData.bannerImage)
  expect(shown).not.toMatch(/customer|updateName/i)
})

test('a tooltip keeps known fields with links to known hosts; each change is in the log', () => {
  const save = (more: object) => tooltips.modifyTooltipData.call(editor, { ...content, ...more }, humidity, true)
  const links = (link: string) => ({ primaryCTA: 'help_see_plots', primaryCTALinks: { en: link } })
  // The known host stands only in the path here, so a check that merely looked for its name
  // somewhere in the link would let this through.
  expect(() => save(links('https://elsewhere.example/my.farm.example/x'))).toThrow()
  expect(() => save({ secondaryCTA: 'no_such_text' })).toThrow()
  // The identifier and the status sent along must have no effect: the tooltip keeps its own
  // identifier, and its status is ON, not NEW.
  save({ ...links('my.farm.example/dashboard'), identifier: 'Gauge Block', status: 'NEW' })
  expect(helpItemOf('Humidity')).toEqual({
    _id: humidity,
    identifier,
    screenName: 'Plot dashboard',
    status: 'ON',
    ...content,
    ...links('my.farm.example/dashboard'),
  })
  // One save that also switches the tooltip on leaves two entries, first the content and then the
  // status from OFF to ON.
  expect(audits.all().slice(-2)).toMatchObject([
    { details: { changeVector: { newValue: content } } },
    { details: { changeVector: { id: humidity, oldValue: 'OFF', newValue: 'ON' } } },
  ])
})

test('growers read the texts of a new file as soon as it has been read; meanwhile nobody sends another', () => {
  // Only Date is faked; real timers keep running, and time moves when the test sets it.
  vi.useFakeTimers({ toFake: ['Date'] })
  const bytes = Buffer.from('key,en,hi\nhelp_dials_title,Dials,डायल\n')
  const upload = {
    awsResponse: { Location: keep({ name: 'a.csv', type: 'text/csv', bytes }) },
    uploadInfo: { uploadedOn: new Date(), uploadedBy: 'me', fileName: 'a.csv' },
    passedDate: new Date(),
  }
  const title = () => help.getLocalizedTooltipDetails.call(grower, 'Gauge Block')
  // The order matters: this call marks the upload as in progress and returns the id that the
  // queueing below needs. A second one is refused meanwhile.
  const insertedId = tooltips.setContextualHelpLocalizationParserInProgress.call(editor, upload) as string
  expect(() => tooltips.setContextualHelpLocalizationParserInProgress.call(editor, upload)).toThrow()
  tooltips.queueContextualHelpLocalizationForParsing.call(editor, { ...upload, insertedId })
  expect(tooltips.checkContextualHelpLocalizationParserInProgress.call(editor)).toBe(true)
  // The file is queued but not read yet, so the old title still holds.
  expect(title()).toMatchObject({ titleKey: { value: 'Reading the dials' } })
  // A minute later the file counts as read. No other handler is called in between: asking for the
  // title is enough to get the new text.
  vi.setSystemTime(Date.now() + MINUTE)
  expect(title()).toMatchObject({ titleKey: { value: 'Dials' } })
  // The name in the listing is not the 'me' that the upload carried.
  expect(tooltips.contextualHelpLocalizationListing.call(editor)).toMatchObject({
    uploadedFileInfo: { fileName: 'a.csv', uploadedByName: 'Prakash Rao' },
  })
})
