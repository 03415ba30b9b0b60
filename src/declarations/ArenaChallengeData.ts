/** One opponent or one line of the ranking, as the screens of the arena and the championship show it. */
export interface ArenaChallengeData {
  /** 0 for an opponent that is no player. */
  m_nPlayerID: number;
  m_strNickname: string;
  m_nHead: number;
  m_nPicframeID?: number;
  m_nLevel: number;
  m_nBattlePower: number;
  m_strUnionName?: string;
  rank: number;
  m_nScore: number;
  /** The monster group of an opponent that is no player, else 0. */
  MonsterId: number;
  IdentityType?: number;
  /** How often the player was worshipped; in rankings only. */
  beWorship?: number;
}
