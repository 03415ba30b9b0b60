import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** A list in which each right is followed by its value. */
type Rights = readonly number[];

/** The rights of the player's VIP levels: the one from payments, and the one that can be raised for free. */
export class Vip {
  static getRight(right: number): number {
    const { vip, json } = MyData.user;
    const paid = worthAt(vip, right, paidRights);
    const free = json?.poorVIP?.opened ? worthAt(json.poorVIP.level ?? 0, right, freeRights) : undefined;
    if (paid === undefined && free === undefined) return this.getRightData(right) ? 1 : 0;
    return (paid ?? 0) + (free ?? 0);
  }

  /** The value of a right at the paid level only. */
  static getRightNew(right: number): number {
    return worthAt(MyData.user.vip, right, paidRights) ?? 0;
  }

  /** The lowest level with this right, 0 if there is none. */
  static getLv(right: number): number {
    const rows = JsonTableMgr.getList(ConfigType.vip) ?? [];
    return rows.find((row) => worthIn(row.right, right) !== undefined)?.lv ?? 0;
  }

  static getLvNew(right: number): number {
    return this.getLv(right);
  }

  /** A right that the player has for a limited time, independent of his level. */
  static getRightData(right: number): { endTime: number } | undefined {
    return MyData.user.json?.rightMap?.[right];
  }

  static getRightEnable(right: number): boolean {
    return Number(this.getRightData(right)?.endTime ?? 0) > MyData.serverTime;
  }

  /** A privilege that the player has bought, if it is still valid. */
  static getRechargeRight(id: number): { id: number; endTime: number } | null {
    const right = MyData.rechargeRightData[id];
    return right && !(right.endTime <= MyData.serverTime) ? right : null;
  }
}

/** A level includes the rights of all lower levels. If several levels list a right, the highest one counts. */
function worthAt(level: number, right: number, rightsOf: (level: number) => Rights): number | undefined {
  for (let at = level; at >= 0; at--) {
    const worth = worthIn(rightsOf(at), right);
    if (worth !== undefined) return worth;
  }
  return undefined;
}

function worthIn(rights: Rights, right: number): number | undefined {
  for (let index = 0; index < rights.length; index += 2) {
    if (Number(rights[index]) === right) return Number(rights[index + 1]);
  }
  return undefined;
}

function paidRights(level: number): Rights {
  return JsonTableMgr.get(ConfigType.vip)?.getRow(level)?.right ?? [];
}

function freeRights(level: number): Rights {
  const text = JsonTableMgr.get(ConfigType.freeVip)?.getRow(level)?.right;
  return MyData.getAttrArr(text).flatMap(({ attrType, attrValue }) => [attrType, attrValue]);
}
