import { TriggerConditionType as Type } from "#declarations/triggers.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { getBeginDays } from "#shell/util/dayCounts.ts";

export type OpenRow = TableRow<"open">;

/** The wording of a reason: a sentence, a short note, or the older form. */
type Wording = "text" | "note" | "old";

const level = {
  column: "level",
  type: Type.PALYER_LEVEL,
  present: () => MyData.user.level,
  text: 625,
  note: 21100,
  old: 20186,
} as const;
const day = {
  column: "time",
  type: Type.OPEN_SERVER_DAY_THEN,
  present: getBeginDays,
  text: 20183,
  note: 21102,
  old: 20187,
} as const;
const vip = {
  column: "vip",
  type: Type.VIP_LEVEL,
  present: () => MyData.user.vip,
  text: 20184,
  note: 20184,
  old: 20184,
} as const;

/** The requirements of modules, in the order in which players are told about them. */
export const requirements = [level, day, vip] as const;
const oldOrder = [day, level, vip] as const;

const switchedOffText = 20167;
const notYetOpenText = 20182;

export const switchedOff = () => lang(switchedOffText);

/** The first requirement of a module that is not met. */
export function lockText(row: OpenRow | undefined, wording: Wording): string {
  if (row?.open === 0) return switchedOff();
  const order = wording === "old" ? oldOrder : requirements;
  const missing = row && MyData.user && order.find(({ column, present }) => present() < row[column]);
  return missing ? lang(missing[wording], row[missing.column]) : lang(notYetOpenText);
}

/** The name of a closed module with the missing level and day; empty if both are reached. */
export function tapText(row: OpenRow | undefined): string {
  if (row?.open === 0) return `${row.text}：${switchedOff()}`;
  if (!row || !MyData.user) return "";
  const missing: string[] = [];
  if (level.present() < row.level) missing.push(`玩家${row.level}级`);
  if (day.present() < row.time) missing.push(`开服${row.time}天后`);
  return missing.length ? `${row.text}：${missing.join("并且")}开启` : "";
}
