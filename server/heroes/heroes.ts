import { ShowItemType } from "#declarations/items.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { starId } from "#assets/tables/heroes/rowIds.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { getCardStepIdByLevel, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { onGive } from "#server/services/goods.ts";
import { newHero, startingHeroes } from "#server/login/newHeroes.ts";
import { did, onProgress } from "#server/tasks/deeds.ts";

/** The heroes of each player by their ids, and how many there have ever been. */
export const heroesOf = perPlayer(() => {
  const heroes = startingHeroes();
  return { byId: new Map(heroes.map((hero) => [hero.Id, hero])), count: heroes.length };
});

const allOf = (player: Player) => [...heroesOf(player).byId.values()];
onProgress("heroes", (player) => heroesOf(player).byId.size);
onProgress("heroLevel", (player) => Math.max(0, ...allOf(player).map(({ LvDefId }) => LvDefId)));
onProgress("equipment", (player) => allOf(player).reduce((sum, { EquipInfo }) => sum + EquipInfo.length, 0));

const changeHearers: ((player: Player) => void)[] = [];

/** Calls a function after heroes were added, changed or removed. */
export function onHeroes(hearer: (player: Player) => void): void {
  changeHearers.push(hearer);
}

/** Heroes that will be sent together. */
let gathered: Set<CardInfo> | null = null;

/** Runs something that adds many heroes. They are sent in one push, and all consequences are computed once. */
export function withAllHeroes<Result>(player: Player, action: () => Result): Result {
  const heroes = (gathered = new Set());
  try {
    return action();
  } finally {
    gathered = null;
    if (heroes.size) sendHeroes(player, heroes);
  }
}

/** Set during related changes. The consequences are then computed after the last one. */
let isChanging = false;

/** Computes the consequences after heroes have changed, or after something that makes all of them stronger. */
export function followChange(player: Player): void {
  if (!isChanging) for (const hear of changeHearers) hear(player);
}

/**
 * Runs something that changes some heroes and removes others. Each change is sent, but the consequences are computed
 * once.
 */
export function changeTogether(player: Player, action: () => void): void {
  isChanging = true;
  try {
    action();
  } finally {
    isChanging = false;
  }
  followChange(player);
}

/** Sends new or changed heroes to the client. */
export function sendHeroes(player: Player, heroes: Iterable<CardInfo>): void {
  if (gathered) {
    for (const hero of heroes) gathered.add(hero);
    return;
  }
  player.push(HP_proto.code.CARD_INFO_SYNC_S, { CardInfos: [...heroes], isDel: 0 });
  followChange(player);
}

/** Returns a hero of the player. Refuses the request if there is none with this id. */
export const heroOf = (player: Player, id: string): CardInfo =>
  heroesOf(player).byId.get(id) ?? refuse(ReturnCode.failed);

/** Removes heroes. */
export function removeHeroes(player: Player, heroes: readonly CardInfo[]): void {
  for (const { Id } of heroes) heroesOf(player).byId.delete(Id);
  player.push(HP_proto.code.CARD_INFO_SYNC_S, { CardInfos: [...heroes], isDel: 1 });
  followChange(player);
}

onEnter((player) => {
  player.push(HP_proto.code.CARD_INFO_SYNC_S, {
    CardInfos: allOf(player),
    isDel: 0,
  });
});

const spirits = new Set(card.rows.filter(({ type }) => !type).map(({ id }) => id));

/** Cards that can only be consumed need no place. */
export const takesPlace = (defId: number): boolean => !spirits.has(defId);

/** How many more heroes fit. */
export function roomForHeroes(player: Player): number {
  const fighters = allOf(player).filter(({ DefId }) => takesPlace(DefId));
  return player.info.cardMaxCount - fighters.length;
}

/** Refuses the request if there is no room for this many more heroes. */
export function needRoom(player: Player, count: number): void {
  if (count && count > roomForHeroes(player)) refuse(ReturnCode.noRoom);
}

type Hearer = (player: Player, defId: number) => void;
const hearers: Hearer[] = [];

/** Calls a function when a player gets a new hero. */
export function onHero(hearer: Hearer): void {
  hearers.push(hearer);
}

const stars = new Set(cardStar.rows.map(({ id }) => id));

/**
 * Gives heroes, optionally with a star and a level. Refuses a star that the hero can't have, because the player could
 * not log in with such a hero.
 */
export function addHeroes(
  player: Player,
  defId: number,
  count: number,
  { star = 0, level = 1 }: { star?: number; level?: number } = {},
): void {
  const { starBaseDefId = 0 } = card.rows.find(({ id }) => id === defId) ?? {};
  if (!stars.has(star ? starId(defId, star) : starBaseDefId)) refuse(ReturnCode.failed);
  const heroes = heroesOf(player);
  const added = Array.from({ length: count }, () => {
    const hero = newHero(`${player.info.PlayerId}_${++heroes.count}`, defId, level);
    if (star) hero.StarDefId = starId(defId, star);
    if (level > 1) hero.StepsDefId = getCardStepIdByLevel(defId, level)!.id;
    heroes.byId.set(hero.Id, hero);
    return hero;
  });
  did(player, `star${getStarConfigByStarId(added[0]!.StarDefId)!.star}`, count);
  sendHeroes(player, added);
  for (const hear of hearers) hear(player, defId);
}

/** Replaces a hero by another one with the same level and stars. */
export function turnInto(player: Player, hero: CardInfo, defId: number): void {
  hero.StarDefId = starId(defId, getStarConfigByStarId(hero.StarDefId)!.star);
  hero.DefId = defId;
  sendHeroes(player, [hero]);
  for (const hear of hearers) hear(player, defId);
}

onGive(ShowItemType.ItemType_3, (player, defId, count) => addHeroes(player, defId, count));
onGive(ShowItemType.ItemType_6, (player, defId, star) => addHeroes(player, defId, 1, { star }));
