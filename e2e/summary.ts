import type { FullConfig, Reporter, Suite } from '@playwright/test/reporter';

/** Prints the number of passed and failed tests as the last line. A file with an error counts as a failed test. */
export default class Summary implements Reporter {
  private tests?: Suite;
  private errors = 0;

  onBegin(_: FullConfig, tests: Suite) {
    this.tests = tests;
  }

  onError() {
    this.errors += 1;
  }

  onEnd() {
    const outcomes = this.tests?.allTests().map((test) => test.outcome()) ?? [];
    const passed = outcomes.filter((one) => one === 'expected' || one === 'flaky').length;
    const failed = outcomes.filter((one) => one === 'unexpected').length;
    console.log(`${passed} passed, ${failed + this.errors} failed`);
  }
}
