import { BloodDungeonStatus, type BloodDungeonPlayerInfo } from "#schema/BloodDungeon_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** A box for stars or points. */
export interface StarBox {
  id: number;
  cur: number;
  max: number;
  isGet: boolean;
  /** The id of the chapter, for boxes of the dungeon. */
  curGroup?: number;
}

/** The player's record of the blood dungeon. Undefined if the dungeon is locked or the record has not arrived. */
export function dungeonRecord(): BloodDungeonPlayerInfo | null {
  const data = MyData.BloodDungeonData;
  return (data?.status === BloodDungeonStatus.OPEN && data.playerInfo) || null;
}
