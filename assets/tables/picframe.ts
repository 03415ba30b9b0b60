import { table } from "#declarations/tables.ts";

/** A frame around a player's head. Every player has the first one. */
export interface PicframeRow {
  id: number;
  name: string;
  /** The colour of the name, as "ff9416". */
  namecolor: string;
  /** The way to obtain it. */
  gain: string;
  /** In seconds: how long the player keeps it. 0 means forever. */
  usetime: number;
  /** The row of `Jump` that leads to the place where the player can get it, 0 for none. */
  jumpid: number;
  /** The name of the resource. `res_type` is 1 for a picture, 2 for a frame clip, and 3 for a skeleton. */
  img: string;
  res_type: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    picframe: PicframeRow;
  }
}

/** The rows of the table, in their order. */
export enum Frame {
  everybodys = 1,
  honoured,
  strongest,
  arena,
  championship,
  guildWar,
  planets,
  tower,
  worldBoss,
  feast,
}

const week = 7 * 86_400;

const frames: [name: string, namecolor: string, gain: string, usetime?: number, jumpid?: number][] = [
  ["城防徽框", "5a8cd8", "每位指挥官都有"],
  ["荣耀贵宾", "e98401", "荣耀等级达到6级", 0, 108],
  ["全服之冠", "ff6a00", "每天0点战力排行第一名", week],
  ["竞技先锋", "7f8ca8", "竞技场每轮结算前十名", week, 90],
  ["百战不退", "ff3737", "冠军对抗赛进入四强", week],
  ["军团之翼", "0073ff", "军团战获胜军团的成员", week, 52],
  ["星海远征", "b900ff", "走完星球大战的三关星域", week, 153],
  ["绿野守望", "00aa0f", "通关神秘基地100层", 0, 152],
  ["机械之心", "0f9fc0", "世界首领每日伤害前十名", week, 508],
  ["盛典之约", "e0409a", "新指挥官的上任贺礼", week],
];

export const picframe = table(
  "picframe",
  ["id"],
  frames.map(([name, namecolor, gain, usetime = 0, jumpid = 0], index) => ({
    id: index + 1,
    name,
    namecolor,
    gain,
    usetime,
    jumpid,
    img: `picframe_${index + 1}`,
    res_type: 1,
  })),
);
