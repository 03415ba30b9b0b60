/*
 * Runs the manor: players settle in a territory, earn items for each period there, and fight
 * settlers of rival guilds. Each player's standing holds troops, morale, the current territory and
 * the earnings, while each territory holds its set of settlers, and the two must agree. Earnings
 * are not booked by a timer but worked out by count whenever somebody needs them. Since a player's
 * share depends on who else is there, every change of settlers goes through change, which counts
 * first. Pushes then bring the new state to the players concerned.
 */
import { minefight, type MinefightRow } from "#assets/tables/minefight.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { HPGetMineFightRecordRet_MineFightRecordInfo as Deed } from "#schema/MineFight_proto.ts";
import type { Values } from "#schema/message.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { lineupFor } from "#server/arena/lineups.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfPlayer, storedLineup } from "#server/battle/sides.ts";
import { answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { every, milliseconds, now, onClockMoved } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { give, show, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { guildOf, onMove } from "./guilds.ts";
import { manorRule, Reserve, territories, type Territory } from "./territories.ts";

/** The manor. Players settle in its territories, earn items and fight. Guilds can own territories. */

const { code } = HP_proto;
const { SKY_WAR } = FightTypeEnum;

/**
 * Both are positive numbers of troops, so a defeat has to be applied with a minus sign.
 */
const [won, lost] = manorRule<[number, number]>(2);
const [troopsPrice, troopsSold] = manorRule<[number, number]>(3);
const moralePrices = manorRule(4);
/**
 * The last entry of the rule is the morale that one purchase adds, and the entries before it are
 * the prices. It must be taken off, or it would be charged as a price.
 */
const moraleSold = moralePrices.pop()!;
const [toSettle, toAttack] = manorRule<[number, number]>(7);

/**
 * The first row's period is used for the size of the store and for the timer, while count uses the
 * row of the settler's own territory. The rows must therefore agree for a full store to mean one
 * day: 86,400 / 60 = 1,440 periods.
 */
const [{ time: period }] = minefight.rows as [MinefightRow];
/** A settler's store is full after one day. */
const fullStore = day / period;
const recordsKept = 50;

const numbered = (id: number): Territory =>
  territories.find(({ row }) => row.id === id) ?? refuse(ReturnCode.failed);

/**
 * Only settle and leave may set the territory, because the territory's set of settlers has to
 * change along with it.
 */
const standingOf = perPlayer(() => ({
  troops: new Reserve(manorRule(5)),
  morale: new Reserve(manorRule(6)),
  territory: undefined as Territory | undefined,
  /** The time until which the earnings are counted, the number of periods, and the earnings with their fractions. */
  counted: 0,
  periods: 0,
  earnings: new Map<number, ShowItem>(),
  records: [] as Values<Deed>[],
}));
const todayOf = perDay(() => ({ moraleBought: 0 }));

export const territoryOf = (player: Player): Territory | undefined => standingOf(player).territory;
/** Whether the settler would have troops left after a defeat. Without troops, settlers must leave. */
export const canLose = (player: Player): boolean => standingOf(player).troops.left > lost;
export const mayEnter = (player: Player): boolean => isOpen(player, ModuleId.SKY_WAR);

// Messages to players

/** What each player has looked at last: the map, and a territory. */
const viewOf = perPlayer(() => ({ hasMap: false, territory: 0 }));

function infoOf({ row, holder, isAlone, settlers }: Territory) {
  const [id, name] = [holder?.id ?? 0, holder?.name ?? ""];
  return {
    id: row.id,
    belongGuildId: id,
    belongGuildName: name,
    playerSize: settlers.size,
    monopolizeGuildId: isAlone ? id : 0,
    monopolizeGuildName: isAlone ? name : "",
  };
}

function settlerOf(player: Player) {
  const { PlayerId: playerId, name, level: playerLv, guildID: guildId, guildName, head } = player.info;
  const { troops, morale } = standingOf(player);
  const type = lineupFor(player, SKY_WAR);
  const heroes = storedLineup(player, type).slice(0, 6);
  return {
    playerId,
    name,
    playerLv,
    guildId,
    guildName,
    head,
    picframe: player.info.picframeID,
    troops: troops.left,
    energy: morale.left,
    combat: sideOfPlayer(player, type).team.battlePower,
    cardInfo: heroes.flatMap((id, pos) => {
      // A place without a known hero is dropped, but the others keep their positions: hero, gap,
      // hero gives positions 0 and 2.
      const hero = heroesOf(player).byId.get(id);
      return hero ? { ...hero, pos } : [];
    }),
  };
}

/** The player's own row comes first. */
const viewOfOne = (territory: Territory, player: Player) => ({
  mineInfo: infoOf(territory),
  playerInfo: [...territory.settlers]
    .sort((one, other) => Number(other === player) - Number(one === player))
    .map(settlerOf),
});

function tellStanding(player: Player): void {
  if (!player.session) return;
  // This has to run before the standing is taken apart, since periods is copied as a number and
  // would be out of date. Players who are offline lose nothing by the return above, as a later
  // count covers the time.
  count(player);
  const { troops, morale, territory, periods, earnings } = standingOf(player);
  player.push(code.MINE_FIGHT_PLAYER_DATA_C, {
    troops: troops.left,
    energy: morale.left,
    ingMineId: territory?.row.id ?? 0,
    awardNum: periods,
    lastRecoverTroopsTime: troops.returned,
    lastRecoverEnergtTime: morale.returned,
    buyEnergtNum: todayOf(player).moraleBought,
    awardInfo: wholeOf(earnings).map(({ type: itemType, itemID: itemId, count: itemCount }) => ({
      itemType,
      itemId,
      itemCount,
    })),
  });
}
onEnter(tellStanding);
// The number of purchases starts again at zero each day, and the client has to hear of it.
onNewDay(tellStanding);

/** Sends a changed territory to all players who have looked at it. */
function tellTerritory(territory: Territory): void {
  for (const player of everybody()) {
    const { hasMap, territory: seen } = viewOf(player);
    if (hasMap) player.push(code.MINE_FIGHT_DATA_C, { mineFightInfos: [infoOf(territory)] });
    // Built separately for each viewer, because everyone sees their own row first.
    if (seen === territory.row.id) player.push(code.MINE_FIGHT_ONE_DATA_C, viewOfOne(territory, player));
  }
}

/** After a reconnection, sends what the player has looked at. */
onEnter((player) => {
  const { hasMap, territory } = viewOf(player);
  if (hasMap) player.push(code.MINE_FIGHT_DATA_C, { mineFightInfos: territories.map(infoOf) });
  if (territory) player.push(code.MINE_FIGHT_ONE_DATA_C, viewOfOne(numbered(territory), player));
});

const tellSettlers = () => everybody().filter(territoryOf).forEach(tellStanding);
every(period, tellSettlers);
// Players outside the territories are told too, since their troops and morale also recover with
// time.
onClockMoved(() => everybody().forEach(tellStanding));

inform(code.MINE_FIGHT_DATA_C, (player) => {
  viewOf(player).hasMap = true;
  return { mineFightInfos: territories.map(infoOf) };
});

inform(code.MINE_FIGHT_ONE_DATA_C, (player, { mineId }) => {
  // An unknown id is refused before it is remembered. Otherwise the lookup after a reconnection
  // would fail on it.
  const territory = numbered(mineId);
  viewOf(player).territory = mineId;
  return viewOfOne(territory, player);
});

inform(code.MINE_FIGHT_RECORD_C, (player) => ({ records: standingOf(player).records, value: 0 }));

// Earnings

const wholeOf = (earnings: Map<number, ShowItem>): ShowItem[] =>
  [...earnings.values()]
    .map((item) => ({ ...item, count: Math.floor(item.count) }))
    .filter((item) => item.count);

/** Adds the earnings of a settler since the last time. */
function count(player: Player): void {
  const standing = standingOf(player);
  const { territory, earnings, counted, periods } = standing;
  // Those who have left earn nothing more, but keep what they have until they collect it.
  if (!territory) return;
  const { time, award } = territory.row;
  const passed = Math.floor((now() - counted) / time);
  // Only the free part of the store is filled: with 1,430 of 1,440 periods used, 30 passed periods
  // earn 10.
  const earned = Math.min(passed, fullStore - periods);
  const { rate = 10_000, ...item } = readEntry(award);
  const known = earnings.get(item.itemID)?.count ?? 0;
  // The rate is in ten-thousandths, and 10,000 means the full amount. One period of 1,736 items at
  // a share of 1.2 adds 2,083.2, and the fraction is kept so that small shares aren't lost to
  // rounding.
  const added = (earned * item.count * rate * territory.shareOf(player)) / 10_000;
  earnings.set(item.itemID, { ...item, count: known + added });
  // Moves on by whole periods instead of to the present, so the rest isn't lost: after 150
  // seconds, two periods of 60 are counted and 30 seconds remain. Periods that no longer fit in
  // the store are passed over here as well, so they can't be earned after collecting.
  standing.counted += passed * time;
  standing.periods += earned;
}

answer(code.MINE_FIGHT_GET_AWARD_C, (player) => {
  // Brings the earnings up to the present, or the time since the last count would be missing from
  // what is paid out.
  count(player);
  const standing = standingOf(player);
  const goods = wholeOf(standing.earnings);
  if (!goods.length) refuse(ReturnCode.nothingEarned);
  // The goods are rounded copies, so the amounts are taken from the stored items. Of 20.6 items 20
  // are paid and 0.6 stays.
  for (const { itemID, count: taken } of goods) standing.earnings.get(itemID)!.count -= taken;
  // Makes room for another full day of earnings.
  standing.periods = 0;
  show(player, give(player, goods));
  tellStanding(player);
});

// Coming and going

/** The number of settlers decides about the earnings. So the earnings until now must be counted before it changes. */
function change(territory: Territory, deed?: () => void): void {
  // Every settler is counted with the old holder and the old number of settlers. Only then may the
  // deed change the set, after which the holder is found anew and the viewers are told.
  territory.settlers.forEach(count);
  deed?.();
  territory.findHolder();
  tellTerritory(territory);
}

function leave(player: Player): void {
  const standing = standingOf(player);
  const { territory } = standing;
  if (!territory) return;
  change(territory, () => territory.settlers.delete(player));
  // Cleared only after the change, because count skips players without a territory and the last
  // earnings of the one who leaves would be lost.
  standing.territory = undefined;
}

function settle(player: Player, territory: Territory): void {
  const standing = standingOf(player);
  const { troops, morale } = standing;
  if (standing.territory === territory) refuse(ReturnCode.failed);
  // All conditions are checked before leaving the old territory, so a refused player stays where
  // they were.
  if (troops.left < territory.row.joinTroops || morale.left < toSettle) refuse(ReturnCode.notEnough);
  // Books the earnings in the old territory, so it must come before the starting time is set anew
  // below. The periods are not reset, so moving on doesn't empty a full store.
  leave(player);
  morale.change(-toSettle);
  standing.counted = now();
  standing.territory = territory;
  // The newcomer joins after the others are counted, so the new shares apply only from now on.
  change(territory, () => territory.settlers.add(player));
  note(player, undefined, territory, true);
  tellStanding(player);
}

answer(code.MINE_FIGHT_EXIT_C, (player) => {
  leave(player);
  tellStanding(player);
});

/** After a change of the guild, the settler counts for the new one. */
onMove((player) => {
  const territory = territoryOf(player);
  if (territory) change(territory);
});

// Fights

enum Role {
  attacker = 1,
  defender,
}

function note(
  player: Player,
  other: Player | undefined,
  { row }: Territory,
  isWin: boolean,
  role = Role.attacker,
) {
  // Records the troops as they are at the moment of the call, so it must be called after a fight
  // has changed them.
  const { records, troops } = standingOf(player);
  records.unshift({
    type: role,
    isWin: Number(isWin),
    mineFightId: row.id,
    troops: troops.left,
    playerId: player.info.PlayerId,
    playerName: player.info.name,
    myGuildName: player.info.guildName,
    objId: other?.info.PlayerId ?? 0,
    objName: other?.info.name ?? "",
    objGuildName: other?.info.guildName ?? "",
    time: Uint64.Create(milliseconds()),
  });
  // Newest entries come first, so shortening drops the oldest. The minimum matters for short
  // lists, which would otherwise be stretched to 50 with empty places.
  records.length = Math.min(records.length, recordsKept);
}

/**
 * Players without a guild are everybody's rivals, also each other's. Without the first condition,
 * two of them would seem to share the guild undefined.
 */
export const areRivals = (player: Player, other: Player): boolean =>
  player !== other && (!guildOf(player) || guildOf(player) !== guildOf(other));

function attack(player: Player, territory: Territory, other: Player) {
  const [own, enemy] = [standingOf(player), standingOf(other)];
  if (!territory.isContested || own.territory !== territory || !areRivals(player, other))
    refuse(ReturnCode.failed);
  // Has its own answer, because the opponent may have gone since the attacker last saw the list.
  if (enemy.territory !== territory) refuse(ReturnCode.hasLeft);
  if (own.morale.left < toAttack || own.troops.left < territory.row.fightTroops) refuse(ReturnCode.notEnough);
  const [attackers, defenders] = [player, other].map((one) => sideOfPlayer(one, lineupFor(one, SKY_WAR)));
  const { isWon, battleInfo } = fight(player, SKY_WAR, defenders!, undefined, { own: attackers });
  // The attacker pays morale whether the fight is won or lost, and the defender pays none.
  own.morale.change(-toAttack);
  own.troops.change(isWon ? won : -lost);
  enemy.troops.change(isWon ? -lost : won);
  note(player, other, territory, isWon);
  note(other, player, territory, !isWon, Role.defender);
  const numbers = { myTroops: own.troops.left, objTroops: enemy.troops.left };
  // A settler without troops has to leave.
  const loser = isWon ? other : player;
  // A settler who stays has a new number of troops that viewers must see. Leaving already sends
  // the territory through change, so one push is enough in either case.
  if (standingOf(loser).troops.left) tellTerritory(territory);
  else leave(loser);
  tellStanding(player);
  tellStanding(other);
  return { battleInfo, ...numbers };
}

answer(code.MINE_FIGHT_FIGHT_C, (player, { mineId, playerId }) => {
  if (!mayEnter(player)) refuse(ReturnCode.failed);
  const territory = numbered(mineId);
  // One request serves both purposes: a player id of 0 means settling, and any other id attacks
  // that player.
  return playerId ? attack(player, territory, playerOf(playerId)) : settle(player, territory);
});

// Purchases

const bars = (count: number) => `10000_${MoneyType.DIADOM}_${count}`;

answer(code.MINE_FIGHT_BUY_TROOPS_C, (player) => {
  const { troops, territory } = standingOf(player);
  const missing = troopsSold - troops.left;
  if (territory || missing <= 0) refuse(ReturnCode.failed);
  // Only the missing troops are charged: if 40 cost 200, a player with 10 pays 150 for the other
  // 30. The number is read once, so price and delivery agree.
  take(player, bars(Math.floor((missing * troopsPrice) / troopsSold)));
  troops.change(missing);
  tellStanding(player);
});

answer(code.MINE_FIGHT_BUY_ENERGY_C, (player) => {
  const { morale } = standingOf(player);
  const today = todayOf(player);
  if (morale.left >= moraleSold) refuse(ReturnCode.failed);
  // The price rises with each purchase of the day and then stays at the last entry: with prices of
  // 30 and 50, the third purchase also costs 50.
  take(player, bars(moralePrices[Math.min(today.moraleBought, moralePrices.length - 1)]!));
  // Counted only after payment, so if take refuses, the next price and the morale stay as they
  // were.
  today.moraleBought++;
  morale.change(moraleSold);
  tellStanding(player);
});
