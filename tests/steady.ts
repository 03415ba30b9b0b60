// Runs before each file of unit tests. Removes everything random, so that results never depend on luck, and lets tests
// fail over errors that the game survives.
import { afterEach, vi } from "vitest";
import * as errors from "#engine/errors.ts";
import { Chance } from "#server/battle/Chance.ts";
import * as log from "#shell/util/log.ts";

// Random numbers are the same in every run.
const chance = new Chance(1);
Math.random = () => chance.next();

// The town's people do nothing by themselves, so only the test decides what happens.
const { setInterval } = globalThis;
const [town, never] = [5000, 2 ** 31 - 1];
globalThis.setInterval = ((call: () => void, pace: number) =>
  setInterval(call, pace < town ? pace : never)) as typeof setInterval;

// Waits longer, because a busy machine is slow.
const { waitFor } = vi;
vi.waitFor = (call, options = 20_000) => waitFor(call, options);

// It is always the same Wednesday morning, or the time in `AT`, for example `AT=2027-01-03T23:59:20+08:00`.
const RealDate = Date;
const ahead = Date.parse(process.env.AT ?? "2026-12-23T10:00:00+08:00") - Date.now();
globalThis.Date = class extends RealDate {
  constructor(...values: []) {
    super(...((values.length ? values : [RealDate.now() + ahead]) as []));
  }
  static override now(): number {
    return RealDate.now() + ahead;
  }
} as DateConstructor;

// The game reports an error of a listener or a callback and goes on. In a test that would hide a mistake, so the test
// fails at its end.
const unexpected: Error[] = [];
const advice = 'If the test expects this error, begin it with vi.spyOn(faults, "report").mockReturnValue()';
const { faults } = errors;
const { report } = faults;
const watched: typeof report = (message, reason) => {
  report(message, reason);
  const error = new Error(`${message} ${reason}\n${advice}`);
  if (reason instanceof Error) error.stack = reason.stack;
  unexpected.push(error);
};
faults.report = watched;
afterEach(() => {
  // A test that replaces the function does so only for itself.
  faults.report = watched;
  const [first] = unexpected.splice(0);
  if (first) throw first;
});
// After `vi.resetModules()` the game is loaded again, but its errors are still reported here.
vi.doMock("#engine/errors.ts", () => errors);
vi.doMock("#shell/util/log.ts", () => log);
