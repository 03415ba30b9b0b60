import { table } from "#declarations/tables.ts";
import { levels } from "./vip/levels.ts";
import { privilegesAt } from "./vip/privileges.ts";

/** What a VIP level asks for and what it gives; its place in the table is the same number. */
export interface VipPrivilegeRow {
  vipLevel: number;
  /** The VIP experience that leads to it: ten for each yuan. */
  needRechargeGold: number;
  /** Right and worth: "101_10,102_75". */
  vipRights: string;
  /** The player's level from which it is listed. */
  needVipLv: number;
  text: string;
  /** The level that its super month card asks for. */
  lv: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    vipPrivilege: VipPrivilegeRow;
  }
}

/** The highest levels are seen when they come near. */
const near = 4;
const openLevels = 10;

export const vipPrivilege = table(
  "vipPrivilege",
  ["vipLevel"],
  [{ paid: 0, text: "" }, ...levels].map(({ paid, text }, vipLevel) => ({
    vipLevel,
    needRechargeGold: 10 * paid,
    text,
    lv: 0,
    vipRights: Object.entries(privilegesAt(vipLevel))
      .map((right) => right.join("_"))
      .join(),
    needVipLv: vipLevel > openLevels ? vipLevel - near : 0,
  })),
);
