import { activity203 } from "#assets/tables/activity203.ts";
import { HP_proto } from "#schema/schema.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer } from "#server/core/answers.ts";
import { activityRun } from "./calendar.ts";

const run = activityRun(203);

/** Each run something else drops. Its shop takes it until the next one. */
const present = () => activity203.rows[run.round() % activity203.rows.length]!;

export const droppedCurrency = () => readEntry(present().award).itemID;

/** What the idle world holds while it runs, besides everything else. */
export const droppedNow = (): ShowItem[] => (run.isOn() ? [readEntry(present().award)] : []);

answer(HP_proto.code.ACTIVITY_203_INFO_C, () => ({ cfgId: present().id }));
