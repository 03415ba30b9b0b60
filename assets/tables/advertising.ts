import { table } from "#declarations/tables.ts";

/** A picture that invites the player to a feature or an offer. */
export interface AdvertRow {
  id: number;
  bgs: string;
  /** 1 for an advert of its own, 0 for one that only follows another. */
  isParent: number;
  /** What `jump_id` is: 1 a row of `Jump`, 2 one of `iconInfo`. */
  type: number;
  /** It ends so many days after the day on which it was first shown; 0 for never. */
  day: number;
  /** It ends with this VIP level; 0 for none. */
  vip: number;
  jump_id: number;
  /** The advert that comes in its place while it is closed or has ended; 0 for none. */
  advertising: number;
  /** The module that opens it. */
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

/** What the VIP levels are worth is told one after the other; each ends when the player has its level. */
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
