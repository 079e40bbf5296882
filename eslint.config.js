/*
 * Puts together the lint rules of the project: the recommended sets for TypeScript and Vue, then
 * rules for the whole project, then blocks for certain folders. The two lists above the export
 * hold syntax patterns that several blocks share, and the `house` plugin adds the project's own
 * rules.
 */
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import house from './scripts/lint/house.js'

/** What saves a line and costs its reader a minute. */
const riddles = [
  { selector: 'SpreadElement > ObjectExpression', message: 'One property a line, without an object around them.' },
  { selector: 'SequenceExpression', message: 'Two things to do stand in two statements.' },
]

/** WebKit answers an `import()` that is made while a module waits like this before that module has run. */
const topLevelAwait = {
  selector: ':matches(AwaitExpression, ForOfStatement[await=true]):not(:function *)',
  message: 'Wait inside a function: phones import pages meanwhile.',
}

export default ts.config(
  { ignores: ['dist', '.cache', 'node_modules', 'public', 'android', 'ios', 'playwright-report', 'test-results'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/recommended'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'with-single-extends' }],
      'no-undef': 'off',
      'no-restricted-syntax': ['error', ...riddles],
      'vue/no-restricted-syntax': ['error', ...riddles],
      'vue/multi-word-component-names': 'off',
      'vue/no-reserved-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error',
      // how lines break is the formatter's business
      'vue/html-indent': 'off',
      'vue/html-self-closing': 'off',
      'vue/html-closing-bracket-newline': 'off',
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/multiline-html-element-content-newline': 'off',
      'vue/first-attribute-linebreak': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/testing/**'],
    rules: { 'no-restricted-syntax': ['error', ...riddles, topLevelAwait] },
  },
  { files: ['**/*.spec.ts'], rules: { 'no-restricted-syntax': ['error', riddles[0]] } },
  {
    files: ['src/*/**/*.{ts,vue}'],
    ignores: ['src/features/routes.ts', '**/*.spec.ts', 'src/testing/**'],
    plugins: { house },
    rules: {
      'house/layers': 'error',
      'house/layered-styles': 'error',
      'house/one-clock': 'error',
      'no-restricted-globals': ['error', { name: 'fetch', message: '`fetchFile` gives up what stays away.' }],
    },
  },
  {
    files: ['demo/world/**/*.ts'],
    ignores: ['**/*.spec.ts'],
    plugins: { house },
    rules: { 'house/floors': 'error' },
  },
)
