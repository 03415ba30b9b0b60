// Runs before each file of unit tests and removes everything random, so that results never depend on luck.
import { vi } from "vitest";
import { Chance } from "#server/battle/Chance.ts";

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
