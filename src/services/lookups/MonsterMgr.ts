import { Common } from "#shell/util/Common.ts";

/** The groups in which monsters stand. */
export class MonsterMgr {
  static getMonsterCardData(group: number): { heroID: number; level: number }[] {
    return Common.getMonsterCfgByGroup(group).map(({ heroID, lv }) => ({ heroID, level: lv }));
  }

  /** The monsters by place, 0 for an empty one. */
  static getMonsterRowArr(group: number): number[] | undefined {
    const row = Common.getMonsterGroup(group);
    return row && [...row.monsterId];
  }
}
