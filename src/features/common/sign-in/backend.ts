export interface NewAccount {
  username: string
  password: string
  countryCode: string
  profile: { name: string; lang: string }
  email: string
}

export interface SignInMethods {
  /** For a number without an account a first code has been sent; in reset mode the account's id comes back. */
  doesUserExist(mobile: string, countryCode: string, lang: string, reset?: true): boolean | { _id: string }
  sendOtpToValidateMobileNumber(mobile: string, lang: string, countryCode: string): unknown
  validateMobileNumber(mobile: string, countryCode: string, code: string): boolean
  registerNewAccount(account: NewAccount): unknown
  sendOTPForgetPasswordToUser(mobile: string): unknown
  isOtpValidForgotPassword(mobile: string, code: string): boolean
  resetPasswordWithTokenValidation(code: string, userId: string, password: string): unknown
  changeLanguageOfuser(code: string): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends SignInMethods {}
}
