import { plainDigits } from '@/format/digits'

export const COUNTRY_CODE = '+91'

export const isMobileNumber = (text: string) => /^[0-9]{10}$/.test(text)

/** The ten digits of a number that was copied with blanks or its country code. */
export function copiedNumber(text: string): string | undefined {
  const digits = plainDigits(text)
    .replace(/[\s()-]/g, '')
    .replace(/^(\+|00)?(91|0)(?=\d{10}$)/, '')
  return isMobileNumber(digits) ? digits : undefined
}

/** 1234567890 shows as 123XXXXX890. */
export const maskedNumber = (number: string) => `${number.slice(0, 3)}XXXXX${number.slice(7)}`
