import type { ArenaChallengeData } from "#declarations/ArenaChallengeData.ts";
import type { ArenaItemInfo } from "#schema/Arena_proto.ts";

/** Somebody in the arena as the screens show him. */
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
