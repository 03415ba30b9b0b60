import { ConfigType } from "#declarations/ConfigType.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** The two races for places: of what players and guilds have grown to, and of what they have done. */
export enum Race {
  growth,
  deeds,
}

export type Board = TableRow<"activity109">;

const tables = [ConfigType.activity109, ConfigType.activity112] as const;
export const boardsOf = (race: Race): readonly Board[] => JsonTableMgr.getList(tables[race]) ?? [];

/** The number under which the server lists a race. */
export const activityOf = (race: Race) => [109, 112][race]!;

/** The board on which guilds stand. */
export const guilds = 18;

/** The board of the last camp has two numbers. */
const [lastCamp, lastCampAgain] = [17, 19];

/** Who leads a board. */
export const leaderOf = ({ type }: Board, firsts: readonly RankItemInfo[]): RankItemInfo | undefined =>
  firsts.find(({ rankType }) => rankType === (type === lastCampAgain ? lastCamp : type));
