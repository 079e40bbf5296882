// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { SignedUploadService } from '@/backend/uploads'
import { callsOf, signedIn } from '@/testing'
import { storeLogo } from './storeLogo'

test('a logo never goes to the customer who was chosen while its picture was on the way', async () => {
  // The blob holds no real picture, so decoding has to succeed by decree for the upload to be
  // reached.
  vi.stubGlobal(
    'Image',
    class {
      decode = async () => {}
    },
  )
  // Switches the customer in the middle of the upload, after `storeLogo` has noted whose logo it
  // is.
  vi.spyOn(SignedUploadService.prototype, 'send').mockImplementation(async () => {
    signedIn({ user: { customer: 'godavari' } })
    return 'logo.jpg'
  })
  signedIn()
  await expect(storeLogo(new Blob(['logo']), () => {})).rejects.toMatchObject({ reason: 'another_customer_was_chosen' })
  expect(callsOf('updateCompanyLogoForCoBranding')).toEqual([])
})
