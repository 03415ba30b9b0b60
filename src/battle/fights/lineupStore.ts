import { FightReadyPosType, FightTypeEnum } from "#declarations/battle.ts";
import { classNamed } from "#declarations/classes.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { lineupCard } from "../lineups/lineupPower.ts";
import type { LineupCard, LineupIds, SlotMap } from "../lineups/records.ts";

/*
 * The player's lineups, one for each type of fight. They are stored as settings: seven ids joined by ",", for six
 * heroes and the super weapon, with "0" for an empty slot. The server reads them when a fight is requested.
 */
const keyOf = (type: FightTypeEnum) => `${ClientSettingType.FIGHT_LINEUP}_${type}`;

export function loadFightPosIds(type: FightTypeEnum): string[] {
  const stored = MyData.getSetting(keyOf(type));
  return stored ? stored.split(",") : [];
}

/** Heroes that the player no longer has leave their slots empty. */
export function idsToFightPosList(ids: LineupIds, type: FightTypeEnum): SlotMap {
  const lent = type === FightTypeEnum.GUILD_WAR_PK ? lentHeroes() : [];
  const slots: SlotMap = {};
  ids.forEach((id, slot: FightReadyPosType) => {
    if (id === "") return;
    if (slot === FightReadyPosType.POS6) {
      slots[slot] = { card: { index: id, id } };
      return;
    }
    const card = lent.includes(String(id)) ? undefined : heroOf(String(id), type);
    if (card) slots[slot] = { card };
  });
  return slots;
}

/**
 * The super boss and the blood dungeon share a lineup. For the super boss it contains hired heroes, for the dungeon
 * the player's own.
 */
function heroOf(id: string, type: FightTypeEnum): LineupCard | undefined {
  const own = NewCardService.instance.getCardDataById(id);
  if (own || type !== FightTypeEnum.SUPER_BOSS) return own;
  const hired = classNamed("SuperBossData")
    .getHeroList()
    .find((hero) => String(hero.id) === id);
  return hired && lineupCard(hired);
}

/** The heroes in the player's teams for the guild war. */
function lentHeroes(): readonly string[] {
  return classNamed("GuildWarData").getHelpIds().map(String);
}

/**
 * Stores a lineup and calls back when the server has it. If nothing has changed, calls back at once. If the server
 * refuses, the old lineup stays.
 */
export function saveFightPos(
  type: FightTypeEnum,
  ids: LineupIds,
  callback?: ((nothing: null) => void) | null,
  owner?: unknown,
  onRefusal?: () => void,
): void {
  const isUnderWay = MyClient.inst.underWay(code.SET_SETTING_C).some(({ key }) => key === keyOf(type));
  // If the same lineup is already on its way to the server, this call waits for an answer as well.
  if (!isUnderWay && ArrayIsEqual(ids, loadFightPosIds(type))) {
    callback?.call(owner, null);
    return;
  }
  const markFighters = () => NewCardService.instance.setCardFightState();
  MyData.saveSetting(keyOf(type), ids.join(), callback, owner, () => {
    markFighters();
    onRefusal?.();
  });
  markFighters();
}

/** A number and its text count as equal. */
export function ArrayIsEqual(a: LineupIds, b: LineupIds): boolean {
  return a.length === b.length && a.every((entry, index) => String(entry) === String(b[index]));
}
