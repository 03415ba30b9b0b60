/*
 * Checks the present chapter, the red dots and the task on the home screen by writing the player's
 * records straight into MyData. The tests share one service, and beforeEach resets the user, the
 * records and the claims. The expected values depend on the rows of the chapter tables, such as
 * chapter 4 having a big reward.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { chapter } from "#assets/tables/chapter.ts";
import { chapterTask } from "#assets/tables/chapterTask.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { open } from "#assets/tables/open.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import { StoryMissionService, tasksOf } from "./StoryMissionService.ts";

let story: StoryMissionService;
beforeAll(() => {
  useTables(chapter, chapterTask, languageConfig, open);
  services.setup();
  story = StoryMissionService.instance;
});

/**
 * Expands a short form: { 101: [5, 2] } becomes a record under 101 with the id 101, the schedule 5
 * and the state 2.
 */
const records = (of: object) =>
  Object.fromEntries(
    Object.entries(of).map(([id, [schedule, state]]) => [id, { id: Number(id), schedule, state }]),
  );
/** Finishes the chapters up to a number. `big` contains those whose big reward was claimed. */
const claim = (count: number, big: number[]) => {
  const set = (ids: number[]) => Object.fromEntries(ids.map((id) => [id, true]));
  MyData.StoryAwardData = set(Array.from({ length: count }, (_, index) => index + 1));
  MyData.StoryBIGAwardData = set(big);
};
beforeEach(() => {
  MyData.user = { level: 10, vip: 0, json: {}, jsonExt: {} } as never;
  // One record without progress is enough; with none at all, getStoryHomeInfo would return
  // undefined.
  MyData.StoryData = partly(records({ 101: [0, 0] }));
  claim(0, []);
});

test.each([
  [0, [], 1],
  [3, [], 4],
  [4, [], 4],
  [4, [4], 5],
  [43, [4, 8, 12, 16, 21, 26, 32, 38], 43],
])("With %i claimed chapters and the big rewards %j, the player is in chapter %i", (count, big, current) => {
  claim(count, big);
  expect(story.getStoryHomeInfo()).toMatchObject({ curChapter: current });
});

test("A big story reward keeps its red dot until it is claimed", () => {
  const dots = () => {
    story.checkBigRewardRed();
    return ["V_STORYMISSIONMAIN", "M_LEFT_STORY"].map((key) => RedMgr.getTips(key));
  };
  // With all tasks of chapter 4 claimed, no finished task can light the second dot, so it depends
  // on the big reward alone.
  MyData.StoryData = partly(records(Object.fromEntries(tasksOf(4).map(({ id, num }) => [id, [num, 2]]))));
  claim(4, []);
  expect(dots()).toEqual([true, true]);
  claim(4, [4]);
  expect(dots()).toEqual([false, false]);
});

test("The story ends with its last big reward", () => {
  claim(43, [4, 8, 12, 16, 21, 26, 32, 38, 43]);
  expect(story.getStoryHomeInfo()!.isHide).toBe(true);
});

test("The home screen shows a finished story task first, and lights up if something can be claimed", () => {
  const [first, second, third] = tasksOf(1);
  const shown = (tasks: object) => {
    MyData.StoryData = partly(records(tasks));
    // Called for its side effect: it sets the present chapter, which the two calls below read.
    story.getStoryHomeInfo();
    const { text, cur, isMax } = story.getMaxProTask()!;
    return [text, cur, isMax, story.checkTaskListRed()];
  };
  const textOf = ({ text, num }: typeof first & {}) => text.replace("%0", String(num));
  // The first task is claimed and drops out. The second is not finished, but it is the first one
  // left.
  expect(shown({ [first!.id]: [5, 2], [second!.id]: [3, 0] })).toEqual([
    textOf(second!),
    3,
    undefined,
    false,
  ]);
  const finished = { [first!.id]: [5, 2], [second!.id]: [3, 0], [third!.id]: [99, 1] };
  // The third task is finished, so it goes before the second, and its 99 is cut down to its goal.
  expect(shown(finished)).toEqual([textOf(third!), third!.num, undefined, true]);
  const all = Object.fromEntries(tasksOf(1).map(({ id, num }) => [id, [num, 2]]));
  // The dot stays lit here because the reward of chapter 1 itself is still unclaimed.
  expect(shown(all)).toEqual(["本章任务已全部完成", undefined, true, true]);
});
