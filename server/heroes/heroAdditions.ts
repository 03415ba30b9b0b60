/*
 * Keeps what players add to their heroes, namely a lock, a core and a chip, and turns cores and
 * chips into bonuses for fights. Requests are checked and paid before change stores the new values
 * and pushes them, so a refused one leaves the additions as they were. Heroes without changes have
 * no entry, and ofHero gives zeros for them. Code that consumes a hero must ask isLocked first,
 * because leftBehind deletes the entry without looking at the lock.
 */
import { heroConfig } from "#assets/tables/heroConfig.ts";
import { itemShipin } from "#assets/tables/itemShipin.ts";
import { stone } from "#assets/tables/stone.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { Const_proto } from "#schema/schema.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { bonusesOfHeroes } from "#server/battle/plainAttributes.ts";
import { addTraining } from "#server/battle/sides.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show, take } from "#server/services/goods.ts";
import { heroOf } from "./heroes.ts";
import { tell } from "#server/services/money.ts";
import { constant } from "#server/services/constants.ts";

/** Data about heroes that is not in their records: the lock, the core, and the chip with its level and type. */
interface Additions {
  id: string;
  lock: number;
  /**
   * The item id of the core, or 0 without one.
   */
  looking: number;
  /**
   * 0 until the chip is opened, then counted from 1.
   */
  gemLevel: number;
  /**
   * From 1 to 4 for an open chip; it selects one of the attribute columns of the level.
   */
  gemType: number;
}

const additionsOf = perPlayer(() => new Map<string, Additions>());
const untouched = { lock: 0, looking: 0, gemLevel: 0, gemType: 0 };

const ofHero = (player: Player, id: string): Additions => additionsOf(player).get(id) ?? { id, ...untouched };

function change(player: Player, id: string, values: Partial<Additions>): void {
  // The other values are copied from the present entry, so callers name just what changes, and the
  // client gets a complete entry.
  const additions = { ...ofHero(player, id), ...values };
  additionsOf(player).set(id, additions);
  player.push(NetConst.CL_CARD_UPDATE, { m_vecCards: [additions] });
}

// Sent after the heroes themselves
onEnter((player) => {
  const m_vecCards = [...additionsOf(player).values()];
  if (m_vecCards.length) player.push(NetConst.CL_CARD_UPDATE, { m_vecCards });
}, Moment.last);

/**
 * A count of 0 gives an empty list, so that nothing is taken or given for it.
 */
const items = (itemID: number, count = 1): ShowItem[] => (count ? [{ type: 30_000, itemID, count }] : []);
const price = (gold: number, item: number, count: number): ShowItem[] => [
  { type: 10_000, itemID: MoneyType.GOLD, count: gold },
  ...items(item, count),
];

/** Whether the player has locked a hero, so that it can't be consumed. */
export const isLocked = (player: Player, id: string): boolean => ofHero(player, id).lock > 0;

/** Returns the core and the stones of the chip to the bag when a hero is consumed. */
export function leftBehind(player: Player, id: string): ShowItem[] {
  // Read before the entry is deleted. The goods are just listed here, and the caller has to give
  // them.
  const { looking, gemLevel } = ofHero(player, id);
  additionsOf(player).delete(id);
  return [...(looking ? items(looking) : []), ...spentOnChip(gemLevel)];
}

answer(NetConst.GW_CLIENT_BAG_CARDLOCK, (player, { m_nCardIndex, m_nIsLock }) => {
  change(player, heroOf(player, m_nCardIndex).Id, { lock: m_nIsLock ? 1 : 0 });
});

// Cores

const cores = new Map(itemShipin.rows.map((row) => [row.id, row]));
export const isCore = (item: number): boolean => cores.has(item);

/** Puts a core on a hero, or takes off the present one. The old core returns to the bag. */
export function wearCore(player: Player, hero: string, core?: number): void {
  const { looking } = ofHero(player, hero);
  // The new core is paid first. If the player doesn't have it, the refusal comes before the old
  // core is returned, and nothing has changed.
  if (core) take(player, items(core));
  if (looking) give(player, items(looking));
  change(player, hero, { looking: core ?? 0 });
}

export const coreOf = (player: Player, hero: string): number => ofHero(player, hero).looking;

/** The remaining experience is returned as cores of the lowest level. */
const { itemID: returned, addexp } = constant<{ itemID: number; addexp: number }>(2101);

answer(NetConst.GW_CLIENT_CARD_LOOKING_UP, (player, values) => {
  const { Id } = heroOf(player, values.m_nCardIndex);
  const core = cores.get(coreOf(player, Id));
  const fed = values.m_vecLookingIndexArr.flatMap((id, index) =>
    items(id, values.m_vecLookingCountArr[index] ?? 0),
  );
  const experience = fed.reduce((sum, { itemID, count }) => sum + (cores.get(itemID)?.exp ?? NaN) * count, 0);
  // If an id is not a core, the sum is NaN, and the request is refused too.
  if (!core?.nextID || !(experience >= core.needExp)) refuse(ReturnCode.failed);
  take(player, fed);
  // If six cores of 10 experience are fed where 40 are needed, and addexp is 10, the 20 left over
  // return as 2 cores. A remainder below addexp is lost.
  const left = Math.floor((experience - core.needExp) / addexp);
  if (left) show(player, give(player, items(returned, left)));
  change(player, Id, { looking: core.nextID });
});

// Chips

const levels = new Map(stone.rows.map((row) => [row.level, row]));
const types = [1, 2, 3, 4] as const;
const { stoneOpenLevel } = heroConfig.rows[0]!;

const anyType = (except = 0): number => {
  // No type is 0, so by default all four can be drawn. With type 2 left out, a random 0.5 gives
  // index 1 of 1, 3 and 4, which is 3.
  const others = types.filter((type) => type !== except);
  return others[Math.floor(Math.random() * others.length)]!;
};

const chipOf = (player: Player, id: string) => {
  const { gemLevel, gemType } = ofHero(player, heroOf(player, id).Id);
  // Also serves as the check that the chip is open, which relies on the table having no row for
  // level 0.
  return { row: levels.get(gemLevel) ?? refuse(ReturnCode.failed), gemType };
};

/** The stones that were used for a chip. The gold is lost. */
function spentOnChip(level: number): ShowItem[] {
  // The row of a level holds the price of leaving it, so a chip of level 3 has used the first two
  // rows. They must be sorted from level 1. Without the maximum, level 0 would give slice(0, -1),
  // which is nearly the whole table.
  return stone.rows
    .slice(0, Math.max(0, level - 1))
    .flatMap(({ levelItemID, levelNum }) => items(levelItemID, levelNum));
}

answer(NetConst.GW_CLIENT_CARD_DEGM_START, (player, { m_nCardIndex }) => {
  const { Id, LvDefId } = heroOf(player, m_nCardIndex);
  if (LvDefId < stoneOpenLevel || ofHero(player, Id).gemLevel) refuse(ReturnCode.failed);
  change(player, Id, { gemLevel: 1, gemType: anyType() });
});

answer(NetConst.GW_CLIENT_CARD_DEGM_UP, (player, { m_nCardIndex, m_nIsLock }) => {
  const { row, gemType } = chipOf(player, m_nCardIndex);
  // The highest level has no next row, and this is found out before anything is paid.
  if (!levels.has(row.level + 1)) refuse(ReturnCode.failed);
  take(player, price(row.levelGold, row.levelItemID, row.levelNum));
  // Without the lock the type is drawn again from all four, so it can also stay the same.
  change(player, m_nCardIndex, { gemLevel: row.level + 1, gemType: m_nIsLock ? gemType : anyType() });
});

/** The new type after a conversion, until the player accepts it. */
function offer(player: Player, swapHeroID: string, gemType: number): void {
  // There is one offer per player, not per hero, so a new conversion replaces one that wasn't
  // accepted.
  player.json.gemClear = { swapHeroID, gemType };
  const { UPDATE_GEM_CLEAR_DATA } = Const_proto.UpdatePlayerAttrType;
  tell(player, UPDATE_GEM_CLEAR_DATA, JSON.stringify(player.json.gemClear));
}

answer(NetConst.GW_CLIENT_CARD_DEGM_CLEAR, (player, { m_nCardIndex }) => {
  const { row, gemType } = chipOf(player, m_nCardIndex);
  // The conversion is paid when the offer is made, whether or not it is accepted.
  take(player, price(row.changeGold, row.changeItemID, row.changeNum));
  offer(player, m_nCardIndex, anyType(gemType));
});

answer(NetConst.GW_CLIENT_CARD_DEGM_CLEAR_YES, (player, { m_nCardIndex }) => {
  const { swapHeroID, gemType } = player.json.gemClear ?? {};
  if (!gemType || swapHeroID !== m_nCardIndex) refuse(ReturnCode.failed);
  // The result isn't needed, but the call refuses if the hero has been consumed since the offer.
  chipOf(player, m_nCardIndex);
  change(player, m_nCardIndex, { gemType });
  // Empties the offer. Its type 0 makes a second acceptance fail.
  offer(player, "", 0);
});

answer(NetConst.GW_CLIENT_CARD_DEGM_RESET, (player, { m_nCardID }) => {
  const { row } = chipOf(player, m_nCardID);
  // A chip of level 1 has used no stones, so there is nothing to return.
  if (row.level < 2) refuse(ReturnCode.failed);
  take(player, [{ type: 10_000, itemID: MoneyType.DIADOM, count: row.reset }]);
  change(player, m_nCardID, { gemLevel: 1 });
  // The row was read before the change, so this still counts from the old level. The type of the
  // chip stays.
  show(player, give(player, spentOnChip(row.level)));
});

// Effects in fights

const bonusesOf = (attributes: Readonly<Record<string, number | string>> = {}) =>
  bonusesOfHeroes(Object.entries(attributes));

/**
 * Turns "1:20;2:30" into { 1: "20", 2: "30" }. The values remain text, which bonusesOf accepts.
 */
const readPairs = (text: string) => Object.fromEntries(text.split(";").map((pair) => pair.split(":")));

// A core gives its first attributes to any hero, and the second ones if its race is the camp of
// the hero. Without a core or an open chip, the missing attributes count as an empty record and
// add nothing.
addTraining((player, { Id, DefId }: CardInfo) => {
  const { looking, gemLevel, gemType } = ofHero(player, Id);
  const core = cores.get(looking);
  // Without a core this can be true as well, if both sides are undefined, so the core is checked
  // again below.
  const isOfCamp = core?.race === getConfigByDefId(DefId)?.camp;
  return [
    ...bonusesOf(core?.attr1),
    ...(core && isOfCamp ? bonusesOf(readPairs(core.attr2)) : []),
    ...bonusesOf(levels.get(gemLevel)?.[`attr${gemType as 1}`]),
  ];
});
