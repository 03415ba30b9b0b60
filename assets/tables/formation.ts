import { table } from "#declarations/tables.ts";

/** A lineup that the player can change outside of a fight. */
export interface FormationRow {
  id: number;
  formation: string;
  /** The kind of fight that uses the lineup. */
  jump: number;
  /** The required module. */
  open: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    formation: FormationRow;
  }
}

export const formation = table(
  "formation",
  ["id"],
  [
    { id: 1, formation: "主线副本", jump: 101, open: 30 },
    { id: 2, formation: "个人竞技(攻）", jump: 301, open: 91 },
    { id: 3, formation: "个人竞技(守）", jump: 1000, open: 91 },
    { id: 4, formation: "神秘基地", jump: 202, open: 152 },
    { id: 6, formation: "冠军对抗赛（攻）", jump: 302, open: 92 },
    { id: 7, formation: "冠军对抗赛（守）", jump: 1002, open: 92 },
    { id: 8, formation: "世界首领", jump: 607, open: 508 },
    { id: 9, formation: "天启之战", jump: 801, open: 57 },
  ],
);
