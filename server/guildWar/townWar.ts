import type { LegionWarStrongholdRow } from "#assets/tables/legionWarStronghold.ts";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { Chance } from "#server/battle/Chance.ts";
import type { Player } from "#server/core/Player.ts";
import { act, attempt } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { everyGuild, type Guild, guildOf } from "#server/guild/guilds.ts";
import "#server/guild/townGuilds.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { onLine } from "#server/social/chat.ts";
import { catchUp, isIn, onPhase, periodAt } from "./calendar.ts";
import { contestants, contribute } from "./contributions.ts";
import { type Hold, holdOf, holds, rows, secondsHeld, teamsOf } from "./holds.ts";
import { scoreOf } from "./points.ts";

/** The people of the town in the guild war. They fight by the same rules as players. */

const chance = new Chance(601);
const isTown = (player: Player) => inhabitants().includes(player);
const townPeople = ({ members }: Guild) => [...members].filter(isTown);

// Their donations are only counted at the start and at the end of the preparation

const donors = 0.75;
const collect = () => {
  for (const guild of everyGuild())
    for (const member of townPeople(guild))
      if (chance.happens(donors)) contribute(member, 1 + Math.floor(3 * chance.next()));
};
onPhase(Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN, collect);
onPhase(Phase.CROSS_LEGION_WAR_1_PHASE_END, collect);

// On the map

const kinds = 4;
/** The share of the holds of each kind that stays free for players. */
const leftFree = 0.25;
/** In seconds: how long they keep a hold at least. */
const stay = 3600;

const isProtected = ({ since, row }: Hold) => now() < since + row.safePeriod;

/** Strong people fight for the fortresses, beginners for the power plants. */
function kindFor({ info }: Player): number {
  const warriors = [...contestants].flatMap(townPeople);
  const stronger = warriors.filter((one) => Number(one.info.combat) > Number(info.combat)).length;
  return kinds - Math.floor((kinds * stronger) / warriors.length);
}

function attack(player: Player): void {
  const present = holdOf(player);
  if (present && secondsHeld(present) < stay) return;
  const kind = kindFor(player);
  const places = rows.filter(({ level }) => level === kind);
  const free = places.filter(({ legionWarPoint }) => !holds.has(legionWarPoint));
  const taken = places.filter(({ legionWarPoint }) => {
    const hold = holds.get(legionWarPoint);
    return hold && hold.guild !== guildOf(player) && !isProtected(hold);
  });
  const [goal] = chance.some(free.length > leftFree * places.length ? free : taken, 1);
  if (goal) fightFor(player, goal);
}

const strongest = (player: Player, isFree: (id: string) => boolean) =>
  [...heroesOf(player).byId.keys()].filter(isFree).slice(0, 6);

function fightFor(player: Player, { legionWarPoint: nHoldID, des }: LegionWarStrongholdRow): void {
  const { vecTeam } = teamsOf(player);
  const isFree = (id: string) => ![1, 2].some((team) => vecTeam[team]?.upCardArr.includes(id));
  const { jsonReport } = act(player, NetConst.GW_CLIENT_LEGION_WAR_BATTLE, {
    nHoldID,
    nPlayerID: holds.get(nHoldID)?.owner.info.PlayerId ?? 0,
    upCardIndexArr: strongest(player, isFree),
  });
  const isHeard = [...guildOf(player)!.members].some(({ session }) => session);
  if (isHeard && jsonReport.winTeamID === 1) say(player, chance.some(cheers, 1)[0]!.replace("${0}", des));
}

const cheers = [
  "${0}拿下了！",
  "${0}归我们了，谁来帮我守一会儿？",
  "旗子插上${0}了，风景不错",
  "${0}到手，下一个去哪？",
  "刚打下${0}，喘口气",
];

const say = (player: Player, m_strMsg: string) =>
  act(player, HP_proto.code.SEND_CHAT_C, {
    m_strMsg,
    m_nType: 0,
    m_nChannle: ChatChannelType.union,
    m_nChatObjId: 0,
    m_sShareData: [],
  });

/** Players are helped before other people of the town. */
function help(player: Player): void {
  const isFree = (hold: Hold) => hold.helpers.size < hold.row.alcorPlace && !hold.haveHelped.has(player);
  const friends = [...holds.values()].filter(
    (hold) => hold.guild === guildOf(player) && hold.owner !== player && isFree(hold),
  );
  const players = friends.filter(({ owner }) => !isTown(owner));
  const [hold] = chance.some(players.length ? players : friends, 1);
  const { vecTeam } = teamsOf(player);
  const heroes = strongest(
    player,
    (id) => !Object.values(vecTeam).some((team) => team.upCardArr.includes(id)),
  );
  if (!hold || heroes.length < 6 || vecTeam[1]) return;
  act(player, NetConst.GW_CLIENT_LEGION_WAR_ASSIANT, {
    nHoldID: hold.row.legionWarPoint,
    nPlayerID: hold.owner.info.PlayerId,
    nAssiantID: 1,
    upCardIndexArr: heroes,
  });
}

function weaken(player: Player): void {
  const [hold] = chance.some(
    [...holds.values()].filter(({ guild, debuffs }) => guild !== guildOf(player) && !debuffs.has(player)),
    1,
  );
  const [nBufferID] = chance.some([3, 4, 5], 1);
  if (hold)
    act(player, NetConst.GW_CLIENT_LEGION_WAR_ADD_BUFFER, {
      nHoldID: hold.row.legionWarPoint,
      nBufferID: nBufferID!,
    });
}

/** One of them acts. Refused actions, like a debuff too many, are ignored. */
function move(
  deeds: readonly ((player: Player) => void)[] = [attack, attack, help, weaken],
  [guild] = chance.some([...contestants], 1),
): void {
  const [player] = guild ? chance.some(townPeople(guild), 1) : [];
  const [deed] = chance.some(deeds, 1);
  if (player) attempt(() => deed!(player));
}

/** The battle also continues without spectators, but it is faster if players watch it. */
const between = 600;
const first = 60;

function goOn(): void {
  if (!isIn(Phase.CROSS_LEGION_WAR_BATTLE_BEGIN)) return;
  for (let count = 0; count < 6; count++) move();
  at(now() + between, goOn);
}

onPhase(Phase.CROSS_LEGION_WAR_BATTLE_BEGIN, () => {
  for (let count = 0; count < first; count++) move([attack]);
  // If the server starts during a battle, the people are already on the map.
  const begin = Math.max(periodAt()!.began, now() - 2 * stay);
  for (const hold of holds.values()) hold.since = Math.round(begin + (now() - begin) * chance.next());
  at(now() + between, goOn);
});

often(8, () => {
  if (isIn(Phase.CROSS_LEGION_WAR_BATTLE_BEGIN)) move();
});

/** If a player calls for help in the chat, some members of the guild help. */
onLine((speaker, { m_sShareData }) => {
  const guild = guildOf(speaker);
  if (!guild || !m_sShareData.some(({ m_nType }) => m_nType === ChatShareType.guildWar)) return;
  for (const seconds of [3, 6, 10, 15]) at(now() + seconds, () => move([help], [guild]));
});

/** There were already some wars before the first player came. */
const pastPoints = 60;

onSettled(() => {
  for (const guild of everyGuild())
    scoreOf(guild).ever = Math.round(pastPoints * guild.level * (1 + chance.next()));
  catchUp();
});
