/*
 * Opens the activity window on the level goals with a faked server, then checks the texts of the
 * rows and the claim that a tap sends. The rows and titles come from the game's tables, and only
 * the progress and states come from the task data below. The window gets time to draw before the
 * rows are read.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { TaskState } from "#declarations/tasks.ts";
import { frames } from "#engine/frames.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import type { Component } from "#kit/Component.ts";
import { partly } from "#tests/partly.ts";
import "#home/bars/ResourceBarLayer.ts";
import "../ActivityTimeMainView.ts";
import "./ChallengeLevelActivityView.ts";

const window = "ActivityTimeMainView";

beforeAll(async () => void (await useGame("ActivityTimeView", "ActivityNonRechargeView")));

test("The level goals show the player's progress, and a tap claims the tapped goal", async () => {
  const now = 1_700_000_000;
  const task = (taskId: number, schedule: number, state: TaskState) => {
    return { taskId, taskType: 8, schedule, state, oprState: 0 };
  };
  const taskData = [
    task(104_001, 15, TaskState.claimed),
    task(104_002, 25, TaskState.finished),
    task(104_003, 26, TaskState.running),
  ];
  // The answer comes inside the call itself and is the same for every request, the claim included.
  // The state therefore never changes after a claim, and the test judges the recorded calls
  // instead.
  const request = vi.spyOn(MyClient.inst, "rpc").mockImplementation((_id, _values, reply) => {
    (reply as (event: object) => void)?.({ retCode: 0, params: { taskData } });
    return 0 as never;
  });
  Object.assign(MyData, { loginServerTime: now, loginClientTime: frames.now });
  // Level 26 is past the goals 15 and 25 but not 35, which matches the states and the progress in
  // `taskData`.
  MyData.user = Object.assign(new UserData(), { level: 26, genTime: now, json: {} });
  MyData.limitActivity = partly({ 104: { ActivityId: 104, LeftTime: -1 } });
  FairyGUI.open([window, 13]);
  await passTime(600);

  const goal = (place: number, part: string) =>
    FairyGUI.control(window, `viewStack/itemList/${place}/${part}`) as Component & { text: string };
  const shown = [0, 1, 2].map((place) => [
    goal(place, "titleText").text,
    goal(place, "progressBar/title").text,
  ]);
  expect(shown).toEqual([
    ["达到15级", "15/15"],
    ["达到25级", "25/25"],
    ["达到35级", "26/35"],
  ]);
  // Places count from 0, so this is the second row, task 104_002, the one goal that is reached but
  // not yet taken.
  FairyGUI.click(goal(1, "reciveBtn"));
  const claims = request.mock.calls.filter(([id]) => id === code.ACTIVITY_TASK_ACTIVITY_AWARD_C);
  expect(claims.map(([, values]) => values)).toEqual([{ activityId: 104, taskId: 104_002 }]);
});
