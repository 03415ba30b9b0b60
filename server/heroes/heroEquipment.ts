/*
 * Handles wearing, exchanging and taking off equipment, one piece at a time or for all parts at
 * once. Pieces move between the bag and the hero's EquipInfo through change, and the client then
 * receives the changed hero. Cores share the request for single pieces but are passed on to their
 * own module.
 */
import { equipment } from "#assets/tables/equipment.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { bagOf, give, take } from "#server/services/goods.ts";
import { coreOf, isCore, wearCore } from "./heroAdditions.ts";
import { heroOf, sendHeroes } from "./heroes.ts";

const partOf = new Map(equipment.rows.map(({ id, type }) => [id, type]));
const parts = [...new Set(partOf.values())];
const [wear, takeOff] = [1, 2];

const piece = (itemID: number) => [{ type: ShowItemType.ItemType_2, itemID, count: 1 }];
const wornOn = (hero: CardInfo, part: number) => hero.EquipInfo.find((entry) => entry.part === part)?.equipId;

/** Puts a piece of equipment on a hero, or takes one off. The old piece returns to the bag. */
function change(player: Player, hero: CardInfo, part: number, id?: number): void {
  // Must be read before the list is filtered, or the old piece could not be returned.
  const worn = wornOn(hero, part);
  // The new piece is paid for from the bag first, so a refusal here comes before the hero is
  // touched.
  if (id) take(player, piece(id));
  hero.EquipInfo = hero.EquipInfo.filter((entry) => entry.part !== part);
  if (id) hero.EquipInfo.push({ part, equipId: id });
  if (worn) give(player, piece(worn));
}

/** The best piece of a kind in the bag. Better pieces have higher ids. */
const bestOf = (player: Player, part: number) =>
  Math.max(0, ...[...bagOf(player).keys()].filter((id) => partOf.get(id) === part));

answer(HP_proto.code.EQUIP_NEW_OPR_C, (player, { EquipId, CardId, Type }) => {
  const hero = heroOf(player, CardId);
  // Cores are not in the equipment table, so they have to branch off before the part is looked up.
  // Without an id, wearCore is asked to clear the place.
  if (isCore(EquipId)) {
    if (Type === takeOff && coreOf(player, CardId) !== EquipId) refuse(ReturnCode.failed);
    return wearCore(player, CardId, Type === wear ? EquipId : undefined);
  }
  const part = partOf.get(EquipId) ?? refuse(ReturnCode.failed);
  // Only the piece that is really worn can be taken off.
  if (Type === takeOff && wornOn(hero, part) !== EquipId) refuse(ReturnCode.failed);
  change(player, hero, part, Type === wear ? EquipId : undefined);
  sendHeroes(player, [hero]);
});

answer(HP_proto.code.EQUIP_NEW_ONE_KEY_C, (player, { cardId, type }) => {
  const hero = heroOf(player, cardId);
  for (const part of parts) {
    // Without a suitable piece this is 0, which never beats what is worn, so the part stays as it
    // is.
    const best = bestOf(player, part);
    if (type === takeOff) change(player, hero, part);
    else if (best > (wornOn(hero, part) ?? 0)) change(player, hero, part, best);
  }
  sendHeroes(player, [hero]);
});
