import { fogTowerRewards } from "../fogTower/rewards.ts";
import { expeditionDrops } from "../expeditionStage.ts";
import { BoxContents, boxes } from "./boxes.ts";
import { soulCards } from "./souls.ts";
import { superBossDrops } from "./superBoss.ts";

export interface DropPlan {
  id: number;
  contents: string;
  kind: BoxContents;
}

const all = (id: number, contents: string): DropPlan => ({ id, contents, kind: BoxContents.all });

/** Drops that features give, or that they only show as a preview. */
const features: Record<string, DropPlan[]> = {
  commission: [all(9, "30000_20005_1")],
  assistant: [all(19, "10000_1001_50,30000_20004_2")],
  // The hero of the limited recruitment
  "limited recruitment": [all(108_001, "60000_40511_1")],
  // For the super rebirth, by camp
  "hero souls": [1, 2, 3, 4, 5, 6].map((camp) =>
    all(504_000 + camp, `60000_${camp}0400_2,60000_${camp}0500_1`),
  ),
  "cross-server boss": [
    all(211, "10000_1001_200"),
    all(212, "10000_1002_20000,10000_1014_20000,30000_2004_20"),
  ],
  // For visits of instructors, by their satisfaction
  instructors: [1, 2, 3].map((joy) => ({
    id: 216_000 + joy,
    contents: [
      `30000_2071_${2 + 2 * joy}_4500`,
      `10000_1002_${80_000 * joy}_2000`,
      `10000_1014_${60_000 * joy}_2000`,
      `30000_2004_${30 * joy}_1000`,
      `30000_2070_${joy}_500`,
    ].join(),
    kind: BoxContents.one,
  })),
  expedition: [
    all(130_001, "10000_1026_100,10000_1002_50000"),
    all(130_002, "10000_1026_200,10000_1002_100000"),
    all(130_003, "10000_1026_400,10000_1002_200000"),
    ...expeditionDrops.map(([id, contents]) => all(id, contents)),
  ],
  // For the gold bars that the player spends in a day
  "kill cube": [all(212_001, "30000_20005_1")],
  // For the damage in a challenge
  "theme boss": [1, 2, 4, 7, 12].map((worth, index) =>
    all(311_001 + index, `10000_1002_${8000 * worth},10000_1014_${6000 * worth},30000_2004_${5 * worth}`),
  ),
  // Five grades, one for each ten levels. Each has the rare drop, the drop for the killing blow, and the one after
  // each challenge
  "world boss": [1, 2, 3, 4, 5].flatMap((step, index) => [
    {
      id: 10_040_021 + index,
      contents: `30000_20004_${step}_6000,10000_1001_${10 * step}_3000,30000_20005_1_1000`,
      kind: BoxContents.one,
    },
    all(10_040_031 + index, `10000_1001_${20 * step},30000_20005_1,30000_2065_${step}`),
    all(10_040_041 + index, `10000_1002_${10_000 * step},10000_1014_${8000 * step}`),
  ]),
  // For each attack, then for the places of a day
  "hero spirits": [
    all(10_040_200, "10000_1002_30000,10000_1014_30000,30000_20001_2"),
    ...[200, 160, 130, 100, 80, 60, 40].map((bars, index) =>
      all(10_040_201 + index, `10000_1001_${bars},30000_20001_${bars / 2}`),
    ),
  ],
  "sky war": [
    all(1111, "10000_1001_300,30000_20009_2"),
    all(1112, "10000_1001_200,30000_20009_1"),
    all(1113, "10000_1001_100,30000_20005_1"),
    all(304_001, "30000_20005_1"),
    all(304_004, "10000_1002_10000"),
    all(304_005, "10000_1002_30000"),
    all(304_006, "10000_1001_66"),
    // For the damage to each boss
    ...[1, 3, 6, 10].map((worth, index) =>
      all(304_011 + index, `10000_1002_${10_000 * worth},30000_2004_${10 * worth}`),
    ),
  ],
  // For monsters, right answers, wrong answers and boxes. The thrones also use the first rows for right and wrong
  // answers, after a won and a lost challenge.
  "space-time illusion": [
    ...Array.from({ length: 32 }, (_, step) => [
      all(10_050_001 + step, `30000_20021_${3 + step},10000_1002_${2000 * (step + 1)}`),
      all(10_051_001 + step, `10000_1001_30,10000_1002_${60_000 + 2000 * step}`),
      all(10_052_001 + step, `10000_1002_${20_000 + 1000 * step}`),
    ]).flat(),
    {
      id: 10_053_001,
      contents: [
        "10000_1002_100000_3000",
        "10000_1014_100000_2500",
        "30000_20022_3_2000",
        "10000_1001_50_1500",
        "30000_190500_2_700",
        "30000_20005_1_300",
      ].join(),
      kind: BoxContents.one,
    },
  ],
  // For the buyer, and for each player who opens the packet. The latter gets some gold bars or something rarer
  "red packets of a guild": [12, 68, 648].flatMap((yuan, index) => [
    all(10_060_001 + index, `10000_1001_${10 * yuan},10000_1042_${5 * yuan}`),
    {
      id: 10_061_001 + index,
      contents: [
        `10000_1001_${10 + yuan / 4}_5000`,
        `10000_1001_${20 + yuan / 2}_2000`,
        `10000_1002_${20_000 + 1000 * yuan}_2000`,
        `30000_20004_${1 + index}_1000`,
      ].join(),
      kind: BoxContents.one,
    },
  ]),
  // After a won and a lost match
  "boxes of the guilds' league": [2, 1].map((worth, index) => ({
    id: 10_062_001 + index,
    contents: [
      `10000_1042_${150 * worth}_4000`,
      `10000_1002_${100_000 * worth}_3000`,
      `30000_20060_${worth}_1500`,
      `10000_1001_${50 * worth}_1000`,
      `30000_20004_${worth}_500`,
    ].join(),
    kind: BoxContents.one,
  })),
  "shares of a day": [
    all(139_001, "10000_1002_20000"),
    all(139_002, "10000_1001_50"),
    all(139_003, "30000_20005_1"),
  ],
  // By the condition: the number of players, their payments, or their highest level
  invitations: ["30000_20004_2", "30000_20005_1", "10000_1001_60"].flatMap((entry, goal) =>
    [1, 2, 3, 4, 5].map((step) => {
      const [type, id, count] = entry.split("_").map(Number);
      return all(139_010 + 10 * goal + step, `${type}_${id}_${count! * step}`);
    }),
  ),
  // For each period: the reward for a day with a payment, then the reward for enough such days
  "daily recharge": [10_505, 0, 20_505, 0, 30_505].flatMap((hero, period) => [
    all(313_001 + period, "10000_1001_60,30000_20004_5,10000_1002_80000"),
    all(313_101 + period, hero ? `60000_${hero}_1` : "30000_22212_1"),
  ]),
  // By the rank of the guild: for a day, and for the whole war
  "guild war": [50, 45, 40, 35, 30, 25, 20, 15, 10, 5].flatMap((share, index) => [
    all(2_002_001 + index, `30000_2003_${share},10000_1002_${4000 * share}`),
    all(2_002_101 + index, `10000_1001_${10 * share},30000_2003_${2 * share},10000_1002_${8000 * share}`),
  ]),
  // For the places of a week
  "weekly contests": [600, 500, 400, 300, 240, 180, 120, 80, 40].flatMap((bars, index) =>
    all(111_001 + index, `10000_1001_${bars},30000_20004_${Math.ceil(bars / 60)}`),
  ),
  "super boss": superBossDrops.map(([id, contents]) => all(id, contents)),
  "fog tower": Object.entries(fogTowerRewards).map(([id, contents]) => all(Number(id), contents)),
  // For holding a seat for the first time, from the highest seat to the lowest: crystals, and the card of the next
  // higher seat
  "army souls": soulCards.map((_, index) => {
    const next = index ? `,30000_${soulCards[index - 1]}_1` : "";
    return all(261_001 + index, `30000_5000_${600 - 10 * index},10000_1001_${index < 10 ? 300 : 100}${next}`);
  }),
};

/** The tables refer to these drops by their numbers. The drop of a box has the same number as the box. */
export const drops: DropPlan[] = [
  ...boxes.map(({ item: { id }, contents, kind }) => ({ id, contents, kind })),
  ...Object.values(features).flat(),
];
