import { table } from "#declarations/tables.ts";

/** A skill that a commander can use against the boss of all servers. */
export interface CrossBossCommandSkillRow {
  id: number;
  name: string;
  /** The damage as a multiple of the army's power. */
  skillMod1: number;
  skillMod2: number;
  /** In seconds: the time until the skill is ready again. */
  cd: number;
  icon: string;
  movie: number;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    crossBossCommandSkill: CrossBossCommandSkillRow;
  }
}

export const crossBossCommandSkill = table(
  "crossBossCommandSkill",
  ["id"],
  [
    {
      id: 1,
      name: "定点轰炸",
      skillMod1: 5,
      skillMod2: 0,
      cd: 30,
      movie: 40_100,
      icon: "ui://CrossBoss/bombing",
      desc: "呼叫空中支援，对首领进行定点轰炸。",
    },
    {
      id: 2,
      name: "电磁脉冲",
      skillMod1: 12,
      skillMod2: 0,
      cd: 60,
      movie: 40_100,
      icon: "ui://CrossBoss/pulse",
      desc: "释放强力电磁脉冲，让首领短暂失灵。",
    },
  ],
);
