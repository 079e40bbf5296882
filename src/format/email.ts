const word = String.raw`[^<>()[\]\\.,;:\s@"]+`
const local = String.raw`(?:${word}(?:\.${word})*|".+")`
const domain = String.raw`(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,})`

/** An address, or the mobile number of somebody who has none. */
export const EMAIL_OR_NUMBER = new RegExp(String.raw`^[1-9]\d{9}|^0[1-9]\d{9,12}$|${local}@${domain}$`)
