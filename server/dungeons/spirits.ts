/*
 * Lets players attack a monster side that depends on the server's day, and turns the life it lost
 * into ranked damage. Each player holds a number of attacks that is brought up to date whenever it
 * is read, so no timer is needed for the count itself. Timers exist to tell online players about a
 * new attack, and each one sets up the next. A challenge checks access and attacks, fights, spends
 * the attack, notes the damage and then builds the answer.
 */
import { heroicBattle } from "#assets/tables/heroicBattle.ts";
import { heroicRules as rules } from "#assets/tables/heroicConfig.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { hoursOf } from "#dungeons/spirits/hours.ts";
import { Const_proto, HeroicBoss_proto, HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { fight } from "#server/battle/battles.ts";
import type { Side } from "#server/battle/Fight.ts";
import { addTraining, sideOfMonsters, withStrength } from "#server/battle/sides.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { isHere } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { contentsOf, give } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { opened } from "#server/services/player.ts";
import { noteAttack } from "./spiritsRanking.ts";

/** The battlefield of the hero spirits. All players attack the spirit of the day, which can't die. */

const { HEROIC_BOSS_DATA_C, HEROIC_BOSS_CHALLENGE_C } = HP_proto.code;
const { START, CLOSE, LOCK } = HeroicBoss_proto.HeroicBossStatus;
const { YING_LING_ZHAN_CHANG } = FightTypeEnum;

const endlessLife = 999_999_999_999;

export const todaysHours = () => hoursOf(now(), opened, rules);

/**
 * The opening second counts as open, the closing second doesn't.
 */
export function isOpenNow(): boolean {
  const { begin, end } = todaysHours();
  return begin <= now() && now() < end;
}

// The spirit of the day

/** Over time, each spirit gets every weakness. */
function spiritOfDay() {
  const today = Math.floor((now() - opened) / day);
  const { race: camps, occupation: jobs } = rules;
  const camp = today % camps.length;
  // The quotient shifts the pairing after each round of camps. With four camps and four jobs, day
  // 5 gives camp 1 and job (5 + 1) % 4 = 2; without it, camp and job would stay in step. Both
  // results are indexes from 0.
  const job = (today + Math.floor(today / camps.length)) % jobs.length;
  return { ...heroicBattle.rows[today % heroicBattle.rows.length]!, camp, job };
}

const sideOfSpirit = (): Side =>
  withStrength(sideOfMonsters(spiritOfDay().monster), () => ({ hp: endlessLife }));

/** The last weakness is against two camps. */
const campOfWeakness = (camp: number) => Math.min(camp, rules.race.length) - 1;
/** In thousandths: the additional damage of heroes with the right camp, and with the right job. */
const advantage = 300;

addTraining((_player, { DefId }, fightType) => {
  if (fightType !== YING_LING_ZHAN_CHANG) return [];
  const { camp, job } = spiritOfDay();
  const hero = getConfigByDefId(DefId)!;
  // The hero's camp and job count from 1, those of the day from 0. Two hits give 600 thousandths,
  // one gives 300.
  const hits = [campOfWeakness(hero.camp) === camp, hero.type - 1 === job].filter(Boolean).length;
  return [{ attrType: 217, attrAbs: 2, attrValue: advantage * hits }];
});

// Attacks

const attacksOf = perPlayer(() => ({ times: rules.beginTimes, resotretime: now() + rules.recoveryCd }));

/** The player's present number of attacks. */
function recovered(player: Player) {
  const attacks = attacksOf(player);
  // The next time moves on from the old one, not from now, so that part of a waiting period isn't
  // lost. With a period of 100, a next time of 1000 and a clock at 1250, three attacks are added
  // and the next is due at 1300.
  while (attacks.times < rules.maxTimes && attacks.resotretime <= now()) {
    attacks.times++;
    attacks.resotretime += rules.recoveryCd;
  }
  return attacks;
}

export const attacksLeft = (player: Player) => recovered(player).times;

/**
 * Players with a pending timer. It keeps repeated calls and new logins from starting a second one.
 */
const waiting = new Set<Player>();

/** Sends each new attack to an online player. */
function awaitNext(player: Player): void {
  const { times, resotretime } = recovered(player);
  if (times >= rules.maxTimes || waiting.has(player) || !isHere(player)) return;
  waiting.add(player);
  at(resotretime, () => {
    // Must come before tellAttacks, which calls awaitNext again: a player still in the set would
    // get no further timer.
    waiting.delete(player);
    if (isHere(player)) tellAttacks(player);
  });
}

function tellAttacks(player: Player): void {
  const attacks = (player.json.heroicInfo = recovered(player));
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_HEROIC_DATA, JSON.stringify(attacks));
  awaitNext(player);
}

onEnter((player) => void (player.json.heroicInfo = recovered(player)), Moment.server);
onEnter(awaitNext, Moment.end);

function spendAttack(player: Player): void {
  const attacks = recovered(player);
  // At the full number, recovery stands still and the stored time may be long past. Without a
  // fresh start, the spent attack would come back at once. Below the full number, the running wait
  // goes on.
  if (attacks.times >= rules.maxTimes) attacks.resotretime = now() + rules.recoveryCd;
  attacks.times--;
  tellAttacks(player);
}

function recordOf(player: Player) {
  const { id, camp, job } = spiritOfDay();
  return {
    remainTimes: attacksLeft(player),
    maxTimes: rules.maxTimes,
    battleId: id,
    race: rules.race[camp]!,
    occupation: rules.occupation[job]!,
  };
}

export const mayEnter = (player: Player) => isOpen(player, ModuleId.COPY_YINGLING);

inform(HEROIC_BOSS_DATA_C, (player) =>
  mayEnter(player)
    ? { status: isOpenNow() ? START : CLOSE, playerInfo: recordOf(player) }
    : { status: LOCK, playerInfo: null },
);

answer(HEROIC_BOSS_CHALLENGE_C, (player) => {
  if (!mayEnter(player) || !isOpenNow()) refuse(ReturnCode.notYet);
  if (!attacksLeft(player)) refuse(ReturnCode.noMoreToday);
  const { report, left, battleInfo } = fight(player, YING_LING_ZHAN_CHANG, sideOfSpirit(), undefined, {
    alwaysWon: true,
  });
  // Adds up the life that each unit of the second side has lost. A single unit left with
  // 999,999,998,999 means 1,000 damage.
  const damage = Object.values(left[1]).reduce((sum, life) => sum + endlessLife - life, 0);
  // Spent after the fight, so an error there costs nothing, but before recordOf, so the answer
  // shows the reduced number.
  spendAttack(player);
  noteAttack(player, damage, report);
  return {
    battleInfo,
    rewardInfo: { ShowItems: give(player, contentsOf(rules.rewardDrop)) },
    playerInfo: recordOf(player),
    bossInfo: {
      bossId: spiritOfDay().id,
      damage: Uint64.Create(damage),
      maxHp: Uint64.Create(endlessLife),
    },
  };
});
