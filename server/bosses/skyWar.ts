/*
 * Drives the war as a state machine over module variables that the whole server shares: fsm,
 * endOfState, index, hp and rolls. Timers from plan call beginWar and endWar, and in between
 * turnTo makes the changes of state. Attacks by players, by substitutes and by the town all end in
 * hit, which lowers hp and then either starts a dice roll, lets the boss fall or just tells the
 * world the new state. Leaving ROLL pays the dice winners, and rewardDamage pays for a boss while
 * index still points to it, so index may change only afterwards.
 */
import { skyWar } from "#assets/tables/skyWar.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { COPY_EVENT, COPY_FSM, COPY_OPT, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfIds, storedLineup } from "#server/battle/sides.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { type Guild, guildOf } from "#server/guild/guilds.ts";
import { inhabitants, onSettled } from "#server/inhabitants/inhabitants.ts";
import { constant } from "#server/services/constants.ts";
import { contentsOf, give, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { onChange } from "#server/services/money.ts";
import { salutation, sendMail } from "#server/social/mail.ts";
import { giveTitle, takeTitle } from "#server/social/userInfo.ts";
import { did } from "#server/tasks/deeds.ts";
import { bossSide, guessedHurt, lostIn } from "./bossSide.ts";
import { appearanceOf, SharedCopy } from "./SharedCopy.ts";
import {
  guildLines,
  guildScores,
  playerLines,
  playerRanking,
  rollRanking,
  sumOf,
  warriorOf,
  warriors,
} from "./skyWarriors.ts";

/** The sky war. Each evening the guilds fight eight bosses one after the other, in a world that all players share. */

const { SKY_WAR, HOOK_BATTLE } = FightTypeEnum;
const { READY, PRE_BATTLE, BATTLE, ROLL, END } = COPY_FSM;
const { EVENT_AOI_UPDATE, EVENT_GIFT, EVENT_KICKOUT, EVENT_ROLL_RANK } = COPY_EVENT;
const { SKY } = COPY_OPT;
const { UPDATE_APPEARANCE_DATA } = Const_proto.UpdatePlayerAttrType;
/**
 * Start of a price text; the amount follows after an underscore.
 */
const bars = `10000_${MoneyType.DIADOM}`;
const record = 8;
const strength = { level: 200, share: 0.1 };

/**
 * Both are seconds after midnight, as plan and beginBattle add them to the start of a day.
 */
const [opening, closing] = constant<[number, number]>(190_116);
const pause = constant(190_117);
const rollTime = constant(190_119);
/** Percentages of a boss's life, starting with the highest. */
const rollsAt = [...constant<readonly number[]>(190_102)].sort((a, b) => b - a);
const coolDown = constant(190_111);
const coolDownPrices = constant<readonly number[]>(190_112);
const [cheers, cheerDrop] = constant<[number, number]>(190_113);
const cup = constant<[number, number]>(190_114);
const [, offlineLevel] = constant<[number, number]>(190_101);
const rollDrop = constant(190_103);
const [leaderTitle, memberTitle] = constant<[number, number]>(190_118);
/**
 * The drop at position 0 is for the first place, and the length decides how many places get a
 * mail.
 */
const firstPlaces = constant<readonly number[]>(190_106);

interface Slayer {
  sid: number;
  unionName: string;
}

let fsm = READY;
/**
 * A point in time, not a duration. copyInfo turns it into the seconds that are left.
 */
let endOfState = 0;
/**
 * Counts from 1 during the war and is 0 outside it, when rowOf has no row to give.
 */
let index = 0;
let hp = 0;
/**
 * The marks that the present boss has not reached yet, highest first.
 */
let rolls: number[] = [];
/**
 * Keyed by the boss's index. It stays readable after the war, until the next one begins.
 */
let bossKillLegion: Record<number, Slayer> = {};
let best: (Slayer & { leaderName: string; flag: number }) | null = null;

const rowOf = (boss: number) => skyWar.rows[boss - 1]!;

// The world

const copyInfo = () => ({ fsm, index, hp, bossKillLegion, fsmLeftTime: Math.max(0, endOfState - now()) });

/**
 * Connects the shared world to this war: who may enter, what everybody sees, what only the player
 * sees, and which operations a client can ask for.
 */
const world = new SharedCopy(COPY_TYPE.SKY_WAR, {
  admit(player) {
    if (!isOpen(player, ModuleId.CROSS_BOSS) || !isRunning()) refuse(ReturnCode.notYet);
  },
  entered() {
    // When a player enters, the people of the town must act soon, and not only at their next planned time.
    if (world.isWatched && nextDeed > now() + townPause) planTown(townPause);
  },
  copyInfo,
  ownInfo(player) {
    const { nextAttackTime, clearCount, _666 } = warriorOf(player);
    return { nextAttackTime, clearCount, _666 };
  },
  lookOf(player) {
    const { name, level, head, combat } = player.info;
    return {
      m_nServerID: 1,
      m_strNickname: name,
      m_nLevel: level,
      m_nHead: head,
      m_strUnionName: guildOf(player)?.name ?? "",
      m_nBattlePower: Number(combat),
      m_nAppearance: appearanceOf(player),
      m_nTitle: player.json.titleInfo?.current_title ?? 0,
    };
  },
  operations: {
    [SKY.ROLL]: rollDice,
    [SKY.QUERY_PLAYER_DAMAGE_RANK]: playerLines,
    [SKY.QUERY_LEGION_DAMAGE_RANK]: guildLines,
    // The count of earlier clearings picks the price, so it rises only after the payment. Beyond
    // the end of the list the last price holds: with three prices, the fifth clearing costs the
    // third one. Without a running cool-down the request is refused, so nobody pays for nothing.
    [SKY.CLEAR_ATTACK_CD](player) {
      const warrior = warriorOf(player);
      if (warrior.nextAttackTime <= now()) refuse(ReturnCode.failed);
      take(player, `${bars}_${coolDownPrices[warrior.clearCount] ?? coolDownPrices.at(-1)!}`);
      warrior.clearCount++;
      warrior.nextAttackTime = 0;
      world.tellOwn(player);
    },
    // Costs nothing, but is limited for each evening, because beginWar throws away the counts.
    [SKY.SUPER_666](player, target) {
      needThere(target);
      if (warriorOf(player)._666 >= cheers) refuse(ReturnCode.noMoreToday);
      warriorOf(player)._666++;
      present(player, target, 1, cheerDrop);
      world.tellOwn(player);
    },
    [SKY.CUP]: (player, target) => buyPresent(player, target, 2, cup),
    [SKY.ROCKET]: (player, target) => buyPresent(player, target, 3, constant(190_115)),
  },
});

/**
 * Relies on the numeric order of the states: those of a running war lie between READY and END.
 */
const isRunning = () => fsm > READY && fsm < END;

function needThere(target: number): void {
  if (!world.players.has(playerOf(target))) refuse(ReturnCode.hasLeft);
}

/** The giver of a gift also gets something. */
function present(player: Player, target: number, gift: number, drop: number): void {
  world.tell(EVENT_GIFT, { from: player.info.PlayerId, to: target, gift });
  give(player, contentsOf(drop));
}

function buyPresent(player: Player, target: number, gift: number, [price, drop]: [number, number]): void {
  // The receiver is checked before the payment, so a gift to someone who has left costs nothing.
  needThere(target);
  take(player, `${bars}_${price}`);
  present(player, target, gift, drop);
}

onChange(UPDATE_APPEARANCE_DATA, (player) => {
  const change = { m_nPlayerID: player.info.PlayerId, m_nAppearance: appearanceOf(player) };
  if (world.players.has(player)) world.tell(EVENT_AOI_UPDATE, change);
});

// While best is still null, spreading it adds nothing, and the reply has just the fallen bosses
// and the index.
inform(NetConst.GW_CLIENT_VAR_INFO, (_player, { m_nType }) => ({
  jsonData: m_nType === record ? { bossKillLegion, index, ...best } : null,
}));

// Fights

answer(NetConst.GW_CLIENT_SKY_BATTLE, (player, { upCardIndexArr }) => {
  // Attacks go on during a dice roll, so a boss can also fall in the middle of one.
  if (!world.players.has(player) || (fsm !== BATTLE && fsm !== ROLL)) refuse(ReturnCode.notYet);
  notBefore(warriorOf(player).nextAttackTime);
  return { jsonReport: attack(player, upCardIndexArr), jsonDrop: {} };
});

/**
 * The fight starts from the boss's shared hp, and the damage is the difference to what the fight
 * leaves. Nothing here waits, so no other request can change hp between the two. The call to hit
 * comes late because it may move the war on to another state.
 */
function attack(player: Player, ids: readonly string[]): BattleReport {
  const { monsterGroup, hp: whole } = rowOf(index);
  const own = sideOfIds(player, ids, SKY_WAR);
  const enemies = bossSide(monsterGroup, { ...strength, hp, whole });
  const { report, left } = fight(player, SKY_WAR, enemies, undefined, { own, alwaysWon: true });
  const hurt = lostIn(hp, left[1]);
  warriorOf(player).nextAttackTime = now() + coolDown;
  world.tellOwn(player);
  did(player, "skyWars");
  hit(player, hurt);
  return report;
}

/**
 * Books the damage and decides what follows. With a mark of 50 and a boss of 1000 hp, the roll
 * starts once hp is 500 or less. One hit uses up one mark at most: a blow from 80% to 20% past
 * marks at 70 and 30 starts the first roll, and the next hit after it starts the second. Hits
 * during a roll leave the marks alone.
 */
function hit(player: Player, hurt: number): void {
  const warrior = warriorOf(player);
  warrior.damage += hurt;
  warrior.damageToBoss += hurt;
  hp -= hurt;
  if (hp <= 0) return fall(player);
  const next = rolls[0];
  if (fsm === BATTLE && next !== undefined && hp <= (next / 100) * rowOf(index).hp) {
    rolls.shift();
    // The player who has beaten the boss sees the dice after the fight, not below it.
    if (player.session) player.session.afterReply(beginRoll);
    else beginRoll();
  } else world.tellCopy();
}

/** Changes to a state. After some seconds, the next one follows. */
function turnTo(state: COPY_FSM, seconds: number, follow?: () => void): void {
  // The dice are settled on every way out of ROLL, also when the boss falls or the evening ends
  // before the roll is over.
  if (fsm === ROLL) endRoll();
  fsm = state;
  endOfState = now() + seconds;
  world.tellCopy();
  const end = endOfState;
  // The timer acts only if this very state still lasts. If a boss falls during a roll, the roll's
  // timer later finds another state or another end and does nothing.
  if (follow) at(end, () => fsm === state && endOfState === end && follow());
}

function fall(player: Player): void {
  // The kill belongs to the guild of the last attacker. If that player has none, the guild with
  // the most damage gets it, and if there is no such guild, the boss has no entry.
  const guild = guildOf(player) ?? guildScores()[0]?.[0];
  if (guild) bossKillLegion[index] = { sid: 1, unionName: guild.name };
  rewardDamage("倒下了，您出了不少力。");
  // After the last boss there is no pause, as nextBoss would find no further row.
  if (index === skyWar.rows.length) return endWar();
  turnTo(PRE_BATTLE, pause, nextBoss);
}

/**
 * Each player gets the last tier whose lower bound is below the damage. With bounds of 0, 1000 and
 * 5000, a damage of 3000 gets the second tier, but exactly 1000 still gets the first. The damage
 * is then set to 0, so when endWar calls this again after the last boss has fallen, nothing is
 * paid twice.
 */
function rewardDamage(outcome: string): void {
  const tiers = Object.values(rowOf(index).scoreAndDrop);
  for (const [player, warrior] of warriors) {
    const tier = tiers.findLast(([[from]]) => warrior.damageToBoss > from);
    if (tier) reward(player, `第${index}位首领${outcome}`, tier[1]);
    warrior.damageToBoss = 0;
  }
}

function nextBoss(): void {
  index++;
  hp = rowOf(index).hp;
  // A copy, because hit removes marks from the list and the next boss needs all of them again.
  rolls = [...rollsAt];
  beginBattle();
}

/**
 * The fight may last until closing time. No next state is given, because the timer in plan ends
 * the war.
 */
const beginBattle = () => turnTo(BATTLE, midnight(now()) + closing - now());

function reward(player: Player, text: string, drops: readonly number[]): void {
  // The mail takes its goods as one text, such as 10000_1001_5 for five of an item, with commas
  // between them.
  const goods = drops
    .flatMap(contentsOf)
    .map(({ type, itemID, count }) => [type, itemID, count].join("_"))
    .join();
  sendMail(player, {
    title: "天空之战",
    text: `${salutation(player)}${text}\n奖励随信送到。`,
    goods,
  });
}

// Dice

/** A second roll gives the same result. */
function rollDice(player: Player): number[] {
  if (fsm !== ROLL) refuse(ReturnCode.notYet);
  const warrior = warriorOf(player);
  warrior.faces ??= Array.from({ length: 5 }, () => 1 + Math.floor(6 * Math.random()));
  world.tell(EVENT_ROLL_RANK, rollRanking());
  return warrior.faces;
}

function beginRoll(): void {
  // The state must be ROLL before the dice of the town are planned, since rollDice refuses in
  // other states. With a rollTime of 20, a townsman rolls after 1 to 19 seconds, and not at all if
  // the roll has ended early.
  turnTo(ROLL, rollTime, beginBattle);
  for (const townsman of townsmen)
    if (Math.random() < 0.4)
      at(now() + 1 + Math.floor((rollTime - 1) * Math.random()), () => fsm === ROLL && rollDice(townsman));
}

/** The highest sum wins. */
function endRoll(): void {
  // The 0 covers a roll without any dice. Players with equal highest sums all win, and clearing
  // the faces lets everyone roll again next time.
  const highest = Math.max(0, ...rollRanking().map(({ score }) => score));
  for (const [player, warrior] of warriors) {
    if (warrior.faces && sumOf(warrior.faces) === highest)
      reward(player, `五枚骰子掷出${highest}点，没人比您更大！`, [rollDrop]);
    warrior.faces = null;
  }
}

// Evenings

function beginWar(): void {
  warriors.clear();
  bossKillLegion = {};
  index = 0;
  callTown();
  // Sets the first boss and starts the battle, so the town enters a war that is already running.
  nextBoss();
  for (const townsman of townsmen) world.enter(townsman);
}

function endWar(): void {
  rewardDamage("逃过了今晚，您的伤害照样算数。");
  const [first] = guildScores();
  // If no guild has done damage, the best guild and its titles stay as they were.
  if (first) {
    const [{ name: unionName, flag, leader }] = first;
    best = { sid: 1, unionName, flag, leaderName: leader.info.name };
    wearTitles(first[0]);
  }
  for (const [place, player] of playerRanking().slice(0, firstPlaces.length).entries())
    reward(player, `今晚您的伤害排在第${place + 1}名。`, [firstPlaces[place]!]);
  // Must follow rewardDamage, which still needs the row of the boss.
  index = 0;
  // END lasts until midnight, then READY counts down to the opening. The timer in plan starts the
  // next war.
  turnTo(END, midnight(now()) + day - now(), () => turnTo(READY, opening));
  world.tell(EVENT_KICKOUT, {});
  // Goes through a copy, so players can leave the world during the loop.
  for (const player of Array.from(world.players)) world.leave(player);
}

/** The players with the title of the best guild, until another guild is better. */
let titled = new Map<Player, number>();
/**
 * Compares the old titles with the new ones and touches only the differences. If the leader
 * changes within the same guild, two players swap titles and the other members keep theirs.
 */
function wearTitles(guild: Guild): void {
  const before = titled;
  titled = new Map([...guild.members].map((one) => [one, one === guild.leader ? leaderTitle : memberTitle]));
  for (const [player, title] of before) if (titled.get(player) !== title) takeTitle(player, title);
  for (const [player, title] of titled) if (before.get(player) !== title) giveTitle(player, title);
}

function plan(begin: number): void {
  at(begin, () => {
    beginWar();
    plan(begin + day);
  });
  // Taking opening away from begin gives midnight. If all bosses have already fallen, the war is
  // no longer running and does not end twice.
  at(begin - opening + closing, () => isRunning() && endWar());
}

const today = midnight(now());
// After closing time, the next war is tomorrow's. The value also serves as the end of the first
// READY state.
endOfState = today + opening + (now() < today + closing ? 0 : day);
// If the server starts during the evening, the war starts at once.
onSettled(() => plan(endOfState));

// The people of the town

const townSize = 50;
const townPause = 3;
const cupChance = 0.1;
let townsmen: Player[] = [];

function callTown(): void {
  const able = inhabitants().filter((one) => isOpen(one, ModuleId.CROSS_BOSS) && guildOf(one));
  // Picks a random run of neighbours from the list. Of 80 able inhabitants, it starts at one of
  // the first 30 and takes 50; if there are 50 or fewer, it takes them all.
  const from = Math.floor(Math.random() * Math.max(1, able.length - townSize));
  townsmen = able.slice(from, from + townSize);
  planTown(townPause);
}

let nextDeed = 0;
function planTown(pause: number): void {
  // nextDeed also marks the valid timer. A newer plan changes it, so an older timer no longer
  // matches and does nothing.
  const time = (nextDeed = now() + pause);
  at(time, () => time === nextDeed && townFights());
}

/** If nobody is watching, many of them attack at once. */
const unseen = { pause: 240, attacks: 30 };

/** Lets the heroes of players fight who have chosen this for their absence. */
const substitutes = new Map<Player, readonly string[]>();

answer(NetConst.GW_CLIENT_SET_COPY_OFFLINE, (player, { nCopyID, upCardIndexArr: ids }) => {
  if (nCopyID !== COPY_TYPE.SKY_WAR) refuse(ReturnCode.failed);
  // An empty lineup ends the substitution. This comes before the VIP check, so it works at any
  // level.
  if (!ids.length) return void substitutes.delete(player);
  if (player.info.VipLevel < offlineLevel || !sideOfIds(player, ids, SKY_WAR).combatants.length)
    refuse(ReturnCode.notYet);
  substitutes.set(player, ids);
});

/** One after the other attacks, until the evening is over. */
function townFights(): void {
  if (!isRunning()) return;
  // The next deed is planned before the state is checked, so the town goes on after a roll or a
  // pause between bosses. It stops only when the war is over.
  planTown(world.isWatched ? townPause : unseen.pause);
  if (fsm !== BATTLE) return;
  const away = [...substitutes.keys()].filter(({ session }) => !session);
  const fighters = [...away, ...townsmen];
  // Absent players come first in the list, so the limit cuts off townsmen before them. Cool-downs
  // don't count here.
  if (!world.isWatched) return fighters.slice(0, unseen.attacks).forEach(attackUnseen);
  const one = anyOf(fighters.filter((fighter) => warriorOf(fighter).nextAttackTime <= now()));
  if (one) attack(one, substitutes.get(one) ?? storedLineup(one, HOOK_BATTLE));
  if (Math.random() < cupChance) honour();
}

/**
 * For an empty list the position is 0, and the result is undefined.
 */
const anyOf = <One>(all: readonly One[]): One | undefined => all[Math.floor(Math.random() * all.length)];

/** Someone from the town gives a cup to a player in the world. */
function honour(): void {
  const giver = anyOf(townsmen);
  const receiver = anyOf([...world.players].filter((player) => player !== giver));
  if (giver && receiver) present(giver, receiver.info.PlayerId, 2, cup[1]);
}

function attackUnseen(townsman: Player): void {
  // An earlier attack of the same round may have started a roll or felled the boss, so each one
  // checks the state. The damage is capped at hp, so nobody is credited with more than the boss
  // had left.
  if (fsm === BATTLE) hit(townsman, Math.min(hp, guessedHurt(townsman)));
}
