/** The limited recruitment: its settings from the server, and the ranking of the players. */

/** Kind, id and count. */
export type Triple = readonly [type: number, itemID: number, count: number];

export interface LimitedConf {
  common: {
    cost: Triple[];
    cost10: Triple[];
    /** The drop whose first entry is the hero of the activity. */
    special: number;
    /** The number of free draws a day. */
    freetimes: number;
    /** The length of this list is the number of draws in a round. The hero is certain once in each round. */
    times1dropgroup: unknown[];
  };
  /** Boxes that open at a score. */
  gift: { score: number; id: number; prize: Triple[] }[];
  rank: { rank: [first: number, last: number]; prize: Triple[]; score: number }[];
}

export interface RankedPlayer {
  m_nPlayerID: number;
  m_strNickname: string;
  m_nScore: number;
  m_nLevel: number;
  m_nHead: number;
  m_nPicframeID: number;
}

export interface LimitedRanking {
  m_nMyScore: number;
  m_vecRank: RankedPlayer[];
}

/** A place with its prize and its player. */
export interface Place<Player = RankedPlayer> {
  rank: number;
  prize: Triple[];
  score: number;
  player?: Player;
}

/** All places. Each gets the best remaining player who has the score for it. */
export function placesOf<Player extends { m_nScore: number }>(
  tiers: LimitedConf["rank"],
  players: readonly Player[],
): Place<Player>[] {
  const places = tiers.flatMap(({ rank: [first, last], prize, score }) =>
    Array.from({ length: last - first + 1 }, (_, index): Place<Player> => ({
      rank: first + index,
      prize,
      score,
    })),
  );
  let next = 0;
  for (const place of places.toSorted((a, b) => a.rank - b.rank)) {
    const found = players.findIndex(({ m_nScore }, index) => index >= next && m_nScore >= place.score);
    if (found < 0) continue;
    place.player = players[found];
    next = found + 1;
  }
  return places.toSorted((a, b) => a.rank - b.rank);
}

/** After how many draws the hero is certain; 0 if it is the next one. */
export function drawsUntilCertain(draws: number, round: number): number {
  const left = 7 - (round ? draws % round : 0);
  return left < 0 ? left + round : left;
}

export const itemOf = ([type, itemID, count]: Triple) => ({ type, itemID, count });
