import type { AssaultConfigRow } from "#assets/tables/assaultConfig.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** Look-ups in the tables of the world bosses. A boss is identified by its index in the week, which starts at 0. */

export const rules = (): AssaultConfigRow => JsonTableMgr.getList(ConfigType.assaultConfig)![0]!;

/** The hero that a boss looks like, and the star for its figure. */
export function looksOf(boss: number) {
  const [hero, star] = rules().monsterModel.split(",")[boss]?.split("_").map(Number) ?? [];
  return { hero: getConfigByDefId(hero ?? 0), star: getStarConfigByStarId(star ?? 0) };
}

export const indexOfBoss = (group: number) => rules().battleId.indexOf(group);
