import { day } from "#declarations/days.ts";
import { guarded } from "#engine/errors.ts";

/** How far this server's clock was moved on, in seconds. */
let ahead = 0;

/** Where the clock stands while something planned happens, however late it is. */
let held: number | undefined;

/** The server's clock, in seconds. */
export const now = () => held ?? Math.floor(Date.now() / 1000) + ahead;
/** The same in milliseconds. */
export const milliseconds = () => 1000 * now();

const zone = 8 * 3600;

/** A time as date and time of day in UTC+8, the form that the client reads. */
export function dateText(seconds: number): string {
  return new Date((seconds + zone) * 1000).toISOString().slice(0, 19).replace("T", " ");
}

interface Plan {
  time: number;
  /** Comes in the last second before that time, not in the first one after it. */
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

/** As long as one can wait without counting on a timer too long. */
const longestWait = 3600;
let timer: NodeJS.Timeout | undefined;
/** When the next plan is due. */
let due = Infinity;

/** Does something when the server's clock shows a time, also where it is moved there. */
export function at(time: number, call: () => void): void {
  plans.add({ time, isBefore: false, call });
  wait();
}

/** Does something in the last second before a time: what ends then is still as it was. */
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

/** No machine sleeps longer than that. A clock that was set anew is later still, and the timer goes through that. */
const latest = 30 * day;

/**
 * Does what is due, however busy the server was, and after its machine has slept: timers stand still then. Nothing of a new day
 * comes before what belongs to the old one.
 */
export function keepUp(): void {
  if (due <= now() && now() < due + latest) keepPlans(now());
}

/** Each at its own time, in order: what is planned on the way has its turn, too. */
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

/** Does something after so many real seconds, wherever the server's clock is moved. */
export function later(seconds: number, call: () => void): void {
  setTimeout(() => {
    keepUp();
    guarded("What came later", call);
  }, 1000 * seconds).unref();
}

/** The same again and again. */
export function every(seconds: number, call: () => void): void {
  setInterval(() => {
    keepUp();
    guarded("What comes again and again", call);
  }, 1000 * seconds).unref();
}

const clocks: (() => void)[] = [];

/** Hears when the clock was moved. */
export function onClockMoved(hear: () => void): void {
  clocks.push(hear);
}

function show(time: number): void {
  if (time <= now()) return;
  ahead += time - now();
  for (const hear of clocks) hear();
}

/** Moves the clock on, through everything that is planned until then. */
export function moveClock(seconds: number): void {
  const goal = now() + seconds;
  keepPlans(goal);
  show(goal);
  wait();
}
