import { ConfigType } from "#declarations/ConfigType.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** The two races for places: by the growth of players and guilds, and by their deeds. */
export enum Race {
  growth,
  deeds,
}

export type Board = TableRow<"activity109">;

const tables = [ConfigType.activity109, ConfigType.activity112] as const;
export const boardsOf = (race: Race): readonly Board[] => JsonTableMgr.getList(tables[race]) ?? [];

/** The server's number for a race. */
export const activityOf = (race: Race) => [109, 112][race]!;

/** The ranking of guilds. */
export const guilds = 18;

/** The ranking of the last camp has two numbers. */
const [lastCamp, lastCampAgain] = [17, 19];

/** The first place of a ranking. */
export const leaderOf = ({ type }: Board, firsts: readonly RankItemInfo[]): RankItemInfo | undefined =>
  firsts.find(({ rankType }) => rankType === (type === lastCampAgain ? lastCamp : type));
