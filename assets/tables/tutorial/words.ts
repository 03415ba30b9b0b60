import type { GameEventName } from "#declarations/GameEvent.ts";
import { StepType } from "#declarations/tutorial.ts";
import type { Condition, Line, NewguideRow, StepExtras } from "../newguide.ts";
import type { Deed } from "../taskType.ts";

/** Functions for writing the lessons of the tutorial. */

type Words = Partial<Omit<NewguideRow, "extra">> & { extra?: StepExtras };

const plain: Omit<NewguideRow, "id" | "group" | "nextguide" | "skipnum" | "extra_des"> = {
  savePoint: 0,
  type: StepType.finger,
  ui: "",
  finger: "",
  fingerFather: [],
  guideoffset: [0, 0],
  delay: 0,
  isSkip: 0,
  bg: "0",
  sound: ["0", "0"],
  content: [],
  cmd: 0,
  extra: 0,
  nextCondition: 0,
  beginCondition: 0,
  noclick: 0,
  shock: 0,
};

const opened = (window: string) => [`openUIComplete://${window}`] as const;
const closed = (window: string) => [`closeUI://${window}`] as const;

const picture = (hero: number) => `half${hero}`;

/** A character on the left says something. Each text appears alone and has at most two lines. */
export const say = (hero: number, ...texts: string[]): Words => ({
  type: StepType.talk,
  isSkip: 1,
  content: texts.map((text): Line => [1, picture(hero), "0", text]),
});

/** The same for several characters. The first one stands on the left, the others on the right. */
export const talk = (...lines: [hero: number, text: string][]): Words => ({
  type: StepType.talk,
  isSkip: 1,
  content: lines.map(([hero, text]): Line => [hero === lines[0]![0] ? 1 : 2, picture(hero), "0", text]),
});

/**
 * A finger points to a control. `path` is for example "frame/btnClose"; a number in it stands for an item of a list.
 */
export function tap(ui: string, path: string, hint = "", more: Words = {}): Words {
  const names = path.split("/");
  const item = names.findIndex((name) => Number(name) >= 0);
  const isLast = item > 0 && names.length - item <= 2;
  const at = isLast ? item - 1 : names.length - 1;
  const [list, index, part] = names.slice(at);
  const finger = !isLast
    ? list!
    : part
      ? ([list!, Number(index), part] as const)
      : ([list!, Number(index)] as const);
  const content: Line[] = hint ? [[1, "0", "0", hint]] : [];
  return { ui, fingerFather: names.slice(0, at), finger, content, isSkip: 2, ...more };
}

/** The same for a control that unfolds a menu and folds it again. If the menu is open, the step is skipped. */
export const tapToUnfold = (ui: string, path: string, hint?: string) =>
  tap(ui, path, hint, { extra: { unfolds: 1 } });

/** The same for a control that opens or closes a window. The step waits for that event. */
export const tapUntil = (event: GameEventName, ui: string, path: string, hint?: string): Words =>
  tap(ui, path, hint, { nextCondition: [event] });
export const tapToOpen = (window: string, ui: string, path: string, hint?: string, more?: Words) =>
  tap(ui, path, hint, { nextCondition: opened(window), ...more });
export const tapUntilClosed = (window: string, ui: string, path: string, hint?: string, more?: Words) =>
  tap(ui, path, hint, { nextCondition: closed(window), ...more });

/** The same for the item of a list that opens the window, no matter where in the list it stands. */
export function tapItemToOpen(window: string, ui: string, path: string, hint?: string): Words {
  const names = path.split("/");
  const finger = [names.at(-1)!, 0, `view:${window}`] as const;
  return tapToOpen(window, ui, "", hint, { fingerFather: names.slice(0, -1), finger });
}

export const command = (cmd: Readonly<Record<string, unknown>>, more: Words = {}): Words => ({
  type: StepType.command,
  cmd,
  ...more,
});
export const untilClosed = (window: string): Words => ({ nextCondition: closed(window) });

/** Opens a page of the bottom bar if it is not already open. */
export const goTo = (window: string, button: string, hint?: string) =>
  tapToOpen(window, "DownView", button, hint, { extra: { jump: window } });

/** Marks the step with which the player gets the gain. The lesson counts as completed when he taps it. */
export const saved = (step: Words): Words => ({ ...step, savePoint: 1 });

/** Steps that are saved together. An interrupted lesson begins again from its first step. */
export interface Lesson {
  name: string;
  first: number;
  /** A lesson with a condition only begins when nothing covers the home city. Other lessons begin immediately. */
  condition?: Condition;
  /** A player who has already done this deed often enough skips the lesson. */
  known?: readonly [deed: Deed, count: number];
  steps: readonly Words[];
}

/**
 * Makes the rows of successive lessons. The ids count up from the first id of the lesson, unless a step has its own
 * id.
 */
export function chain(firstGroup: number, lessons: readonly Lesson[]): NewguideRow[] {
  const rows = lessons.flatMap(({ name, first, condition, known, steps }, index) => {
    let id = first - 1;
    return steps.map((step, place): NewguideRow => {
      id = step.id ?? id + 1;
      const isLast = place === steps.length - 1;
      return {
        ...plain,
        ...step,
        id,
        group: firstGroup + index,
        nextguide: 0,
        skipnum: 0,
        extra_des: `${name}${place + 1}`,
        extra: known && !place ? { known, ...step.extra } : (step.extra ?? 0),
        ...(condition && !place
          ? { beginCondition: condition, extra: { begin: "HomeView", ...step.extra } }
          : {}),
        ...(isLast ? { savePoint: 1 } : {}),
      };
    });
  });
  return rows.map((row, index) => ({
    ...row,
    nextguide: rows[index + 1]?.id ?? 0,
    skipnum: rows.findLast(({ group }) => group === row.group)!.id,
  }));
}
