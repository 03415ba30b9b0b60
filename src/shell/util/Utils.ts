import type { DisplayObject } from "#engine/DisplayObject.ts";
import { lang } from "#shell/start/lang.ts";
import * as deferredCalls from "./deferredCalls.ts";
import { sortList, sortList2 } from "./lists.ts";
import { error } from "./log.ts";
import { Mathf } from "./Mathf.ts";
import * as records from "./records.ts";
import * as serverDays from "./serverDays.ts";
import { TimerManager } from "./TimerManager.ts";

/** Disables a button for a short time, so that a second tap does nothing. */
function disbaleButton(button: DisplayObject, milliseconds = 250): void {
  button.touchable = false;
  // The timer does not belong to the button, so removing the button's timers does not leave it disabled.
  TimerManager.ins().doTimer(milliseconds, 1, () => (button.touchable = true), disbaleButton);
}

/** Follows a path of field names. If a field is missing, that is logged and the result is undefined. */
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

/** The whole part of a number; 0 if the value is not a number. */
function int(value: unknown): number {
  return Math.trunc(Number(value)) || 0;
}

function getRandomByList<Item>(list: readonly Item[]): Item {
  return list[Math.floor(Math.random() * list.length)];
}

/** Helpers that many features use: records, lists, random choices, deferred calls, the server's days. */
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
