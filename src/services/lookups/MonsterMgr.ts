import { Common } from "#shell/util/Common.ts";
import { getMonsterPowerCount } from "../heroes/monsterPower.ts";

/** Looks up groups of monsters. */
export class MonsterMgr {
  static getMonsterCardData(group: number): { heroID: number; level: number }[] {
    return Common.getMonsterCfgByGroup(group).map(({ heroID, lv }) => ({ heroID, level: lv }));
  }

  /** The power of the whole group. */
  static getMonsterPower(group: number): number {
    return Common.getMonsterCfgByGroup(group).reduce(
      (sum, { heroID, lv, star }) => sum + getMonsterPowerCount(heroID, lv, star),
      0,
    );
  }

  /** The monsters by their places; 0 for an empty place. */
  static getMonsterRowArr(group: number): number[] | undefined {
    const row = Common.getMonsterGroup(group);
    return row && [...row.monsterId];
  }
}
