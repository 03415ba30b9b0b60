/*
 * Turns the various descriptions of enemies into one form: a map from place to card, with the
 * total power. The sources are a player's cards from the server, rows of the monster tables and
 * older records. Empty places are left out of the map, while the others keep their numbers, so the
 * lineup screen can still tell front from back.
 */
import type { FightReadyPosType } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { HPGetArenaCardDataRet_ArenaCardInfo as ArenaCardInfo } from "#schema/Arena_proto.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { getMonsterPowerCount } from "#services/heroes/monsterPower.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { log } from "#shell/util/log.ts";
import type { LineupCard } from "../lineups/records.ts";
import type { BossInfo, EnemySide } from "./records.ts";

const boss = 3;

/** An enemy in a lineup. It has no id of a player's card. */
export function enemyCard(defId: number, level: number, star: number): LineupCard {
  // Without a row for the hero, `camp` is undefined and the rest of the card still stands.
  return { id: null, defId, level, camp: getConfigByDefId(defId)?.camp, star, look: 0 };
}

/** A player's lineup as the server sends it, place by place. */
export function sideOfCards(cards: readonly ArenaCardInfo[]): EnemySide {
  const side: EnemySide = { enemyMap: {}, enemyPower: 0 };
  cards.forEach(({ cardId, cardLv, cardStar, combat }, slot: FightReadyPosType) => {
    // A `cardId` of 0 marks an empty place. Since `slot` is the index in the list, later cards do
    // not move up.
    if (!cardId) return;
    side.enemyPower += Number(combat);
    side.enemyMap[slot] = { card: enemyCard(cardId, cardLv, cardStar) };
  });
  return side;
}

/**
 * The monsters of a group and their total power. The remaining health is a map by slot. Monsters without an entry are
 * dead.
 */
export function getMonsterGroupMap(
  group: number | string,
  hpMap?: Readonly<Record<string, number>> | null,
): EnemySide {
  const side: EnemySide = { enemyMap: {}, enemyPower: 0 };
  const row = JsonTableMgr.getByKey(ConfigType.monsterGroup, group);
  if (!row) {
    // An unknown group is logged and gives an empty side with power 0, so callers need no check
    // for null.
    log(lang(20_120), group);
    return side;
  }
  // Health is read by position: { 0: 5, 1: 0, 2: 7 } becomes [5, 0, 7], and places 3 to 5 find
  // nothing.
  const left = hpMap && Object.values(hpMap);
  row.monsterId.forEach((id, slot: FightReadyPosType) => {
    const monster = id ? JsonTableMgr.getByKey(ConfigType.monster, id) : undefined;
    if (!monster) return;
    const { heroID, lv, star } = monster;
    // Power is added before the health is checked, so fallen monsters still count.
    side.enemyPower += getMonsterPowerCount(heroID, lv, star);
    // Without a map everyone has 100. With one, a missing entry counts as 0 and the monster is
    // left out.
    const hp = left ? (left[slot] ?? 0) : 100;
    if (hp > 0) side.enemyMap[slot] = { card: enemyCard(heroID, lv, star), hp };
  });
  return side;
}

/** Converts units from older records. */
interface OldUnit {
  heroID: number;
  level: number;
  large?: number;
}
export interface OldLineup {
  battlePower: number;
  monsterInfo?: readonly (OldUnit | null)[];
  cardArr?: readonly (OldUnit | null)[];
}

export function parseHeroMap(record: OldLineup | null | undefined): EnemySide {
  // No record still gives a power of 1, unlike an unknown group of monsters, which gives 0.
  if (!record) return { enemyMap: {}, enemyPower: 1 };
  const side: EnemySide = { enemyMap: {}, enemyPower: record.battlePower };
  // `cardArr` is used when `monsterInfo` is missing or empty.
  const units = record.monsterInfo?.length ? record.monsterInfo : (record.cardArr ?? []);
  units.forEach((unit, slot: FightReadyPosType) => {
    if (!unit?.heroID) return;
    const { heroID, level, large } = unit;
    side.enemyMap[slot] = { card: { ...oldCard(heroID, level), large }, hp: 100 };
  });
  return side;
}

/** Converts an enemy from the older table of heroes. */
export function oldCard(hero: number, level: number): LineupCard {
  const row = CardService.instance.getCardConfig(hero);
  // The star comes from the table, because older units carry only a hero and a level.
  return { id: null, defId: hero, level, camp: row?.race, star: row?.star, look: 0 };
}

/** The first boss in a group. */
export function getMonsterBossInfo(group: number | string): BossInfo | null | undefined {
  // Null means that the group does not exist, undefined that it has no boss. `pos` counts from 0.
  const row = JsonTableMgr.getByKey(ConfigType.monsterGroup, group);
  if (!row) return null;
  const pos = row.monsterId.findIndex(
    (id) => id && JsonTableMgr.getByKey(ConfigType.monster, id)?.look === boss,
  );
  return pos < 0 ? undefined : { monsterID: row.monsterId[pos], pos };
}
