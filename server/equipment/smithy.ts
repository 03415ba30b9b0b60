/*
 * Merges equipment into better pieces and remodels it, and turns the remodelling levels into
 * bonuses for fights. A merge names either one item and a number, or a whole part, for which
 * planCompose works out what is used, made and paid. Remodelling levels are kept per track in
 * player.json.itemEquipEnchant: the remodelling request raises one of them, and the function given
 * to addTraining reads them. In each request the goods are taken before anything is given or
 * raised, so a refused payment changes nothing else.
 */
import { equipment } from "#assets/tables/equipment.ts";
import { itemEquipEnchant, type PartAttributes } from "#assets/tables/itemEquipEnchant.ts";
import { itemEquipEnchantUp } from "#assets/tables/itemEquipEnchantUp.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { planCompose } from "#equipment/smithy/recipes.ts";
import { type Levels, levelOf, nextTrack, tracks } from "#equipment/smithy/remodelling.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { bonusesOfHeroes } from "#server/battle/plainAttributes.ts";
import { addTraining } from "#server/battle/sides.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { amountOf, bagOf, give, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { did } from "#server/tasks/deeds.ts";

useTables(equipment);

const rows = new Map(equipment.rows.map((row) => [row.id, row]));

/**
 * Turns counts by item id into a list of goods. Object keys are text, so the ids become numbers
 * again, and entries with a count of zero are dropped: { 40101: 6, 40102: 0 } gives one entry.
 */
const items = (counts: Readonly<Record<number, number>>) =>
  Object.entries(counts)
    .filter(([, count]) => count)
    .map(([id, count]) => ({ type: ShowItemType.ItemType_2, itemID: Number(id), count }));
const gold = (count: number) => ({ type: ShowItemType.ItemType_1, itemID: MoneyType.GOLD, count });

/**
 * The CompoundType for a whole part. The handler treats all other values as a request for a single
 * item.
 */
const wholePart = 2;

answer(HP_proto.code.EQUIP_NEW_COMPOUND_C, (player, { CompoundType, EquipId, part, compoundNum }) => {
  if (CompoundType === wholePart) {
    // The bag also holds goods that are not equipment. They have no row here and drop out.
    const owned = [...bagOf(player)].filter(([id]) => rows.get(id)?.type === part);
    const { map, used, cost } = planCompose(Object.fromEntries(owned), amountOf(player, MoneyType.GOLD));
    // A plan that costs no gold is taken to mean that nothing can be made.
    if (!cost) refuse(ReturnCode.notEnough);
    take(player, [...items(used), gold(cost)]);
    give(player, items(map));
    for (const count of Object.values(map)) did(player, "forged", count);
    return;
  }
  const row = rows.get(EquipId ?? 0);
  // An expend of "0" marks equipment that cannot be made from other pieces.
  if (!row || row.expend === "0") refuse(ReturnCode.failed);
  take(player, row.expend, compoundNum ?? 0);
  give(player, items({ [row.id]: compoundNum ?? 0 }));
  did(player, "forged", compoundNum);
});

answer(NetConst.GW_CLIENT_ITEM_EQUIPENCHANT, (player) => {
  const levels: Levels = player.json.itemEquipEnchant;
  // nextTrack picks a track with the lowest level, so if this one has reached the top, all the
  // others have too.
  const track = tracks[nextTrack(levels)]!;
  const level = levelOf(levels, track);
  // The id of the last row is the highest level. Row number `level` holds the price of the step
  // from `level` to `level + 1`.
  if (level >= itemEquipEnchant.rows.at(-1)!.id) refuse(ReturnCode.failed);
  take(
    player,
    itemEquipEnchant.rows[level]!.cost.map(([type, itemID, count]) => ({ type, itemID, count })),
  );
  player.json.itemEquipEnchant = { ...levels, [track]: level + 1 };
  const { UPDATE_ITEMEQUIPENCHANT } = Const_proto.UpdatePlayerAttrType;
  // The client gets the levels of all tracks as one JSON text, not just the raised one.
  tell(player, UPDATE_ITEMEQUIPENCHANT, JSON.stringify(player.json.itemEquipEnchant));
});

const entriesOf = (row: PartAttributes, track: 1 | 2 | 3 | 4) => Object.entries(row[`attr_${track}`]);

// Remodelled equipment makes all of a player's heroes stronger in fights.
addTraining(({ json }) =>
  tracks.flatMap((track) => {
    // The level is used directly as the row's position, so level 0 reads the first row.
    const row = itemEquipEnchant.rows[levelOf(json.itemEquipEnchant, track)]!;
    const tier = itemEquipEnchantUp.rows[row.up_lv]!;
    // enchant_pro counts in ten-thousandths, and the gain is cut to a whole number. With 1000, a
    // value of 255 gains 25 and becomes 280. Only the row's own values are raised this way; those
    // of the tier are added as they are.
    const raised = (value: number) => value + Math.trunc((value * tier.enchant_pro) / 10_000);
    const gains = [
      ...entriesOf(row, track).map(([id, value]) => [id, raised(value)] as const),
      ...entriesOf(tier, track),
    ];
    return bonusesOfHeroes(gains.filter(([, value]) => value));
  }),
);
