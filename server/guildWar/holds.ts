import { legionWarDebuffResult } from "#assets/tables/legionWarDebuffResult.ts";
import { legionWarStronghold, type LegionWarStrongholdRow } from "#assets/tables/legionWarStronghold.ts";
import { earnedByHelper, earnedByOwner } from "#guild/war/earnings.ts";
import { GuildWarType } from "#declarations/sharedWorlds.ts";
import { Const_proto } from "#schema/schema.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { type Guild, guildOf, onGuildLeft } from "#server/guild/guilds.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { tell } from "#server/services/money.ts";
import { onChances } from "#server/tasks/chances.ts";
import { isIn, onPhase } from "./calendar.ts";
import { contestantOf, contestants } from "./contributions.ts";
import { Event, note } from "./gains.ts";

/** The holds on the map of the war, with the teams there. */

const { UpdatePlayerAttrType: Change } = Const_proto;
/** Team 0 holds a place of its own, teams 1 and 2 help others. */
export const mainTeam = 0;
/** The debuff that reduces the earnings. */
const lessEarnings = 5;

/** A hold with an owner. */
export interface Hold {
  row: LegionWarStrongholdRow;
  owner: Player;
  guild: Guild;
  since: number;
  /** The points that the owner got for taking the hold. */
  bonus: number;
  helpers: Set<Player>;
  /**
   * The players who have helped at this hold. They can't help again, because a helper gets a share of all earnings.
   */
  haveHelped: Set<Player>;
  /** The debuff of each enemy. */
  debuffs: Map<Player, number>;
}

export const rows = legionWarStronghold.rows;
export const holds = new Map<number, Hold>();

export const effectOf = (type: number): number =>
  legionWarDebuffResult.rows.find(({ debuffType }) => debuffType === type)!.effectiveness / 10_000;

export const debuffsOn = (hold: Hold, type: number): number =>
  [...hold.debuffs.values()].filter((other) => other === type).length;

export const secondsHeld = ({ since, row }: Hold): number => Math.min(now() - since, row.fatiguePeriod);

// The teams of each player

export interface Team {
  id: number;
  holdID: number;
  useTime: number;
  upCardArr: string[];
}

interface Teams {
  vecTeam: Record<number, Team>;
  /** The debuffs that the player has used today, by type. */
  mapBuffer: Record<number, number>;
}

const usedToday = perDay((): Teams["mapBuffer"] => ({}));

export function teamsOf(player: Player): Teams {
  const teams: Teams = (player.json.legionWar ??= { vecTeam: {} });
  teams.mapBuffer = usedToday(player);
  return teams;
}
onEnter((player) => void teamsOf(player), Moment.server);

export const tellTeams = (player: Player) =>
  tell(player, Change.UPDATE_LEGION_WAR, JSON.stringify(teamsOf(player)));

onNewDay(tellTeams);

const teamOn = (player: Player, { row }: Hold): Team | undefined =>
  Object.values(teamsOf(player).vecTeam).find(({ holdID }) => holdID === row.legionWarPoint);

function place(player: Player, id: number, { row }: Hold, heroes: readonly string[]): void {
  teamsOf(player).vecTeam[id] = {
    id,
    holdID: row.legionWarPoint,
    useTime: now(),
    upCardArr: [...heroes],
  };
  tellTeams(player);
}

function callBack(player: Player, hold: Hold): void {
  const team = teamOn(player, hold);
  if (team) delete teamsOf(player).vecTeam[team.id];
  tellTeams(player);
}

const starsOf = (player: Player, { upCardArr }: Team): number =>
  upCardArr.reduce((sum, id) => {
    const hero = heroesOf(player).byId.get(id);
    return sum + (hero ? getStarConfigByStarId(hero.StarDefId)!.star : 0);
  }, 0);

// What happens to holds

/** Sends a changed hold to all players who take part in the war. */
export function tellContestants(change: number, value: number | string): void {
  for (const player of everybody())
    if (contestants.has(guildOf(player) as Guild)) tell(player, change, value);
}

export const tellOf = ({ row }: Hold) =>
  tellContestants(Change.UPDATE_LEGIONWAR_HOLD_CHANGED, row.legionWarPoint);

const lessened = (hold: Hold, merits: number): number =>
  Math.floor(merits * (1 - debuffsOn(hold, lessEarnings) * effectOf(lessEarnings)));

const ends: ((hold: Hold) => void)[] = [];

/** Calls a function when an owner has lost or left a hold. */
export function onHoldEnded(hear: (hold: Hold) => void): void {
  ends.push(hear);
}

/** Ends the ownership of a hold. The owner and the helpers get their earnings. A conqueror takes a part of them. */
function endHold(hold: Hold, conqueror?: Player): number {
  const { row, owner, helpers } = hold;
  const seconds = secondsHeld(hold);
  const earned = lessened(hold, earnedByOwner(row, seconds));
  const snatched = conqueror ? Math.floor((earned * row.snatchProportion) / 10_000) : 0;
  const told = {
    seconds,
    conqueror: conqueror && ([conqueror.info.guildName, conqueror.info.name] as const),
  };
  const id = row.legionWarPoint;
  holds.delete(id);
  for (const hear of ends) hear(hold);
  note(owner, conqueror ? Event.lost : Event.left, id, earned - snatched, told);
  callBack(owner, hold);
  for (const helper of helpers) endHelp(hold, helper, told);
  return snatched;
}

/** Ends the help of a team, together with the ownership or earlier. */
export function endHelp(hold: Hold, helper: Player, told: Parameters<typeof note>[4] = {}): void {
  const seconds = secondsHeld(hold);
  const team = teamOn(helper, hold);
  const earned = team ? lessened(hold, earnedByHelper(hold.row, seconds, starsOf(helper, team))) : 0;
  const event = told.conqueror ? Event.helpedLost : Event.helpedLeft;
  note(helper, event, hold.row.legionWarPoint, earned, { ...told, seconds });
  hold.helpers.delete(helper);
  callBack(helper, hold);
}

export const holdOf = (player: Player): Hold | undefined =>
  holds.get(teamsOf(player).vecTeam[mainTeam]?.holdID ?? 0);

onChances("guildWar", (player) =>
  isIn(GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN) && contestantOf(player)
    ? Number(!holdOf(player))
    : undefined,
);

/** The holds that each player has taken in this battle. Taking one of them again gives no points. */
const conquests = perPlayer(() => new Set<number>());
onPhase(GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN, () => {
  for (const player of residents()) conquests(player).clear();
});

export const isNewTo = (player: Player, { legionWarPoint }: LegionWarStrongholdRow): boolean =>
  !conquests(player).has(legionWarPoint);

/** Gives a hold to a player, who leaves the last one. */
export function takeHold(player: Player, row: LegionWarStrongholdRow, heroes: readonly string[]): void {
  const left = holdOf(player);
  if (left) {
    endHold(left);
    tellOf(left);
  }
  const former = holds.get(row.legionWarPoint);
  const snatched = former ? endHold(former, player) : 0;
  const bonus = isNewTo(player, row) ? row.Integral : 0;
  conquests(player).add(row.legionWarPoint);
  const hold: Hold = {
    row,
    owner: player,
    guild: guildOf(player)!,
    since: now(),
    bonus,
    helpers: new Set(),
    haveHelped: new Set(),
    debuffs: new Map(),
  };
  holds.set(row.legionWarPoint, hold);
  place(player, mainTeam, hold, heroes);
  if (bonus + snatched) note(player, Event.captured, row.legionWarPoint, bonus + snatched);
  tellOf(hold);
}

export function help(player: Player, team: number, hold: Hold, heroes: readonly string[]): void {
  hold.helpers.add(player);
  hold.haveHelped.add(player);
  place(player, team, hold, heroes);
  tellOf(hold);
}

/** Players without a guild are removed from the map. */
onGuildLeft((player) => {
  const held = holdOf(player);
  if (held) endHold(held);
  const helped = [...holds.values()].filter(({ helpers }) => helpers.has(player));
  for (const hold of helped) endHelp(hold, player);
  for (const hold of [held, ...helped]) if (hold) tellOf(hold);
});

onPhase(GuildWarType.CROSS_LEGION_WAR_BATTLE_END, () => {
  for (const hold of holds.values()) endHold(hold);
});
