/*
 * Lets staff list, edit and switch help tooltips, and upload the sheet that holds their texts. New
 * content passes through checked(), and changes of status through switchTo(); both kinds of change
 * are noted. An upload takes two calls in order: the first takes the lock, which all callers
 * share, and hands out its id, and the second has to bring that id back before the lock runs out.
 * After that, runningParse() tells whether the sheet is still being read.
 */
import { randomUUID } from 'node:crypto'
import { ownHosts, videoHosts } from '../../../public/settings.json'
import type {
  LanguageMap,
  TooltipContent,
  TooltipMethods,
} from '../../../src/features/staff/staff-messaging/tooltips/backend'
import type { Caller } from '../../protocol/caller'
import { layouts } from '../../uploads/layouts'
import { queueSheet } from '../../uploads/sheets'
import {
  fileInForce,
  HELP_TEXTS,
  helpItems,
  helpTextOf,
  LANGUAGES,
  MINUTE,
  noteChange,
  runningParse,
  type HelpItem,
} from '../../world'
import type { Handlers } from '../handlers'

const MANAGE = 'MANAGE_TOOLTIP_LOCALIZATION_IM'
const videos = [videoHosts.site, videoHosts.site.replace('www.', ''), videoHosts.short]

/** Held by whoever is about to have a file read, for no longer than that takes. */
let lock: { id: string; until: number } | undefined
/**
 * A lock past its time counts as none, so an upload that was given up blocks others for a while
 * only, without a timer to clear it.
 */
const isLocked = () => !!lock && lock.until > Date.now()

const itemOf = (caller: Caller, id: string) => helpItems.get(id) ?? caller.fail(404, 'Unknown tooltip')
const hasText = (key: unknown) => !!helpTextOf(String(key), 'en')

/** One link for each language, all of these hosts. */
function checkedLinks(caller: Caller, links: LanguageMap | undefined, hosts: string[]): LanguageMap {
  // Codes outside LANGUAGES are dropped without an error; only the links that remain are checked
  // and kept.
  const entries = Object.entries(links ?? {}).filter(([code]) => LANGUAGES.some((known) => known === code))
  const isOwn = (link: unknown) => hosts.includes(/^(?:https?:\/\/)?([^/]+)\/./.exec(String(link))?.[1] ?? '')
  // English is required, even if links for other languages are fine.
  if (!links?.en || !entries.every(([, link]) => isOwn(link))) caller.fail(400, 'Please enter a valid url')
  return Object.fromEntries(entries)
}

function checked(caller: Caller, content: TooltipContent): TooltipContent {
  const { title, description, primaryCTA, secondaryCTA } = content
  // Only the two buttons may be left out. Title and description are looked up in any case, so a
  // missing one ends the call.
  const keys = [title, description, ...[primaryCTA, secondaryCTA].filter((key) => key !== undefined)]
  if (!keys.every(hasText)) caller.fail(400, 'Key not found. Please enter a key for which localization is available')
  // Built field by field, so that nothing else a client sends gets stored. A primary button can't
  // do without links, a secondary one can.
  return {
    title,
    description,
    ...(content.videos && { videos: checkedLinks(caller, content.videos, videos) }),
    ...(primaryCTA && { primaryCTA, primaryCTALinks: checkedLinks(caller, content.primaryCTALinks, ownHosts) }),
    ...(secondaryCTA && { secondaryCTA }),
    ...(secondaryCTA &&
      content.secondaryCTALinks && {
        secondaryCTALinks: checkedLinks(caller, content.secondaryCTALinks, ownHosts),
      }),
  }
}

/**
 * The same names that checked() can return, so that old and new content in a change note can be
 * compared.
 */
const CONTENT = ['title', 'description', 'videos', 'primaryCTA', 'primaryCTALinks', 'secondaryCTA', 'secondaryCTALinks']
const contentOf = (item: HelpItem) =>
  Object.fromEntries(Object.entries(item).filter(([name]) => CONTENT.includes(name)))

function switchTo(caller: Caller, { _id, identifier, status }: HelpItem, now: 'ON' | 'OFF') {
  // Setting the status it already has writes nothing and leaves no note.
  if (status === now) return
  helpItems.update(_id, { status: now })
  const change = { id: _id, oldValue: status, newValue: now }
  noteChange(caller, 'MODIFY_CONTEXTUAL_HELP_TOOLTIP_STATUS', { _id, name: identifier }, change)
}

export const tooltips: Handlers<TooltipMethods> = {
  getAllTooltipDetails() {
    this.need('VIEW_TOOLTIP_DETAILS_IM', MANAGE)
    return helpItems.all().map((item) => ({ ...item, titleKey: { value: helpTextOf(item.title, 'en') } }))
  },

  getTooltipDetails(id) {
    this.need('VIEW_TOOLTIP_DETAILS_IM', MANAGE)
    return helpItems.get(id)
  },

  toggleTooltipStatus(id) {
    this.need(MANAGE)
    const item = itemOf(this, id)
    // NEW is neither on nor off; modifyTooltipData() has to give the tooltip its content first and
    // turns NEW into OFF.
    if (item.status === 'NEW') this.fail(409, 'This tooltip has no details yet.')
    switchTo(this, item, item.status === 'ON' ? 'OFF' : 'ON')
  },

  checkLocalizationForKeys(title, description, primaryCTA, secondaryCTA) {
    this.need(MANAGE)
    return {
      title: hasText(title),
      description: hasText(description),
      primaryCTA: hasText(primaryCTA),
      secondaryCTA: hasText(secondaryCTA),
    }
  },

  /** What has just been written waits for somebody to switch it on. */
  modifyTooltipData(given, id, isOn) {
    this.need(MANAGE)
    // A copy, so that the note below still has the old content after the insert.
    const item = { ...itemOf(this, id) }
    const content = checked(this, given)
    const { identifier, screenName, status } = item
    // The row is put together anew, not merged: an optional field missing from the new content
    // isn't carried over from the old.
    helpItems.insert({ _id: id, identifier, screenName, status: status === 'NEW' ? 'OFF' : status, ...content })
    const change = { oldValue: contentOf(item), newValue: content }
    noteChange(this, 'MODIFY_CONTEXTUAL_HELP_TOOLTIP', { _id: id, name: identifier }, change)
    // The item is read again because its status may just have gone from NEW to OFF. Anything but a
    // boolean leaves the status alone.
    if (typeof isOn === 'boolean') switchTo(this, itemOf(this, id), isOn ? 'ON' : 'OFF')
  },

  checkContextualHelpLocalizationParserInProgress() {
    this.need(MANAGE)
    // The lock covers the time before a sheet is queued, runningParse() the time after.
    return isLocked() || !!runningParse(HELP_TEXTS)
  },

  contextualHelpLocalizationListing() {
    this.need(MANAGE)
    const file = fileInForce(HELP_TEXTS)
    if (!file) return {}
    const { fileName, uploadedOn, uploadedByName, signedURL } = file
    return { uploadedFileInfo: { fileName, uploadedOn, uploadedByName, signedURL } }
  },

  setContextualHelpLocalizationParserInProgress() {
    this.need(MANAGE)
    if (isLocked() || runningParse(HELP_TEXTS)) this.fail(409, 'Another file is being read.')
    lock = { id: randomUUID(), until: Date.now() + MINUTE }
    return lock.id
  },

  queueContextualHelpLocalizationForParsing({ awsResponse, uploadInfo, insertedId }) {
    this.need(MANAGE)
    // The id matters as well as the time: if this caller's lock ran out and somebody else took a
    // new one, the ids differ and the sheet is refused.
    if (!isLocked() || lock?.id !== insertedId) this.fail(409, 'Another file is being read.')
    const { texts: layout } = layouts
    queueSheet(this, MANAGE, { _id: HELP_TEXTS, stored: awsResponse, fileName: uploadInfo?.fileName, layout })
    // Released only once the sheet is queued. If queueSheet() throws, the lock stays until it runs
    // out.
    lock = undefined
  },
}
