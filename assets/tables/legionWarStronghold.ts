import { table } from "#declarations/tables.ts";

/** The holder gets `count` of the item each time `period` seconds have passed. */
export type Earnings = readonly [period: number, item: number, count: number];

/** A hold on the map of the guild war. */
export interface LegionWarStrongholdRow {
  legionWarPoint: number;
  /** From 1 for the power plants to 4 for the fortresses. */
  level: number;
  des: string;
  /** The number of teams that hold it, and the number of teams that can help. */
  mainPlace: number;
  alcorPlace: number;
  /** The points for its guild. */
  Integral: number;
  /** The conqueror's share of the earnings, in ten-thousandths. */
  snatchProportion: number;
  /** How many debuffs a guild can put on it. */
  debuffTimes: number;
  picture: number;
  /** The monsters that defend it while it has no owner. */
  censorship: number;
  /** Its position on the map, in pixels. */
  pointCoordinate: readonly [x: number, y: number];
  /** In seconds: how long nobody can attack it after a capture. */
  safePeriod: number;
  /** In seconds: how long it yields something to the same owner. */
  fatiguePeriod: number;
  mainEarnings: Earnings;
  /** The numbers of stars that a helping team needs for its earnings. */
  alcorStar: readonly number[];
  alcorEarnings: readonly Earnings[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    legionWarStronghold: LegionWarStrongholdRow;
  }
}

const merit = 2003;

type Place = readonly [name: string, x: number, y: number];

interface Kind {
  level: number;
  points: number;
  monsters: number;
  tires: number;
  /**
   * In seconds: the time for each merit. `period` is for the team that holds it, `helpPeriods` for helpers, by their
   * stars.
   */
  period: number;
  helpPeriods: readonly number[];
  snatched: number;
  debuffs: number;
  places: readonly Place[];
}

const kinds: readonly Kind[] = [
  {
    level: 4,
    points: 5,
    monsters: 12,
    tires: 14_400,
    snatched: 2500,
    debuffs: 4,
    period: 300,
    helpPeriods: [900, 720, 600, 480, 420],
    places: [
      ["风暴要塞", 757, 681],
      ["荆棘要塞", 1339, 684],
      ["曙光要塞", 559, 1243],
      ["凛冬要塞", 1703, 1207],
    ],
  },
  {
    level: 3,
    points: 3,
    monsters: 9,
    tires: 14_400,
    snatched: 2000,
    debuffs: 4,
    period: 360,
    helpPeriods: [900, 720, 600, 540, 480],
    places: [
      ["巨岩基地", 876, 250],
      ["深海基地", 169, 844],
      ["密林基地", 918, 1159],
      ["赤焰基地", 206, 1709],
      ["寒冰基地", 1309, 1746],
      ["狂风基地", 1332, 1127],
      ["雷暴基地", 2168, 784],
      ["微草基地", 1662, 473],
    ],
  },
  {
    level: 2,
    points: 2,
    monsters: 7,
    tires: 10_800,
    snatched: 1800,
    debuffs: 3,
    period: 480,
    helpPeriods: [960, 900, 720, 600, 540],
    places: [
      ["鹿兵营", 160, 223],
      ["狮兵营", 494, 810],
      ["蛇兵营", 1072, 545],
      ["犬兵营", 79, 1423],
      ["豹兵营", 537, 1763],
      ["鲨兵营", 1069, 1421],
      ["狐兵营", 1770, 1451],
      ["虎兵营", 2097, 1778],
      ["豹兵营", 2161, 1170],
      ["象兵营", 1549, 915],
      ["犀兵营", 2156, 496],
      ["蝠兵营", 1710, 170],
    ],
  },
  {
    level: 1,
    points: 1,
    monsters: 5,
    tires: 10_800,
    snatched: 1500,
    debuffs: 2,
    period: 600,
    helpPeriods: [960, 900, 780, 720, 600],
    places: (
      [
        [65, 565],
        [411, 548],
        [501, 298],
        [1052, 844],
        [197, 1105],
        [656, 992],
        [474, 1521],
        [879, 1704],
        [1420, 1434],
        [1705, 1706],
        [2100, 1461],
        [1945, 1005],
        [1831, 721],
        [1363, 223],
        [1977, 331],
        [2186, 146],
      ] as const
    ).map(([x, y]) => ["电厂", x, y] as const),
  },
];

export const legionWarStronghold = table(
  "legionWarStronghold",
  ["legionWarPoint"],
  kinds
    .flatMap((kind) => kind.places.map((place) => ({ kind, place })))
    .map(({ kind, place: [des, x, y] }, index) => ({
      legionWarPoint: index + 1,
      level: kind.level,
      des,
      mainPlace: 1,
      alcorPlace: 2,
      Integral: kind.points,
      snatchProportion: kind.snatched,
      debuffTimes: kind.debuffs,
      picture: kind.level,
      censorship: kind.monsters,
      pointCoordinate: [x, y],
      safePeriod: 300,
      fatiguePeriod: kind.tires,
      mainEarnings: [kind.period, merit, 1],
      alcorStar: [4, 5, 6, 9, 10],
      alcorEarnings: kind.helpPeriods.map((period) => [period, merit, 1] as const),
    })),
);
