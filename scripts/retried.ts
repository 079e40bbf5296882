import type { Reporter, TestCase } from 'vitest/node'

/** Names the tests that needed a second try: each of them has a fault of its own. */
export default class Retried implements Reporter {
  private readonly names: string[] = []

  onTestCaseResult(test: TestCase) {
    if (test.diagnostic()?.flaky) this.names.push(`${test.module.relativeModuleId}: ${test.fullName}`)
  }

  onTestRunEnd() {
    if (this.names.length) console.log(`Passed only when tried again:\n  ${this.names.join('\n  ')}`)
  }
}
