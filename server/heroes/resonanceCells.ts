/*
 * Lets heroes rest in cells, where they fight with the level of the weakest of the player's six
 * best other heroes. That level is never stored but computed from the current heroes whenever it
 * is needed, and a resting hero's own level stays untouched. Requests open cells, fill and empty
 * them and end a cool-down for a price. The state goes to the client on entering and after each
 * announced change of heroes.
 */
import { resonanceCell } from "#assets/tables/resonanceCell.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import {
  getCardMaxLevel,
  getCardStepIdByLevel,
  getConfigByDefId,
  getStarConfigByStarId,
} from "#services/heroes/heroTables.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { milliseconds } from "#server/core/time.ts";
import { take } from "#server/services/goods.ts";
import { constant } from "#server/services/constants.ts";
import { heroesOf, heroOf, onHeroes, sendHeroes } from "./heroes.ts";

/**
 * An empty string as the hero marks an empty cell, and 0 as the time means no cool-down.
 */
interface Cell {
  hero: string;
  /** When the cell can be used again, in milliseconds. */
  coolUntil: number;
}

/** The cells of each player that are open, by their numbers. */
const cellsOf = perPlayer(() => new Map<number, Cell>([[1, { hero: "", coolUntil: 0 }]]));

const guardians = 6;
const { timeCd, goldCd } = constant<{
  timeCd: [hours: number, minutes: number, seconds: number];
  goldCd: number;
}>(60_001);
/**
 * Hours, minutes and seconds are folded into seconds: [1, 30, 0] gives 1, then 90, then 5400, so
 * 5,400,000 milliseconds.
 */
const coolDown = 1000 * timeCd.reduce((sum, part) => 60 * sum + part, 0);

/** The six best heroes that are not in a cell. The cells have the level of the weakest of them. */
function guardiansOf(player: Player) {
  const resting = new Set([...cellsOf(player).values()].map(({ hero }) => hero));
  return [...heroesOf(player).byId.values()]
    .filter(({ Id, DefId }) => !resting.has(Id) && getConfigByDefId(DefId)?.type)
    .sort((a, b) => b.LvDefId - a.LvDefId)
    .slice(0, guardians);
}

function stateOf(player: Player) {
  const heroes = heroesOf(player).byId;
  // Frees cells whose hero has been removed. No cool-down starts in this case.
  for (const cell of cellsOf(player).values()) if (!heroes.has(cell.hero)) cell.hero = "";
  const cells = [...cellsOf(player)];
  // Levels 90, 80, 80, 70, 60 and 55 give the cells level 55. With fewer than six heroes the
  // weakest of them counts, and with none the level is 1.
  const best = guardiansOf(player);
  return {
    CellLv: best.at(-1)?.LvDefId ?? 1,
    emptyCell: cells
      .filter(([, { hero }]) => !hero)
      .map(([CellId, { coolUntil }]) => ({
        CellId,
        state: coolUntil > milliseconds() ? 0 : 1,
        time: String(coolUntil),
      })),
    notEmptyCell: cells
      .filter(([, { hero }]) => hero)
      .map(([CellId, { hero }]) => ({ CellId, cardId: hero })),
    cardIds: { cardIds: best.map(({ Id }) => Id) },
  };
}

const tell = (player: Player) => player.push(HP_proto.code.RESONANCE_CELL, stateOf(player));

onEnter(tell, Moment.last);
onHeroes(tell);
inform(HP_proto.code.RESONANCE_CELL, stateOf);

const cellOf = (player: Player, id: number) => cellsOf(player).get(id) ?? refuse(ReturnCode.failed);

answer(HP_proto.code.OPEN_RESONANCE_CELL, (player, { CellId, Prop }) => {
  const cells = cellsOf(player);
  const row = resonanceCell.rows.find(({ id }) => id === CellId);
  // Cells open in order without gaps. A player with 3 cells can only open number 4.
  if (!row || CellId !== cells.size + 1) refuse(ReturnCode.failed);
  take(player, Prop ? row.consumption : row.needGold);
  cells.set(CellId, { hero: "", coolUntil: 0 });
  tell(player);
  return { CellId };
});

answer(HP_proto.code.ADD_HERO_RESONANCE_CELL, (player, { CellId, cardId }) => {
  const cell = cellOf(player, CellId);
  const hero = heroOf(player, cardId);
  // A guardian in a cell would make way for a weaker hero and could lower the level of all cells.
  // Comparing by identity works because both lookups read the same map.
  const isBusy = guardiansOf(player).includes(hero) || isResting(player, hero.Id);
  if (cell.hero || cell.coolUntil > milliseconds() || isBusy) refuse(ReturnCode.failed);
  cell.hero = hero.Id;
  // Sending the hero also triggers the hearers, which include the push of the cells.
  sendHeroes(player, [hero]);
  return { CellId, cardId };
});

answer(HP_proto.code.OUT_RESONANCE_CELL, (player, { CellId, cardId }) => {
  const cell = cellOf(player, CellId);
  // An empty id would match an empty cell and start a cool-down there.
  if (!cardId || cell.hero !== cardId) refuse(ReturnCode.failed);
  // The cell has to be empty before the hero is sent, because that push computes the state anew.
  Object.assign(cell, { hero: "", coolUntil: milliseconds() + coolDown });
  const hero = heroOf(player, cardId);
  sendHeroes(player, [hero]);
  return { CellId, time: String(cell.coolUntil), cardLv: hero.LvDefId };
});

answer(HP_proto.code.REFRESH_RESONANCE_CELL, (player, { CellId }) => {
  const cell = cellOf(player, CellId);
  // Only an empty cell that is still cooling can be refreshed, so nobody pays for nothing.
  if (cell.hero || cell.coolUntil <= milliseconds()) refuse(ReturnCode.failed);
  take(player, `10000_${MoneyType.DIADOM}_${goldCd}`);
  cell.coolUntil = 0;
  // No hero has changed here, so the state must be sent directly.
  tell(player);
  return { CellId };
});

/** Whether a hero is in a cell. It then can't be raised or consumed. */
export const isResting = (player: Player, hero: string) =>
  [...cellsOf(player).values()].some((cell) => cell.hero === hero);

/** The level that a hero has through its cell, or 0. */
export function lentLevelOf(player: Player, id: string): number {
  if (!isResting(player, id)) return 0;
  const { DefId, StarDefId } = heroOf(player, id);
  // The hero's stars still limit it: with cells at 120 and a maximum of 100, it gets 100.
  return Math.min(stateOf(player).CellLv, getCardMaxLevel(DefId, getStarConfigByStarId(StarDefId)!.star));
}

/** The hero for a fight. If it is in a cell, it gets the cell's level and the step for it. */
export function withLentLevel(player: Player, hero: CardInfo): CardInfo {
  const level = lentLevelOf(player, hero.Id);
  if (!level) return hero;
  const step = getCardStepIdByLevel(hero.DefId, level);
  // Returns a copy, so the lent level never reaches the stored hero.
  return { ...hero, LvDefId: level, StepsDefId: step?.id ?? hero.StepsDefId };
}
