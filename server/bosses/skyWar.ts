import { skyWar } from "#assets/tables/skyWar.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { COPY_EVENT, COPY_FSM, COPY_OPT, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfIds, storedLineup } from "#server/battle/sides.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { act, playerOf } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { type Guild, guildOf } from "#server/guild/guilds.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { constant } from "#server/services/constants.ts";
import { contentsOf, give, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { sendMail } from "#server/social/mail.ts";
import { giveTitle, takeTitle } from "#server/social/userInfo.ts";
import { bossSide, guessedHurt, lostIn } from "./bossSide.ts";
import { appearanceOf, SharedCopy } from "./SharedCopy.ts";

/** The sky war: each evening the guilds fight eight bosses, one after the other, in a world that all of them are in. */

const { SKY_WAR, HOOK_BATTLE } = FightTypeEnum;
const { READY, PRE_BATTLE, BATTLE, ROLL, END } = COPY_FSM;
const { EVENT_GIFT, EVENT_KICKOUT, EVENT_ROLL_RANK } = COPY_EVENT;
const { SKY } = COPY_OPT;
const bars = `10000_${MoneyType.DIADOM}`;
const record = 8;
const strength = { level: 200, share: 0.1 };

const [opening, closing] = constant<[number, number]>(190_116);
const pause = constant(190_117);
const rollTime = constant(190_119);
/** Percents of a boss's life, the highest first. */
const rollsAt = [...constant<readonly number[]>(190_102)].sort((a, b) => b - a);
const coolDown = constant(190_111);
const coolDownPrices = constant<readonly number[]>(190_112);
const [cheers, cheerDrop] = constant<[number, number]>(190_113);
const rollDrop = constant(190_103);
const [leaderTitle, memberTitle] = constant<[number, number]>(190_118);
const firstPlaces = constant<readonly number[]>(190_106);

/** What a player has done this evening. */
class Warrior {
  nextAttackTime = 0;
  clearCount = 0;
  _666 = 0;
  damage = 0;
  /** To the present boss. */
  damageToBoss = 0;
  faces: number[] | null = null;
}

interface Slayer {
  sid: number;
  unionName: string;
}

let fsm = READY;
let endOfState = 0;
let index = 0;
let hp = 0;
let rolls: number[] = [];
let warriors = new Map<Player, Warrior>();
let bossKillLegion: Record<number, Slayer> = {};
let best: (Slayer & { leaderName: string; flag: number }) | null = null;

const rowOf = (boss: number) => skyWar.rows[boss - 1]!;

function warriorOf(player: Player): Warrior {
  let warrior = warriors.get(player);
  if (!warrior) warriors.set(player, (warrior = new Warrior()));
  return warrior;
}

// The world

const copyInfo = () => ({ fsm, index, hp, bossKillLegion, fsmLeftTime: Math.max(0, endOfState - now()) });

const world = new SharedCopy(COPY_TYPE.SKY_WAR, {
  admit(player) {
    if (!isOpen(player, ModuleId.CROSS_BOSS) || !isRunning()) refuse(ReturnCode.notYet);
  },
  copyInfo,
  ownInfo(player) {
    const { nextAttackTime, clearCount, _666 } = warriorOf(player);
    return { nextAttackTime, clearCount, _666 };
  },
  lookOf(player) {
    const { name, level, head, combat } = player.info;
    return {
      ...{ m_nServerID: 1, m_strNickname: name, m_nLevel: level, m_nHead: head },
      ...{ m_strUnionName: guildOf(player)?.name ?? "", m_nBattlePower: Number(combat) },
      ...{ m_nAppearance: appearanceOf(player), m_nTitle: player.json.titleInfo?.current_title ?? 0 },
    };
  },
  operations: {
    [SKY.ROLL]: rollDice,
    [SKY.QUERY_PLAYER_DAMAGE_RANK]: (player) => [
      ...playerRanking().slice(0, shown).map(lineOf),
      lineOf(player),
    ],
    [SKY.QUERY_LEGION_DAMAGE_RANK]: guildRanking,
    [SKY.CLEAR_ATTACK_CD](player) {
      const warrior = warriorOf(player);
      if (warrior.nextAttackTime <= now()) refuse(ReturnCode.failed);
      take(player, `${bars}_${coolDownPrices[warrior.clearCount] ?? coolDownPrices.at(-1)!}`);
      warrior.clearCount++;
      warrior.nextAttackTime = 0;
      world.tellOwn(player);
    },
    [SKY.SUPER_666](player, target) {
      if (warriorOf(player)._666 >= cheers) refuse(ReturnCode.noMoreToday);
      warriorOf(player)._666++;
      present(player, target, 1, cheerDrop);
      world.tellOwn(player);
    },
    [SKY.CUP]: (player, target) => buyPresent(player, target, 2, constant(190_114)),
    [SKY.ROCKET]: (player, target) => buyPresent(player, target, 3, constant(190_115)),
  },
});

const isRunning = () => fsm > READY && fsm < END;

/** Whoever makes somebody a present gets something himself. */
function present(player: Player, target: number, gift: number, drop: number): void {
  world.tell(EVENT_GIFT, { from: player.info.PlayerId, to: target, gift });
  give(player, contentsOf(drop));
}

function buyPresent(player: Player, target: number, gift: number, [price, drop]: [number, number]): void {
  if (!world.players.has(playerOf(target))) refuse(ReturnCode.hasLeft);
  take(player, `${bars}_${price}`);
  present(player, target, gift, drop);
}

// Rankings

const shown = 50;

const lineOf = (player: Player) => ({
  ...{ sid: 1, nickname: player.info.name, score: warriors.get(player)?.damage ?? 0 },
  appearance: appearanceOf(player),
});

function playerRanking(): Player[] {
  const fighters = [...warriors].filter(([, { damage }]) => damage > 0);
  return fighters.sort((a, b) => b[1].damage - a[1].damage).map(([player]) => player);
}

/** The guilds by the damage of all their members. */
function guildScores(): [guild: Guild, score: number][] {
  const scores = new Map<Guild, number>();
  for (const [player, { damage }] of warriors) {
    const guild = guildOf(player);
    if (guild && damage) scores.set(guild, (scores.get(guild) ?? 0) + damage);
  }
  return [...scores].sort((a, b) => b[1] - a[1]);
}

function guildRanking(player: Player): object[] {
  const scores = guildScores();
  const row = (guild: Guild | undefined, place: number) => ({
    ...{ rank: place + 1, unionName: guild?.name ?? "", unionLevel: guild?.level ?? 0 },
    ...{ unionFlag: guild?.flag ?? 1, score: scores[place]?.[1] ?? 0 },
  });
  const own = guildOf(player);
  const rows = scores.map(([guild], place) => row(guild, place));
  return [
    ...rows.slice(0, shown),
    row(
      own,
      scores.findIndex(([guild]) => guild === own),
    ),
  ];
}

answer(NetConst.GW_CLIENT_VAR_INFO, (_player, { m_nType }) => ({
  jsonData: m_nType === record ? { bossKillLegion, index, ...best } : null,
}));

// Fights

answer(NetConst.GW_CLIENT_SKY_BATTLE, (player, { upCardIndexArr }) => {
  const warrior = warriorOf(player);
  if (!world.players.has(player) || (fsm !== BATTLE && fsm !== ROLL)) refuse(ReturnCode.notYet);
  if (warrior.nextAttackTime > now()) refuse(ReturnCode.notYet);
  const { monsterGroup, hp: whole } = rowOf(index);
  const own = sideOfIds(player, upCardIndexArr, SKY_WAR);
  const enemies = bossSide(monsterGroup, { ...strength, hp, whole });
  const { report, left } = fight(player, SKY_WAR, enemies, undefined, { own, alwaysWon: true });
  const hurt = lostIn(hp, left[1]);
  warrior.nextAttackTime = now() + coolDown;
  world.tellOwn(player);
  hit(player, hurt);
  return { jsonReport: report, jsonDrop: {} };
});

function hit(player: Player, hurt: number): void {
  const warrior = warriorOf(player);
  warrior.damage += hurt;
  warrior.damageToBoss += hurt;
  hp -= hurt;
  if (hp <= 0) return fall(player);
  const next = rolls[0];
  if (fsm === BATTLE && next !== undefined && hp <= (next / 100) * rowOf(index).hp) {
    rolls.shift();
    turnTo(ROLL, rollTime, endRoll);
  } else world.tellCopy();
}

/** Goes to a state, and to what follows it after some seconds. */
function turnTo(state: COPY_FSM, seconds: number, follow?: () => void): void {
  fsm = state;
  endOfState = now() + seconds;
  world.tellCopy();
  const end = endOfState;
  if (follow) at(end, () => fsm === state && endOfState === end && follow());
}

function fall(player: Player): void {
  const guild = guildOf(player);
  if (guild) bossKillLegion[index] = { sid: 1, unionName: guild.name };
  const tiers = Object.values(rowOf(index).scoreAndDrop);
  for (const [one, warrior] of warriors) {
    const tier = tiers.findLast(([[from]]) => warrior.damageToBoss > from);
    if (tier) reward(one, `第${index}位首领倒下了，您出了不少力。`, tier[1]);
    warrior.damageToBoss = 0;
  }
  if (index === skyWar.rows.length) return endWar();
  turnTo(PRE_BATTLE, pause, nextBoss);
}

function nextBoss(): void {
  index++;
  hp = rowOf(index).hp;
  rolls = [...rollsAt];
  turnTo(BATTLE, midnight(now()) + closing - now());
}

function reward(player: Player, text: string, drops: readonly number[]): void {
  const goods = drops
    .flatMap(contentsOf)
    .map(({ type, itemID, count }) => [type, itemID, count].join("_"))
    .join();
  sendMail(player, {
    title: "天空之战",
    text: `${player.info.name}城主：\n\n${text}\n奖励随信送到。`,
    goods,
  });
}

// Dice

const sumOf = (faces: readonly number[]) => faces.reduce((sum, face) => sum + face, 0);

/** Whoever rolls twice gets the same. */
function rollDice(player: Player): number[] {
  if (fsm !== ROLL) refuse(ReturnCode.notYet);
  const warrior = warriorOf(player);
  warrior.faces ??= Array.from({ length: 5 }, () => 1 + Math.floor(6 * Math.random()));
  world.tell(EVENT_ROLL_RANK, rollRanking());
  return warrior.faces;
}

const rollRanking = () =>
  [...warriors]
    .flatMap(([{ info }, { faces }]) => (faces ? [{ sid: 1, nickname: info.name, score: sumOf(faces) }] : []))
    .sort((a, b) => b.score - a.score)
    .slice(0, shown);

function endRoll(): void {
  for (const townsman of townsmen) if (Math.random() < 0.4) rollDice(townsman);
  const highest = Math.max(0, ...rollRanking().map(({ score }) => score));
  for (const [player, warrior] of warriors) {
    if (warrior.faces && sumOf(warrior.faces) === highest)
      reward(player, `五枚骰子掷出${highest}点，没人比您更大！`, [rollDrop]);
    warrior.faces = null;
  }
  turnTo(BATTLE, midnight(now()) + closing - now());
}

// Evenings

function beginWar(): void {
  warriors = new Map();
  bossKillLegion = {};
  index = 0;
  callTown();
  nextBoss();
  for (const townsman of townsmen) world.enter(townsman);
}

function endWar(): void {
  const [first] = guildScores();
  if (first) {
    const [{ name: unionName, flag, leader }] = first;
    best = { sid: 1, unionName, flag, leaderName: leader.info.name };
    wearTitles(first[0]);
  }
  for (const [place, player] of playerRanking().slice(0, firstPlaces.length).entries())
    reward(player, `今晚您的伤害排在第${place + 1}名。`, [firstPlaces[place]!]);
  turnTo(END, midnight(now()) + day - now(), () => turnTo(READY, opening));
  world.tell(EVENT_KICKOUT, {});
  for (const player of [...world.players]) world.leave(player);
}

/** Until another guild is the best one. */
let titled: [player: Player, title: number][] = [];
function wearTitles(guild: Guild): void {
  for (const [player, title] of titled) takeTitle(player, title);
  titled = [...guild.members].map((one) => [one, one === guild.leader ? leaderTitle : memberTitle]);
  for (const [player, title] of titled) giveTitle(player, title);
}

function plan(): void {
  const today = midnight(now());
  const begin = today + opening > now() ? today + opening : today + day + opening;
  at(begin, () => {
    beginWar();
    plan();
  });
  at(begin - opening + closing, () => isRunning() && endWar());
  endOfState = begin;
}
plan();

// The people of the town

const townSize = 50;
const townPause = 3;
let townsmen: Player[] = [];

function callTown(): void {
  const able = inhabitants().filter((one) => isOpen(one, ModuleId.CROSS_BOSS) && guildOf(one));
  const from = Math.floor(Math.random() * Math.max(1, able.length - townSize));
  townsmen = able.slice(from, from + townSize);
  at(now() + townPause, townFights);
}

/** Unseen, many of them attack at once. */
const unseen = { pause: 240, attacks: 30 };

/** One after the other attacks, until the evening is over. */
function townFights(): void {
  if (!isRunning()) return;
  at(now() + (world.isWatched ? townPause : unseen.pause), townFights);
  if (fsm !== BATTLE) return;
  if (!world.isWatched) return townsmen.slice(0, unseen.attacks).forEach(attackUnseen);
  const rested = townsmen.filter((townsman) => warriorOf(townsman).nextAttackTime <= now());
  const one = rested[Math.floor(Math.random() * rested.length)];
  const upCardIndexArr = one && storedLineup(one, HOOK_BATTLE);
  if (one) act(one, NetConst.GW_CLIENT_SKY_BATTLE, { enemyUserID: 0, upCardIndexArr });
}

function attackUnseen(townsman: Player): void {
  if (fsm === BATTLE) hit(townsman, Math.min(hp, guessedHurt(townsman)));
}
