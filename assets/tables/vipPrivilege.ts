import { table } from "#declarations/tables.ts";
import { levels } from "./vip/levels.ts";
import { privilegesAt } from "./vip/privileges.ts";

/** The requirements and privileges of a VIP level. Its position in the table is the same number. */
export interface VipPrivilegeRow {
  vipLevel: number;
  /** The VIP experience that it requires. Each yuan brings ten. */
  needRechargeGold: number;
  /** The number and the value of each privilege: "101_10,102_75". */
  vipRights: string;
  /** The player level from which lists show it. */
  needVipLv: number;
  text: string;
  /** The level that is required for its super month card. */
  lv: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    vipPrivilege: VipPrivilegeRow;
  }
}

/** The highest levels are hidden until the player comes close to them. */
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
