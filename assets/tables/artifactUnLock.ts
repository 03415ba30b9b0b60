import { table } from "#declarations/tables.ts";
import { unlockTasksOf } from "./superWeapons/unlockTasks.ts";

/** A super weapon: its pictures, and the tasks that unlock it. */
export interface ArtifactUnLockRow {
  /** The weapon's number in lineups and battle reports. */
  id: number;
  name: string;
  /** The rows with the initial levels of the weapon, its skill and its refinement. */
  initLevelId: number;
  initSkillId: number;
  initRefineId: number;
  /** The four tasks that the player has to claim, joined by "_". */
  unlockTaskIds: string;
  skillName: string;
  desc: string;
  /**
   * The pictures for the name, for the plan before the weapon is built, and for the weapon as a sign and in a list.
   */
  namePic: string;
  banner: string;
  icon: string;
  weaponPicture: string;
  /** Without "_png". */
  skillIcon: string;
  /** The skeleton of the weapon itself. */
  dragonBones: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    artifactUnLock: ArtifactUnLockRow;
  }
}

const weapons = [
  ["地毯轰炸", "dthz", "ditanhongzha", "持续流血"],
  ["车载火箭", "czhj", "chezaihuojian", "真实伤害"],
  ["史前英灵", "sqyl", "shiqianyingling", "生命恢复"],
  ["天基武器", "tjwq", "tianjiwuqi", "怒气恢复"],
  ["反物质炮", "fwzp", "fanwuzhipao", "眩晕控制"],
] as const;

export const artifactUnLock = table(
  "artifactUnLock",
  ["id"],
  weapons.map(([name, title, picture, effect], index) => {
    const number = index + 1;
    return {
      id: 1_000_000 + index,
      name,
      initLevelId: 10_000 * number + 1,
      initSkillId: 1000 * number + 1,
      initRefineId: 1000 * number,
      unlockTaskIds: unlockTasksOf(number).join("_"),
      skillName: name,
      desc: `特征：${effect}`,
      namePic: `ui_text_cjwq_${title}_png`,
      banner: `ui_1_cjwq_tuzhi_${picture}_png`,
      icon: `skill_weapon_${number}_png`,
      weaponPicture: `ui_1_cjwq_banner_${picture}_png`,
      skillIcon: `skill_weapon_${number}`,
      dragonBones: `super_${title}_zs`,
    };
  }),
);
