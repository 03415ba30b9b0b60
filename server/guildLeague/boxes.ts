import { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { guildOf, onGuildLeft, ownGuild } from "#server/guild/guilds.ts";
import { rule } from "#server/guild/rules.ts";
import { drawn, give } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { attacksLeft } from "./attacks.ts";
import { LeagueCode } from "./LeagueCode.ts";
import { type Match, matchOf, nextMatches, onMatchOver, type Side, tellLeague } from "./matches.ts";

/** After a match, each player who has fought in it can open one of the guild's boxes. */

const [boxOfWin, boxOfDefeat] = [rule(38), rule(39)];

export const mayOpen = (player: Player, match: Match): boolean =>
  match.isOver && match.sideOf(guildOf(player)!).fighters.has(player) && !match.served.has(player);

answer(HP_proto.code.GUILD_FIGHT_BOX_AWARD_C, (player, { pos }) => {
  const guild = ownGuild(player);
  const match = matchOf(guild) ?? refuse(LeagueCode.noMatch);
  const { fighters, opened, isWinner } = match.sideOf(guild);
  if (!fighters.has(player)) refuse(LeagueCode.notTakingPart);
  if (!mayOpen(player, match) || opened.some((box) => box.pos === pos)) refuse(ReturnCode.alreadyTaken);
  if (pos < 0 || pos >= fighters.size) refuse(ReturnCode.failed);
  match.served.add(player);
  const [item] = give(player, drawn(isWinner ? boxOfWin : boxOfDefeat));
  const { ItemType: itemType, ItemId: itemId, ItemCount: num } = item!;
  const boxInfo = { playerName: player.info.name, itemType, itemId, num, pos };
  opened.push(boxInfo);
  for (const member of guild.members) if (member !== player) tellLeague(member);
  return { boxInfo };
});

function sendBox(player: Player, match: Match, { isWinner }: Side): void {
  match.served.add(player);
  sendLeft(player, "军团联赛", drawn(isWinner ? boxOfWin : boxOfDefeat));
}

/**
 * If a player has not opened a box, its content is sent by mail before the next match, or when the player leaves the
 * guild.
 */
function sendRest(player: Player): void {
  const guild = guildOf(player);
  const match = guild && matchOf(guild);
  if (match && mayOpen(player, match)) sendBox(player, match, match.sideOf(guild));
}
atEndOf(nextMatches, sendRest);
onGuildLeft(sendRest);

// A player who has left the guild during the match gets no box.
onMatchOver((match) => {
  for (const side of match.sides)
    for (const fighter of side.fighters)
      if (!side.guild.members.has(fighter) && !match.served.has(fighter)) sendBox(fighter, match, side);
});

/** Turned on while the player has an attack or a box left. */
onRedDot(redNewType.guild_battle, (player) => {
  const guild = guildOf(player);
  const match = guild && matchOf(guild);
  if (!match) return false;
  return match.isOver ? mayOpen(player, match) : attacksLeft(player) > 0;
});
