import { speakers } from "./speakers.ts";
import { type Lesson, say, talk, tap, tapToOpen } from "./words.ts";

const { shield, medic } = speakers;

/**
 * Lessons that the game starts when they are needed. The player meets the hero for clearing fifteen stages before
 * the next fight. Whether the hero is strong enough for it depends on the others.
 */
export const aside: readonly Lesson[] = [
  {
    name: "钟叔",
    first: 30_201,
    steps: [
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "5星的钟叔来了！\n去和他打个招呼"),
      say(medic, "老骨头还能再背几个人回来。\n谁受伤了，躲我身后。"),
      tap("FightReadyView", "choice/btnQuick", "最强的六人，重新排一排"),
      talk(
        [medic, "第三十关还有一份大礼。\n慢慢来，路还长着呢。"],
        [shield, "等他练上几级，我能多扛三刀。\n走，下一关！"],
      ),
      // The lesson ends before the fight does, so that it does not lead the player away from the result.
      { ...tapToOpen("FightView", "FightReadyView", "btnBattle"), id: 30_208 },
    ],
  },
];
