import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/**
 * The rewards for places in the ranking. Kind 0 is the ranking of the whole war, all others are those of a single day.
 */
export class GuildWarConfig {
  static getRankList(kind = 0): readonly TableRow[] {
    const table = kind === 0 ? ConfigType.legionWarHeadRanking : ConfigType.legionWarDayRanking;
    return JsonTableMgr.getList(table) ?? [];
  }
}
register("GuildWarConfig", GuildWarConfig);
