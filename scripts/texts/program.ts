/*
 * Builds a TypeScript program that reads Vue components as well, so that the type of an expression
 * in a template can be asked for like any other. The options come from the client's tsconfig.json.
 * Only files under `src` that are no specs serve as roots and are returned.
 */
import path from 'node:path'
import { proxyCreateProgram } from '@volar/typescript/lib/node/proxyCreateProgram.js'
import { createParsedCommandLine, createVueLanguagePlugin } from '@vue/language-core'
import ts from 'typescript'

/** The client's code with its types, templates included. */
export function readProgram(root: string) {
  const config = path.join(root, 'tsconfig.json')
  const { vueOptions } = createParsedCommandLine(ts, ts.sys, config)
  const { fileNames, options } = ts.parseJsonConfigFileContent(
    ts.readConfigFile(config, ts.sys.readFile).config,
    ts.sys,
    root,
    { incremental: false },
    config,
    undefined,
    [{ extension: 'vue', isMixedContent: true, scriptKind: ts.ScriptKind.Deferred }],
  )
  const isClient = (file: string) => /^src\b/.test(path.relative(root, file)) && !/\.spec\.ts$/.test(file)
  const create = proxyCreateProgram(ts, ts.createProgram, (typescript, given) => [
    createVueLanguagePlugin(typescript, given.options, vueOptions, (id: string) => id),
  ])
  // Imports bring in further files, such as type libraries, so the program's files are filtered
  // once more below.
  const program = create({ rootNames: fileNames.filter(isClient), options, host: ts.createCompilerHost(options) })
  return {
    checker: program.getTypeChecker(),
    files: program.getSourceFiles().filter(({ fileName }) => isClient(fileName)),
  }
}
