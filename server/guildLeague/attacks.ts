/*
 * Lets members of two paired guilds attack each other and answers the requests about their match.
 * An attack is checked, fought and rewarded, then written into the `Match` and its two `Side`
 * objects, which boxes.ts reads later to decide who may open a box. The views for players are
 * built from this same state at the time of the request. After an attack, the defender's new entry
 * is pushed to both guilds.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import type { GuildFightPlayerInfo } from "#schema/Guild_proto.ts";
import type { Values } from "#schema/message.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { arrangeFirstLineups, defendersOf, lineupFor } from "#server/arena/lineups.ts";
import { battleInfo, fight } from "#server/battle/battles.ts";
import { sideOfPlayer, withStrength } from "#server/battle/sides.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { guildOf, ownGuild } from "#server/guild/guilds.ts";
import { rule, ruleText } from "#server/guild/rules.ts";
import { give } from "#server/services/goods.ts";
import { did } from "#server/tasks/deeds.ts";
import { LeagueCode } from "./LeagueCode.ts";
import { type Match, leagueOf, matchOf, runningMatch, type Side } from "./matches.ts";
import { seasonOf } from "./seasons.ts";

/** The attacks between members of two guilds in a match of the league. */

const { code } = HP_proto;
const { GONG_HUI_ZHAN } = FightTypeEnum;

const attacksADay = rule(33);
const [rewardOfWin, rewardOfDefeat] = ruleText(34).split("|") as [string, string];
/**
 * The text has three groups separated by commas, with values joined by "_": points for a win by
 * difficulty, one value for a win over a defender without stars, and points for a defeat by
 * difficulty.
 */
const [pointsOfWin, [pointsOnRuins], pointsOfDefeat] = ruleText(35)
  .split(",")
  .map((text) => text.split("_").map(Number)) as [number[], [number], number[]];

/** A defender has three stars. An attack takes as many of them as its difficulty. */
const fullStars = 3;
/** The strength of the defenders, by difficulty. */
const strengths = [0.8, 1, 1.2];

/**
 * Attacks are counted by day and not by match, so nothing here has to be reset when a match
 * begins.
 */
const todayOf = perDay(() => ({ attacks: 0 }));
export const attacksLeft = (player: Player): number => attacksADay - todayOf(player).attacks;

/**
 * A member missing from `lost` has not lost any stars yet and counts with all three.
 */
export const starsOf = ({ lost }: Side, member: Player): number => fullStars - (lost.get(member) ?? 0);

// Data for players

function memberOf(side: Side, player: Player, pos: number): Values<GuildFightPlayerInfo> {
  const { PlayerId, name, level, head, picframeID } = player.info;
  // `combat` below is the sum over this lineup, while `inOrder` sorts by the player's own
  // `info.combat`. The shown values therefore need not fall along the list.
  const cardInfo = defendersOf(player, GONG_HUI_ZHAN);
  return {
    pos,
    playerId: PlayerId,
    name,
    playerLv: level,
    head,
    picfram: picframeID,
    cardInfo,
    star: starsOf(side, player),
    combat: cardInfo.reduce((sum, { combat }) => sum + Number(combat ?? 0), 0),
    lineUpType: GONG_HUI_ZHAN,
    guildId: side.guild.id,
    guildName: side.guild.name,
  };
}

/** Starts with the strongest. */
const inOrder = ({ guild }: Side): Player[] =>
  [...guild.members].sort((a, b) => Number(b.info.combat) - Number(a.info.combat));

const shown = ({ guild, stars, points }: Side) => ({
  guildId: guild.id,
  name: guild.name,
  star: stars,
  integral: points,
  buffInfo: [],
  guildFightRankInfo: [],
});

inform(code.GUILD_FIGHT_DATA_C, (player) => leagueOf(ownGuild(player)));

/**
 * A finished match still counts here until the next ones start, so its data stays visible after
 * the end.
 */
const latestMatch = (player: Player): Match => matchOf(ownGuild(player)) ?? refuse(LeagueCode.noMatch);

inform(code.GUILD_FIGHT_FIGHT_DATA_C, (player) => {
  const match = latestMatch(player);
  const guild = ownGuild(player);
  arrangeFirstLineups(player, GONG_HUI_ZHAN);
  return {
    fightNum: attacksLeft(player),
    oneselfInfo: shown(match.sideOf(guild)),
    objInfo: shown(match.rivalOf(guild)),
  };
});

// Both guilds come in one list. Positions start at 1 for each side, so only `guildId` together
// with `pos` identifies an entry.
inform(code.GUILD_FIGHT_PLAYER_INFO_C, (player) => ({
  playerInfo: latestMatch(player).sides.flatMap((side) =>
    inOrder(side).map((member, index) => memberOf(side, member, index + 1)),
  ),
  value: 1,
}));

// Without a match this gives an empty list, where the two requests above refuse. Type 1 marks
// attacks by the player's own guild, 2 those of the rivals. Times are kept in seconds and sent in
// milliseconds.
inform(code.GUILD_FIGHT_RECORD_C, (player) => {
  const guild = ownGuild(player);
  const match = matchOf(guild);
  return {
    guildFightRecordInfo: (match?.attacks ?? []).map(({ attacker, defender, side, ...attack }) => ({
      type: side.guild === guild ? 1 : 2,
      attackId: attacker.info.PlayerId,
      attackName: attacker.info.name,
      defName: defender.info.name,
      winStar: attack.stars,
      winIntegral: attack.points,
      guildName: side.guild.name,
      guildStar: attack.total,
      time: Uint64.Create(1000 * attack.time),
      isWin: Number(attack.isWon),
    })),
    value: 1,
  };
});

// Attacks

function pointsFor(isWon: boolean, difficulty: number, isRuin: boolean): number {
  // A defeat gives its points even against a defender without stars.
  if (!isWon) return pointsOfDefeat[difficulty - 1]!;
  return isRuin ? pointsOnRuins : pointsOfWin[difficulty - 1]!;
}

answer(code.GUILD_FIGHT_FIGHT_C, (player, { objId, difficulty }) => {
  const guild = ownGuild(player);
  const match = runningMatch(guild);
  const [side, rivals] = [match.sideOf(guild), match.rivalOf(guild)];
  const defender = playerOf(objId);
  const weight = strengths[difficulty - 1];
  // Difficulty must be 1, 2 or 3, because any other value finds no strength. Members of the
  // attacker's own guild are refused here too.
  if (guildOf(defender) !== rivals.guild || !weight) return refuse(ReturnCode.failed);
  if (attacksLeft(player) <= 0) refuse(ReturnCode.noMoreToday);

  const [own, enemies] = [player, defender].map((one) => sideOfPlayer(one, lineupFor(one, GONG_HUI_ZHAN)));
  // Only the defender is weighed. At difficulty 1, an `atk` of 999 becomes 799, as 0.8 × 999 =
  // 799.2 is rounded down.
  const weighed = withStrength(enemies!, ({ atk, hp }) => ({
    atk: Math.floor(weight * atk),
    hp: Math.floor(weight * hp),
  }));
  const { isWon, report } = fight(player, GONG_HUI_ZHAN, weighed, undefined, { own });
  const earned = give(player, isWon ? rewardOfWin : rewardOfDefeat);
  // Victory and defeat both use up an attack. Nothing is awaited since the check above, so two
  // requests cannot share the last one.
  todayOf(player).attacks++;
  // Must be asked before the player is added, so that the deed counts once per match.
  if (!side.fighters.has(player)) did(player, "guildWars");
  side.fighters.add(player);

  // Read before `lost` changes. With 3 stars left, a win at difficulty 2 takes 2 and sets `lost`
  // to 2. A following win at difficulty 3 finds 1 left, takes min(3, 1) = 1 and sets `lost` to 3.
  const left = starsOf(rivals, defender);
  const stars = isWon ? Math.min(difficulty, left) : 0;
  const points = pointsFor(isWon, difficulty, left === 0);
  rivals.lost.set(defender, fullStars - left + stars);
  side.stars += stars;
  side.points += points;
  seasonOf(player).points += points;
  // Built after the side's stars have grown, because `total` includes this attack.
  const attack = { attacker: player, defender, side, isWon, stars, points, total: side.stars, time: now() };
  match.attacks.unshift(attack);
  tellMatch(match, rivals, defender);
  return { battleInfo: battleInfo(report, earned), addStar: stars, addIntegral: points };
});

/** Sends a player's new state to both guilds. */
function tellMatch({ sides }: Match, side: Side, member: Player): void {
  // Uses the same order as the full list of players, so the position agrees with the one sent
  // there.
  const playerInfo = memberOf(side, member, inOrder(side).indexOf(member) + 1);
  for (const { guild } of sides)
    for (const one of guild.members) one.push(code.GUILD_FIGHT_PUSH_PLAYER_INFO_S, { playerInfo });
}
