import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type {
  HPActivity201RecordItem,
  HPGetActivity201InfoRet,
  HPGetActivity201InfoRet_ItemData,
  HPPushGetActivity201RecordInfo,
} from "#schema/Activity_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** The data of a pool: the coin for its draws, the type of its boxes, and the red dot of its tab. */
interface Pool {
  coin: MoneyType;
  chests: number;
  dot: string;
}

/** By type: 1 for silver coins, 2 for gold coins. */
export const pools: Readonly<Record<number, Pool>> = {
  1: { coin: MoneyType.LUCKY_HB_1, chests: 5, dot: "V_BLACK_MARKET_BOX_NORMAL" },
  2: { coin: MoneyType.LUCKY_HB_2, chests: 6, dot: "V_BLACK_MARKET_BOX_SUPER" },
};

/** The server's data about the black market. */
export class WishingwellData {
  private static single?: WishingwellData;

  static inst(): WishingwellData {
    return (this.single ??= new WishingwellData());
  }

  /** By type of the pool. */
  readonly blackMarketInfo = new Map<number, HPGetActivity201InfoRet>();
  blackMarketLogs1: HPActivity201RecordItem[] = [];
  blackMarketLogs2: HPActivity201RecordItem[] = [];
  /** Whether the chances of the prizes are shown. */
  isShowRate = false;

  getMarketInfo(record: HPGetActivity201InfoRet): void {
    this.blackMarketInfo.set(record.type, record);
  }

  getBlackMarketLogs({ Record }: HPPushGetActivity201RecordInfo): void {
    for (const { type, Records } of Record) {
      if (type === 1) this.blackMarketLogs1 = Records;
      if (type === 2) this.blackMarketLogs2 = Records;
    }
  }

  isFreeRefurbish(type: number): boolean {
    return this.blackMarketInfo.get(type)?.freeRefresh === 0;
  }

  getBlackMarketRewardInfo(type: number): TableRow<"awardBase">[] {
    const rows: readonly TableRow<"awardBase">[] = JsonTableMgr.getList(ConfigType.awardBase) ?? [];
    return rows.filter((row) => row.type === pools[type]?.chests);
  }

  checkItemHasGot(itemData: readonly HPGetActivity201InfoRet_ItemData[], id: number): boolean {
    return itemData.some((entry) => entry.id === id && entry.num > 0);
  }

  /** Whether a box can be opened. */
  hasChest(type: number): boolean {
    const info = this.blackMarketInfo.get(type);
    if (!info) return false;
    const isReady = ({ id, params }: TableRow<"awardBase">) =>
      Number(params) <= info.activeValue && !info.awardIds.includes(id);
    return this.getBlackMarketRewardInfo(type).some(isReady);
  }

  /** The red dot of the black market in the city. */
  static checkBlackMarketRed(): void {
    const isWaiting = Object.keys(pools).some((type) => this.inst().hasChest(Number(type)));
    RedMgr.updateValue("M_BTN_BLACK_MARKET", isWaiting);
  }

  /** The red dot of a pool's tab. */
  static checkBoxRed(type: number): void {
    RedMgr.updateValue(pools[type]!.dot, this.inst().hasChest(type));
  }
}
register("WishingwellData", WishingwellData);
declare module "#declarations/classes.ts" {
  interface Classes {
    WishingwellData: typeof WishingwellData;
  }
}
