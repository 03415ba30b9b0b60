import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TowerServices } from "./TowerServices.ts";

export type Floor = TableRow<"trialTower">;
export type ReachReward = TableRow<"trialTowerReachReward">;

export enum TowerDeed {
  fight,
  paidSweep,
}

/** The floor that the player has to fight next. */
export const presentFloor = (): number => MyData.trailTowerInfo?.ingId ?? 1;
export const clearedFloors = (): number => presentFloor() - 1;

/** How many floors are shown above and below the present one. Near the top, more are shown below. */
const [above, below, belowTop] = [8, 2, 6];

const floors = (): readonly Floor[] => JsonTableMgr.getList(ConfigType.trialTower) ?? [];

/** The floors of the secret base and the rewards that the player can still get. */
export class TowerData {
  static readonly inst = new TowerData();
  /** What the player did last on the screen of the secret base. */
  static battleType = TowerDeed.fight;
  /** The price of a sweep, and whether no free ones are left. */
  static buyCost = 0;
  static isCostJT = false;

  get towerMax(): number {
    return floors().length;
  }

  /** Returns the floors to show, from the top, and the index of the present one. */
  getTowerList(): { list: Floor[]; idx: number } {
    const [present, top] = [presentFloor(), this.towerMax];
    const isNearTop = present + above >= top;
    const high = isNearTop ? top : present + above;
    const low = Math.max(1, present - (isNearTop ? belowTop : below));
    return {
      list: floors()
        .slice(low - 1, high)
        .toReversed(),
      idx: Math.max(0, high - present),
    };
  }

  /** The rewards that were not claimed, from the lowest floor. */
  getRewardList(): ReachReward[] {
    const claimed = MyData.trailTowerInfo?.ingAwardId ?? 0;
    return (JsonTableMgr.getList(ConfigType.trialTowerReachReward) ?? []).filter(
      ({ floor }) => floor > claimed,
    );
  }

  static checkRed(): void {
    const [next] = this.inst.getRewardList();
    RedMgr.updateValue("V_TOWER_REWARD", next !== undefined && next.floor <= clearedFloors());
    TowerServices.ins.checkFreeCountRed();
  }
}
register("TowerData", TowerData);
declare module "#declarations/classes.ts" {
  interface Classes {
    TowerData: typeof TowerData;
  }
}
