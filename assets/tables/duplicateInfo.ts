import { table } from "#declarations/tables.ts";

/** An adventure in the list of the trials. */
export interface DuplicateInfoRow {
  id: number;
  name: string;
  /** One line that makes the player curious. */
  info: string;
  sort: number;
  /** The possible prizes, joined by ",". */
  reward: string;
  moduleId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    duplicateInfo: DuplicateInfoRow;
  }
}

type Adventure = [id: number, name: string, info: string, module: number, reward: string];

/** In the order of the list. */
const adventures: Adventure[] = [
  [1, "每日副本", "训练场上，今天也有补给", 151, "190500,1014,1002"],
  [2, "神秘基地", "电梯还在一直往上走", 152, "20005,20001,1014,1002"],
  [7, "虚空战舰", "没有人从那艘船上回来过", 157, "2077,1001,1014,1002"],
  [3, "星球大战", "沿着星图，一颗一颗打过去", 153, "1026,20001,1014,1002"],
  [5, "时空幻境", "别相信你在岛上看到的", 155, "20021,190500,1001,1002"],
  [6, "英灵战场", "入夜后，他们又举起了旗", 156, "1001,20001,1014,1002"],
  [4, "沙雕大冒险", "带上铲子，地下什么都有", 250, "2078,2077,1014,1002"],
];

export const duplicateInfo = table(
  "duplicateInfo",
  ["id"],
  adventures.map(([id, name, info, moduleId, reward], index) => ({
    id,
    name,
    info,
    sort: index + 1,
    reward,
    moduleId,
  })),
);
