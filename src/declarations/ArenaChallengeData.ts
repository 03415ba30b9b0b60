/** An opponent, or a line of the ranking, in the form that the screens of the arena and the championship show. */
export interface ArenaChallengeData {
  /** 0 if the opponent is not a player. */
  m_nPlayerID: number;
  m_strNickname: string;
  m_nHead: number;
  m_nPicframeID?: number;
  m_nLevel: number;
  m_nBattlePower: number;
  m_strUnionName?: string;
  rank: number;
  m_nScore: number;
  /** The monster group if the opponent is not a player, otherwise 0. */
  MonsterId: number;
  IdentityType?: number;
  /** How often the player was worshipped. Only set in rankings. */
  beWorship?: number;
}
