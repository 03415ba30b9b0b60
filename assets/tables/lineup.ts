import { table } from "#declarations/tables.ts";

/** A bonus for a lineup with heroes of certain camps. */
export interface LineupRow {
  /** Within a type, the ids increase with the level. */
  id: number;
  type: number;
  level: number;
  /** The name of the type. */
  name: string;
  /** The required number of heroes from each camp. */
  race1: number;
  race2: number;
  race3: number;
  race4: number;
  race5: number;
  race6: number;
  /** Attribute, kind and value: "202_2_30,201_2_20". */
  attr: string;
  text: string;
  /** Without "_png". */
  icon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    lineup: LineupRow;
  }
}

const camps = ["现代", "征服", "帝国", "上古", "史前", "未来"];
/** The special attribute that each camp gives from five heroes on. Life and attack come in addition. */
const special = [213, 211, 215, 212, 217, 218];
/** The life and attack for two to six heroes. Camps whose heroes are rare give more. */
const usual = [
  [30, 20],
  [70, 50],
  [110, 80],
  [160, 120],
  [220, 160],
] as const;
const rare = [
  [40, 30],
  [100, 70],
  [150, 110],
  [220, 150],
  [300, 200],
] as const;

const needs = (count: (camp: number) => number) => ({
  race1: count(1),
  race2: count(2),
  race3: count(3),
  race4: count(4),
  race5: count(5),
  race6: count(6),
});

function campRows(word: string, index: number): LineupRow[] {
  const type = index + 1;
  return (type < 5 ? usual : rare).map(([life, attack], step) => {
    const heroes = step + 2;
    const more = heroes < 5 ? "" : `,${special[index]}_2_${heroes === 5 ? 30 : 50}`;
    return {
      id: 5 * index + step + 1,
      type,
      level: step + 1,
      name: `${word}之力`,
      ...needs((camp) => (camp === type ? heroes : 0)),
      attr: `202_2_${life},201_2_${attack}${more}`,
      text: `上阵${heroes}名${word}英雄`,
      icon: `ui_icon_zhenying_00${type}`,
    };
  });
}

export const lineup = table(
  "lineup",
  ["id"],
  [
    ...camps.flatMap(campRows),
    {
      id: 31,
      type: 7,
      level: 1,
      name: "混沌之力",
      ...needs(() => 1),
      attr: "202_2_170,201_2_120",
      text: "六个阵营各1名",
      icon: "ui_icon_zhenying_007",
    },
  ],
);
