import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { textOf } from "./item.ts";

/** A level of the season pass. The first row is for level 0. */
export interface WarBreakRow {
  warBreakLv: number;
  /** The experience that leads to the next level. */
  warBreakExp: number;
  /** The rewards for everybody, for players with the advanced track, and for players with the premium track. */
  drop1: string;
  drop2: string;
  drop3: string;
  /** The price of the next level. */
  buyLv: string;
  /** Row 1 contains the prices of the whole pass: the premium track in yuan, and the advanced track. */
  price: number;
  cost: string;
  /** The immediate rewards for unlocking the advanced and the premium track. They are in row 1 as well. */
  unlockAward2: string;
  unlockAward3: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    warBreakLv2: WarBreakRow;
  }
}

type Gift = readonly [item: number, count: number];

const { BADGE, CARD_EXP, DIADOM, GOLD, JinShenLing, JinShenZhenming, MEDAL_LEVEL, zhangling } = MoneyType;
const { gaojiheyue, putongheyue, wangpaiheyue } = MoneyType;
const [core, bloodBox] = [20_023, 20_314];
/** Fifty of these pieces are enough for the hero of the season. */
const piece: Gift = [120_510, 10];

/** The gifts of six levels. They repeat five times, and each time they are larger. */
const rounds = 5;
const tracks = {
  drop1: [
    [GOLD, 30_000],
    [CARD_EXP, 30_000],
    [zhangling, 50],
    [putongheyue, 2],
    [MEDAL_LEVEL, 10],
    [DIADOM, 50],
  ],
  drop2: [
    [BADGE, 100],
    [JinShenZhenming, 20],
    [zhangling, 200],
    [gaojiheyue, 1],
    [core, 500],
    [DIADOM, 100],
  ],
  drop3: [
    [gaojiheyue, 2],
    [JinShenLing, 3],
    [zhangling, 400],
    [wangpaiheyue, 1],
    [core, 1000],
    [DIADOM, 300],
  ],
} satisfies Record<string, Gift[]>;

const textsOf = (...gifts: Gift[]) => gifts.map(([item, count]) => textOf(item, count)).join();

function gift(track: keyof typeof tracks, lv: number): string {
  const gifts = tracks[track];
  const [round, place] = [Math.floor((lv - 1) / gifts.length), (lv - 1) % gifts.length];
  const [item, count] = gifts[place]!;
  const grown: Gift = [item, Math.floor(count * (1 + round / 2))];
  const isLastOfRound = place === gifts.length - 1;
  return track === "drop3" && isLastOfRound ? textsOf(piece, grown) : textsOf(grown);
}

const levels = rounds * tracks.drop1.length;
const nothing = { drop1: "", drop2: "", drop3: "", price: 0, cost: "", unlockAward2: "", unlockAward3: "" };
const pass = {
  price: 98,
  cost: textOf(DIADOM, 980),
  unlockAward2: textsOf([zhangling, 300], [gaojiheyue, 2]),
  unlockAward3: textsOf([wangpaiheyue, 2], [bloodBox, 1]),
};

export const warBreakLv2 = table(
  "warBreakLv2",
  ["warBreakLv"],
  Array.from({ length: levels + 1 }, (_, lv): WarBreakRow => ({
    warBreakLv: lv,
    warBreakExp: 100,
    buyLv: textOf(DIADOM, 100 + 20 * Math.floor(lv / 6)),
    ...nothing,
    ...(lv && { drop1: gift("drop1", lv), drop2: gift("drop2", lv), drop3: gift("drop3", lv) }),
    ...(lv === 1 && pass),
  })),
);

/** The total number of certain items in the whole pass, if the player unlocks all tracks. */
export const totalsInPass = (...items: number[]): string =>
  items
    .map((item) => {
      const gifts = warBreakLv2.rows
        .flatMap((row) => [row.drop1, row.drop2, row.drop3, row.unlockAward2, row.unlockAward3])
        .join()
        .split(",")
        .map((gift) => gift.split("_").map(Number));
      return textOf(
        item,
        gifts.reduce((sum, [, id, count]) => sum + (id === item ? count! : 0), 0),
      );
    })
    .join();
