import type { GameEventName } from "#declarations/GameEvent.ts";
import { StepType } from "#declarations/tutorial.ts";
import type { Condition, Line, NewguideRow, StepExtras } from "../newguide.ts";
import type { Deed } from "../taskType.ts";

/** The words in which the lessons of the tutorial are written. */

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

/** What somebody says from the left; each text stands alone, in two lines at most. */
export const say = (hero: number, ...texts: string[]): Words => ({
  type: StepType.talk,
  isSkip: 1,
  content: texts.map((text): Line => [1, picture(hero), "0", text]),
});

/** The same with several speakers: the first stands on the left, the others on the right. */
export const talk = (...lines: [hero: number, text: string][]): Words => ({
  type: StepType.talk,
  isSkip: 1,
  content: lines.map(([hero, text]): Line => [hero === lines[0]![0] ? 1 : 2, picture(hero), "0", text]),
});

/** A finger on a control by its path, as "frame/btnClose"; a number in it stands for an item of a list. */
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

/** The same for what opens or closes a window; the step waits for that. */
export const tapUntil = (event: GameEventName, ui: string, path: string, hint?: string): Words =>
  tap(ui, path, hint, { nextCondition: [event] });
export const tapToOpen = (window: string, ui: string, path: string, hint?: string, more?: Words) =>
  tap(ui, path, hint, { nextCondition: opened(window), ...more });
export const tapUntilClosed = (window: string, ui: string, path: string, hint?: string, more?: Words) =>
  tap(ui, path, hint, { nextCondition: closed(window), ...more });

/** The same for the item of a list that leads to the window, wherever it stands there. */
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

/** Goes to a page of the bottom bar, unless the player is there. */
export const goTo = (window: string, button: string, hint?: string) =>
  tapToOpen(window, "DownView", button, hint, { extra: { jump: window } });

/** With this step the gain is in the player's hand: the lesson counts as done from its tap on. */
export const saved = (step: Words): Words => ({ ...step, savePoint: 1 });

/** Steps that are saved and begun again as a whole. */
export interface Lesson {
  name: string;
  first: number;
  /** A lesson that waits for something comes when nothing lies over the home city; the others follow at once. */
  condition?: Condition;
  /** Who has done this so often by himself needs no lesson. */
  known?: readonly [deed: Deed, count: number];
  steps: readonly Words[];
}

/** The rows of lessons that follow each other. Ids rise by one from the first of a lesson, unless a step has its own. */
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
