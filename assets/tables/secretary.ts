import type { Sign } from "#assets/art/signs.ts";
import { AssistantItemType } from "#declarations/assistant.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { heroicRules } from "./heroicConfig.ts";
import { winnableStages } from "./mainFb.ts";
import { wayPicture } from "./Jump.ts";

/** A row of the assistant: something that the player can still do, or something that he owns. */
export interface SecretaryRow {
  id: number;
  /** The page. 0 for rows that only appear under another row. */
  type: number;
  /** The row that contains it, 0 for none. */
  containerId: number;
  openID: number;
  dataType: AssistantItemType;
  /** The path of the field in the player's data, or the currency. */
  data: string | number;
  max: number;
  /** With 1, the row shows the remaining number instead of the number that is done. */
  left: 0 | 1;
  /** With 1, the row has a bar. */
  reward: 0 | 1;
  name: string;
  /** "${0}" is the value, "${1}" the highest value. */
  text: string;
  icon: string;
  /** The row of `Jump` that leads to it, 0 for none. */
  jumpID: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    secretary: SecretaryRow;
  }
}

const { Child, MyData, Fun, ResourceType } = AssistantItemType;
const [today, belongings] = [1, 2];
const usual: Omit<SecretaryRow, "id" | "name"> = {
  type: 0,
  containerId: 0,
  openID: 0,
  dataType: Fun,
  data: "",
  max: 0,
  left: 0,
  reward: 0,
  text: "${0}",
  icon: "",
  jumpID: 0,
};

/** Something that the player can do every day. `module` leads to it. */
const deed = (
  id: number,
  name: string,
  sign: Sign,
  module: number,
  terms: Partial<SecretaryRow>,
): SecretaryRow => ({
  ...usual,
  id,
  type: today,
  name,
  icon: wayPicture(sign),
  openID: module,
  jumpID: module,
  ...terms,
});

/** Uses a value that the server counts for the assistant: how often the player can still do something for free. */
const leftIn = (chance: string) => ({ dataType: MyData, data: `json.dailyTask.left.${chance}` });

const freeDraws = 20;
const freeDraw = (id: number, name: string, chance: string): SecretaryRow => ({
  ...usual,
  ...leftIn(chance),
  id,
  containerId: freeDraws,
  max: 1,
  name,
});

const resource = (id: number, name: string, jumpID: number, index: number): SecretaryRow => ({
  ...usual,
  id: 300 + index,
  type: belongings,
  dataType: ResourceType,
  data: id,
  name,
  jumpID,
  icon: `money${id}_png`,
});

/** In the usual order of a day: first quick things, then fights, then things with fixed hours. */
const rows: SecretaryRow[] = [
  deed(150, "每日任务", "tasks", 191, { reward: 1, text: "已领取${0}/${1}" }),
  deed(freeDraws, "免费招募", "ticket", 70, { dataType: Child, text: "剩余${0}次" }),
  freeDraw(21, "普通招募", "draws"),
  freeDraw(22, "高级招募", "highDraws"),
  deed(170, "快速决战", "skip", 32, { left: 1, text: "免费${0}次" }),
  deed(31, "赠送友情点", "friend", 203, { ...leftIn("gifts"), text: "待赠送${0}位好友" }),
  deed(32, "情报任务", "map", 170, { ...leftIn("tavernTasks"), text: "可接取${0}个" }),
  deed(33, "军团捐献", "gift", 52, { ...leftIn("donations"), text: "剩余${0}次" }),
  deed(34, "实训基地", "target", 54, { ...leftIn("guildBosses"), text: "免费${0}次" }),
  deed(35, "每日副本", "calendar", 151, { ...leftIn("dailyCopies"), text: "免费${0}次" }),
  deed(36, "神秘基地", "castle", 152, { ...leftIn("towerSweeps"), text: "免费扫荡${0}次" }),
  deed(37, "竞技场", "cup", 90, { ...leftIn("arena"), text: "免费${0}次" }),
  deed(38, "世界首领", "beast", 508, {
    dataType: ResourceType,
    data: MoneyType.soldierAssault,
    text: "突击令${0}枚",
  }),
  deed(39, "超凡首领", "skull", 31, {
    dataType: MyData,
    data: "json.superBossMapInfo.actionPower",
    text: "体力${0}点",
    jumpID: 218,
  }),
  deed(50, "英灵战场", "spirit", 156, {
    text: `每天${Number.parseInt(heroicRules.openTime, 10)}点起，剩余\${0}次`,
  }),
  deed(42, "星球大战", "planet", 153, { ...leftIn("planets"), text: "本轮还有${0}颗星球" }),
  deed(43, "时空幻境", "hourglass", 155, { ...leftIn("spaceHeroes"), text: "可出战英雄${0}位" }),
  deed(140, "沙雕大冒险", "mine", 250, { text: "铲子${0}把" }),
  deed(40, "天空之战", "fight", 509, {
    dataType: MyData,
    data: "json.dailyTask.skyWars",
    text: "每晚8点至9点，已出战${0}次",
    jumpID: 704,
  }),
  deed(41, "跨服首领", "skull", 509, { ...leftIn("crossBoss"), text: "今晚9点，可报名${0}次" }),
  deed(44, "主题首领", "beast", 904, { ...leftIn("themeBoss"), text: "可挑战${0}次" }),
  deed(45, "军团战", "guild", 56, { ...leftIn("guildWar"), text: "可抢占据点${0}个", jumpID: 601 }),
  deed(90, "英雄晋升", "levelUp", 141, { text: "可晋升的英雄：${0}" }),
  deed(10, "主线进度", "compass", 30, {
    dataType: MyData,
    data: "json.achievementTask.stage",
    max: winnableStages,
    reward: 1,
    text: "${0}/${1}",
  }),
  ...(
    [
      [MoneyType.DIADOM, "金条", 191],
      [MoneyType.GOLD, "钻石", 204],
      [MoneyType.CARD_EXP, "英雄经验", 30],
      [MoneyType.XUANSHANGJIFEN, "情报积分", 170],
      [MoneyType.friendvalue, "友情点", 203],
      [20_004, "普通合约", 70],
      [20_005, "高级合约", 70],
    ] as const
  ).map(([id, name, jump], index) => resource(id, name, jump, index)),
];

export const secretary = table("secretary", ["id"], rows);
