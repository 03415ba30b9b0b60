import { day, monday } from "#declarations/days.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import { forVisitors, perPeriod } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { runActivity } from "./activities.ts";

/**
 * The activities that start in each week. They are repeated after four weeks. So there is something new every week,
 * but never thirty activities at once.
 */
const weeks: readonly (readonly number[])[] = [
  [203, 204, 212, 403],
  [105, 110, 205, 402, 404],
  [108, 109, 206, 401],
  [112, 207, 208, 209],
];
/** The activities of the present theme. */
const theme = [311, 312, 313, 314, 315, 317, 318];
/** These run every week: the recruitment of one hero, and the theme. */
const always = [213, ...theme];

/**
 * Activities with a configuration of their own are announced with it (see `dynamicActivity`), the others in the
 * server's list.
 */
const announced: readonly number[] = [212, ...theme];

const length = 7 * day;
const isPlanned = (id: number) =>
  always.includes(id) || weeks[Math.floor(monday(now()) / length) % weeks.length]!.includes(id);

/** The runs of an activity. A run lasts a week. It starts on a Monday, or whenever `start` is called. */
export class ActivityRun {
  private times = { begin: 0, end: 0 };
  private count = -1;
  private isUnderWay = false;
  private readonly hearers: (() => void)[] = [];

  constructor(private readonly onEnd: () => void) {}

  /** The start and the end of the present run or of the last one, in seconds. */
  begin = () => this.times.begin;
  end = () => this.times.end;
  isOn = () => this.isUnderWay && now() < this.times.end;

  /** How many runs there were before. Used for things that change from run to run. */
  round = () => Math.max(0, this.count);

  /** Refuses the request if the activity is not running. */
  mustBeOn(): void {
    if (!this.isOn()) refuse(ReturnCode.activityOver);
  }

  /** Creates state of players that is cleared with each run: `run.perRun(() => ({ draws: 0 }))`. */
  perRun = perPeriod(() => this.times.begin);

  /** Calls a function when a run starts or ends. */
  onTurn(hear: () => void): void {
    this.hearers.push(hear);
  }

  start(begin = now()): void {
    this.stop();
    const end = begin + length;
    this.times = { begin, end };
    this.count++;
    this.isUnderWay = true;
    at(end, () => this.times.end === end && this.stop());
    this.tell();
  }

  stop(): void {
    if (!this.isUnderWay) return;
    this.isUnderWay = false;
    this.times.end = Math.min(now(), this.times.end);
    this.onEnd();
    this.tell();
  }

  private tell(): void {
    for (const hear of this.hearers) hear();
  }
}

const runs = new Map<number, ActivityRun>();

interface RunOptions {
  onEnd?: () => void;
  /** Called at the end for each player who has ever logged in, to send unclaimed rewards. */
  settle?: (player: Player) => void;
  /** Decides which players see the activity. Undefined means all. */
  isFor?: (player: Player) => boolean;
}

/** An activity of the calendar, by its number in the column `activityId` of the table `activity`, or in `iconInfo`. */
export function activityRun(id: number, { onEnd, settle, isFor = () => true }: RunOptions = {}): ActivityRun {
  const run = new ActivityRun(() => {
    onEnd?.();
    if (settle) forVisitors(settle);
  });
  runs.set(id, run);
  if (!announced.includes(id))
    runActivity(id, (player) => (run.isOn() && isFor(player) ? run.end() : undefined));
  if (isPlanned(id)) run.start(monday(now()));
  return run;
}

/** Starts an activity at once, or ends it. */
export function turnActivity(id: number, isOn: boolean): void {
  const run = runs.get(id) ?? refuse(ReturnCode.failed);
  if (isOn) run.start();
  else run.stop();
}

const planWeek = () =>
  at(monday(now()) + length, () => {
    // A run that was started in the middle of a week continues until its own end.
    for (const [id, run] of runs) if (isPlanned(id) && !run.isOn()) run.start(monday(now()));
    planWeek();
  });
planWeek();
