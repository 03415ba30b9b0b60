import { table } from "#declarations/tables.ts";

/** The halves of the names that are proposed to new players, each joined by ",". Two halves have at most six letters. */
export interface NameRow {
  id: number;
  name1: string;
  name2: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    name1: NameRow;
  }
}

const first =
  "银翼 赤焰 苍狼 夜航 星海 追风 破晓 北极 雷霆 霜刃 流火 青岚 孤帆 云崖 逐日 凌霄 暮雪 朝阳 深蓝 赤狐 白鹭 金戈 铁马 长风 远山 惊鸿 墨羽 极光 碧落 寒江 烈阳 月影 山岚 疾电 飞鹰 沧海 红枫 晨曦 幻夜 天狼 龙吟 虎啸 玄铁 琥珀 秋水 春雷 东篱 南星 西洲 北辰";
const second =
  "骑士 游侠 将军 船长 旅人 剑客 猎手 守卫 先锋 斥候 统帅 学者 匠人 使者 歌者 领航员 指挥官 守望者 追光者 行者 少年 公主 王子 队长 参谋 射手 勇者 隐士 信使 博士 侦探 飞行员 观星者 拓荒者 掌灯人 铸剑师 驯鹿人 摆渡人 弓手 盾卫";

export const name1 = table(
  "name1",
  ["id"],
  [{ id: 1, name1: first.replaceAll(" ", ","), name2: second.replaceAll(" ", ",") }],
);
