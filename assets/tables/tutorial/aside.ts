import { speakers } from "./speakers.ts";
import { type Lesson, say, talk, tap, tapToOpen } from "./words.ts";

const { shield, medic } = speakers;

/** Entered on demand: the hero who comes with the reward for fifteen stages goes into his first fight. */
export const aside: readonly Lesson[] = [
  {
    name: "钟叔",
    first: 30_201,
    steps: [
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "5星的钟叔来了！\n带他上阵"),
      say(medic, "老骨头还能再背几个人回来。\n谁受伤了，躲我身后。"),
      tap("FightReadyView", "choice/btnQuick", "最强的六人，重新排一排"),
      talk(
        [medic, "第三十关还有一份大礼。\n慢慢来，路还长着呢。"],
        [shield, "有人包扎，我能多扛三刀。\n走，下一关！"],
      ),
      // The lesson ends before the fight does: nobody is led past its result.
      { ...tapToOpen("FightView", "FightReadyView", "btnBattle"), id: 30_208 },
    ],
  },
];
