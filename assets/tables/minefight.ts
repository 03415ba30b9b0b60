import { table } from "#declarations/tables.ts";

/** A territory of the manor. */
export interface MinefightRow {
  id: number;
  /** 1 for a territory that guilds own and players fight for. 2 for a quiet one, where players only settle. */
  type: number;
  /** In seconds: the time after which a settler gets the award once. */
  time: number;
  /** Goods with their chances in ten-thousandths. */
  award: string;
  /** The highest number of settlers without a loss. If there are more, all of them earn less. */
  debuffsNum: number;
  /** The required troops for settling and for attacking. */
  joinTroops: number;
  fightTroops: number;
  /**
   * In percent: the additional earnings for the guild that owns the territory, and for a guild that is alone there.
   * Then the loss if it is crowded.
   */
  belongAdd: number;
  monopolizeAdd: number;
  deBuffValue: number;
  name: string;
  /** Its yield per day. */
  desc: string;
  lv: number;
  /** The picture of its yield. */
  icon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    minefight: MinefightRow;
  }
}

const [contested, quiet] = [1, 2];

const territories: readonly [
  name: string,
  type: number,
  room: number,
  award: string,
  desc: string,
  lv: number,
  icon: string,
][] = [
  ["和平之城", contested, 10, "10000_1001_1_3472", "500/天", 4, "item_3"],
  ["战争之地", contested, 15, "10000_1001_1_1388", "200/天", 3, "item_3"],
  ["治愈之城", contested, 15, "10000_1002_3472_10000", "500万/天", 3, "item_2"],
  ["瘟疫之地", quiet, 0, "10000_1002_1736_10000", "250万/天", 1, "item_2"],
  ["希望之城", contested, 15, "10000_1014_2777_10000", "400万/天", 3, "item_4"],
  ["死亡之地", quiet, 0, "10000_1014_1388_10000", "200万/天", 2, "item_4"],
  ["规律之城", contested, 10, "30000_20061_1_3472", "500/天", 3, "item_2066"],
  ["饥荒之地", contested, 15, "30000_20061_1_2083", "300/天", 2, "item_2066"],
  ["天堂之门", contested, 5, "10000_1001_1_5555", "800/天", 4, "item_3"],
];

export const minefight = table(
  "minefight",
  ["id"],
  territories.map(([name, type, debuffsNum, award, desc, lv, icon], index) => ({
    id: index + 1,
    type,
    time: 60,
    award,
    debuffsNum,
    joinTroops: 50,
    fightTroops: 10,
    belongAdd: 20,
    monopolizeAdd: 30,
    deBuffValue: 50,
    name,
    desc,
    lv,
    icon,
  })),
);
