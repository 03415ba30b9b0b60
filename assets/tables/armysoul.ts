import { table } from "#declarations/tables.ts";
import { soulNames } from "./items/souls.ts";

/** An army soul: a seat that players take from each other, and that makes all heroes stronger as its own level rises. */
export interface ArmySoulRow {
  code: number;
  quality: number;
  name: string;
  /** The camps whose heroes are stronger while their player holds the seat. */
  race: number[];
  /** "15" more damage and "16" less of it, in hundredths of a percent. */
  attr: Record<string, number>;
  /** The attribute of the seat, in percent. */
  all_race: number;
  icon_s: string;
  /** Its card. */
  up_cost: number;
  /** Who guards the free seat. */
  fight: number;
  /** What the first time on it earns. */
  drop: number;
  /** 0 for none. */
  title: number;
  des: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    armysoul: ArmySoulRow;
  }
}

/** The best first, with more damage and the attribute of the seat. */
const qualities = [
  [6, 900, 10],
  [5, 600, 8],
  [4, 400, 6],
  [3, 300, 4],
  [2, 150, 2],
] as const;

const camps = 6;
/** Souls that several camps share; every other one belongs to one camp, in turn. */
const shared: Record<number, number[]> = {
  6001: [1, 2, 3, 4, 5, 6],
  5001: [5, 6],
  5002: [1, 3],
  5003: [2, 4],
};

/** What is told about the seats, by quality: they take turns. "${0}" is the soul. */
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
