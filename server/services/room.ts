import { ShowItemType } from "#declarations/items.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { roomForWeapons } from "#server/bloodWeapons/bloodWeapons.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { roomForHeroes, takesPlace } from "#server/heroes/heroes.ts";

const countOf = (goods: readonly ShowItem[], kind: ShowItemType) =>
  goods.filter(({ type }) => type === kind).reduce((sum, { count }) => sum + count, 0);

/** Ends the request if there is no room for any of these things. */
export function needPlaceFor(player: Player, goods: readonly ShowItem[]): void {
  const lack = missingRoom(player, goods);
  if (lack) refuse(lack);
}

/** The return code if there is no room for these things. Nothing if there is enough room. */
export function missingRoom(player: Player, goods: readonly ShowItem[]): ReturnCode | undefined {
  const fighters = goods.filter(({ itemID }) => takesPlace(itemID));
  const starred = fighters.filter(({ type }) => type === ShowItemType.ItemType_6).length;
  const heroes = starred + countOf(fighters, ShowItemType.ItemType_3);
  const weapons = countOf(goods, ShowItemType.ItemType_5);
  if (heroes && heroes > roomForHeroes(player)) return ReturnCode.noRoom;
  if (weapons && weapons > roomForWeapons(player)) return ReturnCode.noRoomForWeapons;
  return undefined;
}
