import { drawBase } from "#assets/tables/drawBase.ts";
import { itemPiece } from "#assets/tables/itemPiece.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { roomForHeroes } from "#server/heroes/heroes.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { type SimulatedPlayer, starOf } from "./SimulatedPlayer.ts";

const { code } = HP_proto;

/** The camp in which he has the most heroes with five stars. He looks for a sixth star there. */
export function favouriteCamp({ heroes }: SimulatedPlayer): number {
  const counts = Array.from({ length: 7 }, () => 0);
  for (const hero of heroes) if (starOf(hero) >= 5) counts[getConfigByDefId(hero.DefId)!.camp]!++;
  return counts.indexOf(Math.max(...counts.slice(1)), 1);
}

/** Buys room for heroes. When no more can be bought, dismisses the weakest ones. */
export async function makeRoom(player: SimulatedPlayer, count: number): Promise<void> {
  const { client, account } = player;
  const isFull = () => roomForHeroes(account) < count;
  while (isFull() && (await player.tried(client.ask(code.CARD_GRID_BUY_C, {}))));
  for (const { Id } of player.spare.filter((hero) => starOf(hero) <= 4))
    if (isFull()) await player.quietly(client.ask(code.CARD_RESOLVE_C, { cardIds: [Id] }));
}

/** Makes heroes from pieces, and draws with all tickets and with gold bars. */
export async function recruit(player: SimulatedPlayer): Promise<void> {
  const { client } = player;
  // The last of the free draws of ten always contains a good hero.
  await makeRoom(player, 10);
  await player.quietly(client.ask(code.ACTIVITY_211_DRAW, { index: 3 }));
  await player.quietly(client.ask(code.ACTIVITY_211_GET_AWARD, { index: 3 }));
  for (const { id: ItemId, heroCostNum } of itemPiece.rows) {
    const ItemCount = Math.min(10, Math.floor(player.owns(ItemId) / heroCostNum));
    if (!ItemCount) continue;
    await makeRoom(player, ItemCount);
    await player.tried(client.ask(code.ITEM_USE_C, { ItemId, ItemCount }));
  }
  for (const drawType of [
    DrawType.ORDINARY,
    DrawType.ADVANCED,
    DrawType.FRIEND,
    DrawType.INTEGRAL,
    DrawType.CAMP,
  ])
    for (let draws = affordable(player, drawType); draws > 0; draws -= draws < 10 ? 1 : 10)
      if (!(await draw(player, drawType, draws >= 10))) break;
  // Gold bars are saved until they are enough for ten draws at once.
  while (player.owns(MoneyType.DIADOM) >= tenForBars && (await draw(player, DrawType.ADVANCED, true)));
}

const rowOf = (type: DrawType) => drawBase.rows.find(({ id }) => id === type)!;
const tenForBars = Number(rowOf(DrawType.ADVANCED).tenthCost);

/** How many draws he can pay with tickets. */
function affordable(player: SimulatedPlayer, type: DrawType): number {
  const tickets = readDropText(rowOf(type).costOrder).filter(({ itemID }) => itemID !== MoneyType.DIADOM);
  return Math.max(...tickets.map(({ itemID, count }) => Math.floor(player.owns(itemID) / count)));
}

async function draw(player: SimulatedPlayer, drawType: DrawType, isTen: boolean): Promise<boolean> {
  await makeRoom(player, isTen ? 10 : 1);
  // The last two camps share a draw.
  const campId = Math.min(5, favouriteCamp(player));
  return player.tried(player.client.ask(code.DRAW_C, { drawType, isFree: 0, isTen: isTen ? 1 : 0, campId }));
}
