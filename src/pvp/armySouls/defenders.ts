/*
 * Turns the lineup of a seat's holder, or a group of monsters, into plain records for the cells,
 * and a holder's lineup into the enemy side of a fight. Both uses of a lineup take stars from
 * starOf and 1 as the default level, so the heroes shown agree with those that are fought.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { enemyCard } from "#battle/fights/enemies.ts";
import type { EnemySide } from "#battle/fights/records.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { ArmyData, type SoulPkInfo } from "./ArmyData.ts";

/** A hero in the form that its cell needs. */
interface Defender {
  defId: number;
  star: number;
  level: number;
}

/**
 * The `star` of a record is the id of a row in the star table, not a number of stars. Without such
 * a row the hero's initial star counts, and 1 if that is missing too.
 */
const starOf = ({ heroID, star }: SoulPkInfo["jsonRole"][number]) =>
  getStarConfigByStarId(star ?? 0)?.star ?? getConfigByDefId(heroID!)?.initStar ?? 1;

export const defendersOf = ({ jsonRole }: SoulPkInfo): Defender[] =>
  ArmyData.getSoulHeroList(jsonRole).map((hero) => {
    return { defId: hero.heroID!, star: starOf(hero), level: hero.level ?? 1 };
  });

/** The monsters that guard a free seat. */
export const guardsOf = (group: number): Defender[] =>
  (JsonTableMgr.getByKey(ConfigType.monsterGroup, group)?.monsterId ?? []).flatMap((id) => {
    // An id of 0, or one without a row, is dropped, so the result can be shorter than the group.
    const monster = id ? JsonTableMgr.getByKey(ConfigType.monster, id) : undefined;
    return monster ? [{ defId: monster.heroID, star: monster.star, level: monster.lv }] : [];
  });

/** The enemies that the player meets when challenging a holder. */
export function enemySideOf({ jsonRole, nBattleEffect }: SoulPkInfo): EnemySide {
  const side: EnemySide = { enemyMap: {}, enemyPower: nBattleEffect };
  // Empty slots are left out, but the others keep their index: `[{}, hero, {}]` fills only slot 1.
  for (const [slot, hero] of jsonRole.entries())
    if (hero.heroID)
      side.enemyMap[slot as keyof EnemySide["enemyMap"]] = {
        card: enemyCard(hero.heroID, hero.level ?? 1, starOf(hero)),
        hp: 100,
      };
  return side;
}
