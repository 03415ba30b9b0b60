import type { ArenaChallengeData } from "#declarations/ArenaChallengeData.ts";
import type { ArenaItemInfo } from "#schema/Arena_proto.ts";

/** An opponent in the arena, in the form that the screens need. */
export const challengeData = (item: ArenaItemInfo): ArenaChallengeData => ({
  m_nPlayerID: item.PlayerId,
  m_strNickname: item.Name,
  m_nHead: item.head,
  m_nPicframeID: item.picfram,
  m_nLevel: item.Level,
  m_nBattlePower: Number(item.FightValue),
  rank: item.Rank,
  m_nScore: item.score,
  MonsterId: item.CfgItemId,
  beWorship: item.beWorship,
});
