import { table } from "#declarations/tables.ts";

/** A picture that advertises a feature or an offer. */
export interface AdvertRow {
  id: number;
  bgs: string;
  /** 1 for an independent advert, 0 for one that only replaces another. */
  isParent: number;
  /** The table of `jump_id`: 1 for `Jump`, 2 for `iconInfo`. */
  type: number;
  /** The advert ends this number of days after it was first shown; 0 means never. */
  day: number;
  /** The advert ends when the player reaches this VIP level; 0 means none. */
  vip: number;
  jump_id: number;
  /** The advert that replaces this one while it is closed or when it has ended; 0 means none. */
  advertising: number;
  /** The module that must be open. */
  open_id: number;
  title: string;
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    advertising: AdvertRow;
  }
}

const [screen, icon] = [1, 2];

/**
 * Adverts for the privileges of the VIP levels. They follow each other: each ends when the player reaches its level.
 */
const honours = [5, 8, 10, 12, 14, 15, 16, 17].map((vip, index, { length }): AdvertRow => ({
  id: 40 + index,
  bgs: `ui_textbanner_rongyao_${String(vip).padStart(3, "0")}_png`,
  isParent: 0,
  type: screen,
  day: 0,
  vip,
  jump_id: 305,
  advertising: index < length - 1 ? 41 + index : 0,
  open_id: 701 + index,
  title: `荣耀${vip}级`,
  text: "等级越高，特权越多",
}));

const own = { isParent: 1, day: 0, vip: 0, advertising: 0 };

export const advertising = table(
  "advertising",
  ["id"],
  [
    {
      ...own,
      id: 1,
      bgs: "ui_textbanner_yingxiongchongsheng_png",
      type: screen,
      day: 2,
      jump_id: 143,
      open_id: 709,
      title: "英雄重生",
      text: "培养材料全部返还",
    },
    {
      ...own,
      id: 10,
      bgs: "ui_textbanner_xinfuxiangou_png",
      type: icon,
      jump_id: 209,
      open_id: 710,
      title: "特权礼包",
      text: "招募、决战、情报，各有特权",
    },
    {
      ...own,
      id: 20,
      bgs: "ui_textbanner_shouchongbanner_png",
      type: icon,
      jump_id: 26,
      advertising: 40,
      open_id: 711,
      title: "首充礼包",
      text: "首次充值，英雄来投",
    },
    {
      ...own,
      id: 30,
      bgs: "ui_textbanner_shijieboss_png",
      type: screen,
      jump_id: 508,
      open_id: 508,
      title: "世界首领",
      text: "全城出动，奖励丰厚",
    },
    ...honours,
    {
      ...own,
      id: 50,
      bgs: "ui_textbanner_xianshizhanling_png",
      type: icon,
      jump_id: 15,
      open_id: 712,
      title: "荣耀战令",
      text: "完成任务，领取三重奖励",
    },
  ],
);
