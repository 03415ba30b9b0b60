import type { HPGetArenaCardDataRet_ArenaCardInfo as ArenaCardInfo } from "#schema/Arena_proto.ts";
import type { AFJCUnit, HPChampionDataSysnc } from "#schema/Champion_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The state of the championship, as last received. */
export const championship = (): HPChampionDataSysnc | undefined => MyData.championData;

/** The index of the final in `Round32`. */
export const final = 31;

/** One of the two players of a match. */
interface MatchSide {
  /** The number of the player in a guess: 1 or 2. */
  type: number;
  id: number;
  name: string;
  level: number;
  power: number;
  head: number;
  frame: number;
  cards: readonly ArenaCardInfo[];
}

/** Returns both sides as they are shown. The player of this client is always on the left. */
export function sidesOf(match: AFJCUnit): [left: MatchSide, right: MatchSide] {
  const left: MatchSide = {
    type: 1,
    id: match.LeftId,
    name: match.LeftName,
    level: match.LeftLevel,
    power: Number(match.LeftFightValue),
    head: match.Lefthead,
    frame: match.Leftpicfram,
    cards: match.LeftcardInfo,
  };
  const right: MatchSide = {
    type: 2,
    id: match.RightId,
    name: match.RightName,
    level: match.RightLevel,
    power: Number(match.RightFightValue),
    head: match.Righthead,
    frame: match.Rightpicfram,
    cards: match.RightcardInfo,
  };
  return match.RightId === MyData.user.id ? [right, left] : [left, right];
}
