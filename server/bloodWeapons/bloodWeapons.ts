/*
 * Handles blood weapons from the moment they are given to a player: rolling, wearing, refining and
 * the summon that yields them. Who wears what is stored twice, as cardId on the weapon and in
 * bloodEquipInfos on the hero, and both must change together. Requests first check and take the
 * price, then change this state, then push weapons before heroes. The bonuses of worn weapons are
 * registered for the power and for battles, which ask for them by hero.
 */
import { awardBase } from "#assets/tables/awardBase.ts";
import { bloodAttrWash, type BloodAttrWashRow } from "#assets/tables/bloodAttrWash.ts";
import { bloodBaseEquip } from "#assets/tables/bloodBaseEquip.ts";
import { bloodConfig } from "#assets/tables/bloodConfig.ts";
import { bloodSuit } from "#assets/tables/bloodSuit.ts";
import { bloodSummon } from "#assets/tables/bloodSummon.ts";
import { draw } from "#assets/tables/draw.ts";
import { drawBase } from "#assets/tables/drawBase.ts";
import { ownedRecord } from "#bloodWeapons/weapons/records.ts";
import type { BloodRefineAttribute } from "#declarations/BloodEquipData.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { BloodEquipData } from "#schema/BloodEquip_proto.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { bloodBonuses, bloodSkillBonuses } from "#services/heroes/bloodBonuses.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { readDropText, readEntry } from "#services/lookups/dropTexts.ts";
import { addTraining } from "#server/battle/sides.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { amountOf, give, oneOf, onGive, show, take } from "#server/services/goods.ts";
import { heroesOf, heroOf, onHeroes, sendHeroes } from "#server/heroes/heroes.ts";
import { addBonuses } from "#server/services/power.ts";
import { drawsOf, onDraw, sendDraws } from "#server/recruitment/recruitment.ts";
import { constant } from "#server/services/constants.ts";

useTables(bloodBaseEquip, bloodSuit);

const { code } = HP_proto;
const rules = bloodConfig.rows[0]!;
const kinds = new Map(bloodBaseEquip.rows.map((row) => [row.id, row]));
const refines = new Map(bloodAttrWash.rows.map((row) => [row.id, row]));
const numbersIn = (text: string) => text.split(",").map(Number);

/** The blood weapons of each player by their ids, and how many there have ever been. */
const weaponsOf = perPlayer(() => ({ byId: new Map<string, BloodEquipData>(), count: 0 }));

/**
 * Searches only the weapons of this player, so a foreign id is refused like an unknown one.
 */
const weaponOf = (player: Player, id: string) => weaponsOf(player).byId.get(id) ?? refuse(ReturnCode.failed);

/**
 * Sends changed weapons to the client. This must happen before the heroes that wear them are sent, because their
 * strength depends on the weapons.
 */
const sendWeapons = (player: Player, equips: BloodEquipData[]) =>
  player.push(code.BLOOD_EQUIP_LIST_SYNC_S, { equips });

// The client needs the weapons to compute its heroes.
onEnter((player) => {
  player.push(code.BLOOD_EQUIP_SYNC_S, { equips: [...weaponsOf(player).byId.values()] });
}, Moment.guild);

// Getting weapons

const places = constant(Enumcommon.ID_2802);

/** How many more weapons fit into the bag. Worn weapons don't count. */
export const roomForWeapons = (player: Player) =>
  places - [...weaponsOf(player).byId.values()].filter(({ cardId }) => !cardId).length;

onGive(ShowItemType.ItemType_5, (player, itemId, count) => {
  const kind = kinds.get(itemId) ?? refuse(ReturnCode.failed);
  const weapons = weaponsOf(player);
  const equips = Array.from({ length: count }, (): BloodEquipData => {
    // The weights start with quality 1, so index 0 becomes quality 1. The same order applies to
    // the numbers of attributes below.
    const quality = byWeight(numbersIn(rules.qualityWeight)) + 1;
    const places = numbersIn(rules.qualityAttrNum)[quality - 1]!;
    // The counter only grows, so an id is never used twice, and the player's id in front keeps it
    // distinct between players.
    const bloodEquipId = `${player.info.PlayerId}_${++weapons.count}`;
    // The places are all undefined, which makes roll choose a new kind for each.
    const attrs = roll(kind.star, Array.from({ length: places }), 0);
    // A quality without attributes gets null, and such a weapon cannot be refined.
    const refineData = places ? { refineTime: 0, attrs, unSaveAttrs: [] } : null;
    return { bloodEquipId, itemId, quality, refineData, cardId: "" };
  });
  for (const weapon of equips) weapons.byId.set(weapon.bloodEquipId, weapon);
  player.push(code.BLOOD_EQUIP_ADD_S, { equips });
});

/** Chooses an index at random by the weights. */
function byWeight(weights: readonly number[]): number {
  // Puts each index in the place of an item id, so that the draw for goods can be used. Weights of
  // 70 and 30 give index 0 in 70 of 100 cases.
  const entries = weights.map((rate, itemID) => ({ type: 0, itemID, count: 1, rate }));
  return oneOf(entries).itemID;
}

// Wearing

/** The weapons of a hero, in the form that the computation of heroes needs. */
const wornBy = (player: Player, { bloodEquipInfos }: CardInfo) =>
  bloodEquipInfos.flatMap(({ id }) => {
    // The hero only knows the ids of its weapons. An id without a weapon, or a weapon without a
    // record, is left out.
    const weapon = weaponsOf(player).byId.get(id);
    return (weapon && ownedRecord(weapon, 0)) ?? [];
  });

/** The score of the weapons that a hero wears. */
export const bloodScoreOf = (player: Player, hero: CardInfo): number =>
  wornBy(player, hero).reduce((sum, { score }) => sum + score, 0);

addBonuses("blood", (player, hero) => bloodBonuses(wornBy(player, hero)));

addTraining((player, hero) => bloodSkillBonuses(wornBy(player, hero)));

const [wear, takeOff] = [1, 2];

/** Takes a weapon off its hero. Returns the hero if it still exists. */
function free(player: Player, weapon: BloodEquipData): CardInfo[] {
  // A weapon in the bag has no hero, so nothing is found and the result is empty. Calling this
  // twice for the same weapon does no harm.
  const hero = heroesOf(player).byId.get(weapon.cardId ?? "");
  weapon.cardId = "";
  if (!hero) return [];
  hero.bloodEquipInfos = hero.bloodEquipInfos.filter(({ id }) => id !== weapon.bloodEquipId);
  return [hero];
}

answer(code.BLOOD_EQUIP_DRESS_C, (player, { bloodEquipId, cardId, type }) => {
  const weapon = weaponOf(player, bloodEquipId);
  // Taking off comes before the checks of stars and level, as these only limit wearing. The hero
  // is found through the weapon, and the cardId of the request is just sent back.
  if (type === takeOff) {
    const heroes = free(player, weapon);
    sendWeapons(player, [weapon]);
    sendHeroes(player, heroes);
    return { onBloodEquipId: bloodEquipId, cardId, type };
  }
  const hero = heroOf(player, cardId);
  const star = getStarConfigByStarId(hero.StarDefId)?.star ?? 0;
  if (type !== wear || star < rules.cardStarLimit || player.info.level < rules.unlockLv)
    refuse(ReturnCode.failed);
  const { part } = kinds.get(weapon.itemId)!;
  // The weapon that the hero wears in this part. It must be found before free removes entries from
  // the hero. It can be the same weapon if the hero puts it on again.
  const replaced = weaponsOf(player).byId.get(
    hero.bloodEquipInfos.find((worn) => worn.part === part)?.id ?? "",
  );
  // A set, because the former and the new wearer can be the same hero. If a weapon moves from hero
  // A to hero B, both are sent. The removal must come before the new entry is added, since free
  // would delete that entry again.
  const heroes = new Set([...free(player, weapon), ...(replaced ? free(player, replaced) : []), hero]);
  hero.bloodEquipInfos.push({ part, id: bloodEquipId });
  weapon.cardId = cardId;
  // Names the weapon once, even if it replaces itself.
  sendWeapons(player, replaced && replaced !== weapon ? [weapon, replaced] : [weapon]);
  sendHeroes(player, heroes);
  return { onBloodEquipId: bloodEquipId, cardId, type };
});

// The weapons of consumed heroes return to the bag.
onHeroes((player) => {
  const { byId } = heroesOf(player);
  // Looks for weapons whose hero is gone. Nothing is sent if there are none.
  const left = [...weaponsOf(player).byId.values()].filter(({ cardId }) => cardId && !byId.has(cardId));
  for (const weapon of left) weapon.cardId = "";
  if (left.length) sendWeapons(player, left);
});

// Refining

/** Rolls attributes for the places of a weapon. Locked places keep their kind. No kind appears twice. */
function roll(
  star: number,
  places: readonly (BloodRefineAttribute | undefined)[],
  refineTime: number,
): BloodRefineAttribute[] {
  // Only kinds with the star of the weapon are possible. Locked kinds are left out from the start,
  // so an earlier place cannot draw the kind of a later locked one.
  const left = bloodAttrWash.rows.filter(
    (row) => row.star === star && !places.some((kept) => kept?.defId === row.id),
  );
  return places.map((kept) => {
    if (kept) return valued(refines.get(kept.defId)!, refineTime);
    // Taking the row out of the list keeps later places from drawing it again. The weights are
    // read anew from what is left, so their indexes fit the shortened list. There must be at least
    // as many kinds left as open places.
    const [row] = left.splice(byWeight(left.map(({ weight }) => weight)), 1);
    return valued(row!, refineTime);
  });
}

/** The more often a weapon was refined, the higher its values can be. */
function valued(row: BloodAttrWashRow, refineTime: number): BloodRefineAttribute {
  const { id, attrId, valueType, attrMin, attrMax, maxNum } = row;
  // Each refinement raises the lower bound, while attrMax stays the upper one. With values from 10
  // to 20 and maxNum 10, 5 refinements give 15 to 20, and from the 10th on the result is 20.
  const lowest = attrMin + (attrMax - attrMin) * Math.min(1, refineTime / maxNum);
  return { attrId, valueType, defId: id, val: Math.round(lowest + Math.random() * (attrMax - lowest)) };
}

answer(code.BLOOD_EQUIP_REFINE_C, (player, { bloodEquipId, lockedPoses }) => {
  const { itemId, refineData } = weaponOf(player, bloodEquipId);
  if (!refineData?.attrs.length) refuse(ReturnCode.failed);
  const { star, resetPrice } = kinds.get(itemId)!;
  // Locked places pass on their saved attribute, the others undefined, which roll fills anew.
  // Positions count from 0.
  const places = refineData.attrs.map((attribute, place) =>
    lockedPoses.includes(place) ? attribute : undefined,
  );
  const locked = places.filter(Boolean).length;
  // The price depends on the number of locked places: two use the second number of the list. It is
  // appended to the normal price as one more entry, so that both are taken together.
  const lockPrice = locked ? `,10000_${MoneyType.DIADOM}_${numbersIn(rules.lockPrice)[locked - 1]}` : "";
  // Must come before the changes. If the player has too little, this throws and the weapon stays
  // as it was.
  take(player, resetPrice + lockPrice);
  // Counted before the roll, so even the first refinement raises the lower bound.
  refineData.refineTime++;
  // Replaces an earlier result that was not saved. The attributes in use stay until the player
  // saves.
  refineData.unSaveAttrs = roll(star, places, refineData.refineTime);
  return { bloodEquipId, refineData };
});

answer(code.BLOOD_EQUIP_REFINE_SAVE_C, (player, { bloodEquipId }) => {
  const weapon = weaponOf(player, bloodEquipId);
  const { refineData } = weapon;
  if (!refineData?.unSaveAttrs.length) refuse(ReturnCode.failed);
  refineData.attrs = refineData.unSaveAttrs;
  refineData.unSaveAttrs = [];
  sendWeapons(player, [weapon]);
  // A weapon in the bag has no hero whose strength could change, so only the weapon is sent.
  const hero = heroesOf(player).byId.get(weapon.cardId ?? "");
  if (hero) sendHeroes(player, [hero]);
  return { bloodEquipId, refineData };
});

// The summon

const { GOD_EQUIP, GOD_EQUIP_CHOOSE } = Const_proto.DrawType;
const pool = draw.rows.filter(({ type }) => type === GOD_EQUIP);
/**
 * The first entry of the cost is the ticket and the second the gold bars, so their order in the
 * table matters.
 */
const [ticket, gold] = readDropText(drawBase.rows.find(({ id }) => id === GOD_EQUIP)!.costOrder);
const wishes = new Set(bloodSummon.rows.map(({ drawId }) => drawId));
const wishPlaces = 4;

onDraw(GOD_EQUIP, (player, { isTen }) => {
  const draws = isTen ? 10 : 1;
  // Tickets must cover all draws, as the two prices are never mixed. At one ticket per draw, 9
  // tickets leave a draw of ten to be paid in gold.
  const hasTickets = amountOf(player, ticket!.itemID) >= ticket!.count * draws;
  take(player, [hasTickets ? ticket! : gold!], draws);
  const state = drawsOf(player);
  // The same chances apply to all draws of this request. A wished weapon adds the first number in
  // pro1 to its normal rate.
  const chances = pool.map(({ id, awards, pro, pro1 }) => {
    const wished = state.godEquipIds.includes(id) ? Number(pro1.split("_")[0]) : 0;
    return { ...readEntry(awards), rate: pro + wished };
  });
  state.godEquipIntegral += draws;
  return give(
    player,
    Array.from({ length: draws }, () => oneOf(chances)),
  );
});

onDraw(GOD_EQUIP_CHOOSE, (player, { cardId }) => {
  const ids = numbersIn(cardId ?? "");
  // A 0 is an empty place. Empty places may repeat, chosen weapons may not: 13003 chosen twice
  // gives a set of one for two entries.
  const chosen = ids.filter(Boolean);
  const isValid = chosen.every((id) => wishes.has(id)) && new Set(chosen).size === chosen.length;
  if (ids.length !== wishPlaces || !isValid) refuse(ReturnCode.failed);
  // Stores the zeros too, so that each wish stays in its place.
  drawsOf(player).godEquipIds = ids;
});

const boxes = awardBase.rows.filter(({ type }) => type === 27);

answer(code.DRAW_GET_GOD_EQUIP_BOX, (player, { awardId }) => {
  const state = drawsOf(player);
  const box = boxes.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  if (state.godEquipAwards.includes(awardId) || state.godEquipIntegral < Number(box.params))
    refuse(ReturnCode.failed);
  state.godEquipAwards.push(awardId);
  show(player, give(player, box.awards));
  // After the last box, the points start at 0 again.
  if (state.godEquipAwards.length === boxes.length) {
    // Subtracts the points of the last box in the table, so points beyond it are kept: with 200
    // needed, 230 leave 30. The cleared list lets all boxes be opened again.
    state.godEquipIntegral -= Number(boxes.at(-1)!.params);
    state.godEquipAwards = [];
  }
  // Comes last, so that the client gets the state after a possible restart.
  sendDraws(player);
  return { awardId };
});
