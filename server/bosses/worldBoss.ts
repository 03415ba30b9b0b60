import { assaultChallenge } from "#assets/tables/assaultChallenge.ts";
import { assaultConfig } from "#assets/tables/assaultConfig.ts";
import { assaultFirstKill } from "#assets/tables/assaultFirstKill.ts";
import { assaulRank } from "#assets/tables/assaulRank.ts";
import { Frame } from "#assets/tables/picframe.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight, monday } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { RankType } from "#declarations/social.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { HP_proto, Reward_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { HPWorldBossFirstKillDrawStatus, WorldBossStatus } from "#schema/WorldBoss_proto.ts";
import { giveFrame } from "#server/social/userInfo.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { fight } from "#server/battle/battles.ts";
import { hasLineup } from "#server/battle/sides.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { at, dateText, now } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { onRanking, rankedPlayers } from "#server/rankings/rankings.ts";
import { contentsOf, drawn, give, rewardItems, take, together } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { Place, searchTokens } from "#server/tasks/commission.ts";
import { did } from "#server/tasks/deeds.ts";
import { sendMail } from "#server/social/mail.ts";
import { minutesWorth } from "#server/world/world.ts";
import { bossSide, lostIn } from "./bossSide.ts";
import { luckyTickets } from "./lottery.ts";

/** The world boss. All players attack the same boss, and each day has another one. */

const { WORLD_BOSS, HOOK_BATTLE } = FightTypeEnum;
const { code } = HP_proto;
const { battleId, useItem } = assaultConfig.rows[0]!;
const ticket = `30000_${useItem}_1`;
const rankMail = 24;
const preciousChance = 0.25;
/** Each fight also gives the idle income of this many minutes. */
const worth = 15;
/** The highest number of challenges in one request. Tickets for more are not taken. */
const mostAtOnce = 500;

interface Boss {
  level: number;
  hp: number;
  /** The first player who has beaten each level. */
  firstKills: Player[];
}

interface Kill {
  boss: number;
  level: number;
  player: Player;
  time: number;
}

const rowOf = (level: number) => assaultChallenge.rows[level - 1]!;

/** A boss keeps its level until the next week. After the last level it starts again. */
const bosses = battleId.map((): Boss => ({ level: 1, hp: rowOf(1).hp, firstKills: [] }));
const claimedBy = perPlayer(() => battleId.map(() => new Set<number>()));

/** The damage of each player today. */
let damage = new Map<Player, number>();
let kills: Kill[] = [];

const presentDay = () => Math.round((midnight(now()) - monday(now())) / day);
const present = () => bosses[presentDay()]!;

onRanking(RankType.RANK_TYPE_ASSAULT_HURT, (player) => damage.get(player) ?? 0);

// Attacks

/** Takes life from the boss. If it dies, the next level appears, unless it was the last one. */
function wound(player: Player, hurt: number): boolean {
  const boss = present();
  const done = Math.min(hurt, boss.hp);
  damage.set(player, (damage.get(player) ?? 0) + done);
  boss.hp -= done;
  if (boss.hp > 0) return false;
  const { level, firstKills } = boss;
  kills.push({ boss: battleId[presentDay()]!, level, player, time: now() });
  firstKills[level - 1] ??= player;
  if (level < assaultChallenge.rows.length)
    Object.assign(boss, { level: level + 1, hp: rowOf(level + 1).hp });
  return true;
}

function attack(player: Player) {
  const boss = present();
  const { level, hp } = boss;
  // The monster group only fights with its full strength at the last level.
  const { hp: whole, att: share } = rowOf(level);
  const enemies = bossSide(battleId[presentDay()]!, { level, hp, whole, share });
  const { left, battleInfo } = fight(player, WORLD_BOSS, enemies, undefined, { alwaysWon: true });
  did(player, "worldBosses");
  searchTokens(player, Place.worldBoss);
  const hurt = lostIn(hp, left[1]);
  const isDead = wound(player, hurt);
  const { preciousDrop, killDrop, mustDrop } = rowOf(level);
  const earned = [
    ...contentsOf(mustDrop),
    ...minutesWorth(player, worth),
    ...(Math.random() < preciousChance ? drawn(preciousDrop[presentDay()]!) : []),
    ...(isDead ? contentsOf(killDrop[presentDay()]!) : []),
  ];
  return { battleInfo, isDead, earned, hurt };
}

/** Checked first, so that the player doesn't pay for a fight that can't start. */
function needFight(player: Player): void {
  if (!isOpen(player, ModuleId.SOLDIER)) refuse(ReturnCode.notYet);
  if (present().hp <= 0) refuse(ReturnCode.bossFallen);
  if (!hasLineup(player, WORLD_BOSS)) refuse(ReturnCode.failed);
}

answer(code.WORLD_BOSS_CHALLENGE_C, (player, { times, show }) => {
  if (!(times >= 1)) refuse(ReturnCode.failed);
  needFight(player);
  take(player, ticket, times);
  const attacks: ReturnType<typeof attack>[] = [];
  while (attacks.length < Math.min(times, mostAtOnce) && present().hp > 0) attacks.push(attack(player));
  // The boss of the last level may die before all challenges are done.
  if (attacks.length < times) give(player, ticket, times - attacks.length);
  const earned = together(attacks.flatMap(({ earned }) => earned));
  const ShowItems = [...give(player, earned), ...rewardItems(luckyTickets(player, attacks.length))];
  return {
    times,
    battleInfo: show && times === 1 ? attacks[0]!.battleInfo : null,
    rewardInfo: { ...Reward_proto.RewardInfo(), ShowItems },
    bossDead: attacks.some(({ isDead }) => isDead),
  };
});

/** One round of an automatic run. */
answer(NetConst.GW_CLIENT_SOLDIER_CHALLENGE, (player) => {
  const { level } = present();
  needFight(player);
  take(player, ticket);
  const { isDead, earned, hurt } = attack(player);
  give(player, earned);
  const drop = dropOf(rewardItems([...earned, ...readDropText(luckyTickets(player, 1))]));
  return { status: 1, isKill: Number(isDead), harm: Uint64.Create(hurt), lv: level, jsonDrop: drop };
});

// Data for the client

inform(code.WORLD_BOSS_DATA_C, () => {
  const { level, hp } = present();
  return {
    status: WorldBossStatus.START,
    bossInfo: {
      bossId: battleId[presentDay()]!,
      bossLv: level,
      currHp: Uint64.Create(hp),
      maxHp: Uint64.Create(rowOf(level).hp),
    },
  };
});

inform(code.WORLD_BOSS_LOG_C, () => ({
  logs: kills.map(({ boss, level, player: { info }, time }) => ({
    bossId: boss,
    bossLv: level,
    playerId: info.PlayerId,
    playerName: info.name,
    killTime: dateText(time).slice(11),
  })),
}));

inform(code.WORLD_BOSS_FIRST_KILL_C, (player) => {
  const { DRAW_YET, NOT_DRAW_YET } = HPWorldBossFirstKillDrawStatus;
  const claimed = claimedBy(player)[presentDay()]!;
  const items = present().firstKills.map(({ info }, index) => ({
    bossLv: index + 1,
    firstKillPlayerName: info.name,
    status: claimed.has(index + 1) ? DRAW_YET : NOT_DRAW_YET,
  }));
  return { items };
});

/** When a level was beaten for the first time, each player can take a reward for it once. */
answer(code.WORLD_BOSS_FIRST_KILL_DRAW_C, (player, { bossLv }) => {
  if (!isOpen(player, ModuleId.SOLDIER) || !present().firstKills[bossLv - 1]) refuse(ReturnCode.notYet);
  const claimed = claimedBy(player)[presentDay()]!;
  if (claimed.has(bossLv)) refuse(ReturnCode.alreadyTaken);
  claimed.add(bossLv);
  const ShowItems = give(player, assaultFirstKill.rows[bossLv - 1]!.reward);
  return { bossLv, rewardInfo: { ...Reward_proto.RewardInfo(), ShowItems } };
});

// Days

/** How many of the first players get a frame at the end of the day. */
const framed = 10;

function endDay(): void {
  for (const [index, player] of rankedPlayers(RankType.RANK_TYPE_ASSAULT_HURT).entries()) {
    const band = assaulRank.rows.find(({ rankMax }) => index < rankMax)!;
    sendMail(player, { template: rankMail, values: [index + 1], goods: band.drop });
    if (index < framed) giveFrame(player, Frame.worldBoss);
  }
  damage = new Map();
  kills = [];
  // The next boss has its full life again.
  const next = present();
  if (next.hp <= 0) next.level = 1;
  next.hp = rowOf(next.level).hp;
}

const planEnd = () =>
  at(midnight(now()) + day, () => {
    endDay();
    planEnd();
  });
planEnd();

// The people of the town

const fighters = 50;

/** They have already beaten the first levels of each boss, and have been fighting since the morning. */
onSettled(() => {
  const strongest = [...inhabitants()].sort((a, b) => Number(b.info.combat) - Number(a.info.combat));
  for (const [index, boss] of bosses.entries()) {
    boss.firstKills = strongest.slice(index, index + 2);
    boss.level = boss.firstKills.length + 1;
    boss.hp = rowOf(boss.level).hp;
  }
  const share = present().hp / 100;
  for (const [index, player] of strongest.slice(0, fighters).entries())
    wound(player, Math.round((8 * share) / (index / 4 + 1)));
});

often(40, (inhabitant) => {
  if (!isOpen(inhabitant, ModuleId.SOLDIER)) return;
  const { clientSetting } = inhabitant.json;
  clientSetting[`1000_${WORLD_BOSS}`] ??= clientSetting[`1000_${HOOK_BATTLE}`];
  give(inhabitant, ticket);
  act(inhabitant, code.WORLD_BOSS_CHALLENGE_C, { times: 1, show: 0 });
});
