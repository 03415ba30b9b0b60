/*
 * Runs the evening battle as a chain of timers: `plan` waits for the start, `begin` prepares the
 * fighters and the town, and `beginRound` and `endRound` alternate until the closing time. In
 * between, requests pass `inBattle`, change the player's `Fighter`, and reach the others through
 * `world`. The boss keeps no life between fights; the damage totals alone decide the ranking and
 * the rewards. `round` is the switch for everything: while it is 0, nobody can enter or act, and
 * the attacks of the town stop.
 */
import { crossBossCommandSkill } from "#assets/tables/crossBossCommandSkill.ts";
import { crossBossConfig } from "#assets/tables/crossBossConfig.ts";
import { crossBossFighting } from "#assets/tables/crossBossFighting.ts";
import { drop } from "#assets/tables/drop.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight, monday } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { COPY_EVENT, COPY_FSM, COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Const_proto } from "#schema/schema.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfIds, storedLineup, withStrength } from "#server/battle/sides.ts";
import { answer, notBefore, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act, residents } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { constant } from "#server/services/constants.ts";
import { contentsOf, give, rewardItems, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { salutation, sendMail } from "#server/social/mail.ts";
import { onChances } from "#server/tasks/chances.ts";
import { bossSide, guessedHurt, lostIn } from "./bossSide.ts";
import { standIn, wishesOf } from "./crossBossAbsent.ts";
import { appearanceOf, SharedCopy } from "./SharedCopy.ts";

/**
 * The boss that players of all servers fight together. The battle takes place on four evenings of the week and has
 * several rounds.
 */

const { CROSS_BOSS, HOOK_BATTLE } = FightTypeEnum;
const { EVENT_AOI_HURT, EVENT_AOI_UPDATE, EVENT_PLAYER_REBORN } = COPY_EVENT;
const { UPDATE_CROSSBOSS_START, UPDATE_CROSSBOSS_END, UPDATE_CROSSBOSS_INFO_UPDATE } =
  Const_proto.UpdatePlayerAttrType;
/**
 * The start of a goods string; the amount is appended as its third part.
 */
const bars = `10000_${MoneyType.DIADOM}`;

const { battleId, openTimes, offTimes, continuedTimes: roundTime } = crossBossConfig.rows[0]!;
/**
 * Folds hours, minutes and seconds: [21, 0, 0] becomes 1260 and then 75600. All three parts are
 * needed, since [21, 0] would stay at 1260.
 */
const secondsOf = (time: readonly number[]) => time.reduce((sum, part) => 60 * sum + part, 0);
/** In the last minutes before the battle, players can't sign up. */
const lastMinutes = 300;
/**
 * Indexed by the number of revivals already bought in this battle. After the end of the list, the
 * last price stays in force.
 */
const revivalPrices = constant<readonly number[]>(50_900);
const rest = constant(50_902);
const firstPool = constant(50_904);
/** The part of a revival's price that goes into the pool. */
const share = constant(50_905);
const [greatReward, attackReward] = [constant(50_906), constant(50_907)];
const greatGoods = drop.rows.find(({ id }) => id === greatReward)!.dropAward;

/** The boss has more life than the players can take, and is weak enough that everyone survives for some time. */
const boss = { level: 200, hp: 1e12, whole: 1e12, share: 0.1 };
const keptReports = 5;
/**
 * The kinds of damage sent with a hit: 1 for a fight, 2 for a skill.
 */
const [attacked, called] = [1, 2];

interface Report {
  report: BattleReport;
  time: number;
  score: number;
}

/** What a player has done in this battle. The damage is that of the present round. */
class Fighter {
  /**
   * `beginRound` clears this total, the best hit and the time of death. Cheering, revivals, skill
   * times and reports last for the whole battle.
   */
  hurtTotal = 0;
  oneHurtMax = 0;
  inspire = 0;
  resurgence = 0;
  /** Until this time, the player is dead. */
  nextTime = 0;
  /**
   * For each skill id, the time from which it can be used again.
   */
  readonly skillTime: Record<number, number> = {};
  readonly reports: Report[] = [];
}

/** The players who take part today. */
const dayOf = perDay((player) => ({ isSigned: wishesOf(player).autoApply > 0 && groupToday() > 0 }));
/**
 * Replaced when a battle begins, not when it ends, so the entries of the last round remain until
 * then.
 */
let fighters = new Map<Player, Fighter>();
/** 0 before the battle. */
let round = 0;
let roundEnd = 0;
let pool = 0;

/**
 * 1 for Monday to 7 for Sunday. Rounding keeps the result whole even if a day in between was an
 * hour longer or shorter.
 */
const weekDay = () => Math.round((midnight(now()) - monday(now())) / day) + 1;
/**
 * 0 on an evening without a battle, which callers test for.
 */
const groupToday = () => battleId[weekDay() - 1]!;
const battleTime = () => midnight(now()) + secondsOf(openTimes);
const endTime = () => midnight(now()) + secondsOf(offTimes);

/**
 * Creates the entry on first use, even if the caller only reads it. Such entries have no damage
 * and stay out of the ranking.
 */
const fighterOf = (player: Player): Fighter => {
  let fighter = fighters.get(player);
  if (!fighter) fighters.set(player, (fighter = new Fighter()));
  return fighter;
};

// The day

function tellDay(player: Player): void {
  const record = {
    crossboss_info: {
      round,
      boosId: groupToday(),
      week_day: weekDay(),
      start_time: midnight(now()),
      battle_time: battleTime(),
      end_time: endTime(),
    },
    enter: Number(round > 0 && dayOf(player).isSigned),
    crossbossApply: Number(dayOf(player).isSigned),
    offline: wishesOf(player),
  };
  tell(player, UPDATE_CROSSBOSS_INFO_UPDATE, JSON.stringify(record));
}
onEnter(tellDay);
onNewDay(tellDay);

/** Players who have not signed up get no messages about the battle. */
function tellBattle(kind: number, value: number): void {
  // Everybody gets the new state of the day, and gets it before the announcement. `round` must
  // therefore be changed before this call, since `tellDay` reads it.
  for (const player of everybody()) {
    tellDay(player);
    if (dayOf(player).isSigned) tell(player, kind, value);
  }
}

const canSignUp = () => now() < battleTime() - lastMinutes;
/** On other evenings there is nothing to announce. */
onChances("crossBoss", (player) =>
  groupToday() ? Number(canSignUp() && !dayOf(player).isSigned) : undefined,
);

answer(NetConst.GW_CLIENT_CROSSBOSS_APPLY, (player) => {
  // This check comes first, so that an evening without a battle answers `notYet` at any hour
  // instead of `signUpOver`.
  if (!isOpen(player, ModuleId.CROSS_BOSS) || !groupToday()) refuse(ReturnCode.notYet);
  if (!canSignUp()) refuse(ReturnCode.signUpOver);
  dayOf(player).isSigned = true;
});

// The battle

const ranking = () => {
  // Without any damage the list is empty, so the division by `sum` below never happens. The chance
  // is a rounded percentage of at least 1: 300 of 1000 gives 30, and 2 of 1000 gives 1. The
  // chances can therefore add up to more than 100.
  const lines = [...fighters].filter(([, { hurtTotal }]) => hurtTotal > 0);
  const sum = lines.reduce((sum, [, { hurtTotal }]) => sum + hurtTotal, 0);
  return lines
    .sort((a, b) => b[1].hurtTotal - a[1].hurtTotal)
    .map(([{ info }, { hurtTotal }]) => ({
      playerID: info.PlayerId,
      nickName: info.name,
      hurtTotal,
      // The chance of the great reward
      rate: Math.max(1, Math.round((100 * hurtTotal) / sum)),
    }));
};

const world = new SharedCopy(COPY_TYPE.CROSS_BOSS, {
  admit(player) {
    if (!round || !dayOf(player).isSigned) refuse(ReturnCode.notYet);
  },
  copyInfo: () => ({
    fsm: COPY_FSM.BATTLE,
    reward: pool,
    leftTime: roundEnd - now(),
    rank: ranking(),
    bigReward: dropOf(rewardItems(contentsOf(greatReward))),
  }),
  ownInfo(player) {
    const { hurtTotal, oneHurtMax, inspire, resurgence, nextTime, skillTime } = fighterOf(player);
    // `findIndex` gives -1 for a player without damage, so the rank is then 0.
    const rank = ranking().findIndex(({ playerID }) => playerID === player.info.PlayerId) + 1;
    return { hurtTotal, oneHurtMax, inspire, resurgence, nextTime, skillTime, rank };
  },
  lookOf: (player) => ({
    m_nAppearance: appearanceOf(player),
    m_nServerID: 1,
    m_strNickname: player.info.name,
  }),
  operations: { 5: (player) => fighterOf(player).reports },
});

/** Refuses players who have not signed up or are not in the battle. */
function inBattle(player: Player): Fighter {
  if (!round || !world.players.has(player)) refuse(ReturnCode.notYet);
  return fighterOf(player);
}

/**
 * Fights and skills both end here. The totals change before the messages go out, so the ranking
 * that is sent already includes this hit.
 */
function hit(player: Player, hurt: number, hurtType: number): void {
  const fighter = fighterOf(player);
  fighter.hurtTotal += hurt;
  fighter.oneHurtMax = Math.max(fighter.oneHurtMax, hurt);
  world.tell(EVENT_AOI_HURT, { m_nPlayerID: player.info.PlayerId, hurt, hurtType, rank: ranking() });
  world.tellOwn(player);
}

answer(NetConst.GW_CLIENT_CROSSBOSS_BATTLE, (player, { m_nUpHeroId }) => {
  const fighter = inBattle(player);
  notBefore(fighter.nextTime);
  // `inspire` counts the steps bought, so step 1 is row 0. Without any step the index is -1, which
  // finds no row and gives a bonus of 0.
  const bonus = Object.values(crossBossFighting.rows[fighter.inspire - 1]?.attr ?? {})[0] ?? 0;
  const side = sideOfIds(player, m_nUpHeroId, CROSS_BOSS);
  // The bonus is in percent: 15 adds 0.15 to `dam`.
  const own = withStrength(side, ({ dam }) => ({ dam: dam + bonus / 100 }));
  const { report, left } = fight(player, CROSS_BOSS, bossSide(groupToday(), boss), undefined, {
    own,
    alwaysWon: true,
  });
  // Each fight starts with the full life of the boss. If 999,999,400,000 of 1e12 is left, the
  // score is 600,000.
  const score = lostIn(boss.hp, left[1]);
  // Set before `hit`, which sends the player his own data including this time.
  fighter.nextTime = now() + rest;
  // Newest first, so the cut below drops the oldest. Players without a session keep no reports.
  if (player.session) fighter.reports.unshift({ report, time: now(), score });
  fighter.reports.splice(keptReports);
  hit(player, score, attacked);
  return { jsonReport: report, jsonDrop: dropOf(give(player, contentsOf(attackReward))) };
});

const options: Readonly<Record<number, (player: Player, fighter: Fighter, skill: number) => void>> = {
  /** Cheers the army on. */
  1(player, fighter) {
    // The row at index `inspire` is the next step to buy. After the last row there is none, and
    // the request is refused before anything is paid.
    const step = crossBossFighting.rows[fighter.inspire] ?? refuse(ReturnCode.soldOut);
    take(player, `${bars}_${step.Gold}`);
    fighter.inspire++;
  },
  /** Revives the player at once. */
  2(player, fighter) {
    // Refuses players who are alive, so that nobody pays for nothing.
    if (fighter.nextTime <= now()) refuse(ReturnCode.failed);
    const price = revivalPrices[fighter.resurgence] ?? revivalPrices.at(-1)!;
    take(player, `${bars}_${price}`);
    fighter.resurgence++;
    fighter.nextTime = 0;
    pool += Math.round(price * share);
    world.tell(EVENT_PLAYER_REBORN, { m_nPlayerID: player.info.PlayerId });
    world.tell(EVENT_AOI_UPDATE, { reward: pool, leftTime: roundEnd - now(), rank: ranking() });
  },
  /** Uses a skill against the boss. */
  3(player, { skillTime }, skill) {
    const row = crossBossCommandSkill.rows.find(({ id }) => id === skill) ?? refuse(ReturnCode.failed);
    notBefore(skillTime[skill] ?? 0);
    skillTime[skill] = now() + row.cd;
    // Counts as damage without a fight. It neither checks nor sets `nextTime`, so a dead player
    // can use skills too.
    hit(player, Math.round(row.skillMod1 * Number(player.info.combat)), called);
  },
};

answer(NetConst.GW_CLIENT_CROSSBOSS_OPT, (player, { m_nOpt, m_nSkillId }) => {
  const fighter = inBattle(player);
  (options[m_nOpt] ?? refuse(ReturnCode.failed))(player, fighter, m_nSkillId);
  // Cheering and reviving don't send the player's own data themselves.
  world.tellOwn(player);
});

// Rounds

function beginRound(): void {
  // Must come first: the messages carry the number of the round, and `admit` refuses the townsmen
  // while it is 0.
  round++;
  // The last round is cut short at the closing time: with 50 seconds left and rounds of 120, it
  // lasts 50.
  roundEnd = Math.min(now() + roundTime, endTime());
  pool = firstPool;
  for (const fighter of fighters.values())
    Object.assign(fighter, { hurtTotal: 0, oneHurtMax: 0, nextTime: 0 });
  tellBattle(UPDATE_CROSSBOSS_START, round);
  for (const townsman of townsmen) world.enter(townsman);
  at(roundEnd, endRound);
}

/** One player wins the great reward, the others share the pool. Both depend on the damage. */
function endRound(): void {
  // Taken before the next round clears the totals.
  const lines = ranking();
  const sum = lines.reduce((sum, { hurtTotal }) => sum + hurtTotal, 0);
  // Each player owns a stretch of the sum as long as his damage. With 600, 300 and 100 and a lot
  // of 700, the first leaves 100 and the second brings it to -200, so the second wins. If nobody
  // did damage, there is no winner and no letter.
  let lot = Math.random() * sum;
  const winner = lines.find(({ hurtTotal }) => (lot -= hurtTotal) < 0);
  const lucky = `[color=#ffd36a]${escapeMarkup(winner?.nickName ?? "")}[/color]`;
  const byId = new Map([...fighters.keys()].map((player) => [player.info.PlayerId, player]));
  for (const [index, { playerID, hurtTotal }] of lines.entries()) {
    const player = byId.get(playerID)!;
    const isWinner = playerID === winner?.playerID;
    // Rounded down, but at least 1. With a pool of 5000, 600 of 1000 damage gives 3000. The
    // winner's part is not handed to the others.
    const part = `${bars}_${Math.max(1, Math.floor((pool * hurtTotal) / sum))}`;
    const text = isWinner
      ? "大奖认准了您！全服的目光都在您这边。"
      : `大奖落到了${lucky}手里，奖池里也有您的一份。`;
    sendMail(player, {
      title: `跨服首领-第${round}轮奖励`,
      text: `${salutation(player)}${text}\n您的伤害排在第${index + 1}名，奖励随信送到。`,
      goods: isWinner ? greatGoods : part,
    });
  }
  if (now() < endTime()) return beginRound();
  // Cleared before the announcement, so that `tellDay` no longer offers entry.
  round = 0;
  for (const player of Array.from(world.players)) world.leave(player);
  tellBattle(UPDATE_CROSSBOSS_END, 0);
}

function begin(): void {
  if (groupToday()) {
    // The order matters: the town is signed up before `beginRound` lets it enter. The chain of
    // town attacks starts here, once per battle, and runs on through all rounds.
    fighters = new Map();
    callTown();
    beginRound();
    at(now() + townPause, townFights);
  }
}

/**
 * Fires daily, and `begin` skips evenings without a battle. When it fires, today's start is no
 * longer ahead, so the next call picks tomorrow. A server started during battle hours also waits
 * until the next day.
 */
const plan = () =>
  at(battleTime() > now() ? battleTime() : battleTime() + day, () => {
    begin();
    plan();
  });
plan();

// The people of the town

const townSize = 50;
const townPause = 3;
let townsmen: Player[] = [];

function callTown(): void {
  const able = inhabitants().filter((one) => isOpen(one, ModuleId.CROSS_BOSS));
  // Picks a block of neighbours. With 80 able people it starts between 0 and 29; with 50 or fewer
  // it starts at 0 and takes them all.
  const from = Math.floor(Math.random() * Math.max(1, able.length - townSize));
  townsmen = able.slice(from, from + townSize);
  for (const townsman of townsmen) dayOf(townsman).isSigned = true;
}

/**
 * The people attack one after the other until the battle is over. If nobody is watching, each attacks once per round,
 * and no fight is computed.
 */
function townFights(): void {
  // Ends the chain after the battle; the next `begin` starts a new one.
  if (!round) return;
  const rested = townsmen.filter((townsman) => fighterOf(townsman).nextTime <= now());
  const one = rested[Math.floor(Math.random() * rested.length)];
  // The attack takes the same way as a client's request, with its checks and messages. In the
  // other branch, `||=` only fills totals that are still 0, so real damage is not replaced by a
  // guess.
  if (world.isWatched && one)
    act(one, NetConst.GW_CLIENT_CROSSBOSS_BATTLE, { m_nUpHeroId: storedLineup(one, HOOK_BATTLE) });
  else for (const townsman of townsmen) fighterOf(townsman).hurtTotal ||= guessedHurt(townsman);
  for (const player of residents())
    if (!player.session && wishesOf(player).autoApply && dayOf(player).isSigned)
      standIn(player, fighterOf(player));
  at(now() + townPause, townFights);
}
