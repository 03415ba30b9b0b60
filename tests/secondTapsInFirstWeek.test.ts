/*
 * Hands costOnce a prepared player and five rows, each with a request name, the page to open and
 * the controls on the way to that request. The preparation claims task rewards in advance, so that
 * a box can be opened while one task still has its reward.
 */
import { activity102 } from "#assets/tables/activity102.ts";
import { HP_proto } from "#schema/schema.ts";
import { costOnce } from "./costOnce.ts";

const carnival = "OpenServerActivityView";
/**
 * The inner quotes belong to the value, because the page is given as source text.
 */
const open = `"${carnival}"`;
const inCarnival = (control: string) => [carnival, `window.${control}`] as const;
const [list, firstTask] = [5, 10_201];

costOnce(
  {
    account: "novice",
    // On the fourth day, the player has reached enough for the first box.
    words: ["age_3", "stage_170", "addCard_10510_1_100_10"],
    async prepare(player) {
      // Rows with a falsy type are skipped. Task 10201 keeps its reward for the row that taps a
      // button in taskList.
      const tasks = activity102.rows.filter(({ id, type }) => type && id !== firstTask);
      // A refused claim is swallowed, so one unfinished task doesn't stop the loop.
      for (const { id: taskId } of tasks)
        await player.ask(HP_proto.code.TASK_GET_AWARD_C, { taskType: list, taskId }).catch(() => {});
    },
  },
  [
    ["TASK_GET_AWARD_C", open, inCarnival("loginCard.reciveBtn")],
    [
      "TASK_GET_AWARD_C",
      open,
      inCarnival("dayList.cellAt(0)"),
      inCarnival("targetBtn"),
      inCarnival("taskList.cellAt(0)?.child('reciveBtn')"),
    ],
    ["TASK_GET_ACTIVE_AWARD_C", open, inCarnival("boxList.cellAt(0)")],
    [
      "ACTIVITY_102_GET_AWARD_C",
      open,
      inCarnival("shopBtn"),
      inCarnival("giftList.cellAt(1)?.child('buyBtn')"),
    ],
    [
      "FRESH_GET_EIGHT_LOGIN_REWARDS_C",
      `"SevenDayLoginGiftView"`,
      ["SevenDayLoginGiftView", "window.list1.cellAt(0)"],
    ],
  ],
);
