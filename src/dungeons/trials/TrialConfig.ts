import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

export enum CopyState {
  /** The difficulty that the player has to fight next. */
  next = 1,
  cleared,
  closed,
}

/** A difficulty of a daily copy, with the player's progress. */
export type DailyCopy = TableRow<"dailyFb"> & { state: CopyState };

/** Data that the screens of the trials share until the game is closed. */
export class TrialConfig {
  /** The difficulties of each copy. `MyData` updates their states with the server's data. */
  static readonly typeConfig: Record<number, readonly DailyCopy[]> = {};
  /** The id of the hardest difficulty that the player can beat. */
  static recommId = 0;
  /** Whether attempts are bought without a question. */
  static tipsBuy = false;

  static getTrialCopyList(type: number): readonly DailyCopy[] {
    return (this.typeConfig[type] ??= (JsonTableMgr.getTypeList(ConfigType.dailyFb, "type", type) ??
      []) as DailyCopy[]);
  }

  /** The index to which the list scrolls. It shows two entries above the recommended difficulty. */
  static getEnableIdx(copies: readonly DailyCopy[]): number {
    const { level, battlePower } = MyData.user;
    const index = copies.findLastIndex(({ limitLv, power }) => limitLv <= level && power <= battlePower);
    this.recommId = copies[index]?.id ?? this.recommId;
    return Math.max(0, index - 2);
  }

  /** Reads the items that an adventure shows as its rewards, like "20001,1014". */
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
