import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShopType } from "#declarations/shops.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** An offer that a merchant has left behind. */
interface Offer {
  count: number;
  /** In seconds. */
  createTime?: number;
  buyedCount: number;
}

/** The data about the space copy in the player's record. */
interface Mirage {
  rolesInfo?: string[];
  maxFloor: number;
  floor: number;
  killMonsters: number;
  getAwards?: number[];
  shopItems?: Record<string, Offer | undefined>;
  /** The potions that were bought and used, by the number of the potion. */
  innerItemsArr?: Record<string, { totalCount: number; useTimes: number } | undefined>;
  /** The attributes that the player gets, in hundredths of a percent. */
  attrInfo?: Record<number, number>;
  endTime: number;
}

export const mirage = (): Mirage | undefined => MyData.user?.json?.mirageInfo;

const perRow = 4;

export class SpaceCopyData {
  static checkRed(): void {
    const info = mirage();
    if (!info) return;
    RedMgr.updateValue("V_SPACE_OPEN", !info.rolesInfo?.length && info.maxFloor >= 1);
    this.checkRewardRed();
  }

  static checkRewardRed(): void {
    const { killMonsters = 0, getAwards = [] } = mirage() ?? {};
    const rows = JsonTableMgr.getList(ConfigType.braidReward) ?? [];
    const isWaiting = rows.some(
      ({ id, monsterNum }) => id && monsterNum <= killMonsters && !getAwards.includes(id),
    );
    RedMgr.updateValue("V_SPACE_REWARD", isWaiting);
  }

  /** The entries for a choice of camps. */
  static getRaceData = () => Array.from({ length: 6 }, () => ({ selected: 0 }));

  /** The offers of merchants in rows of four. The greatest discounts come first; among equal ones, the latest. */
  static getShopData() {
    const goods = Object.entries(mirage()?.shopItems ?? {}).flatMap(([id, offer], index) => {
      const entry = offer && this.getItemData(Number(id), offer, index);
      return entry ? Array.from({ length: offer.count }, () => entry) : [];
    });
    goods.sort((a, b) => a.sales - b.sales || a.createTime - b.createTime);
    return Array.from({ length: Math.ceil(goods.length / perRow) }, (_, row) =>
      goods.slice(perRow * row, perRow * (row + 1)),
    );
  }

  static getItemData(
    id: number,
    { count, createTime = 0 }: Offer,
    index = Object.keys(mirage()?.shopItems ?? {}).length,
  ) {
    const row = JsonTableMgr.getByKey(ConfigType.shopBraid, id);
    if (!row || (!row.limit && !count)) return undefined;
    return {
      type: 1,
      id,
      count: row.num,
      itemID: row.item,
      sales: row.sales,
      need: row.costItem,
      needNum: row.costNum,
      limit: 0,
      isFinished: count ? 0 : 1,
      createTime: MyData.serverTime - createTime,
      index,
      shopType: ShopType.SPACE_SHOP,
    };
  }

  /** Counts a purchase before the server's new data arrives. */
  static upShopCount(supply: number, add: boolean, shopId: number, count = 1): void {
    const info = mirage();
    if (!info) return;
    if (shopId) {
      const offer = ((info.shopItems ??= {})[shopId] ??= { buyedCount: 0, count: 0 });
      offer.count++;
    }
    const potion = ((info.innerItemsArr ??= {})[supply] ??= { totalCount: 0, useTimes: 0 });
    potion.totalCount = Math.max(0, potion.totalCount + (add ? count : -count));
  }
}
register("SpaceCopyData", SpaceCopyData);
declare module "#declarations/classes.ts" {
  interface Classes {
    SpaceCopyData: typeof SpaceCopyData;
  }
}
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    mirageInfo?: Mirage;
  }
}
