import type { Reporter, TestCase } from '@playwright/test/reporter';

/** Ends the run with its figures in one plain line. */
export default class Summary implements Reporter {
  private readonly tests = new Set<TestCase>();

  onTestEnd = (test: TestCase) => void this.tests.add(test);

  onEnd() {
    const passed = [...this.tests].filter((test) => test.ok()).length;
    console.log(`Browser: ${passed} passed, ${this.tests.size - passed} failed`);
  }
}
