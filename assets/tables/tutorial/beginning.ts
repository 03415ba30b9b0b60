/*
 * Lists the opening lessons as data, with steps built by the functions of words.ts. The first
 * fight is cut into one showBattle and three startBattle commands. Each waits until FightView
 * closes, so the spoken lines fall between the parts. The save lies on the line after the first
 * part; from there the lesson counts as completed.
 */
import { speakers } from "./speakers.ts";
import { command, type Lesson, saved, say, talk, untilClosed } from "./words.ts";
import { StepType } from "#declarations/tutorial.ts";

/**
 * The words functions turn these ids into pictures: 10506 becomes "half10506". In talk, the first
 * speaker stands left, here suQing, and rifle right.
 */
const { suQing, shield, axe, rifle } = speakers;

/**
 * The creation of the role, the day on which the sky broke, the first fight, and the choice of a name after the
 * victory.
 */
export const beginning: readonly Lesson[] = [
  {
    name: "序章",
    first: 100,
    condition: { charater: 0 },
    steps: [
      saved(command({ createRole: 1 }, { bg: "guidePanorama", extra: { begin: "" } })),
      {
        type: StepType.comic,
        isSkip: 1,
        extra: { oder: [30, 31, 29, 28], time: 900, playTime: [500, 500, 600, 700] },
      },
    ],
  },
  {
    name: "主城",
    first: 600,
    steps: [{ type: StepType.wait }],
  },
  {
    name: "首战",
    first: 701,
    steps: [
      {
        ...talk(
          [suQing, "指挥官，你来得正好！\n深渊魔像撞破了城门！"],
          [rifle, "三人小队已就位，就等你一声令下！"],
        ),
        shock: 1,
      },
      command({ showBattle: 1 }, untilClosed("FightView")),
      saved(say(rifle, "它的胸口在发光！\n瞄准那里，全力开火！")),
      command({ startBattle: 1 }, untilClosed("FightView")),
      say(shield, "我来挡住它！\n玛格丹，别让它喘气！"),
      command({ startBattle: 1 }, untilClosed("FightView")),
      say(axe, "它快撑不住了！\n赤锋，最后一击交给你！"),
      command({ startBattle: 1 }, untilClosed("FightView")),
    ],
  },
  {
    name: "取名",
    first: 800,
    steps: [
      say(suQing, "漂亮！全城都在打听，\n这位指挥官叫什么名字？"),
      saved(command({ open: "CreateRole" }, untilClosed("CreateRole"))),
    ],
  },
];
