import { AssistantItemType } from "#declarations/assistant.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { mainFb } from "./mainFb.ts";
import { wayPicture } from "./Jump.ts";

/** What the assistant tells: something that is left to do, or what the player has. */
export interface SecretaryRow {
  id: number;
  /** Its page, 0 for what stands under another row alone. */
  type: number;
  /** The row under which it stands, 0 for none. */
  containerId: number;
  openID: number;
  dataType: AssistantItemType;
  /** The path of the field, or the currency. */
  data: string | number;
  max: number;
  /** 1 to tell what is left instead of what was done. */
  left: 0 | 1;
  /** 1 for a bar. */
  reward: 0 | 1;
  name: string;
  /** "${0}" is the value, "${1}" the highest one. */
  text: string;
  icon: string;
  /** The row of `Jump` that leads there, 0 for none. */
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

const chores = 20;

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

const rows: SecretaryRow[] = [
  {
    ...usual,
    id: 150,
    type: today,
    openID: 191,
    reward: 1,
    jumpID: 191,
    name: "每日任务",
    text: "${0}/${1}",
    icon: wayPicture("tasks"),
  },
  {
    ...usual,
    id: chores,
    type: today,
    dataType: Child,
    left: 1,
    jumpID: 30,
    name: "今日次数",
    text: "剩余${0}次",
    icon: wayPicture("calendar"),
  },
  { ...usual, id: 170, containerId: chores, openID: 32, left: 1, name: "免费快速探索" },
  {
    ...usual,
    id: 21,
    containerId: chores,
    openID: 203,
    left: 1,
    name: "赠送友情点",
  },
  {
    ...usual,
    id: 90,
    type: today,
    openID: 141,
    jumpID: 141,
    name: "英雄晋升",
    text: "可晋升的英雄：${0}",
    icon: wayPicture("levelUp"),
  },
  {
    ...usual,
    id: 10,
    type: today,
    dataType: MyData,
    data: "json.achievementTask.stage",
    max: mainFb.rows.length,
    reward: 1,
    name: "主线进度",
    text: "${0}/${1}",
    icon: wayPicture("compass"),
    jumpID: 30,
  },
  {
    ...usual,
    id: 30,
    type: today,
    openID: 70,
    dataType: MyData,
    data: "json.dailyTask.highDraws",
    name: "高级招募",
    text: "今日已招募${0}次",
    icon: wayPicture("ticket"),
    jumpID: 70,
  },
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
