const tests = {
  upperCase: /[A-Z]/,
  lowerCase: /[a-z]/,
  oneNumber: /[0-9]/,
  specialCharacter: /[!@#$%^&*()+=._-]/,
  minLength: /^.{6,}$/s,
}

export type HintId = keyof typeof tests

const label = (name: string) => `onboarding_v4_create_password_${name}_password_label`

export const HINTS: { id: HintId; label: string }[] = [
  { id: 'upperCase', label: label('one_uppercase') },
  { id: 'lowerCase', label: label('one_lowercase') },
  { id: 'oneNumber', label: label('one_number') },
  { id: 'specialCharacter', label: label('one_special_character') },
  { id: 'minLength', label: label('minlength') },
]

/** The sign-in takes no shorter one: it would lock its owner out. */
export const SHORTEST_PASSWORD = 3

/** What makes a good password and is met. Hints inform and never block. */
export const hintsMet = (password: string): HintId[] =>
  HINTS.map(({ id }) => id).filter((id) => tests[id].test(password))
