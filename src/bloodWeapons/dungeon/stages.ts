import type { BloodDungeonRow } from "#assets/tables/bloodDungeon.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { HeavenService } from "./HeavenService.ts";
import { dungeonRecord, type StarBox } from "./records.ts";

/** What the dungeon's screens say of stages and chapters. */

export const [firstStage, lastStage] = [10_001, 10_480];

/** A stage of a chapter, and which of its three stars it has given. */
export interface StageStars {
  id: number;
  starArr: (0 | 1)[];
}

export const stageRow = (stage: number) => JsonTableMgr.getByKey(ConfigType.bloodDungeon, stage);
export const chapterRow = (chapter: number) => JsonTableMgr.getByKey(ConfigType.bloodDungeonGroup, chapter);
export const chapterOf = (stage: number): number => stageRow(stage)?.group ?? 1;

/** The place of a stage in its chapter, from 1 to 10. */
export const placeOf = (stage: number) => stage % 10 || 10;

/** The next stage to win. */
export function currentStage(): number {
  const last = dungeonRecord()?.nodes.at(-1)?.dupCid;
  return last ? Math.min(last + 1, lastStage) : firstStage;
}

export const isWon = (stage: number): boolean => !!MyData.BloodDungeonNodes[stage];

export function starsOfStage(stage: number): (0 | 1)[] {
  const earned: number[] = MyData.BloodDungeonNodes[stage]?.stars ?? [];
  return [1, 2, 3].map((star) => (earned.includes(star) ? 1 : 0));
}

export const stagesOfChapter = (chapter: number): StageStars[] =>
  HeavenService.ins.getCurNodesByGroupID(chapter).map(({ id }) => ({ id, starArr: starsOfStage(id) }));

export const starsOfChapter = (chapter: number): number =>
  stagesOfChapter(chapter).reduce((sum, { starArr }) => sum + starArr.filter(Boolean).length, 0);

/** The stars that open the boxes of a chapter; the last number is all it has. */
export const thresholdsOf = (chapter: number): number[] =>
  String(chapterRow(chapter)?.star ?? "")
    .split(",")
    .map(Number);

export const claimedBoxes = (chapter: number): readonly number[] =>
  dungeonRecord()?.groups.find(({ dupGroupCid }) => dupGroupCid === chapter)?.boxes ?? [];

export function boxesOfChapter(chapter: number): StarBox[] {
  const cur = starsOfChapter(chapter);
  const claimed = claimedBoxes(chapter);
  return thresholdsOf(chapter).map((max) => {
    return { id: chapter, cur, max, isGet: claimed.includes(max), curGroup: chapter };
  });
}

/** What the three stars of a stage ask for. */
export const conditionsOf = ({ condition }: Pick<BloodDungeonRow, "condition">): string[] =>
  condition
    .split(",")
    .map((entry) =>
      String(JsonTableMgr.getByKey(ConfigType.bloodContidtion, entry.split("_")[1])?.desc ?? ""),
    );
