import { ConfigType } from "#declarations/ConfigType.ts";
import { enemyCard } from "#battle/fights/enemies.ts";
import type { EnemySide } from "#battle/fights/records.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { ArmyData, type SoulPkInfo } from "./ArmyData.ts";

/** A hero as his cell takes him. */
interface Defender {
  defId: number;
  star: number;
  level: number;
}

const starOf = (hero: number) => getConfigByDefId(hero)?.initStar ?? 1;

export const defendersOf = ({ jsonRole }: SoulPkInfo): Defender[] =>
  ArmyData.getSoulHeroList(jsonRole).map(({ heroID, level = 1 }) => {
    return { defId: heroID!, star: starOf(heroID!), level };
  });

/** Those who guard a free seat. */
export const guardsOf = (group: number): Defender[] =>
  (JsonTableMgr.getByKey(ConfigType.monsterGroup, group)?.monsterId ?? []).flatMap((id) => {
    const monster = id ? JsonTableMgr.getByKey(ConfigType.monster, id) : undefined;
    return monster ? [{ defId: monster.heroID, star: monster.star, level: monster.lv }] : [];
  });

/** The side that the player meets when he challenges a holder. */
export function enemySideOf({ jsonRole, nBattleEffect }: SoulPkInfo): EnemySide {
  const side: EnemySide = { enemyMap: {}, enemyPower: nBattleEffect };
  for (const [slot, { heroID, level = 1 }] of jsonRole.entries())
    if (heroID)
      side.enemyMap[slot as keyof EnemySide["enemyMap"]] = {
        card: enemyCard(heroID, level, starOf(heroID)),
        hp: 100,
      };
  return side;
}
