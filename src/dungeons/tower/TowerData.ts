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

/** The floor that the player fights. */
export const presentFloor = (): number => MyData.trailTowerInfo?.ingId ?? 1;
export const clearedFloors = (): number => presentFloor() - 1;

/** How many floors are seen above and below the present one; at the top there are more below. */
const [above, below, belowTop] = [8, 2, 6];

const floors = (): readonly Floor[] => JsonTableMgr.getList(ConfigType.trialTower) ?? [];

/** The floors and rewards of the secret base, as far as the player has come. */
export class TowerData {
  static readonly inst = new TowerData();
  /** What the player did last on the screen of the tower. */
  static battleType = TowerDeed.fight;
  /** What a sweep costs once the free ones are used up, and whether they are. */
  static buyCost = 0;
  static isCostJT = false;

  get towerMax(): number {
    return floors().length;
  }

  /** The floors to show, the highest first, and where in them the player is. */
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

  /** Rewards that were not claimed yet, the lowest first. */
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
