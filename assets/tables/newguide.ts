import type { GameEventName } from "#declarations/GameEvent.ts";
import { table } from "#declarations/tables.ts";
import type { StepType } from "#declarations/tutorial.ts";
import { aside } from "./tutorial/aside.ts";
import { beginning } from "./tutorial/beginning.ts";
import { firstSteps } from "./tutorial/firstSteps.ts";
import { later } from "./tutorial/later.ts";
import { chain } from "./tutorial/words.ts";
import type { Deed } from "./taskType.ts";

/** One thing that somebody says: on which side he stands, his picture, his voice, and the words. */
export type Line = readonly [side: number, figure: string, voice: string, text: string];

/** What a step waits for. Each value is the least that will do; `charater` 0 lets it run before there is a role. */
export interface Condition {
  charater?: number;
  lv?: number;
  barrier?: number;
}

/** What only some steps have. */
export interface StepExtras {
  /** The window that has to be open before the step shows. */
  begin?: string;
  /** A window that is open already makes the step needless. */
  jump?: string;
  /** 1: whoever is in a guild skips the step. */
  judge?: number;
  /** Who has done this so often by himself does not need the lesson that begins here. */
  known?: readonly [deed: Deed, count: number];
  /** 1: the step is needless while a dialog is open. */
  extra?: number;
  /** 1: the step is needless while its control cannot be used. */
  able?: number;
  check?: readonly string[];
  /** The numbers of two children "pos1…" of the window: a finger shows how something is dragged from one to the other. */
  location1?: number;
  location2?: number;
  /** The page of the comic, its pictures in their order, the milliseconds between them and those that each moves. */
  cartoonIdx?: number;
  oder?: readonly number[];
  time?: number;
  playTime?: readonly number[];
}

/** A step of the tutorial. */
export interface NewguideRow {
  id: number;
  /** Steps that are saved and begun again as a whole. */
  group: number;
  nextguide: number;
  /** The step that counts as done when the player skips this one. */
  skipnum: number;
  /** 1: the server keeps that the player was here. */
  savePoint: number;
  type: StepType;
  /** The window that the step works on. */
  ui: string;
  /** The control to tap: its name, or a list, the place of the item there and a child of the item, its `itemID`, or the window to which it leads, "view:MailMainView". */
  finger: string | number | readonly [list: string, index: number, part?: string | number];
  /** The names on the way to it. */
  fingerFather: readonly string[];
  guideoffset: readonly [x: number, y: number];
  /** Milliseconds before the finger shows. */
  delay: number;
  /** Whether the player may skip: 1 at once, 2 after a while. */
  isSkip: number;
  /** A picture behind the step (without "_jpg"); "0" for none. */
  bg: string;
  /** Heard when the step shows and when it is done (without "_mp3"); "0" for nothing. */
  sound: readonly string[];
  content: readonly Line[];
  cmd: 0 | Readonly<Record<string, unknown>>;
  extra: 0 | StepExtras;
  /** The event that ends the step; 0 for the tutorial's own. */
  nextCondition: 0 | readonly [GameEventName];
  beginCondition: 0 | Condition;
  /** Whether the game may be touched while the step waits for its event: 0 for yes. */
  noclick: number;
  /** 1: the screen shakes when the step ends. */
  shock: number;
  /** The name of the step in the operator's reports. */
  extra_des: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    newguide: NewguideRow;
  }
}

export const newguide = table(
  "newguide",
  ["id"],
  [...chain(1, [...beginning, ...firstSteps, ...later]), ...chain(300, aside)],
);
