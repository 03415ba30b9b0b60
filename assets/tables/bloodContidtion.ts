/*
 * Expands lists of camps and jobs into blocks of consecutive ids, each row pairing a check with
 * its text. `bloodDungeon` refers to these rows by number and adds an offset to the first id of a
 * block, so moving or shortening a block changes the conditions of its stages.
 */
import { JobType } from "#declarations/heroes.ts";
import { table } from "#declarations/tables.ts";

/** A condition for a star in the blood dungeon. */
export interface BloodContidtionRow {
  id: number;
  /** The condition for the server: the value that it checks, and the required number, for example "camp3>=2". */
  type: string;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodContidtion: BloodContidtionRow;
  }
}

type Condition = readonly [id: number, type: string, desc: string];

/**
 * The position gives the number in the key, so reordering the names would attach them to other
 * camps.
 */
const camps = ["现代", "征服", "帝国", "上古", "史前", "未来"].map(
  (name, index) => [`camp${index + 1}`, `${name}阵营`] as const,
);
/**
 * Sorting makes the ids within a block follow the job numbers, whatever the order of this list.
 */
const jobs = (
  [
    [JobType.job_outPut, "输出"],
    [JobType.job_ctl, "控制"],
    [JobType.job_help, "支援"],
    [JobType.job_ass, "刺杀"],
    [JobType.job_explode, "爆破"],
  ] as const
)
  .toSorted(([a], [b]) => a - b)
  .map(([job, name]) => [`job${job}`, `${name}型`] as const);

type Kinds = readonly (readonly [key: string, name: string])[];

const atLeast = (first: number, kinds: Kinds, count: number) =>
  kinds.map(([key, name], index): Condition => [
    first + index,
    `${key}>=${count}`,
    `至少上阵${count}名${name}英雄`,
  ]);
const atMost = (first: number, kinds: Kinds, count: number) =>
  kinds.map(([key, name], index): Condition => [
    first + index,
    `${key}<=${count}`,
    count ? `最多上阵${count}名${name}英雄` : `不上阵${name}英雄`,
  ]);

/**
 * At least 3 of a camp starts at 1991 + 30 = 2021 and ends at 2026. For rounds, the position sets
 * the id: 14 is 3003, so sorting the numbers would reassign ids.
 */
const conditions: readonly Condition[] = [
  [1001, "win>=1", "战斗胜利"],
  ...[1, 2, 3, 4, 5].flatMap((count) => atLeast(1991 + 10 * count, camps, count)),
  ...atMost(2101, camps, 2),
  ...atMost(2111, camps, 1),
  ...atMost(2121, camps, 0),
  ...[1, 2, 3].flatMap((count) => atLeast(2191 + 10 * count, jobs, count)),
  ...[1, 2, 3].flatMap((count) => atMost(2291 + 10 * count, jobs, count)),
  ...atMost(2391, jobs, 0),
  ...[8, 10, 14, 6, 12].map((rounds, index): Condition => [
    3001 + index,
    `rounds<=${rounds}`,
    `${rounds}回合内获胜`,
  ]),
  [3101, "dead<=0", "无英雄阵亡"],
  ...[50, 60, 70, 80, 90].map((life, index): Condition => [
    3201 + index,
    `life>=${life}`,
    `存活英雄生命高于${life}%`,
  ]),
];

export const bloodContidtion = table(
  "bloodContidtion",
  ["id"],
  conditions.map(([id, type, desc]) => ({ id, type, desc })),
);
