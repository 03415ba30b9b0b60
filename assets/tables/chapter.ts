import { story, storyTexts, titleTexts } from "#assets/texts/story.ts";
import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";

export interface ChapterRow {
  id: number;
  /** The same number as the id. The tasks refer to it. */
  taskType: number;
  /** The texts with the title and the story. */
  task_id: number;
  task_type: number;
  /** The reward for completing all tasks. */
  drop: string;
  /** The big reward. Most chapters have none ("0"). */
  reward: string;
  /** How the big reward is shown: this number of copies of the picture `reveal`, or -1 for the animation of a hero. */
  num: number;
  reveal: string;
  /** The picture behind the title at the beginning of the chapter. */
  bgs: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    chapter: ChapterRow;
  }
}

const pieces = (hero: number) => ({ reward: `30000_1${hero}_50`, num: -1, reveal: `hero_${hero}` });
const items = (item: number, num: number, picture: string) => ({
  reward: `30000_${item}_${num}`,
  num,
  reveal: `${picture}_png`,
});

const bigRewards: Readonly<Record<number, Pick<ChapterRow, "reward" | "num" | "reveal">>> = {
  4: pieces(10502),
  8: pieces(10502),
  12: items(20005, 10, "money20005"),
  16: pieces(50507),
  21: pieces(40503),
  26: pieces(60505),
  32: items(20005, 20, "money20005"),
  38: pieces(30508),
  43: pieces(10511),
};

const scenes = 12;

export const chapter = table(
  "chapter",
  ["id"],
  story.map((_, index): ChapterRow => {
    const id = index + 1;
    return {
      id,
      taskType: id,
      task_id: titleTexts + id,
      task_type: storyTexts + id,
      drop: [
        "10000_1001_100",
        `30000_20005_${id % 4 ? 1 : 3}`,
        `10000_1014_${rounded(1000 + 1600 * index)}`,
        `10000_1002_${rounded(2000 + 2200 * index)}`,
      ].join(),
      ...(bigRewards[id] ?? { reward: "0", num: 0, reveal: "0" }),
      bgs: `battle_bg_${(index % scenes) + 1}_jpg`,
    };
  }),
);
