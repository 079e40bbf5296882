/*
 * Holds one message to the help desk, typed or spoken and with photos, and sends it as a new
 * ticket or, given an issue id, as a reply. Files upload as soon as they are added, so the ticket
 * carries only their stored locations, and isReady stays false until these are there. Removing a
 * file, discarding on a tab change and disposing of the scope all go through each attachment's
 * drop, which aborts an upload still under way.
 */
import { computed, onScopeDispose, ref } from 'vue'
import { call } from '@/backend'
import { estimatedImageSizeKb } from '@/backend/uploads'
import { ask, createToast, useUnsaved } from '@/notices'
import { dataUrlOf } from '@/phone/files'
import { go, useOwnCustomer } from '@/session'
import { t } from '@/texts'
import { sharedByPage } from '@/ui/sharedByPage'
import { useSaving } from '@/ui/useSaving'
import type { TicketContent } from '../backend'
import { stopPlaying } from '../sound/playing'
import { areStored, attach, locationsOf, type Attachment } from './attach'

export type Tab = 'AUDIO' | 'TEXT'

export const MOST_PHOTOS = 5
/**
 * Compared with an estimate from the length of the data URL; a photo at exactly this size is
 * already refused.
 */
const MOST_KB = 5000
/** The help desk takes a moment until a reply shows in its ticket. */
const REPLY_TAKES = 2000

const questions = {
  AUDIO: {
    text: 'help_section_option_change_alert_for_audio',
    confirmLabel: 'help_section_continue_talking_label',
    cancelLabel: 'help_section_i_want_to_write_label',
  },
  TEXT: {
    text: 'help_section_option_change_alert_for_text',
    confirmLabel: 'help_section_continue_writing_label',
    cancelLabel: 'help_section_i_want_to_talk_label',
  },
}

/** What a grower says, writes and shows before it goes to the help desk: as a new ticket, or as a reply to one. */
function createComposer(issueId: string | undefined) {
  const tab = ref<Tab>('AUDIO')
  const message = ref('')
  const photos = ref<Attachment[]>([])
  const recordings = ref<Attachment[]>([])
  const isRecording = ref(false)
  const isCallRequested = ref(false)

  // Aborts before emptying, because the list is what leads to the attachments.
  function dropAll(attachments: typeof photos) {
    attachments.value.forEach((attachment) => attachment.drop())
    attachments.value = []
  }

  // Matches by name, not identity: whatever shares the name goes too, so the time within the names
  // matters.
  function remove(attachments: typeof photos, attachment: Attachment) {
    attachment.drop()
    attachments.value = attachments.value.filter((other) => other.name !== attachment.name)
  }

  /** Photos alone go along to the other tab. */
  const isFilled = () => (tab.value === 'TEXT' ? !!message.value : isRecording.value || recordings.value.length > 0)

  const entries = useUnsaved(() => isFilled() || photos.value.length > 0)

  async function changeTab(to: Tab) {
    if (to === tab.value) return
    if (isFilled()) {
      // Confirming means staying: on AUDIO that label is to go on talking. Only 'no', the label of
      // the other tab, discards and changes; every other outcome leaves things as they are.
      const outcome = await ask({ title: 'are_you_sure', tone: 'warning', ...questions[tab.value] })
      if (outcome !== 'no') return
      dropAll(photos)
      dropAll(recordings)
      message.value = ''
      stopPlaying()
    }
    // Also makes an addRecording that is still reading its sound give up, as it checks this flag
    // after its await.
    isRecording.value = false
    tab.value = to
  }

  async function addPhoto(file: File) {
    const content = await dataUrlOf(file)
    if (estimatedImageSizeKb(content.length) >= MOST_KB)
      return createToast('error', t('support_desk_attachment_file_size_error'), 'error')
    photos.value = [attach('IMAGE', `support-ticket-image-${Date.now()}.jpeg`, content), ...photos.value]
  }

  async function addRecording(sound: Blob) {
    const name = `audio-${recordings.value.length}-${Date.now()}.wav`
    const content = await dataUrlOf(sound)
    // The tab may have changed meanwhile.
    if (!isRecording.value) return
    recordings.value = [...recordings.value, attach('AUDIO', name, content)]
    // Cleared only once the recording is in the list, so isFilled stays true while the sound is
    // being read.
    isRecording.value = false
  }

  const belongsTo = useOwnCustomer()
  // An empty list counts as stored, so photos are optional, while AUDIO must ask for at least one
  // recording itself.
  const isReady = computed(
    () =>
      !belongsTo.value &&
      areStored(photos.value) &&
      (tab.value === 'TEXT'
        ? message.value.length > 0
        : !isRecording.value && recordings.value.length > 0 && areStored(recordings.value)),
  )

  let leadOn: ReturnType<typeof setTimeout>
  const { busy, save } = useSaving({
    send(description: string, categoryType: TicketContent['categoryType']) {
      stopPlaying()
      const ticket = {
        description,
        images: locationsOf(photos.value),
        audioTracks: locationsOf(recordings.value),
        categoryType,
      }
      return issueId ? call('addTicketReplyV2', { ...ticket, issueId }) : call('createSupportTicketV2', ticket)
    },
    entries: () => entries,
    // A requested call only sets its flag and stays on the page. A reply waits 2000 ms first; if
    // the scope ends meanwhile, the cleared timer leaves the promise pending, so neither toast nor
    // navigation follows.
    async done(_answer, _description, categoryType) {
      if (categoryType === 'CALLBACK_REQUEST') return void (isCallRequested.value = true)
      if (issueId) await new Promise((resolve) => (leadOn = setTimeout(resolve, REPLY_TAKES)))
      createToast('success', t('support_desk_ticket_sent'), 'success')
      await go('/support-desk-tickets', { replace: true })
    },
  })

  onScopeDispose(() => {
    clearTimeout(leadOn)
    stopPlaying()
    dropAll(photos)
    dropAll(recordings)
  })

  return {
    isReply: !!issueId,
    tab,
    changeTab,
    message,
    photos,
    recordings,
    isRecording,
    isCallRequested,
    isReady,
    /** Whose it is, while it can't be sent since another customer is chosen. */
    belongsTo,
    isSending: busy,
    addPhoto,
    addRecording,
    removePhoto: (photo: Attachment) => remove(photos, photo),
    removeRecording: (recording: Attachment) => remove(recordings, recording),
    send: () =>
      save(tab.value === 'AUDIO' ? t('help_section_audio_ticket_default_message') : message.value, 'AUDIO_TEXT_TICKET'),
    // Goes through the same send, so files stored by then are sent along.
    requestCall: () => save(t('help_section_request_callback_default_message'), 'CALLBACK_REQUEST'),
  }
}

export const [provideComposer, useComposer] = sharedByPage(createComposer)
