import { awardBase } from "#assets/tables/awardBase.ts";
import { activity201, type MarketPrizeRow, wishPoor } from "#assets/tables/blackMarket.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { HPActivity201RecordItem } from "#schema/Activity_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { milliseconds } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { give, oneOf, show, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";

/**
 * The black market. There are eight prizes for silver coins and eight for gold coins. Draws also give points, which
 * open chests.
 */

const { ACTIVITY_201_AWARD_C, ACTIVITY_201_DRAW_C, ACTIVITY_201_INFO_C } = HP_proto.code;
const { ACTIVITY_201_RECORD_INFO, ACTIVITY_201_REFRESH_C } = HP_proto.code;

interface Pool {
  items: readonly MarketPrizeRow[];
  /** How often each prize was won. */
  won: Map<number, number>;
  points: number;
  /** The ids of the opened chests. */
  opened: number[];
}

/** For each pool: the module that unlocks it, and the type of its chests. */
const kinds: Record<number, { module: number; chests: number }> = {
  1: { module: 120, chests: 5 },
  2: { module: 112, chests: 6 },
};
const types = Object.keys(kinds).map(Number);
const chestsOf = (type: number) => awardBase.rows.filter((row) => row.type === kinds[type]!.chests);

const [rare, common] = [2, 6];
const pointsOfDraw = 10;

// Prizes

const shuffled = <Entry>(entries: readonly Entry[]) =>
  entries
    .map((entry) => ({ entry, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ entry }) => entry);

function newPrizes(type: number): Pick<Pool, "items" | "won"> {
  const choose = (limit: number, count: number) =>
    shuffled(activity201.rows.filter((row) => row.type === type && row.limitNum === limit)).slice(0, count);
  return { items: shuffled([...choose(1, rare), ...choose(0, common)]), won: new Map() };
}

const poolsOf = perPlayer(
  () => new Map(types.map((type): [number, Pool] => [type, { ...newPrizes(type), points: 0, opened: [] }])),
);
/** The pools whose free refresh of today was used. */
const renewedBy = perDay(() => new Set<number>());

function poolOf(player: Player, type: number): Pool {
  const pool = poolsOf(player).get(type) ?? refuse(ReturnCode.failed);
  if (!isOpen(player, kinds[type]!.module)) refuse(ReturnCode.notYet);
  return pool;
}

function infoOf(player: Player, type: number) {
  const { items, won, points, opened } = poolsOf(player).get(type)!;
  return {
    type,
    items: items.map(({ id }) => id),
    activeValue: points,
    awardIds: opened,
    itemData: [...won].map(([id, num]) => ({ id, num })),
    freeRefresh: Number(renewedBy(player).has(type)),
  };
}

const tell = (player: Player, type: number) => player.push(ACTIVITY_201_INFO_C, infoOf(player, type));
function tellAll(player: Player): void {
  for (const type of types) if (isOpen(player, kinds[type]!.module)) tell(player, type);
}
onEnter(tellAll);
onNewDay(tellAll);

inform(ACTIVITY_201_INFO_C, (player, { type }) => {
  poolOf(player, type);
  return infoOf(player, type);
});

answer(ACTIVITY_201_REFRESH_C, (player, { type }) => {
  const pool = poolOf(player, type);
  const renewed = renewedBy(player);
  const price = wishPoor.rows.find(({ id }) => id === type)!.zs;
  if (renewed.has(type)) take(player, `10000_${MoneyType.DIADOM}_${price}`);
  renewed.add(type);
  Object.assign(pool, newPrizes(type));
  tell(player, type);
});

// Draws

/** Chooses a prize by weight. Prizes that can be won only once are left out after that. */
export function drawFrom({ items, won }: Pick<Pool, "items" | "won">): MarketPrizeRow {
  const left = items.filter(({ id, limitNum }) => !limitNum || !won.has(id));
  const prize = oneOf(left.map((row) => ({ row, rate: row.weightValue }))).row;
  won.set(prize.id, (won.get(prize.id) ?? 0) + 1);
  return prize;
}

answer(ACTIVITY_201_DRAW_C, (player, { type, num }) => {
  const pool = poolOf(player, type);
  if (num !== 1 && num !== 10) refuse(ReturnCode.failed);
  take(player, pool.items[0]!.cost, num);
  const drawn = Array.from({ length: num }, () => drawFrom(pool));
  give(player, drawn.map(({ items }) => items).join());
  pool.points += pointsOfDraw * num;
  note(player, type, drawn);
  tell(player, type);
  return { goodsId: drawn.map(({ id }) => id) };
});

answer(ACTIVITY_201_AWARD_C, (player, { type, awardId }) => {
  const pool = poolOf(player, type);
  const chests = chestsOf(type);
  const chest = chests.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  if (pool.opened.includes(awardId)) refuse(ReturnCode.alreadyTaken);
  if (pool.points < Number(chest.params)) refuse(ReturnCode.notYet);
  pool.opened.push(awardId);
  // When all chests are open, the player starts again with the remaining points.
  if (pool.opened.length === chests.length)
    Object.assign(pool, { opened: [], points: pool.points - Number(chests.at(-1)!.params) });
  show(player, give(player, chest.awards));
  tell(player, type);
});

// Announcements to all players

const mostNotes = 20;
const notes = new Map(types.map((type): [number, HPActivity201RecordItem[]] => [type, []]));

/** Only announces the rarest prize of ten draws. */
function note({ info }: Player, type: number, drawn: readonly MarketPrizeRow[]): void {
  const best = drawn.toSorted((a, b) => a.weightValue - b.weightValue)[0]!;
  const [{ type: itemType, itemID, count: itemQuantity }] = readDropText(best.items) as [any];
  const list = notes.get(type)!;
  list.unshift({
    playerId: info.PlayerId,
    playerName: info.name,
    itemID,
    itemType,
    itemQuantity,
    time: Uint64.Create(milliseconds()),
  });
  list.splice(mostNotes);
}

inform(ACTIVITY_201_RECORD_INFO, () => ({
  Record: [...notes].map(([type, Records]) => ({ type, Records })),
}));

// The people of the town

const visitorsOf = (type: number) => inhabitants().filter((one) => isOpen(one, kinds[type]!.module));

function tryLuck(inhabitant: Player, type: number): void {
  give(inhabitant, poolOf(inhabitant, type).items[0]!.cost, 10);
  act(inhabitant, ACTIVITY_201_DRAW_C, { type, num: 10 });
}
/**
 * The people of the town win something from time to time. There are also some announcements from before the first
 * player came.
 */
often(25, () => {
  const type = shuffled(types)[0]!;
  tryLuck(shuffled(visitorsOf(type))[0]!, type);
});
onSettled(() => {
  for (const type of types)
    for (const one of shuffled(visitorsOf(type)).slice(0, mostNotes)) tryLuck(one, type);
});
