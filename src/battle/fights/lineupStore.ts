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
 * The lineups of the player, one for each kind of fight. They are settings: seven ids joined by ",", six heroes and the
 * super weapon, "0" for an empty slot. The server reads them when a fight is asked for.
 */
const keyOf = (type: FightTypeEnum) => `${ClientSettingType.FIGHT_LINEUP}_${type}`;

export function loadFightPosIds(type: FightTypeEnum): string[] {
  const stored = MyData.getSetting(keyOf(type));
  return stored ? stored.split(",") : [];
}

/** Heroes who have gone leave their slots empty. */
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

/** Against the super boss stand hired heroes, in the blood dungeon, which shares its lineup, the player's own. */
function heroOf(id: string, type: FightTypeEnum): LineupCard | undefined {
  const own = NewCardService.instance.getCardDataById(id);
  if (own || type !== FightTypeEnum.SUPER_BOSS) return own;
  const hired = classNamed("SuperBossData")
    .getHeroList()
    .find((hero) => String(hero.id) === id);
  return hired && lineupCard(hired);
}

/** Those who serve in the player's teams of the guild war. */
function lentHeroes(): readonly string[] {
  return classNamed("GuildWarData").getHelpIds().map(String);
}

/** Calls back when the server knows the lineup; at once if it is the stored one. A refused one is not kept. */
export function saveFightPos(
  type: FightTypeEnum,
  ids: LineupIds,
  callback?: ((nothing: null) => void) | null,
  owner?: unknown,
  onRefusal?: () => void,
): void {
  const isUnderWay = MyClient.inst.underWay(code.SET_SETTING_C).some(({ key }) => key === keyOf(type));
  // Who saves again before the answer is told by an answer too.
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

/** A number equals its text. */
export function ArrayIsEqual(a: LineupIds, b: LineupIds): boolean {
  return a.length === b.length && a.every((entry, index) => String(entry) === String(b[index]));
}
