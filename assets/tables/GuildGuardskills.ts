import { table } from "#declarations/tables.ts";

/** A guardian at one of its levels. */
export interface GuildGuardianRow {
  /** The guardian's first number plus the level. */
  ID: string;
  lv: string;
  /** "0" at the last level. */
  nextid: string;
  /** The guild level and the activity that the next level requires. */
  condition1: string;
  condition2: string;
  exp: string;
  /** The attributes that every hero of every member gets. */
  attr: string;
  /** The page on which the guardian stands. */
  Type: string;
  name: string;
  pic: string;
  /** The frame, from 3 to 6. */
  star: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    GuildGuardskills: GuildGuardianRow;
  }
}

const lastLevel = 20;
const [rate, flat] = [2, 1];

interface Page {
  /** Experience for the first and the last level. */
  exp: readonly [number, number];
  /** The activity that the first guardian requires. Each further guardian requires `more` in addition. */
  activity(level: number): number;
  more: number;
  star: number;
  /**
   * The guild level that unlocks the guardian, and its attribute. `kind` says how the value is meant; `end` is the
   * value at the last level.
   */
  guardians: readonly (readonly [
    name: string,
    guildLevel: number,
    attribute: number,
    kind: number,
    end: number,
  ])[];
}

/** From each of these levels on, the first guardian requires 50 more activity. */
const steps = [3, 5, 10, 15, 20];

const pages: readonly Page[] = [
  {
    exp: [50, 21_480],
    activity: (level) => 200 + 50 * steps.filter((from) => level >= from).length,
    more: 150,
    star: 3,
    guardians: [
      ["独眼海盗", 1, 211, rate, 300],
      ["密林猎手", 1, 213, rate, 200],
      ["月影舞者", 1, 212, rate, 300],
      ["石甲卫士", 2, 225, rate, 200],
      ["森林巨灵", 2, 202, flat, 50_000],
    ],
  },
  {
    exp: [100, 43_000],
    activity: (level) => 1000 + 100 * level,
    more: 100,
    star: 4,
    guardians: [
      ["锁链女巫", 3, 215, rate, 300],
      ["明镜武僧", 3, 216, rate, 300],
      ["铁壁骑士", 3, 203, flat, 500],
      ["疾风信使", 4, 204, flat, 100],
      ["怒海船长", 4, 201, flat, 3000],
    ],
  },
  {
    exp: [300, 89_500],
    activity: (level) => 2750 + 150 * level,
    more: 150,
    star: 5,
    guardians: [
      ["赤焰魔将", 5, 214, rate, 1000],
      ["圣盾天使", 5, 218, rate, 400],
      ["世界之树", 5, 202, rate, 500],
      ["雷霆战神", 6, 201, rate, 400],
      ["祖龙", 6, 217, rate, 400],
    ],
  },
];

/** The experience rises slowly at first. */
function expAt(level: number, [first, last]: Page["exp"]): number {
  if (level === lastLevel) return 0;
  return 10 * Math.round((first + (last - first) * (level / (lastLevel - 1)) ** 2.19) / 10);
}

export const GuildGuardskills = table(
  "GuildGuardskills",
  ["ID"],
  pages.flatMap(({ exp, activity, more, star, guardians }, page) =>
    guardians.flatMap(([name, guildLevel, attribute, kind, end], place) =>
      Array.from({ length: lastLevel + 1 }, (_, lv): GuildGuardianRow => {
        const id = 1000 * (page + 1) + 100 * place + lv;
        const stars = star + Math.floor((lv * (7 - star)) / (lastLevel + 1));
        return {
          ID: String(id),
          lv: String(lv),
          name,
          Type: String(page + 1),
          star: String(stars),
          nextid: String(lv < lastLevel ? id + 1 : 0),
          condition1: String(guildLevel),
          condition2: String(activity(lv) + more * place),
          exp: String(expAt(lv, exp)),
          attr: `${attribute}_${kind}_${Math.round((end * lv) / lastLevel)}`,
          pic: `GuildSoul_${id - lv + 1}`,
        };
      }),
    ),
  ),
);
