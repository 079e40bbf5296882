/**
 * Checks and masks mobile numbers as ten bare digits, without the country code.
 */
export const COUNTRY_CODE = '+91'

export const isMobileNumber = (text: string) => /^[0-9]{10}$/.test(text)

/** 1234567890 shows as 123XXXXX890. */
export const maskedNumber = (number: string) => `${number.slice(0, 3)}XXXXX${number.slice(7)}`
