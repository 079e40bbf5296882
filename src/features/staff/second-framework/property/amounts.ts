/** For fields that hold 0 or more. */
export const amount = {
  inputmode: 'decimal',
  required: true,
  rules: 'required|number|min_value:0',
  messages: Object.fromEntries(
    ['required', 'number', 'min_value'].map((rule) => [rule, 'Entered value cannot be negative or empty']),
  ),
} as const
