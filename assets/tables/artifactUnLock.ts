import { table } from "#declarations/tables.ts";

/** A super weapon as its tips and the lineup's choice show it. */
export interface ArtifactUnLockRow {
  /** As it stands in lineups and battle reports. */
  id: number;
  name: string;
  desc: string;
  skillName: string;
  /** Without "_png". */
  skillIcon: string;
  /** The pictures of its name and of the weapon. */
  namePic: string;
  weaponPicture: string;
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
  weapons.map(([name, title, picture, effect], index) => ({
    id: 1_000_000 + index,
    name,
    desc: `特征：${effect}`,
    skillName: name,
    skillIcon: `skill_weapon_${index + 1}`,
    namePic: `ui_text_cjwq_${title}_png`,
    weaponPicture: `ui_1_cjwq_banner_${picture}_png`,
  })),
);
