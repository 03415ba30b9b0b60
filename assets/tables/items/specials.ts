import { ItemUseType, QualityType, ShowItemType } from "#declarations/items.ts";
import { things } from "./plan.ts";

const { blue, purple, orange } = QualityType;

/**
 * 1 means once a day. 2 means some minutes after the last use, and 3 at intervals of some minutes. 4 means at each
 * midnight.
 */
type Schedule = readonly [timeType: 1 | 2 | 3 | 4, minutes?: number];

interface SpecialPlan {
  id: number;
  name: string;
  quality: QualityType;
  schedule: Schedule;
  desc: string;
  awards: string[];
}

/** Boxes that the player can open several times. He has to wait between two openings. */
export const specials: SpecialPlan[] = [
  {
    id: 30_001,
    name: "七日补给箱",
    quality: orange,
    schedule: [1],
    desc: "每天可领取一份补给，共七份。",
    awards: [
      "30000_20004_5,10000_1002_20000",
      "30000_2004_100,10000_1014_30000",
      "30000_20005_1,10000_1002_50000",
      "30000_20001_100,10000_1014_80000",
      "30000_20011_5,10000_1001_100",
      "30000_190400_30,10000_1002_150000",
      "30000_20005_5,30000_190500_20",
    ],
  },
  {
    id: 30_002,
    name: "午后茶点篮",
    quality: blue,
    schedule: [2, 60],
    desc: "领取后一小时，又会装满一次。",
    awards: ["10000_1002_10000", "10000_1014_10000", "30000_20004_2", "10000_1001_30"],
  },
  {
    id: 30_003,
    name: "勤勉礼盒",
    quality: purple,
    schedule: [3, 30],
    desc: "从收到礼盒起，每过半小时打开一格。",
    awards: ["10000_1002_20000", "30000_20003_2", "30000_2004_100", "30000_20005_1"],
  },
  {
    id: 30_004,
    name: "晨光礼盒",
    quality: purple,
    schedule: [4],
    desc: "每过一个午夜，可打开一格。",
    awards: ["30000_20004_5", "30000_20011_3", "30000_20005_2"],
  },
];

/** Boxes that open in several steps. */
const SPECIAL = 5;

export const specialItems = things(
  { itemtype: ShowItemType.ItemType_7, usetype: ItemUseType.ITEM_OPEN, openType: SPECIAL },
  specials.map(({ id, name, quality, desc }) => [id, name, quality, "chest", desc]),
);
