import type { GameEventName } from "#declarations/GameEvent.ts";
import { table } from "#declarations/tables.ts";
import type { StepType } from "#declarations/tutorial.ts";
import { aside } from "./tutorial/aside.ts";
import { beginning } from "./tutorial/beginning.ts";
import { firstSteps } from "./tutorial/firstSteps.ts";
import { later } from "./tutorial/later.ts";
import { chain } from "./tutorial/words.ts";
import type { Deed } from "./taskType.ts";

/** A speech: the side on which the speaker stands, his picture, his voice, and the text. */
export type Line = readonly [side: number, figure: string, voice: string, text: string];

/**
 * The conditions for a step. Each value is the required minimum. With `charater` 0, the step can run before the player
 * has a role.
 */
export interface Condition {
  charater?: number;
  lv?: number;
  barrier?: number;
}

/** Columns that only some steps need. */
export interface StepExtras {
  /** The window that must be open before the step begins. */
  begin?: string;
  /** If this window is already open, the step is skipped. */
  jump?: string;
  /** With 1, players in a guild skip the step. */
  judge?: number;
  /** A lesson begins with this step. Players who have already done this deed often enough skip the lesson. */
  known?: readonly [deed: Deed, count: number];
  /** With 1, the step is skipped while a dialog is open. */
  extra?: number;
  /** With 1, the step is skipped if its control has already unfolded a menu. */
  unfolds?: number;
  /** With 1, the step is skipped while the player cannot use its control. */
  able?: number;
  check?: readonly string[];
  /**
   * The numbers of two children "pos1…" of the window. A finger shows how to drag something from the first to the
   * second.
   */
  location1?: number;
  location2?: number;
  /**
   * For a comic: the page, the order of its pictures, the milliseconds between them, and the milliseconds of each
   * picture's movement.
   */
  cartoonIdx?: number;
  oder?: readonly number[];
  time?: number;
  playTime?: readonly number[];
}

/** A step of the tutorial. */
export interface NewguideRow {
  id: number;
  /** The steps of a group are saved together. An interrupted group begins again from its first step. */
  group: number;
  nextguide: number;
  /** The step that counts as completed when the player skips this one. */
  skipnum: number;
  /** With 1, the server saves that the player has reached this step. */
  savePoint: number;
  type: StepType;
  /** The window with the control. */
  ui: string;
  /**
   * The control to tap, by its name. For an item in a list, this contains the list, the position of the item, and a
   * child of the item. The last value can also be the item's `itemID` or the window that it opens, for example
   * "view:MailMainView".
   */
  finger: string | number | readonly [list: string, index: number, part?: string | number];
  /** The names of the parents of the control. */
  fingerFather: readonly string[];
  guideoffset: readonly [x: number, y: number];
  /** In milliseconds: the time before the finger appears. */
  delay: number;
  /** Whether the player can skip the step: 1 means immediately, 2 after a while. */
  isSkip: number;
  /** The picture behind the step, without "_jpg"; "0" for none. */
  bg: string;
  /** The sounds at the beginning and at the end of the step, without "_mp3"; "0" for none. */
  sound: readonly string[];
  content: readonly Line[];
  cmd: 0 | Readonly<Record<string, unknown>>;
  extra: 0 | StepExtras;
  /** The event that ends the step. With 0, the tutorial itself ends it. */
  nextCondition: 0 | readonly [GameEventName];
  beginCondition: 0 | Condition;
  /** Whether the player can tap the game while the step waits for its event. 0 means yes. */
  noclick: number;
  /** With 1, the screen shakes at the end of the step. */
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
