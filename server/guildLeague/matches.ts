import { day, midnight, monday } from "#declarations/days.ts";
import { leadOf } from "#declarations/guildLeague.ts";
import type { BoxInfo } from "#schema/Guild_proto.ts";
import type { Values } from "#schema/message.ts";
import { HP_proto } from "#schema/schema.ts";
import { refuse } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { everyGuild, type Guild, guildOf } from "#server/guild/guilds.ts";
import { ruleText } from "#server/guild/rules.ts";
import { inhabitants, onSettled } from "#server/inhabitants/inhabitants.ts";
import { LeagueCode } from "./LeagueCode.ts";
import { countMatch, standingOf } from "./seasons.ts";

/** The pairs of guilds in the league, and the times of the matches. */

const matchDays = ruleText(28).split("_").map(Number);
const [begin, end] = [29, 30].map((id) => {
  const [hours, minutes] = ruleText(id).split(",").map(Number) as [number, number];
  return 3600 * hours + 60 * minutes;
}) as [number, number];
const [leastLevel, calmDays, leastActive] = ruleText(31).split(",").map(Number) as [number, number, number];

export interface Attack {
  /** The side of the attacker. */
  side: Side;
  attacker: Player;
  defender: Player;
  isWon: boolean;
  stars: number;
  points: number;
  /** The stars of the side after the attack. */
  total: number;
  time: number;
}

/** One of the two guilds in a match. */
export class Side {
  stars = 0;
  points = 0;
  readonly fighters = new Set<Player>();
  /** The stars that its members have lost. */
  readonly lost = new Map<Player, number>();
  /** A draw has no winner, and both guilds get what the defeat gives. */
  isWinner = false;
  /** The opened boxes of the guild. After the match there is one box for each member who has fought. */
  readonly opened: Values<BoxInfo>[] = [];

  constructor(readonly guild: Guild) {}
}

export class Match {
  readonly begun = now();
  /** Starts with the latest attack. */
  readonly attacks: Attack[] = [];
  isOver = false;
  /** The players who have got their box, even if they have changed the guild since. */
  readonly served = new Set<Player>();

  constructor(readonly sides: readonly [Side, Side]) {}

  sideOf(guild: Guild): Side {
    return this.sides.find((side) => side.guild === guild)!;
  }
  rivalOf(guild: Guild): Side {
    return this.sides.find((side) => side.guild !== guild)!;
  }

  get isOfToday(): boolean {
    return midnight(this.begun) === midnight(now());
  }

  end(): void {
    this.isOver = true;
    const [first, second] = this.sides;
    const lead = leadOf([first.stars, first.points], [second.stars, second.points]);
    first.isWinner = lead > 0;
    second.isWinner = lead < 0;
    for (const { guild, isWinner } of this.sides) countMatch(guild, isWinner);
  }
}

/** The latest matches. Their boxes can be opened until the next ones start. */
let matches: readonly Match[] = [];

export const everyMatch = () => matches;
export const matchOf = (guild: Guild): Match | undefined =>
  matches.find(({ sides }) => sides.some((side) => side.guild === guild));

/** The present match of a guild. */
export function runningMatch(guild: Guild): Match {
  const match = matchOf(guild) ?? refuse(LeagueCode.noMatch);
  return match.isOver ? refuse(LeagueCode.matchOver) : match;
}

// Choosing the pairs

const isActive = (member: Player) =>
  member.session !== null ||
  inhabitants().includes(member) ||
  now() - member.info.logoutTime < calmDays * day;

const mayPlay = ({ level, members }: Guild) =>
  level >= leastLevel && [...members].filter(isActive).length >= leastActive;

/**
 * Guilds with similar scores fight each other. If the number of guilds is odd, one of those with the most matches has
 * no opponent.
 */
function beginMatches(): void {
  const guilds = everyGuild()
    .reverse()
    .filter(mayPlay)
    .sort((a, b) => standingOf(b).played - standingOf(a).played);
  matches = guilds
    .slice(guilds.length % 2)
    .sort((a, b) => standingOf(a).score - standingOf(b).score)
    .flatMap((guild, index, order) =>
      index % 2 ? [new Match([new Side(order[index - 1]!), new Side(guild)])] : [],
    );
  for (const call of begun) call();
  tellEverybody();
}

const begun: (() => void)[] = [];

/** Calls a function when the matches have started. */
export function onMatches(call: () => void): void {
  begun.push(call);
}

const ended: ((match: Match) => void)[] = [];

/** Calls a function after each match. */
export function onMatchOver(call: (match: Match) => void): void {
  ended.push(call);
}

function endMatches(): void {
  for (const match of matches) {
    match.end();
    for (const call of ended) call(match);
  }
  tellEverybody();
}

// The times of the matches

const isMatchDay = (time: number) => matchDays.includes(1 + Math.floor((time - monday(time)) / day));

/** The time of the first matches after a given time. */
export function nextMatches(time: number): number {
  let next = midnight(time) + begin;
  while (next <= time || !isMatchDay(next)) next += day;
  return next;
}

function waitForMatch(): void {
  at(nextMatches(now()), () => {
    beginMatches();
    at(midnight(now()) + end, endMatches);
    waitForMatch();
  });
}
waitForMatch();

/** If the server starts during a match, the match starts at once. */
onSettled(() => {
  const passed = now() - midnight(now());
  if (!isMatchDay(now()) || passed < begin || passed >= end) return;
  beginMatches();
  at(midnight(now()) + end, endMatches);
});

// What is known of it

/** The data about the league for the members of a guild. */
export function leagueOf(guild: Guild) {
  const { score, played, won, longestStreak } = standingOf(guild);
  const match = matchOf(guild);
  const side = match?.sideOf(guild);
  return {
    integralValue: score,
    joinNum: played,
    winNum: won,
    winingStreak: longestStreak,
    state: Number(match?.isOfToday ?? false),
    boxInfo: side?.opened ?? [],
    boxNum: match?.isOver ? side!.fighters.size : 0,
  };
}

export function tellLeague(player: Player): void {
  const guild = guildOf(player);
  if (guild && player.session) player.push(HP_proto.code.GUILD_FIGHT_DATA_C, leagueOf(guild));
}
onNewDay(tellLeague);

function tellEverybody(): void {
  for (const { members } of everyGuild()) for (const member of members) tellLeague(member);
}
