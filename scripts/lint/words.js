// Finds where "undefined" or "null" can reach the screen. It needs the types of all files and takes its time, so it is a
// step of `npm test -- --all` and not of each lint.
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

const parserOptions = { parser: ts.parser, project: './tsconfig.json', extraFileExtensions: ['.vue'] }

export default [
  // The families of texts are made when building, where their words are looked through.
  { ignores: ['**/*.spec.ts', 'src/testing', 'src/texts/families'] },
  { files: ['src/**/*.ts'], languageOptions: { parser: ts.parser, parserOptions } },
  ...vue.configs['flat/base'],
  { files: ['src/**/*.vue'], languageOptions: { parserOptions } },
  {
    files: ['src/**/*.{ts,vue}'],
    plugins: { '@typescript-eslint': ts.plugin },
    rules: {
      '@typescript-eslint/restrict-template-expressions': [
        'error',
        { allowAny: true, allowBoolean: true, allowNumber: true },
      ],
    },
  },
]
