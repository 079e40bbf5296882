// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { EndpointUpload } from '@/backend/uploads'
import { openQuestion } from '@/notices'
import { takeBack } from '../overlays/backStack'
import FileUploadModal from './FileUploadModal.vue'

const find = (selector: string) => document.querySelector<HTMLInputElement>(selector)!

test.each<[string, () => void]>([
  ['a name', () => find('#name').dispatchEvent(new Event('input', { bubbles: true }))],
  [
    'a file',
    () => {
      // An own property on the element shadows the inherited `files`, so the dialog finds a file
      // without a chooser. It must be there before `change` is dispatched.
      Object.defineProperty(find('#file-upload'), 'files', { value: [new File(['crops'], 'crops.xlsx')] })
      find('#file-upload').dispatchEvent(new Event('change'))
    },
  ],
])('back asks before %s is lost that stands in the dialog', async (_, enter) => {
  // Resolves at once with an address, so a picked file counts as stored and no request goes out.
  vi.spyOn(EndpointUpload.prototype, 'send').mockResolvedValue({ awsResponse: { Location: 'x' } })
  const dialog = mount(FileUploadModal, { props: { url: '/api/crops' }, slots: { default: '<input id="name">' } })
  await flushPromises()
  enter()
  await flushPromises()
  takeBack()
  // Going back has only opened the question; the dialog has emitted no close event yet.
  expect([openQuestion.value?.title, dialog.emitted('close-handler')]).toEqual(['unsaved_question', undefined])
  openQuestion.value!.answer('closed')
  await flushPromises()

  dialog.unmount()
})
