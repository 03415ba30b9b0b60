// All checks of the project: types, lint, formatting, names, unit tests, and the game in a browser.
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { findBrowser } from "./browser.ts";
import { checks, run } from "./checks.ts";
import { root } from "./paths.ts";

interface Counts {
  passed: number;
  failed: number;
}

const reports = `${root}node_modules/.cache/test/`;

/**
 * Runs tests and counts them. A run that fails without a failed test counts as one failure, for example when a file
 * cannot be loaded.
 */
async function tests(name: string, ...options: string[]): Promise<Counts> {
  const report = `${reports}${name.replace(" ", "-")}.json`;
  const output = ["--silent=passed-only", "--reporter=dot", "--reporter=json", `--outputFile=${report}`];
  const fine = await run(name, "vitest", "run", ...output, ...options);
  const { numPassedTests: passed = 0, numFailedTests: failed = 0 } = readReport(report);
  return { passed, failed: Math.max(failed, Number(!fine)) };
}

function readReport(file: string): { numPassedTests?: number; numFailedTests?: number } {
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch {
    return {};
  }
}

async function browserTests(): Promise<Counts> {
  try {
    process.env.CHROMIUM = findBrowser();
  } catch (error) {
    console.log(`browser tests failed:\n${(error as Error).message}\n`);
    return { passed: 0, failed: 1 };
  }
  return tests("browser tests", "--config=tests/vitest.config.ts");
}

rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });
const counts = await Promise.all([
  ...checks().map(async (check): Promise<Counts> => {
    const passed = await check;
    return { passed: Number(passed), failed: Number(!passed) };
  }),
  tests("unit tests"),
]);
// The browser tests run alone, because a browser without a graphics card needs the whole machine.
counts.push(await browserTests());
const passed = counts.reduce((sum, count) => sum + count.passed, 0);
const failed = counts.reduce((sum, count) => sum + count.failed, 0);
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
