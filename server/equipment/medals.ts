/*
 * Stores the medals of each player and handles wearing, recasting, refining and gifts. A worn
 * medal is one object in two places, the player's map and its hero's RuneInfo, and its part is the
 * number of the place, or 0 in the bag. These three must agree, so medals leave a hero through
 * strip or the check after changes to heroes. Requests are checked first, then paid for and
 * carried out, and finally the changed medals and heroes are sent to the client.
 */
import { rune } from "#assets/tables/rune.ts";
import { runeCompound } from "#assets/tables/runeCompound.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import type { RuneInfo } from "#schema/Rune_proto.ts";
import { Const_proto, HP_proto, Rune_proto } from "#schema/schema.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, onGive, show, take } from "#server/services/goods.ts";
import { heroesOf, heroOf, onHeroes, sendHeroes } from "#server/heroes/heroes.ts";
import { rollMedal } from "./medalRolls.ts";
import { tell } from "#server/services/money.ts";
import { lentLevelOf } from "#server/heroes/resonanceCells.ts";

/** The medals of each player by their ids, and how many there have ever been. */
export const medalsOf = perPlayer(() => ({ byId: new Map<string, RuneInfo>(), count: 0 }));

const rows = new Map(rune.rows.map((row) => [row.id, row]));

/**
 * Looks only among the player's own medals, so an id of somebody else's is refused like an unknown
 * one.
 */
const medalOf = (player: Player, id: string) => medalsOf(player).byId.get(id) ?? refuse(ReturnCode.failed);

/**
 * With isDel 1 the client removes the medals instead of adding or updating them.
 */
const tellMedals = (player: Player, medals: Iterable<RuneInfo>, isDel = 0) =>
  player.push(HP_proto.code.RUNE_SYNC_S, { RuneInfo: [...medals], isDel });

onEnter((player) => tellMedals(player, medalsOf(player).byId.values()));

onGive(ShowItemType.ItemType_4, (player, defId, count) => {
  if (!rows.has(defId)) refuse(ReturnCode.failed);
  const medals = medalsOf(player);
  const added = Array.from({ length: count }, (): RuneInfo => {
    // The counter never goes down, so the id of a medal lost in refining is not used again. The
    // defId is also the quality that rollMedal expects.
    const id = `${player.info.PlayerId}_${++medals.count}`;
    return { ...Rune_proto.RuneInfo(), id, defId, ...rollMedal(defId) };
  });
  for (const medal of added) medals.byId.set(medal.id, medal);
  tellMedals(player, added);
});

// Wearing

const [wear, takeOff] = [1, 2];
const [firstPlace, secondPlace] = [1, 2];
const [levelOfFirst, starOfSecond] = [100, 7];

/**
 * The first place depends on the level, own or lent, whichever is higher: a hero of level 1 with a
 * lent level of 120 may use it. The second depends on the stars alone. Any other number is no
 * place.
 */
function isPlaceOpen(player: Player, hero: CardInfo, part: number): boolean {
  if (part === secondPlace) return getStarConfigByStarId(hero.StarDefId)!.star >= starOfSecond;
  return part === firstPlace && Math.max(hero.LvDefId, lentLevelOf(player, hero.Id)) >= levelOfFirst;
}

/** Takes medals off a hero and puts them into the bag. */
function strip(hero: CardInfo, isMeant: (medal: RuneInfo) => boolean): RuneInfo[] {
  const medals = hero.RuneInfo.filter(isMeant);
  for (const medal of medals) medal.part = 0;
  // Uses the list from above instead of asking isMeant again, because part is 0 by now and a
  // condition on the place would no longer match. Callers have to send the medals and the hero.
  hero.RuneInfo = hero.RuneInfo.filter((medal) => !medals.includes(medal));
  return medals;
}

answer(HP_proto.code.RUNE_EQUIP_C, (player, { cardId, runeId, part, opType }) => {
  const hero = heroOf(player, cardId);
  const medal = medalOf(player, runeId);
  if (opType === takeOff) {
    // Compares objects, not ids, which works because the hero holds the same object as the
    // player's map.
    if (!hero.RuneInfo.includes(medal)) refuse(ReturnCode.failed);
    tellMedals(
      player,
      strip(hero, (worn) => worn === medal),
    );
    return sendHeroes(player, [hero]);
  }
  // A medal worn by any hero has to be taken off before it can go elsewhere.
  if (opType !== wear || medal.part || !isPlaceOpen(player, hero, part)) refuse(ReturnCode.failed);
  // Must come before the new medal is added, or the condition would match that one too.
  const replaced = strip(hero, (worn) => worn.part === part);
  medal.part = part;
  hero.RuneInfo.push(medal);
  tellMedals(player, [medal, ...replaced]);
  sendHeroes(player, [hero]);
});

/** If a hero was consumed, or reborn without a place for its medal, the medal returns to the bag. */
onHeroes((player) => {
  const heroes = [...heroesOf(player).byId.values()];
  const isHomeless = (hero: CardInfo) => (medal: RuneInfo) => !isPlaceOpen(player, hero, medal.part);
  const changed = heroes.filter((hero) => hero.RuneInfo.some(isHomeless(hero)));
  const stripped = changed.flatMap((hero) => strip(hero, isHomeless(hero)));
  // Collected after stripping. What still has a part but is on no hero belonged to one that is
  // gone.
  const worn = new Set(heroes.flatMap(({ RuneInfo }) => RuneInfo));
  const left = [...medalsOf(player).byId.values()].filter((medal) => medal.part && !worn.has(medal));
  for (const medal of left) medal.part = 0;
  const free = [...stripped, ...left];
  if (free.length) tellMedals(player, free);
  if (changed.length) sendHeroes(player, changed);
});

// Remaking

answer(HP_proto.code.RUNE_RECAST_C, (player, { runeId }) => {
  const medal = medalOf(player, runeId);
  // The payment comes before the roll, so a player who can't pay gets no new values.
  take(player, rows.get(medal.defId)!.recastCost);
  const { AttributeData, skillIds } = rollMedal(medal.defId);
  medal.recastNum++;
  // The result waits here and the medal keeps its values until the player accepts. Another recast
  // overwrites a waiting result.
  medal.TempAttributeData = AttributeData;
  medal.tempSkillIds = skillIds;
  tellMedals(player, [medal]);
});

answer(HP_proto.code.RUNE_RECAST_REPLACE_C, (player, { runeId }) => {
  const medal = medalOf(player, runeId);
  // An empty list means that no result is waiting, so one recast can be accepted only once.
  if (!medal.TempAttributeData.length) refuse(ReturnCode.failed);
  medal.AttributeData = medal.TempAttributeData;
  medal.skillIds = medal.tempSkillIds;
  // Assigns new lists, because the old ones now belong to the medal itself and emptying them would
  // erase its values.
  medal.TempAttributeData = [];
  medal.tempSkillIds = [];
  tellMedals(player, [medal]);
  // The hero has to be sent too, since its medal has changed.
  const wearer = [...heroesOf(player).byId.values()].find(({ RuneInfo }) => RuneInfo.includes(medal));
  if (wearer) sendHeroes(player, [wearer]);
});

// Refining

/** How much each refined medal adds to the refine value, by quality, and how much a gift costs. */
const valueOfQuality = 20;
const giftPrice = 1000;
/** The possible qualities of a gift. */
const gifts = [3, 3, 3, 4, 4, 5];

/**
 * A negative value pays for a gift. Callers make sure that there is enough.
 */
function addValue(player: Player, value: number): void {
  player.info.SmeltValue += value;
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SMELT_VALUE, player.info.SmeltValue);
}

/**
 * The medal itself is made by the onGive handler above. The answer contains its kind, not its own
 * id.
 */
function earn(player: Player, defId: number): { runeId: number } {
  show(player, give(player, [{ type: ShowItemType.ItemType_4, itemID: defId, count: 1 }]));
  return { runeId: defId };
}

answer(HP_proto.code.RUNE_COMPOUND_C, (player, { runeIds }) => {
  const medals = [...new Set(runeIds)].map((id) => medalOf(player, id));
  const defId = medals[0]?.defId ?? refuse(ReturnCode.failed);
  // The number of medals selects the row, and with it the cost and the chance.
  const row = runeCompound.rows.find(({ runeId, num }) => runeId === defId && num === runeIds.length);
  const fit = medals.every((medal) => !medal.part && medal.defId === defId);
  // Ids named twice were merged above, so fewer medals than ids means a repetition.
  if (!row || !fit || medals.length < runeIds.length) refuse(ReturnCode.failed);
  take(player, row.cost);
  // The chance is in percent: 100 always succeeds, because Math.random stays below 1, and 0 never
  // does.
  const isDone = 100 * Math.random() < row.pro;
  // If refining fails, the player loses one medal.
  const spent = isDone ? medals : medals.slice(-1);
  for (const { id } of spent) medalsOf(player).byId.delete(id);
  // Counts only medals that are used up. Four of quality 3 add 20 × 3 × 4 = 240 on success, but 60
  // on failure.
  addValue(player, valueOfQuality * defId * spent.length);
  tellMedals(player, spent, 1);
  return isDone ? earn(player, defId + 1) : { runeId: 0 };
});

answer(HP_proto.code.RUNE_EXCHANGE_C, (player) => {
  if (player.info.SmeltValue < giftPrice) refuse(ReturnCode.notEnough);
  addValue(player, -giftPrice);
  // Each entry is equally likely, so quality 3 has a chance of one half, 4 of a third and 5 of a
  // sixth.
  return earn(player, gifts[Math.floor(Math.random() * gifts.length)]!);
});
