import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import house from './scripts/lint/house.js'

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
    files: ['src/*/**/*.{ts,vue}'],
    ignores: ['src/features/routes.ts', '**/*.spec.ts', 'src/testing/**'],
    plugins: { house },
    rules: { 'house/layers': 'error', 'house/layered-styles': 'error', 'house/one-clock': 'error' },
  },
)
