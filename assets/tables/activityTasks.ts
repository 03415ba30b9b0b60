/*
 * Builds eight task tables from short lists of deeds and aims. `tasksOf` does the shared work: it
 * turns each aim into a row, takes the text and the row number of the deed from `taskTypeOf`, and
 * asks a reward function what the step pays. `activity104` reads its rewards from a fixed list,
 * while the other tables get that function from `steps`.
 */
import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";

/** A task of an activity. Only actions during the activity count. */
export interface ActivityTaskRow {
  id: number;
  /** The list with the task: a `TaskType`. */
  type: number;
  /** The deed that the server counts, and the required number. */
  task_type: Deed;
  param: number;
  name: string;
  desc: string;
  reward: string;
  /** The row of `taskType` that leads to the place of the task. */
  oldTaskId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity104: ActivityTaskRow;
    activity105: ActivityTaskRow;
    activity204: ActivityTaskRow;
    activity205: ActivityTaskRow;
    activity206: ActivityTaskRow;
    activity207: ActivityTaskRow;
    activity208: ActivityTaskRow;
    activity209: ActivityTaskRow;
  }
}

const {
  GOLD,
  CARD_EXP,
  BADGE,
  JinShenZhenming,
  putongheyue: contract,
  gaojiheyue: betterContract,
} = MoneyType;
const [alloy, battery] = [20_021, 20_022];

const money = (id: number, count: number) => `10000_${id}_${count}`;
const item = (id: number, count: number) => `30000_${id}_${count}`;
/** Each step brings more gold bars than the previous one, and more of the goods that fit the activity. */
const steps = (goods: (step: number) => string) => (step: number) =>
  `${money(MoneyType.DIADOM, 20 + 10 * step)},${goods(step)}`;

type Goals = readonly (readonly [deed: Deed, ...aims: number[]])[];

/** The ids begin with the number of the activity. */
function tasksOf(activity: number, type: TaskType, reward: (step: number) => string, goals: Goals) {
  // The step counts on from one deed to the next, so ids and rewards depend on the place in the
  // whole list. In `activity105`, the first aim of "drawn5" follows six aims of "highDraws" and
  // becomes step 7: id 105007, 90 gold bars and 4 contracts. An aim inserted in the middle shifts
  // all later ids.
  const tasks = goals.flatMap(([deed, ...aims]) => aims.map((aim) => ({ deed, aim })));
  return tasks.map(({ deed, aim }, index): ActivityTaskRow => {
    const { type: oldTaskId, text } = taskTypeOf(deed);
    const name = text.replace("%0", String(aim));
    return {
      id: 1000 * activity + index + 1,
      type,
      task_type: deed,
      param: aim,
      name,
      desc: name,
      reward: reward(index + 1),
      oldTaskId,
    };
  });
}

/** The levels that a player reaches in his first two weeks. */
const levels = [15, 25, 35, 45, 50, 55];
/**
 * One gift for each entry of `levels`, in the same order. Both lists must keep the same length,
 * because the `!` below hides a missing gift from the type checker.
 */
const levelGifts = [
  `${money(MoneyType.DIADOM, 50)},${item(contract, 2)}`,
  `${money(MoneyType.DIADOM, 80)},${item(contract, 3)}`,
  `${money(MoneyType.DIADOM, 120)},${item(contract, 5)}`,
  `${money(MoneyType.DIADOM, 180)},${item(betterContract, 1)}`,
  `${money(MoneyType.DIADOM, 240)},${item(betterContract, 2)}`,
  `${money(MoneyType.DIADOM, 300)},${item(betterContract, 3)}`,
];
/**
 * The spread comes first, so that this `desc` replaces the one from `tasksOf`; `name` keeps the
 * text of the deed.
 */
export const activity104 = table(
  "activity104",
  ["id"],
  tasksOf(104, TaskType.ACTIVITY_LV_UP, (step) => levelGifts[step - 1]!, [["playerLevel", ...levels]]).map(
    (row) => ({ ...row, desc: `达到${row.param}级` }),
  ),
);

/**
 * Rounding up keeps the count whole: 1, 1, 2, 2 and so on, up to 5 contracts at step 9.
 */
export const activity105 = table(
  "activity105",
  ["id"],
  tasksOf(
    105,
    TaskType.ACTIVITY_GET_CARD,
    steps((step) => item(contract, Math.ceil(step / 2))),
    [
      ["highDraws", 5, 10, 20, 40, 70, 100],
      ["drawn5", 1, 3, 6],
    ],
  ),
);

export const activity204 = table(
  "activity204",
  ["id"],
  tasksOf(
    204,
    TaskType.ACTIVITY_TASK_204,
    steps((step) => item(BADGE, 20 * step)),
    [["expeditionWins", 1, 3, 6, 10, 15, 20, 30]],
  ),
);

export const activity205 = table(
  "activity205",
  ["id"],
  tasksOf(
    205,
    TaskType.ACTIVITY_TASK_205,
    steps((step) => money(GOLD, 20_000 * step)),
    [["shop51", 3, 6, 10, 15, 20, 30, 40, 60]],
  ),
);

export const activity206 = table(
  "activity206",
  ["id"],
  tasksOf(
    206,
    TaskType.ACTIVITY_TASK_206,
    steps((step) => item(battery, 3 * step)),
    [["starWars", 3, 6, 10, 15, 20, 30, 40]],
  ),
);

export const activity207 = table(
  "activity207",
  ["id"],
  tasksOf(
    207,
    TaskType.ACTIVITY_TASK_207,
    steps((step) => item(alloy, 15 * step)),
    [["dailyCopies", 3, 6, 10, 20, 30, 45, 60]],
  ),
);

export const activity208 = table(
  "activity208",
  ["id"],
  tasksOf(
    208,
    TaskType.ACTIVITY_TASK_208,
    steps((step) => money(CARD_EXP, 20_000 * step)),
    [["quickExploration", 2, 5, 7, 10, 14, 20, 30]],
  ),
);

/**
 * The five deeds share nine steps, so their order decides the rewards: "star9" comes last and pays
 * 110 gold bars and 45 items.
 */
export const activity209 = table(
  "activity209",
  ["id"],
  tasksOf(
    209,
    TaskType.ACTIVITY_TASK_209,
    steps((step) => item(JinShenZhenming, 5 * step)),
    [
      ["starUps", 1, 3, 6, 10],
      ["star6", 1, 3],
      ["star7", 1],
      ["star8", 1],
      ["star9", 1],
    ],
  ),
);
