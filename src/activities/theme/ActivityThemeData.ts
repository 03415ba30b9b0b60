import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ShopType } from "#declarations/shops.ts";
import { MyData } from "#shell/start/MyData.ts";
import { inRows } from "#shop/goods/DailyShopItem.ts";
import type { ModeGoods } from "#shop/goods/offers.ts";
import { ActivityService } from "../ActivityService.ts";

export type Triple = readonly [type: number, itemID: number, count: number];

/** Something that the crystals of the draws buy. */
interface CrystalGoods {
  id: number;
  goods: Triple;
  cost: Triple;
  /** 0 for any number. */
  limit: number;
}

export interface RingRow {
  pos: number;
  lv: number;
  /** A `Special`, or 1 for goods. */
  type: number;
  reward: Triple;
}

/** Places on the ring without goods: the next prize twice, and blessing. */
export enum Special {
  double = 2,
  blessing,
}

export interface LotteryRules {
  common: { cost1: Triple; cost10: Triple; help: number };
  /** By place and level. */
  reward: RingRow[];
  /** What comes on top after so many ten-draws. */
  tentimes: { id: number; reward: Triple }[];
  shop: (CrystalGoods | null)[];
}

interface LotteryProgress {
  data?: {
    themeDraw?: {
      /** The level of each place. */
      updateHole?: Record<number, number>;
      dailyDrawCount?: number;
      /** 2 while the next prize counts twice. */
      double?: number;
      tenDrawCount?: number;
      shopBuy?: Record<number, number>;
    };
  };
}

const anyNumber = 999;

/** The draws of the present theme: the ring, and the shop for their crystals. */
export class ActivityThemeData {
  private static get rules(): LotteryRules | undefined {
    return ActivityService.instance.getDynamicActivityConfigById(ActivityType.THEME_LOTTERY);
  }

  static get draws() {
    const progress = ActivityService.instance.getDynamicActivityServerDataById(ActivityType.THEME_LOTTERY);
    return (progress as LotteryProgress | null)?.data?.themeDraw;
  }

  static get blessing(): number {
    return MyData.user.jsonExt.bless ?? 0;
  }

  /** What lies on the ring now: each place at its present level. */
  static getLotteryList(): RingRow[] {
    const levels = this.draws?.updateHole ?? {};
    const ring: RingRow[] = [];
    for (const row of this.rules?.reward ?? [])
      if (row.pos === ring.length + 1 && row.lv === (levels[row.pos] || 1)) ring.push(row);
    return ring;
  }

  /** The shop's goods, four to a row. */
  static getShopData(): ModeGoods[][] {
    const bought = this.draws?.shopBuy ?? {};
    const shop = this.rules?.shop ?? [];
    return inRows(shop.flatMap((row, index) => (row ? this.getItemData(row.id, row, index, bought) : [])));
  }

  static getItemData(
    id: number,
    { goods: [, itemID, count], cost: [, need, needNum], limit }: CrystalGoods,
    index: number,
    bought: Readonly<Record<number, number>>,
  ): ModeGoods & { type: number } {
    const left = limit ? Math.max(0, limit - (bought[id] ?? 0)) : anyNumber;
    return {
      type: 1,
      id,
      itemID,
      count,
      sales: 100,
      need,
      needNum,
      limit: left,
      isFinished: left ? 0 : 1,
      index,
      shopType: ShopType.THEME_SHOP,
    };
  }
}
register("ActivityThemeData", ActivityThemeData);
