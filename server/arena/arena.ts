/*
 * Answers the client's arena requests: standings, the ranking, the offered opponents, challenges
 * and the boxes of a round. Places and points come from the ladder, while two counters per player
 * are kept here, one for the day and one for the round. A challenge runs through checks, payment,
 * counting, the fight, the change of points and the records, and this order matters. Loading the
 * module also registers what happens on a new day and at the end of a round.
 */
import { arenaConfig } from "#assets/tables/arenaConfig.ts";
import { redNewType } from "#declarations/activities.ts";
import { beginOfRound, endOfRound } from "#declarations/arena.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfPlayer } from "#server/battle/sides.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, onNewDay, perDay, perPeriod } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { Boxes } from "#server/services/boxes.ts";
import { amountOf, give, show, take } from "#server/services/goods.ts";
import { allowWorship, timesWorshipped, Worship } from "#server/social/worship.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did } from "#server/tasks/deeds.ts";
import { addScore, ladder, mayFight, scoreOf } from "./ladder.ts";
import { arrangeFirstLineups, defendersOf, lineupFor } from "./lineups.ts";
import { lookForOthers, opponentsOf } from "./opponents.ts";
import { noteFight } from "./records.ts";

const { code } = HP_proto;
const { JINGJI, JINGJI_DEFENSE } = FightTypeEnum;
const { free, num: tickets, zs: barsForTicket } = arenaConfig.rows[0]!;

/** The number of rows in the ranking. */
const listed = 100;
/**
 * Goes to `fight` before the result is known. It is separate from the points that decide the
 * place, which `addScore` changes.
 */
const prize = `10000_${MoneyType.ARENA_POINT}_20`;

/**
 * The day's count decides what a challenge costs, the round's count which boxes can be taken. They
 * start anew at different times, so a challenge must raise both.
 */
const todayOf = perDay(() => ({ challenges: 0 }));
const roundOf = perPeriod(beginOfRound)(() => ({ challenges: 0, boxes: new Set<number>() }));

/**
 * Paid challenges are counted too, so the difference can be negative. With 5 free ones and 7
 * fought, this gives 0 and not -2, and `pay` relies on 0 to charge.
 */
export const freeChallenges = (player: Player): number => Math.max(0, free - todayOf(player).challenges);
onChances("arena", freeChallenges);

// Data that other players see

function entryOf(player: Player, place: number) {
  const { PlayerId, level, VipLevel, name, combat, head, picframeID, guildName, guildID } = player.info;
  return {
    IdentityType: 0,
    CfgItemId: 0,
    PlayerId,
    Level: level,
    VipLevel,
    Name: name,
    Prof: 0,
    Rank: place,
    FightValue: combat,
    RankAwardsStr: "",
    SurplusChallengeTimes: freeChallenges(player),
    AllianceName: guildName,
    AllianceId: guildID,
    score: scoreOf(player),
    head,
    picfram: picframeID,
    beWorship: timesWorshipped(player, Worship.arena),
  };
}

/**
 * A player who is not on the ladder has the index -1 and so gets place 0.
 */
const placed = (all: readonly Player[], player: Player) => entryOf(player, all.indexOf(player) + 1);

function standingOf(player: Player) {
  const { challenges: times, boxes } = roundOf(player);
  return { Self: placed(ladder(), player), numAwardIds: [...boxes], times };
}
export const tellStanding = (player: Player): void => player.push(code.SEE_ARENA_INFO_C, standingOf(player));
onNewDay(tellStanding);

inform(code.SEE_ARENA_INFO_C, standingOf);

inform(code.ARENA_RANKING_LIST_C, (player) => {
  const all = ladder();
  return {
    Self: placed(all, player),
    RankInfo: all.slice(0, listed).map((one, index) => entryOf(one, index + 1)),
  };
});

allowWorship(Worship.arena, {
  ranking: ladder,
  isOpen: mayFight,
  redDot: redNewType.armyFightDianZan,
});

// Opponents

function listFor(player: Player) {
  // The choice of opponents is kept, but their places are looked up anew each time, because other
  // fights may have moved them.
  const all = ladder();
  return { Defender: opponentsOf(player).map((one) => placed(all, one)) };
}

inform(code.ARENA_DEFENDER_LIST_C, (player) => {
  if (mayFight(player)) arrangeFirstLineups(player, JINGJI, JINGJI_DEFENSE);
  return listFor(player);
});
answer(code.REPLACE_DEFENDER_LIST_C, (player) => {
  lookForOthers(player);
  return listFor(player);
});

inform(code.GET_ARENA_CARD_INFO, (_, { playerId }) => ({
  cardInfo: defendersOf(playerOf(playerId), JINGJI_DEFENSE),
}));

// Fights

/** Some challenges per day are free. Others cost a ticket, or gold bars if the player has none. */
function pay(player: Player): void {
  // Must run before the challenge is counted. With 5 free ones and 4 fought, one is left and
  // nothing is taken. If it were counted first, the fifth would cost something.
  if (freeChallenges(player)) return;
  const ticket = MoneyType.jingjitiaozhanquan;
  const hasTicket = amountOf(player, ticket) >= tickets;
  take(player, hasTicket ? `30000_${ticket}_${tickets}` : `10000_${MoneyType.DIADOM}_${barsForTicket}`);
}

/** The player gets more points for beating someone in a higher place. */
const stake = { usual: 20, per: 8, least: 10, most: 60 };

function pointsFor(attacker: Player, defender: Player): number {
  // With 80 points more, the defender is worth 20 + 80 / 8 = 30. From 320 more on, it stays at 60,
  // and from 80 fewer on, at 10.
  const ahead = scoreOf(defender) - scoreOf(attacker);
  const points = Math.round(stake.usual + ahead / stake.per);
  return Math.min(Math.max(points, stake.least), stake.most);
}

answer(code.CHALLENGE_DEFENDER_C, (player, { DefPlayerId = 0 }) => {
  const defender =
    opponentsOf(player).find(({ info }) => info.PlayerId === DefPlayerId) ?? refuse(ReturnCode.failed);
  const own = sideOfPlayer(player, lineupFor(player, JINGJI));
  // Refuses before `pay`, so a player without access or without heroes in the lineup loses neither
  // a ticket nor a free challenge.
  if (!mayFight(player) || !own.combatants.length) refuse(ReturnCode.failed);
  pay(player);
  todayOf(player).challenges++;
  roundOf(player).challenges++;
  did(player, "arenaFights");
  const enemies = sideOfPlayer(defender, lineupFor(defender, JINGJI_DEFENSE));
  const { isWon, battleInfo } = fight(player, JINGJI, enemies, prize, { own });
  const won = isWon ? pointsFor(player, defender) : 0;
  // No score falls below 0 here. If 30 points are won against a defender who has 12, the attacker
  // gets 30 and the defender loses 12. Both numbers must be computed before `addScore` changes the
  // scores.
  const lost = Math.min(won, scoreOf(defender));
  if (isWon) {
    addScore(player, won);
    addScore(defender, -lost);
    did(player, "arenaWins");
    // After a defeat the same opponents stay, so the player can try again.
    lookForOthers(player);
  }
  noteFight(player, defender, isWon, won);
  tellStanding(defender);
  const all = ladder();
  return {
    ChallengeResult: Number(isWon),
    battleInfo,
    Self: placed(all, player),
    Defender: placed(all, defender),
    attackScore: scoreOf(player),
    defScore: scoreOf(defender),
    addScore: won,
    deScore: lost,
  };
});

// Boxes

const boxesOfRound = new Boxes(4);

answer(code.GET_ARENA_NUM_AWARD_C, (player, { awardId }) => {
  const { challenges, boxes } = roundOf(player);
  const box = boxesOfRound.rows.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  if (boxes.has(awardId)) refuse(ReturnCode.alreadyTaken);
  if (challenges < Number(box.params)) refuse(ReturnCode.notYet);
  // The box must be marked before `tellStanding`, which sends the ids of the taken boxes.
  boxes.add(awardId);
  show(player, give(player, box.awards));
  tellStanding(player);
});

atEndOf(endOfRound, (player) => {
  const { challenges, boxes } = roundOf(player);
  sendLeft(player, "竞技场", boxesOfRound.left(challenges, [...boxes]));
});
