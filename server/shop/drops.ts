/*
 * Picks a table row by the number of the current week, so the dropped currency and the row id sent
 * to clients change together.
 */
import { activity203 } from "#assets/tables/activity203.ts";
import { day, monday } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { answer } from "#server/core/answers.ts";
import { now } from "#server/core/time.ts";

/** Each week something else drops. */
function present() {
  const { rows } = activity203;
  // With 4 rows, week 2610 gives index 2.
  return rows[Math.floor(monday(now()) / (7 * day)) % rows.length]!;
}

export const droppedCurrency = () => readEntry(present().award).itemID;

answer(HP_proto.code.ACTIVITY_203_INFO_C, () => ({ cfgId: present().id }));
