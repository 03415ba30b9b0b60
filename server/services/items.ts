/*
 * Answers the client's requests to list, sell, open, compose and choose items, and keeps the
 * special items. Requests that consume something check the item, the choice and the room for
 * heroes first, then call `take`, and only then `give`. Since `take` refuses without changing
 * anything, a failed request costs nothing and gives nothing. Special items are not in the bag:
 * `give` hands them to the function registered here, which stores them under ids of their own.
 */
import { item, type ItemRow } from "#assets/tables/item.ts";
import { itemPiece } from "#assets/tables/itemPiece.ts";
import { specialItem } from "#assets/tables/specialItem.ts";
import { ItemOpenType, ItemUseType, ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { SpecialItemInfo } from "#schema/Item_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { timeOfUse } from "#services/items/schedule.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, inform, notBefore, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { milliseconds } from "#server/core/time.ts";
import { amountOf, bagOf, contentsOf, drawn, give, type Goods, onGive, show, take } from "./goods.ts";
import { needRoom } from "#server/heroes/heroes.ts";

const items = new Map(item.rows.map((row) => [row.id, row]));
/**
 * Keyed by the item id of the piece, so the id from a request finds both its item row and its
 * piece row.
 */
const pieces = new Map(itemPiece.rows.map((row) => [row.id, row]));
const specials = new Map(specialItem.rows.map((row) => [row.id, row]));

/** The highest number of a thing that can be used at once. */
const mostAtOnce = 9999;

const itemRow = (id: number) => items.get(id) ?? refuse(ReturnCode.failed);
/**
 * A single item as a price. Callers pass the number to `take`, which multiplies: four of an item
 * is this entry times 4.
 */
const itself = (id: number): Goods => [{ type: ShowItemType.ItemType_2, itemID: id, count: 1 }];

inform(HP_proto.code.GET_BAG_C, (player) => ({
  value: 0,
  itemInfos: [...bagOf(player)].map(([itemID, count]) => ({ itemID, count })),
}));

// Selling

function sell(player: Player, id: number, count: number): void {
  // A price of 0 counts as no price, so such items cannot be sold.
  const price = itemRow(id).sales || refuse(ReturnCode.failed);
  // This must come before `give`: it refuses counts of zero or less and counts the player does not
  // own. With a price of 50, selling 3 then gives 150.
  take(player, itself(id), count);
  give(player, `10000_${MoneyType.GOLD}_${price}`, count);
}

answer(HP_proto.code.ITEM_SELL_C, (player, { ItemId, Count }) => sell(player, ItemId, Count));
answer(HP_proto.code.EQUIP_NEW_SELL_C, (player, { defId, num }) => sell(player, defId, num));

// Using

const heroesIn = (contents: readonly ShowItem[]) =>
  contents.filter(({ type }) => type === ShowItemType.ItemType_3).length;

/**
 * `make` is called anew for each repetition, so every box or hero gets its own random draw and
 * every special item its own id.
 */
const times = <Entry>(count: number, make: () => readonly Entry[]) =>
  Array.from({ length: count }, make).flat();

/** The contents of a number of boxes. */
function opened({ openType, containItem }: ItemRow, count: number, choice: number): ShowItem[] {
  const drop = Number(containItem);
  if (openType !== ItemOpenType.BOX_CHOOSE) return times(count, () => drawn(drop));
  // The choice is an index from 0, so 2 means the third entry. It applies to all boxes of the
  // request.
  const chosen = contentsOf(drop)[choice] ?? refuse(ReturnCode.failed);
  return times(count, () => [chosen]);
}

/** The heroes that are made from pieces. Pieces for a random hero name a drop as their third part. */
function composed({ id, containItem }: ItemRow, count: number): ShowItem[] {
  const { heroID } = pieces.get(id)!;
  // A text like "1_2_30" gives drop 30, which is drawn once per hero. With fewer than three parts
  // the result is NaN, and the fixed hero is used.
  const pool = Number(String(containItem).split("_")[2]);
  return times(count, () =>
    pool ? drawn(pool) : [{ type: ShowItemType.ItemType_3, itemID: heroID, count: 1 }],
  );
}

// For pieces, `ItemCount` is the number of heroes, not of pieces: 2 heroes at 30 pieces each take
// 60. For boxes it is the number of boxes.
answer(HP_proto.code.ITEM_USE_C, (player, { ItemId, ItemCount, ChooseIndex }) => {
  const row = itemRow(ItemId);
  if (ItemCount > mostAtOnce) refuse(ReturnCode.failed);
  if (row.usetype === ItemUseType.CARD_COMPOUND) {
    needRoom(player, ItemCount);
    take(player, itself(ItemId), ItemCount * pieces.get(ItemId)!.heroCostNum);
    return { RewardInfo: { ShowItems: give(player, composed(row, ItemCount)) } };
  }
  if (row.usetype !== ItemUseType.ITEM_OPEN || !row.containItem) refuse(ReturnCode.failed);
  // Checked first, because opening many boxes takes long.
  if (amountOf(player, ItemId) < ItemCount) refuse(ReturnCode.notEnough);
  // Drawn before the boxes are taken, because the room needed depends on how many heroes come out.
  const contents = opened(row, ItemCount, ChooseIndex ?? 0);
  needRoom(player, heroesIn(contents));
  // A count of zero or less passes the comparison above and yields no contents; it is refused
  // here.
  take(player, itself(ItemId), ItemCount);
  const ShowItems = give(player, contents);
  show(player, ShowItems);
  return { RewardInfo: { ShowItems } };
});

answer(NetConst.GW_CLIENT_ITEM_SELECT, (player, { m_nUseItem, m_nSelectItem, m_nCount }) => {
  const { usetype, extra } = itemRow(m_nUseItem);
  // Unlike a box with a choice, the entry is found by its item id, not by its position.
  const chosen = contentsOf(extra).find(({ itemID }) => itemID === m_nSelectItem);
  if (usetype !== ItemUseType.OPTIONAL_PROPS || !chosen) refuse(ReturnCode.failed);
  // `heroesIn` is 1 or 0 here, so five of a hero need five places and five of anything else need
  // none.
  needRoom(player, m_nCount * heroesIn([chosen]));
  take(player, itself(m_nUseItem), m_nCount);
  show(player, give(player, [chosen], m_nCount));
});

// Special items

const [added, removed] = [0, 1];

/**
 * `count` is how many were ever given and does not fall when one is used up. This keeps the ids
 * unique and shows that the first item was already given.
 */
const specialsOf = perPlayer(() => ({ byId: new Map<string, SpecialItemInfo>(), count: 0 }));

const tellSpecials = (player: Player, type: number, itemInfo: SpecialItemInfo[]) =>
  player.push(HP_proto.code.SYNC_SPECIAL_ITEM_INFO, { type, itemInfo });

onGive(ShowItemType.ItemType_7, (player, defId, count) => {
  const owned = specialsOf(player);
  const info = times(count, (): SpecialItemInfo[] => {
    const uuid = `${player.info.PlayerId}_${++owned.count}`;
    return [
      { uuid, defId, useNum: 0, lastGetAwardTime: new Uint64(), createTime: Uint64.Create(milliseconds()) },
    ];
  });
  for (const special of info) owned.byId.set(special.uuid, special);
  tellSpecials(player, added, info);
});

const firstSpecial = 30_001;

onEnter((player) => {
  const owned = specialsOf(player);
  // Giving the item also sends it to the client, so both branches send one message. A player who
  // has used up everything gets an empty list, not a new item.
  if (!owned.count) give(player, [{ type: ShowItemType.ItemType_7, itemID: firstSpecial, count: 1 }]);
  else tellSpecials(player, added, [...owned.byId.values()]);
});

answer(HP_proto.code.USE_SPECIAL_ITEM, (player, { uuid }) => {
  const { byId } = specialsOf(player);
  const special = byId.get(uuid) ?? refuse(ReturnCode.failed);
  const row = specials.get(special.defId)!;
  const time = timeOfUse(row, special, special.useNum, milliseconds());
  // No time at all means the item cannot be used and fails; a time still to come makes the player
  // wait.
  notBefore(time ?? refuse(ReturnCode.failed));
  // The awards are separated by semicolons, one per use. This must be read before `useNum` is
  // raised: with "a;b;c" and one earlier use, it picks b.
  const award = row.award.split(";")[special.useNum]!;
  special.useNum++;
  special.lastGetAwardTime = Uint64.Create(milliseconds());
  // After its last use the item is deleted, and the client is told to remove it instead of
  // updating it.
  const isUsedUp = special.useNum === row.useNum;
  if (isUsedUp) byId.delete(uuid);
  tellSpecials(player, isUsedUp ? removed : added, [special]);
  show(player, give(player, award));
});
