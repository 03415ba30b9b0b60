/*
 * Turns short tuples into the commands of the debug window, with the position in the list plus 1
 * as the id, so an entry inserted in the middle renumbers those after it.
 */
import { GM_SHOW_TYPE, GM_TYPE } from "#declarations/player.ts";
import { table } from "#declarations/tables.ts";

/** A prepared command of the debug window. */
export interface GmOrderRow {
  id: number;
  /** The list with the command (`GM_SHOW_TYPE`). */
  type: number;
  /** The effect of a tap (`GM_TYPE`). */
  gm_type: number;
  name: string;
  order: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    gmorder: GmOrderRow;
  }
}

const { TOP, BOTTON } = GM_SHOW_TYPE;
const { PARAM_NONE, PARAM_TWO, ITEM_ID } = GM_TYPE;
/**
 * The `ITEM_ID` entry carries this bare list of item ids where the other entries hold an `s_`
 * command.
 */
const everyTicket = "20004,20005,20006,20007,20009,20012,20013";

/**
 * The clock commands count in minutes, so 1440 moves on by a day.
 */
export const gmorder = table(
  "gmorder",
  ["id"],
  (
    [
      [TOP, PARAM_TWO, "开始活动", "s_activity_403_1"],
      [TOP, PARAM_TWO, "结束活动", "s_activity_403_0"],
      [TOP, PARAM_NONE, "过一小时", "s_clock_60"],
      [TOP, PARAM_NONE, "过一天", "s_clock_1440"],
      [TOP, PARAM_TWO, "调到几点", "s_time_2100"],
      [BOTTON, PARAM_NONE, "升级", "s_add_10000_1004_100000"],
      [BOTTON, PARAM_TWO, "主线关卡", "s_stage_100"],
      [BOTTON, ITEM_ID, "各种招募券", everyTicket],
      [BOTTON, PARAM_NONE, "结束引导", "s_guide_99999"],
    ] as const
  ).map(([type, gm_type, name, order], index): GmOrderRow => ({ id: index + 1, type, gm_type, name, order })),
);
