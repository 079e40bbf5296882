/** Digits of the scripts that the app speaks, as every backend reads them. */
export const plainDigits = (text: string) =>
  // Each script has its ten in a row, from a place that ends in 6.
  text.replace(/[०-९૦-૯௦-௯౦-౯೦-೯]/g, (digit) => String((digit.charCodeAt(0) & 15) - 6))
