import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { idMapGetCount } from "./counts.ts";
import * as dayCounts from "./dayCounts.ts";
import * as decimals from "./decimals.ts";
import { parseTipByColor } from "./gradient.ts";
import { Mathf } from "./Mathf.ts";
import * as numberTexts from "./numberTexts.ts";
import { copyDataHandler, getObjectLength } from "./records.ts";
import { time } from "./serverTime.ts";
import * as tableLookups from "./tableLookups.ts";
import * as textWidth from "./textWidth.ts";

/** How long ago a point in time was, in seconds: "5分钟前". */
function passTime(seconds: number): string {
  const age = time() + MyData.timeBase - seconds;
  if (age > 86_400) return lang(8, Math.floor(age / 86_400));
  if (age >= 3600) return lang(7, Math.floor(age / 3600));
  return age < 60 ? lang(20005) : lang(6, Math.floor(age / 60));
}

/** Replaces the first occurrence of a text. */
function exchangeString(text: string, search: string, replacement: string): string {
  return text.replace(search, () => replacement);
}

/** Helpers that many features use: texts for numbers, names and times, exact decimals, look-ups in tables. */
export const Common = {
  ...numberTexts,
  ...textWidth,
  ...decimals,
  ...dayCounts,
  ...tableLookups,
  parseTipByColor,
  passTime,
  exchangeString,
  copyDataHandler,
  getObjectLength,
  idMapGetCount,
  random: Mathf.random,
};
