import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ShopType } from "#declarations/shops.ts";
import { MyData } from "#shell/start/MyData.ts";
import { inRows } from "#shop/goods/DailyShopItem.ts";
import type { ModeGoods } from "#shop/goods/offers.ts";
import { ActivityService } from "../ActivityService.ts";

export type Triple = readonly [type: number, itemID: number, count: number];

/** Goods that the player can buy with the crystals of the draws. */
interface CrystalGoods {
  id: number;
  goods: Triple;
  cost: Triple;
  /** 0 for no limit. */
  limit: number;
}

export interface RingRow {
  pos: number;
  lv: number;
  /** A value of `Special`, or 1 for goods. */
  type: number;
  reward: Triple;
}

/** Places of the ring without goods: one doubles the next prize, one gives blessing. */
export enum Special {
  double = 2,
  blessing,
}

export interface LotteryRules {
  common: { cost1: Triple; cost10: Triple; help: number };
  /** By place and level. */
  reward: RingRow[];
  /** Additional rewards after a number of draws of ten. */
  tentimes: { id: number; reward: Triple }[];
  shop: (CrystalGoods | null)[];
}

interface LotteryProgress {
  data?: {
    themeDraw?: {
      /** The level of each place. */
      updateHole?: Record<number, number>;
      dailyDrawCount?: number;
      /** 2 if the next prize counts twice. */
      double?: number;
      tenDrawCount?: number;
      shopBuy?: Record<number, number>;
    };
  };
}

const anyNumber = 999;

/** The draws of the present theme: its ring, and the shop for crystals. */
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

  /** The prizes that are on the ring now. Each place has its present level. */
  static getLotteryList(): RingRow[] {
    const levels = this.draws?.updateHole ?? {};
    const ring: RingRow[] = [];
    for (const row of this.rules?.reward ?? [])
      if (row.pos === ring.length + 1 && row.lv === (levels[row.pos] || 1)) ring.push(row);
    return ring;
  }

  /** The goods of the shop in rows of four. */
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
