import { ConfigType } from "#declarations/ConfigType.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { Bonus } from "../attributes/bonuses.ts";

type Wearer = Pick<CardInfo, "EquipInfo">;
/** How many pieces of each level the hero wears. */
type LevelCounts = Record<number, number>;

const lowestLevel = 7;
const highestLevel = 17;
const suitId = (level: number) => 4000 + level;

/** The first three digits of a piece's number are followed by its level. */
const levelsOf = ({ EquipInfo }: Wearer) => EquipInfo.map(({ equipId }) => Number(String(equipId).slice(3)));

/** How many pieces have at least this level. */
export function getEquipSuitCountByLevel(level: number, counts: LevelCounts): number {
  let count = 0;
  for (let at = level; at <= highestLevel; at++) count += counts[at] ?? 0;
  return count;
}

/**
 * The levels of the bonuses for 2, 3 and 4 pieces, 0 for none. Pieces of a higher level also count for a lower one.
 */
export function getCardEquipSuitPart(hero: Wearer): { part: number; level: number }[] {
  const counts: LevelCounts = {};
  for (const level of levelsOf(hero)) counts[level] = (counts[level] ?? 0) + 1;
  return [2, 3, 4].map((part) => {
    let level = highestLevel;
    while (level >= lowestLevel && !(counts[level] && getEquipSuitCountByLevel(level, counts) >= part))
      level--;
    return { part, level: level < lowestLevel ? 0 : level };
  });
}

/** How many pieces of each suit the hero wears. */
export function getCardEquipSuitMap(hero: Wearer): Record<number, number> {
  const suits: Record<number, number> = {};
  for (const level of levelsOf(hero)) {
    if (level) suits[suitId(level)] = (suits[suitId(level)] ?? 0) + 1;
  }
  return suits;
}

/** The bonuses of a hero's suits. All are rates. */
export function suitBonuses(hero: Wearer): Bonus[] {
  return getCardEquipSuitPart(hero).flatMap(({ part, level }) => {
    const suit = level ? JsonTableMgr.getByKey(ConfigType.equipSuit, suitId(level)) : undefined;
    const bonus = MyData.getAttrArr(suit?.attr)[part - 2];
    return bonus ? { ...bonus, attrAbs: 2 } : [];
  });
}
