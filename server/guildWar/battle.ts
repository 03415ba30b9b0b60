/*
 * Answers what players do on the map of the war: look at holds, attack them, help their own guild,
 * weaken enemies and read the log. An action first finds the player's guild with `fightingFor`,
 * then compares the request with the present state of the hold, and changes something only after
 * the last refusal. The holds and teams are kept in `holds.ts`. This module itself keeps only the
 * log and the players who have already taken part, and empties both when a battle begins.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { GuildWarType } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Const_proto } from "#schema/schema.ts";
import { duel } from "#server/battle/battles.ts";
import type { Side } from "#server/battle/Fight.ts";
import { sideOfIds, sideOfMonsters, withStrength } from "#server/battle/sides.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { type Guild, guildOf } from "#server/guild/guilds.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { give } from "#server/services/goods.ts";
import { did } from "#server/tasks/deeds.ts";
import { constant } from "#server/services/constants.ts";
import { isIn, onPhase } from "./calendar.ts";
import { contestantOf } from "./contributions.ts";
import {
  debuffsOn,
  effectOf,
  endHelp,
  type Hold,
  help,
  holdOf,
  holds,
  isNewTo,
  mainTeam,
  rows,
  takeHold,
  teamsOf,
  tellContestants,
  tellOf,
  tellTeams,
} from "./holds.ts";
import { WarCode } from "./WarCode.ts";

/** The requests of players on the map of the war. */

const [coolDown, debuffsADay] = [constant(5602), constant(5603)];
/**
 * A list of heroes from the client can be longer. Only the first six entries are checked for other
 * teams or shown as defenders.
 */
const places = 6;
const helpTeams = [1, 2];
/** The types of debuffs that enemies can put on a hold. */
const debuffTypes = [3, 4, 5];
const mostOfAType = 2;

/** Returns the guild of a player. Refuses the request if there is no battle or the guild does not take part. */
const fightingFor = (player: Player): Guild =>
  isIn(GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN)
    ? (contestantOf(player) ?? refuse(WarCode.noData))
    : refuse(WarCode.notOpen);

const fighters = new Set<Player>();

/** Counts the war for a player's tasks. It only counts once, with the player's first action. */
function takePart(player: Player): void {
  // The set must be asked before the player is added, or the war would never count.
  if (!fighters.has(player)) did(player, "guildWars");
  fighters.add(player);
}

// Data about the holds

function recordOf(hold: Hold, viewer: Player): string {
  const { row, owner, guild, since, helpers, debuffs } = hold;
  const { PlayerId: playerID, name: nickname, level } = owner.info;
  // Several players can put the same type on a hold. Two debuffs of type 5 become one entry, { 5:
  // 2 }.
  const types = [...new Set(debuffs.values())];
  const info = {
    id: row.legionWarPoint,
    createTime: since,
    owner: {
      player: {
        playerID,
        nickname,
        level,
        legionID: guild.id,
        legionName: guild.name,
        battleEffect: Math.round(sideOf(hold).team.battlePower),
      },
      jsonCard: JSON.stringify(defendersOf(hold)),
    },
    vecAssiant: Object.fromEntries(
      [...helpers].map((helper, index) => [index + 1, { player: faceOf(helper) }]),
    ),
    mapBuffer: Object.fromEntries(types.map((type) => [type, debuffsOn(hold, type)])),
  };
  // The inner record is text within text, so the client has to parse twice. `myBuffer` depends on
  // the viewer and is 0 without an own debuff.
  return JSON.stringify({ info: JSON.stringify(info), myBuffer: debuffs.get(viewer) ?? 0 });
}

const faceOf = ({
  info: { PlayerId: playerID, name: nickname, level, head: headID, picframeID },
}: Player) => ({
  playerID,
  nickname,
  level,
  headID,
  picframeID,
});

const lineupOf = ({ owner }: Hold): readonly string[] => teamsOf(owner).vecTeam[mainTeam]!.upCardArr;

const defendersOf = (hold: Hold) =>
  lineupOf(hold)
    .slice(0, places)
    .map((id) => {
      // An empty place or an unknown hero becomes null instead of being dropped, so the others
      // keep their positions.
      const hero = heroesOf(hold.owner).byId.get(id);
      return hero ? { heroID: hero.DefId, level: hero.LvDefId } : null;
    });

inform(NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD, (player, { vecHoldID: asked }) => {
  // Unlike the actions, this refuses with `isOver`, so that the client closes the map.
  if (!isIn(GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN) || !contestantOf(player)) refuse(WarCode.isOver);
  // An empty list asks for all holds. A hold that nobody has taken is not in `holds` and gets no
  // record.
  const told = [...holds.values()].filter(({ row }) => !asked.length || asked.includes(row.legionWarPoint));
  return { jsonVecHold: told.map((hold) => recordOf(hold, player)) };
});

// Attacks

/** The reward for the first victory at a hold, by the hold's level. */
const spoils = "10000_1002_20000,10000_1014_20000";

const sideOf = (hold: Hold): Side => sideOfIds(hold.owner, lineupOf(hold), FightTypeEnum.GUILD_WAR_PK);

/** The heroes at a hold get stronger with each helper and weaker with each debuff. */
function defenceOf(hold: Hold): Side {
  // If a helper adds 0.1 and a debuff takes 0.2, two helpers and one debuff cancel out: 1 + 2 *
  // 0.1 - 1 * 0.2 = 1.
  const change = (more: number, less: number) =>
    1 + hold.helpers.size * effectOf(more) - debuffsOn(hold, less) * effectOf(less);
  // Attack uses effect 1 and debuff 4, health uses effect 2 and debuff 3. Debuff 5 changes neither
  // of them.
  const [atk, hp] = [change(1, 4), change(2, 3)];
  return withStrength(sideOf(hold), (one) => ({ atk: one.atk * atk, hp: Math.round(one.hp * hp) }));
}

/** The heroes in a request. None of them may be in another team. */
function checkHeroes(player: Player, heroes: readonly string[], team: number): void {
  // The team that is being set up is left out, so its present heroes can be sent again.
  const serving = Object.values(teamsOf(player).vecTeam)
    .filter(({ id }) => id !== team)
    .flatMap(({ upCardArr }) => upCardArr.slice(0, places));
  // "0" stands for an empty place and may occur in several teams.
  if (heroes.slice(0, places).some((id) => id !== "0" && serving.includes(id))) refuse(WarCode.heroServes);
}

const rowOf = (id: number) => rows.find((row) => row.legionWarPoint === id) ?? refuse(ReturnCode.failed);

answer(NetConst.GW_CLIENT_LEGION_WAR_BATTLE, (player, { nHoldID, nPlayerID, upCardIndexArr: heroes }) => {
  const guild = fightingFor(player);
  const row = rowOf(nHoldID);
  const hold = holds.get(nHoldID);
  // The client names the owner it has seen, or 0 for a free hold. If someone has taken the hold in
  // the meantime, the ids differ and the attack is refused. The player's own guild can't be
  // attacked either.
  if ((hold?.owner.info.PlayerId ?? 0) !== nPlayerID || hold?.guild === guild) refuse(WarCode.hasChanged);
  if (hold && now() < hold.since + row.safePeriod) refuse(WarCode.isProtected);
  // The wait counts from the moment the player took the present hold. Without a hold it counts
  // from 0 and is long over.
  if (now() < (holdOf(player)?.since ?? 0) + coolDown) refuse(WarCode.coolsDown);
  checkHeroes(player, heroes, mainTeam);
  const own = sideOfIds(player, heroes, FightTypeEnum.GUILD_WAR_PK);
  // Monsters defend a hold that nobody has taken. Helpers and debuffs only matter against an
  // owner.
  const jsonReport = duel(own, hold ? defenceOf(hold) : sideOfMonsters(row.censorship));
  // This comes after all refusals but before the result is looked at, so a defeat counts as taking
  // part too.
  takePart(player);
  const isWon = jsonReport.winTeamID === 1;
  if (hold) broadcast(player, hold.owner, isWon);
  if (!isWon) return { jsonReport, jsonDrop: null };
  const earned = isNewTo(player, row) ? give(player, spoils, row.level) : [];
  report(player, row.legionWarPoint, hold);
  takeHold(player, row, heroes);
  return { jsonReport, jsonDrop: dropOf(earned) };
});

const broadcast = (challenger: Player, owner: Player, isWon: boolean) =>
  tellContestants(
    Const_proto.UpdatePlayerAttrType.UPDATE_LEGIONWAR_BROADCAST,
    JSON.stringify({ win: Number(isWon), challenger: faceOf(challenger), onwer: faceOf(owner) }),
  );

// The log

const logLength = 50;
/** Starts with the latest entry. */
const log: object[] = [];
// Both are emptied at the start of a battle and not at its end, so the log can still be read
// afterwards.
onPhase(GuildWarType.CROSS_LEGION_WAR_BATTLE_BEGIN, () => {
  fighters.clear();
  log.length = 0;
});

/**
 * Without a former owner, the log gets guild id 0 and an empty name.
 */
function report(conqueror: Player, id: number, former?: Hold): void {
  const guild = guildOf(conqueror)!;
  log.unshift({
    time: now(),
    id,
    arrLeigonID: [guild.id, former?.guild.id ?? 0],
    new: guild.name,
    old: former?.guild.name ?? "",
  });
  // Removes everything from index 50 on, which is the oldest entry once there are 51.
  log.splice(logLength);
}

inform(NetConst.GW_CLIENT_GET_LEGION_WAR_REPORT, () => ({
  vecReport: log.map((entry) => JSON.stringify(entry)),
}));

// Help and debuffs

answer(NetConst.GW_CLIENT_LEGION_WAR_ASSIANT, (player, asked) => {
  const { nHoldID, nPlayerID, nAssiantID: team, upCardIndexArr: heroes } = asked;
  const guild = fightingFor(player);
  const hold = holds.get(nHoldID);
  if (!hold || hold.owner.info.PlayerId !== nPlayerID || hold.guild !== guild) refuse(WarCode.hasChanged);
  const { vecTeam } = teamsOf(player);
  // An empty list of heroes calls the team back. The team must be at this very hold, and calling
  // it back does not count as taking part.
  if (!heroes.length) {
    if (!helpTeams.includes(team) || vecTeam[team]?.holdID !== nHoldID) refuse(ReturnCode.failed);
    endHelp(hold, player);
    tellOf(hold);
    return;
  }
  // Duplicates shrink the set: five heroes with one of them sent twice give a size of 5 and are
  // refused.
  const isSix = new Set(heroes).size === places && heroes.every((id) => heroesOf(player).byId.has(id));
  if (!isSix || !helpTeams.includes(team) || vecTeam[team]) refuse(ReturnCode.failed);
  if (hold.owner === player) refuse(ReturnCode.failed);
  // This is separate from the present helpers, because a player who has called back a team may not
  // return to the same hold.
  if (hold.haveHelped.has(player)) refuse(WarCode.hasHelped);
  if (hold.helpers.size >= hold.row.alcorPlace) refuse(WarCode.helpersFull);
  checkHeroes(player, heroes, team);
  takePart(player);
  help(player, team, hold, heroes);
});

answer(NetConst.GW_CLIENT_LEGION_WAR_ADD_BUFFER, (player, { nHoldID, nBufferID: type }) => {
  const guild = fightingFor(player);
  const hold = holds.get(nHoldID);
  if (!hold || hold.guild === guild) refuse(WarCode.hasChanged);
  // A player can put only one debuff on a hold, whatever its type.
  if (!debuffTypes.includes(type) || hold.debuffs.has(player)) refuse(ReturnCode.failed);
  const { mapBuffer } = teamsOf(player);
  // The limit of the day covers all types together: { 3: 1, 5: 2 } counts as 3.
  const used = Object.values(mapBuffer).reduce((sum, count) => sum + count, 0);
  if (used >= debuffsADay) refuse(ReturnCode.noMoreToday);
  // A hold has two limits: two debuffs of the same type, and `debuffTimes` of its row for all
  // types together.
  if (debuffsOn(hold, type) >= mostOfAType || hold.debuffs.size >= hold.row.debuffTimes)
    refuse(WarCode.debuffsFull);
  // The player's count and the hold's debuffs are both changed before anyone is told, so the two
  // stay in step.
  mapBuffer[type] = (mapBuffer[type] ?? 0) + 1;
  hold.debuffs.set(player, type);
  takePart(player);
  tellTeams(player);
  tellOf(hold);
});
