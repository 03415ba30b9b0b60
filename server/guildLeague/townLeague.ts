/*
 * Plays the guild league for the inhabitants, so that matches go on without real players. Guilds
 * of level 3 and above first get a season with some past results. When matches begin, attacks are
 * planned at random moments. Two repeated timers add attacks around online players and open boxes.
 * Planned and added attacks use up the same attacks of a member, so readiness is checked again
 * right before a planned one.
 */
import { secondsOfMatch } from "#declarations/guildLeague.ts";
import { HP_proto } from "#schema/schema.ts";
import { Chance } from "#server/battle/Chance.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { everyGuild, guildOf } from "#server/guild/guilds.ts";
import "#server/guild/townGuilds.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { attacksLeft, starsOf } from "./attacks.ts";
import { mayOpen } from "./boxes.ts";
import { everyMatch, type Match, matchOf, onMatches, type Side } from "./matches.ts";
import { beginSeason, standingOf } from "./seasons.ts";

/** The people of the town attack in the league all day long. They attack earlier if a player is online. */

const { code } = HP_proto;
const chance = new Chance(402);
const isTown = (player: Player) => inhabitants().includes(player);
/**
 * For an empty list the index is 0 and the result undefined, which the callers use to fall through
 * to their next choice.
 */
const one = <Item>(items: readonly Item[]): Item | undefined =>
  items[Math.floor(chance.next() * items.length)];

/** They have already played when the first player comes. */
onSettled(() => {
  for (const guild of everyGuild()) {
    if (guild.level < 3) continue;
    // Grows with the square of the level: level 3 gives 1000 + 15 * 9 = 1135.
    beginSeason(guild, 1000 + 15 * guild.level ** 2);
    // Gives 2 to 6 victories, so they never exceed the 8 matches played. With 5 victories the
    // longest streak becomes 3.
    const won = 2 + Math.floor(5 * chance.next());
    Object.assign(standingOf(guild), { played: 8, won, longestStreak: Math.ceil(won / 2) });
  }
});

const powerOf = ({ info }: Player) => Number(info.combat);

/** Chooses an opponent who can be beaten, and a suitable difficulty. */
function attack(player: Player, match: Match, target?: Player): void {
  const rivals = match.rivalOf(guildOf(player)!);
  const standing = [...rivals.guild.members].filter((member) => starsOf(rivals, member) > 0);
  const weaker = standing.filter((member) => powerOf(member) < powerOf(player));
  // A given target comes first, then someone weaker, then anyone who still has stars, then any
  // member of the rival guild.
  const defender = target ?? one(weaker) ?? one(standing) ?? one([...rivals.guild.members]);
  if (!defender) return;
  const lead = powerOf(player) / powerOf(defender);
  // A power of 1600 against 1000 gives 3, 1200 gives 2, and equal powers give 1. A lead of exactly
  // 1.5 still gives 2.
  const difficulty = lead > 1.5 ? 3 : lead > 1.1 ? 2 : 1;
  act(player, code.GUILD_FIGHT_FIGHT_C, { objId: defender.info.PlayerId, difficulty });
}

const isReady = (player: Player) => isTown(player) && attacksLeft(player) > 0;
const fightersOf = ({ guild }: Side): Player[] => [...guild.members].filter(isReady);

/** Not everyone uses all attacks. */
const zeal = 0.8;

onMatches(() => {
  const left = secondsOfMatch(now());
  for (const match of everyMatch())
    for (const player of match.sides.flatMap(fightersOf))
      for (let count = attacksLeft(player); count > 0; count--)
        if (chance.happens(zeal))
          at(now() + Math.floor(left * chance.next()), () => {
            // Hours may have passed since the planning. The match can be over, the player can have
            // changed guilds, or the timer below can have used up the attacks.
            const isThere = !match.isOver && match.sides.some(({ guild }) => guild === guildOf(player));
            if (isThere && isReady(player)) attack(player, match);
          });
});

/** An online player can watch the attacks of both guilds and is also attacked. */
often(20, () => {
  const players = everybody().filter((player) => guildOf(player));
  // The set keeps a guild with several online players from getting several attacks in one run.
  for (const guild of new Set(players.map((player) => guildOf(player)!))) {
    const match = matchOf(guild);
    if (!match || match.isOver) continue;
    const side = one(match.sides)!;
    const fighter = one(fightersOf(side));
    const there = players.filter((player) => guildOf(player) === match.rivalOf(side.guild).guild);
    // Only an online player who still has all three stars is sought out. Otherwise `attack`
    // chooses the opponent itself.
    const isSought = (player: Player) => starsOf(match.rivalOf(side.guild), player) === 3;
    if (fighter) attack(fighter, match, there.find(isSought));
  }
});

/** After the match they open their boxes one after the other. */
often(30, () => {
  for (const match of everyMatch())
    for (const { guild, fighters, opened } of match.sides) {
      const player = one([...guild.members].filter((member) => isTown(member) && mayOpen(member, match)));
      // With four fighters and the boxes 0 and 2 opened, the positions 1 and 3 remain.
      const shut = Array.from(fighters, (_, pos) => pos).filter(
        (pos) => !opened.some((box) => box.pos === pos),
      );
      if (player) act(player, code.GUILD_FIGHT_BOX_AWARD_C, { pos: one(shut)! });
    }
});
