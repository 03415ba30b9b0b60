import { table } from "#declarations/tables.ts";
import { soulNames } from "./items/souls.ts";

/**
 * An army soul. Players take its seat from each other. When the soul rises a level, all heroes of the player become
 * stronger.
 */
export interface ArmySoulRow {
  code: number;
  quality: number;
  name: string;
  /** The heroes of these camps are stronger while their player holds the seat. */
  race: number[];
  /** "15" for more damage and "16" for less damage taken, in hundredths of a percent. */
  attr: Record<string, number>;
  /** In percent: the attribute bonus of the seat. */
  all_race: number;
  icon_s: string;
  /** The soul's card. */
  up_cost: number;
  /** The monsters that guard the free seat. */
  fight: number;
  /** The reward for holding the seat for the first time. */
  drop: number;
  /** The title of the holder, 0 for none. */
  title: number;
  des: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    armysoul: ArmySoulRow;
  }
}

/**
 * The columns are the quality, the additional damage, and the attribute bonus of the seat. The best quality comes
 * first.
 */
const qualities = [
  [6, 900, 10],
  [5, 600, 8],
  [4, 400, 6],
  [3, 300, 4],
  [2, 150, 2],
] as const;

const camps = 6;
/** Souls that belong to several camps. Each other soul belongs to one camp; the camps take turns. */
const shared: Record<number, number[]> = {
  6001: [1, 2, 3, 4, 5, 6],
  5001: [5, 6],
  5002: [1, 3],
  5003: [2, 4],
};

/**
 * The stories of the seats, by quality. The souls of a quality take turns with them. "${0}" is the name of the soul.
 */
const stories: Record<number, readonly string[]> = {
  6: ["万军之上，只有一个位置。坐上${0}王位的人，所有阵营都会为他让路。"],
  5: ["${0}的号令能让两个阵营同时拔剑。历代主人都说，椅子比看上去硬得多。"],
  4: ["${0}守着自己的山头，也守着自己的规矩：想坐？先打一架。"],
  3: [
    "${0}打遍各地，把一身本事都留在了这个位置上。",
    "${0}的部下只认本事，不认脸。想坐，先露一手。",
    "${0}立过三条规矩：别迟到，别怕输，别摇椅子。",
    "椅背上刻满了挑战者的名字，${0}一个也没有忘。",
  ],
  2: [
    "这个位置离伙房最近，抢的人一直很多。",
    "坐下之前，先喝完前任留下的茶。",
    "${0}不是什么大人物，但站岗时从不打瞌睡。",
    "椅子有点晃，垫块砖头就好，${0}一直这么坐。",
  ],
};

const storyOf = (quality: number, place: number, name: string) => {
  const told = stories[quality]!;
  return told[place % told.length]!.replace("${0}", name);
};

const lastWithTitle = 3;
const firstTitle = 101;

export const armysoul = table(
  "armysoul",
  ["code"],
  qualities
    .flatMap(([quality, damage, all_race]) =>
      soulNames[quality]!.map((name, place) => {
        const code = 1000 * quality + place + 1;
        return {
          code,
          quality,
          name,
          all_race,
          des: storyOf(quality, place, name),
          race: shared[code] ?? [1 + (place % camps)],
          attr: { 15: damage, 16: damage },
          icon_s: `soul_${code}`,
          up_cost: 5001 + 100 * quality + place,
        };
      }),
    )
    .map((soul, index) => ({
      ...soul,
      fight: 50_001 + index,
      drop: 261_001 + index,
      title: soul.quality >= lastWithTitle ? firstTitle + index : 0,
    })),
);
