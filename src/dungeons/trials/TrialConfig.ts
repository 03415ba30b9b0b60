import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

export enum CopyState {
  /** The one to fight next. */
  next = 1,
  cleared,
  closed,
}

/** A difficulty of a daily copy, as far as the player has come with it. */
export type DailyCopy = TableRow<"dailyFb"> & { state: CopyState };

/** What the screens of the trials know for the whole run. */
export class TrialConfig {
  /** The difficulties of each copy. `MyData` marks them whenever the server tells how far the player has come. */
  static readonly typeConfig: Record<number, readonly DailyCopy[]> = {};
  /** The hardest difficulty that the player is a match for. */
  static recommId = 0;
  /** The player does not want to be asked before he buys an attempt. */
  static tipsBuy = false;

  static getTrialCopyList(type: number): readonly DailyCopy[] {
    return (this.typeConfig[type] ??= (JsonTableMgr.getTypeList(ConfigType.dailyFb, "type", type) ??
      []) as DailyCopy[]);
  }

  /** Where to scroll to: the recommended difficulty, with two others above it. */
  static getEnableIdx(copies: readonly DailyCopy[]): number {
    const { level, battlePower } = MyData.user;
    const index = copies.findLastIndex(({ limitLv, power }) => limitLv <= level && power <= battlePower);
    this.recommId = copies[index]?.id ?? this.recommId;
    return Math.max(0, index - 2);
  }

  /** What an adventure shows of its rewards: "20001,1014". */
  static getShowList(reward: string): ShowItem[] {
    const ids = reward ? reward.split(",").map(Number) : [];
    return ids.map((itemID) => ({ type: ShowItemType.ItemType_2, itemID, count: 0 }));
  }
}
register("TrialConfig", TrialConfig);
declare module "#declarations/classes.ts" {
  interface Classes {
    TrialConfig: typeof TrialConfig;
  }
}
