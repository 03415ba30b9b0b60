/** The limited recruitment: what the server sets for it, and how players are ranked. */

/** Kind, id and count. */
export type Triple = readonly [type: number, itemID: number, count: number];

export interface LimitedConf {
  common: {
    cost: Triple[];
    cost10: Triple[];
    /** The drop whose first entry is the hero of the activity. */
    special: number;
    /** Free draws a day. */
    freetimes: number;
    /** As many draws as this list is long are a round, in which one hero is certain. */
    times1dropgroup: unknown[];
  };
  /** Boxes that the score opens. */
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

/** A place with its prize, and the player who holds it. */
export interface Place<Player = RankedPlayer> {
  rank: number;
  prize: Triple[];
  score: number;
  player?: Player;
}

/** Every place with the best player who is left and has the score that it takes. */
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

/** How many draws are left until a hero is certain; 0 for the next one. */
export function drawsUntilCertain(draws: number, round: number): number {
  const left = 7 - (round ? draws % round : 0);
  return left < 0 ? left + round : left;
}

export const itemOf = ([type, itemID, count]: Triple) => ({ type, itemID, count });
