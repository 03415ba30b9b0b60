import type { BloodDungeonRow } from "#assets/tables/bloodDungeon.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { HeavenService } from "./HeavenService.ts";
import { dungeonRecord, type StarBox } from "./records.ts";

/** Look-ups about stages and chapters for the dungeon's screens. */

export const [firstStage, lastStage] = [10_001, 10_480];

/** A stage of a chapter, and for each of its three stars whether the player has it. */
export interface StageStars {
  id: number;
  starArr: (0 | 1)[];
}

export const stageRow = (stage: number) => JsonTableMgr.getByKey(ConfigType.bloodDungeon, stage);
export const chapterRow = (chapter: number) => JsonTableMgr.getByKey(ConfigType.bloodDungeonGroup, chapter);
export const chapterOf = (stage: number): number => stageRow(stage)?.group ?? 1;

/** The position of a stage in its chapter, from 1 to 10. */
export const placeOf = (stage: number) => stage % 10 || 10;

/** The next stage that the player has to win. */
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

/** The numbers of stars that open the boxes of a chapter. The last one is the highest possible number. */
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

/** The texts about the conditions for a stage's three stars. */
export const conditionsOf = ({ condition }: Pick<BloodDungeonRow, "condition">): string[] =>
  condition
    .split(",")
    .map((entry) =>
      String(JsonTableMgr.getByKey(ConfigType.bloodContidtion, entry.split("_")[1])?.desc ?? ""),
    );
