import type { DisplayObject } from "#engine/DisplayObject.ts";
import { lang } from "#shell/start/lang.ts";
import * as deferredCalls from "./deferredCalls.ts";
import { sortList, sortList2 } from "./lists.ts";
import { error } from "./log.ts";
import { Mathf } from "./Mathf.ts";
import * as records from "./records.ts";
import * as serverDays from "./serverDays.ts";
import { TimerManager } from "./TimerManager.ts";

/** Keeps a second tap from a button for a while. */
function disbaleButton(button: DisplayObject, milliseconds = 250): void {
  button.touchable = false;
  // Not a timer of the button's: it comes back also when all of those are removed.
  TimerManager.ins().doTimer(milliseconds, 1, () => (button.touchable = true), disbaleButton);
}

/** Follows a path of field names. A path that breaks off is logged and gives nothing. */
function getObjectPropertyValue(record: unknown, path: string, separator = "."): any {
  let value: any = record;
  for (const name of path.split(separator)) {
    if (value === undefined || value === null) {
      error(`对象属性解析错误:${path}`);
      return undefined;
    }
    value = value[name];
  }
  return value;
}

/** "一" to "十", and nothing for 0. */
const digit = (value: number) => (value ? lang(1211 + value) : "");

/** The Chinese numeral of a number from 1 to 99. */
function numToString(number: number): string {
  if (number < 1 || number > 99) return "";
  const tens = Math.floor(number / 10);
  return (tens > 1 ? digit(tens) : "") + (tens ? digit(10) : "") + digit(number % 10);
}

/** A whole number without the fraction; 0 for what is no number. */
function int(value: unknown): number {
  return Math.trunc(Number(value)) || 0;
}

function getRandomByList<Item>(list: readonly Item[]): Item {
  return list[Math.floor(Math.random() * list.length)];
}

/** What many features use: records, lists, draws, calls that wait, the server's days. */
export const Utils = {
  ...records,
  ...serverDays,
  ...deferredCalls,
  sortList,
  sortList2,
  disbaleButton,
  getObjectPropertyValue,
  numToString,
  int,
  getRandomByList,
  randomList: Mathf.randomArray,
  getLimitRandom: Mathf.random,
};
