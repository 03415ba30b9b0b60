// All checks of the project: types, lint, formatting, unit tests, and the game in a browser.
import { spawn } from "node:child_process";
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { stripVTControlCharacters } from "node:util";
import { findBrowser } from "./browser.ts";
import { root } from "./paths.ts";

interface Counts {
  passed: number;
  failed: number;
}

const reports = `${root}node_modules/.cache/test/`;

/** Runs a command of an installed package. Its output is shown only if it fails. */
async function run(name: string, command: string, ...options: string[]): Promise<boolean> {
  const started = performance.now();
  const child = spawn(process.execPath, [root + binary(command), ...options], {
    cwd: root,
  });
  let output = "";
  for (const stream of [child.stdout, child.stderr]) stream.on("data", (text) => (output += text));
  const code = await new Promise((resolve) => child.on("close", resolve));
  const seconds = ((performance.now() - started) / 1000).toFixed(1);
  console.log(
    code === 0 ? `${name}: ${seconds} s` : `${name} failed:\n${stripVTControlCharacters(output).trim()}\n`,
  );
  return code === 0;
}

function binary(command: string): string {
  const folder = command === "tsc" ? "typescript" : command;
  const { bin } = JSON.parse(readFileSync(`${root}node_modules/${folder}/package.json`, "utf8"));
  return `node_modules/${folder}/${typeof bin === "string" ? bin : bin[command]}`;
}

async function check(name: string, command: string, ...options: string[]): Promise<Counts> {
  const passed = await run(name, command, ...options);
  return { passed: Number(passed), failed: Number(!passed) };
}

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
  check("types", "tsc", "--noEmit"),
  check("lint", "oxlint"),
  check("formatting", "oxfmt", "--check"),
  tests("unit tests"),
]);
// The browser tests run alone, because a browser without a graphics card needs the whole machine.
counts.push(await browserTests());
const passed = counts.reduce((sum, count) => sum + count.passed, 0);
const failed = counts.reduce((sum, count) => sum + count.failed, 0);
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
