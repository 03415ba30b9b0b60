import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** The rewards by rank: 0 for the whole war, any other kind for each day of it. */
export class GuildWarConfig {
  static getRankList(kind = 0): readonly TableRow[] {
    const table = kind === 0 ? ConfigType.legionWarHeadRanking : ConfigType.legionWarDayRanking;
    return JsonTableMgr.getList(table) ?? [];
  }
}
register("GuildWarConfig", GuildWarConfig);
