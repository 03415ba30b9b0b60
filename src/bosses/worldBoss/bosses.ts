import type { AssaultConfigRow } from "#assets/tables/assaultConfig.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** The world's bosses as the tables have them. A boss is named by its place in the week, from 0. */

export const rules = (): AssaultConfigRow => JsonTableMgr.getList(ConfigType.assaultConfig)![0]!;

/** The hero as which a boss appears, and the star that gives it its figure. */
export function looksOf(boss: number) {
  const [hero, star] = rules().monsterModel.split(",")[boss]?.split("_").map(Number) ?? [];
  return { hero: getConfigByDefId(hero ?? 0), star: getStarConfigByStarId(star ?? 0) };
}

export const indexOfBoss = (group: number) => rules().battleId.indexOf(group);
