import { day } from "#declarations/days.ts";
import { guarded } from "#engine/errors.ts";

/** By how many seconds this server's clock was moved forward. */
let ahead = 0;

/** The time that the clock shows while a planned call runs, even if the call is late. */
let held: number | undefined;

/** The server's clock, in seconds. */
export const now = () => held ?? Math.floor(Date.now() / 1000) + ahead;
/** The same in milliseconds. */
export const milliseconds = () => 1000 * now();

const zone = 8 * 3600;

/** A time in UTC+8 as text, in the form that the client reads. */
export function dateText(seconds: number): string {
  return new Date((seconds + zone) * 1000).toISOString().slice(0, 19).replace("T", " ");
}

interface Plan {
  time: number;
  /** Whether the call runs in the last second before that time instead of the first one after it. */
  isBefore: boolean;
  call(): void;
}
const plans = new Set<Plan>();

const comesBefore = (plan: Plan, other: Plan) =>
  plan.time === other.time ? plan.isBefore && !other.isBefore : plan.time < other.time;

function next(): Plan | undefined {
  let first: Plan | undefined;
  for (const plan of plans) if (!first || comesBefore(plan, first)) first = plan;
  return first;
}

/** The longest time for one timer, since timers are not exact. */
const longestWait = 3600;
let timer: NodeJS.Timeout | undefined;
/** When the next plan is due. */
let due = Infinity;

/** Calls a function when the server's clock reaches a time, also if the clock is moved. It shows only whole seconds. */
export function at(time: number, call: () => void): void {
  plans.add({ time: Math.ceil(time), isBefore: false, call });
  wait();
}

/** Calls a function in the last second before a time, when everything that ends then is still unchanged. */
export function justBefore(time: number, call: () => void): void {
  plans.add({ time, isBefore: true, call });
  wait();
}

function wait(): void {
  clearTimeout(timer);
  const plan = next();
  due = plan?.time ?? Infinity;
  if (!plan) return;
  const left = Math.min(1000 * longestWait, 1000 * (plan.time - ahead) - Date.now());
  timer = setTimeout(() => keepPlans(now()), Math.max(0, left)).unref();
}

/**
 * The longest sleep of a machine that is caught up with at once. If the clock is later than that, it was set to
 * another time, and only the timer goes through the plans.
 */
const latest = 30 * day;

/**
 * Runs all calls that are due. Needed when the server was busy or its machine has slept, since timers stand still
 * then. This way a request of the new day never comes before the calls that end the old one.
 */
export function keepUp(): void {
  if (due <= now() && now() < due + latest) keepPlans(now());
}

/** Runs the calls in order, each at its own time. Calls that are planned meanwhile are included. */
function keepPlans(until: number): void {
  for (let plan = next(); plan && plan.time <= until; plan = next()) {
    plans.delete(plan);
    const time = plan.isBefore ? plan.time - 1 : plan.time;
    show(time);
    held = time;
    guarded("What was planned for a time", plan.call);
    held = undefined;
  }
  wait();
}

/** Calls a function after a number of real seconds, even if the server's clock is moved. */
export function later(seconds: number, call: () => void): void {
  setTimeout(() => {
    keepUp();
    guarded("What came later", call);
  }, 1000 * seconds).unref();
}

/** The same repeatedly. */
export function every(seconds: number, call: () => void): void {
  setInterval(() => {
    keepUp();
    guarded("What comes again and again", call);
  }, 1000 * seconds).unref();
}

const clocks: (() => void)[] = [];

/** Adds a function that is called when the clock was moved. */
export function onClockMoved(hear: () => void): void {
  clocks.push(hear);
}

function show(time: number): void {
  if (time <= now()) return;
  ahead += time - now();
  for (const hear of clocks) hear();
}

/** Moves the clock forward and runs all calls that were planned until then. */
export function moveClock(seconds: number): void {
  const goal = now() + seconds;
  keepPlans(goal);
  show(goal);
  wait();
}
