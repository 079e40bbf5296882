/**
 * Types the answers of the place queries and merges them into RemoteMethods; result and towns may
 * be absent.
 */
export interface PlaceMethods {
  getCountryList(): { result?: { countryName: string; isPinCodeApplicable: boolean }[] }
  getStateList(country: string): { result?: { stateName: string }[] }
  getTownList(state: string, country: string): { result?: { district: string; towns?: string[] }[] }
}

declare module '@/backend/call' {
  interface RemoteMethods extends PlaceMethods {}
}
