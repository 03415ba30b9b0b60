/*
 * Keeps one score function for each ranking and works out the list anew at every request, so no
 * ranks are stored. Other modules must register their score before a client asks for it.
 */
import type { Values } from "#schema/message.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer } from "#server/core/answers.ts";
import { residents } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";

type Score = (player: Player) => number;
const boards = new Map<number, Score>();

/** Ranks the players by a score, under the number by which the client asks for the ranking. Nobody is ranked with 0. */
export function onRanking(type: number, score: Score): void {
  // A second score under the same number replaces the first.
  boards.set(type, score);
}

answer(HP_proto.code.PROF_RANK_LIST_C, (player, { ProfType }) => {
  // With an unknown number everybody scores 0, so the list is empty and SelfRank is 0.
  const scoreOf = boards.get(ProfType) ?? (() => 0);
  // Scores of 30, 0 and 50 become rank 1 with 50 and rank 2 with 30. Equal scores keep the order
  // of the residents and get different ranks.
  const ranked = residents()
    .map((one) => ({ one, score: scoreOf(one) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
  return {
    RankInfo: ranked.map(({ one, score }, index): Values<RankItemInfo> => {
      const { name, level, head, picframeID, PlayerId } = one.info;
      return {
        ...{ Name: name, Level: level, head, picframe: picframeID, PlayerId },
        Rank: index + 1,
        FightValue: score,
        rankType: ProfType,
      };
    }),
    SelfRank: ranked.findIndex(({ one }) => one === player) + 1,
    selfScore: scoreOf(player),
  };
});
