import { BloodDungeonStatus, type BloodDungeonPlayerInfo } from "#schema/BloodDungeon_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** A box that stars or points open. */
export interface StarBox {
  id: number;
  cur: number;
  max: number;
  isGet: boolean;
  /** The chapter, for a box of the dungeon. */
  curGroup?: number;
}

/** The player's record of the blood dungeon, or nothing while it is closed or has not arrived. */
export function dungeonRecord(): BloodDungeonPlayerInfo | null {
  const data = MyData.BloodDungeonData;
  return (data?.status === BloodDungeonStatus.OPEN && data.playerInfo) || null;
}
