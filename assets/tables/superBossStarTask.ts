/*
 * Pairs the number of each star condition with its text in one table; rows of `superBossLevel`
 * refer to a condition by that number and add the value.
 */
import { table } from "#declarations/tables.ts";

/** A condition for a star of the super boss. */
export interface SuperBossStarTaskRow {
  id: number;
  /** "%0" stands for the required value. */
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    superBossStarTask: SuperBossStarTaskRow;
  }
}

export enum StarTask {
  win = 1,
  mostFallen,
  mostRounds,
  mostHeroes,
  leastLife,
}

/**
 * With the value 40, the last text ends in "40%", because only "%0" is the placeholder.
 */
const texts: Record<StarTask, string> = {
  [StarTask.win]: "击败超凡首领",
  [StarTask.mostFallen]: "阵亡英雄不超过%0名",
  [StarTask.mostRounds]: "三波战斗总回合数不超过%0",
  [StarTask.mostHeroes]: "上阵英雄不超过%0名",
  [StarTask.leastLife]: "获胜时全队剩余生命不低于%0%",
};

export const superBossStarTask = table(
  "superBossStarTask",
  ["id"],
  Object.entries(texts).map(([id, text]) => ({ id: Number(id), text })),
);
