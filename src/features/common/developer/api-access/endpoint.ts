/** A secure address whose host is written in small letters and ends in a word of two to five. */
export const isEndpoint = (address: string) =>
  /^https:\/\/(www\.)?[a-z0-9]+([-.][a-z0-9]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/.test(address)
