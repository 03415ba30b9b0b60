import { guildLv } from "#assets/tables/guildLv.ts";
import type { GuildInfo, GuildMemberInfo, GuildRecordInfo } from "#schema/Guild_proto.ts";
import type { Values } from "#schema/message.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { countPower, tellPlayer } from "#server/services/player.ts";

/** The ranks in a guild. */
export enum Rank {
  member = 0,
  deputy = 2,
  leader = 3,
}

/** The kinds of entries in a guild's log. */
export enum Logged {
  joined = 1,
  left,
  rankChanged,
  donated,
  noticeChanged,
}

const logLength = 100;

/** A guild with its members. Features store their own data about guilds with `perGuild`. */
export class Guild {
  readonly members = new Set<Player>();
  readonly applicants = new Set<Player>();
  /** Starts with the oldest entry. */
  readonly log: Values<GuildRecordInfo>[] = [];
  readonly founded = now();
  level = 1;
  exp = 0;
  /** The total activity of all members. */
  active = 0;
  notice = "";
  /** The player's level that applicants need. */
  joinLv = 1;
  takesEverybody = false;

  constructor(
    readonly id: number,
    public name: string,
    public flag: number,
  ) {}

  get leader(): Player {
    return [...this.members].find((one) => membershipOf(one).pos === Rank.leader)!;
  }

  get deputies(): Player[] {
    return [...this.members].filter((one) => membershipOf(one).pos === Rank.deputy);
  }

  get levelRow() {
    return guildLv.rows[this.level - 1]!;
  }

  get isFull(): boolean {
    return this.members.size >= this.levelRow.memberMax;
  }

  get power(): number {
    return [...this.members].reduce((sum, { info }) => sum + Number(info.combat), 0);
  }

  note(type: Logged, player: Player, ...params: string[]): void {
    this.noteAt(now(), type, player, ...params);
  }

  noteAt(time: number, type: Logged, { info }: Player, ...params: string[]): void {
    const { PlayerId: playerId, name: playerName } = info;
    this.log.push({ type, playerId, playerName, createTime: Uint64.Create(time), params });
    this.log.splice(0, this.log.length - logLength);
  }

  /** Adds experience. If the level is full, the rest counts for the next one. */
  gain(exp: number): void {
    this.exp += exp;
    while (this.levelRow.nextId && this.exp >= this.levelRow.exp) {
      this.exp -= this.levelRow.exp;
      this.level++;
    }
  }
}

const guilds = new Map<number, Guild>();
let newest = 0;

/** All guilds, starting with the strongest. */
export const everyGuild = (): Guild[] => {
  const powers = new Map([...guilds.values()].map((guild) => [guild, guild.power]));
  return [...guilds.values()].sort((a, b) => powers.get(b)! - powers.get(a)!);
};

/** Returns the guild with this id. Refuses the request if there is none. */
export const guildNumbered = (id: number): Guild => guilds.get(id) ?? refuse(ReturnCode.failed);

/** Creates state of a feature for each guild, when it is first used. */
export function perGuild<State extends object>(make: (guild: Guild) => State): (guild: Guild) => State {
  const states = new WeakMap<Guild, State>();
  return (guild) => {
    let state = states.get(guild);
    if (!state) states.set(guild, (state = make(guild)));
    return state;
  };
}

// Members

/** The data about each player as a member. */
export const membershipOf = perPlayer(() => ({
  pos: Rank.member as Rank,
  totalContribute: 0,
  /** The player's level of activity, and the activity towards the next one. */
  activeId: 0,
  allActiveValue: 0,
  /** The coins that the player can spend. */
  guildContribute: 0,
  guildSkillIds: [1, 2, 3, 4, 5].map((type) => 10_000 * type + 1),
  guildSkillResetNum: 0,
  guildArrtUpTime: 0,
  lastExitTime: 0,
  joinGuildTime: 0,
}));

/** What the player has done for the guild today. */
export const membersDayOf = perDay(() => ({
  dayContribute: 0,
  dayActiveValue: 0,
  donateState: 0,
  isGetDayAward: 0,
  /** The number of gifts to guardians, by their kind. */
  guildArrtUpNums: [0, 1, 2].map((type) => ({ type, num: 0 })),
}));

export const guildOf = ({ info }: Player): Guild | undefined => guilds.get(info.guildID);

/** Returns a player's guild. Refuses the request if there is none. */
export const ownGuild = (player: Player): Guild => guildOf(player) ?? refuse(ReturnCode.noGuild);

/** Returns the guild of its leader or a deputy. Refuses the request of all others. */
export function guildLedBy(player: Player, rank: Rank = Rank.deputy): Guild {
  const guild = ownGuild(player);
  return membershipOf(player).pos < rank ? refuse(ReturnCode.notAllowed) : guild;
}

export function memberRecord(player: Player): Values<GuildMemberInfo> {
  const { PlayerId: id, name, level: lv, head, picframeID: picframe, guildID: guildId } = player.info;
  const day = membersDayOf(player);
  return {
    id,
    name,
    lv,
    head,
    picframe,
    guildId,
    ...membershipOf(player),
    ...day,
    // A player without a guild gets neither a wage nor rewards.
    ...(guildId ? {} : { isGetDayAward: 1, allActiveValue: 0 }),
    combat: Number(player.info.combat),
    lastOffLineTime: Uint64.Create(player.session ? 0 : player.info.logoutTime),
    getActiveAwardId: [],
    getGuildAwardId: [],
  };
}

/** Sends the player's own data as a member. */
export function tellMember(player: Player): void {
  player.push(HP_proto.code.GUILD_MEMBER_SYNC_S, { guildMemberInfo: memberRecord(player) });
}
onEnter(tellMember, Moment.guild);
onNewDay(tellMember);

// Data about a guild

type Part = (guild: Guild) => Partial<Values<GuildInfo>>;
const parts: Part[] = [];

/** Adds a function that returns a feature's part of each guild's data. */
export function onGuildRecord(part: Part): void {
  parts.push(part);
}

/** The data about a guild that a player gets. */
export function guildRecord(guild: Guild, player: Player, rank: number): Values<GuildInfo> {
  const { id, name, flag, level, exp, active, notice, joinLv, members, applicants } = guild;
  return {
    id,
    name,
    flag,
    level,
    exp,
    active,
    notice,
    joinLv,
    rank,
    joinCombat: 0,
    dayExp: 0,
    guildFbId: 1,
    guildFbHp: new Uint64(),
    guildAttrUpInfo: [],
    presidentName: guild.leader.info.name,
    memberNum: members.size,
    memberMax: guild.levelRow.memberMax,
    isApply: Number(applicants.has(player)),
    totalCombat: Uint64.Create(guild.power),
    isAutoJoin: Number(guild.takesEverybody),
    ...Object.assign({}, ...parts.map((part) => part(guild))),
  };
}

export const ownRecord = (player: Player) => {
  const guild = ownGuild(player);
  return { guildInfo: guildRecord(guild, player, everyGuild().indexOf(guild) + 1) };
};

/** Sends the guild's data to all online members. */
export function tellGuild({ members }: Guild): void {
  for (const member of members)
    if (member.session) member.push(HP_proto.code.GUILD_GET_INFO_C, ownRecord(member));
}

// Joining and leaving

export function foundGuild(leader: Player, name: string, flag: number): Guild {
  const guild = new Guild(++newest, name, flag);
  guilds.set(guild.id, guild);
  enterGuild(leader, guild, Rank.leader);
  return guild;
}

/** Makes a player a member. Deletes the player's other applications. */
export function enterGuild(player: Player, guild: Guild, pos = Rank.member): void {
  for (const { applicants } of guilds.values()) applicants.delete(player);
  Object.assign(membershipOf(player), { pos, joinGuildTime: now() });
  guild.members.add(player);
  guild.note(Logged.joined, player);
  belongTo(player, guild);
}

const partings: ((player: Player) => void)[] = [];

/** Calls a function just before a member leaves a guild. For things that are only possible as a member. */
export function onGuildLeft(hear: (player: Player) => void): void {
  partings.push(hear);
}

/** Ends a membership. The player can join another guild half an hour after `lastExitTime`. */
export function leaveGuild(player: Player, lastExitTime = now()): void {
  const guild = ownGuild(player);
  for (const hear of partings) hear(player);
  Object.assign(membershipOf(player), { pos: Rank.member, lastExitTime });
  guild.members.delete(player);
  guild.note(Logged.left, player);
  belongTo(player, undefined);
}

const movers: ((player: Player) => void)[] = [];

/** Calls a function after a player has joined or left a guild. */
export function onMove(hear: (player: Player) => void): void {
  movers.push(hear);
}

function belongTo(player: Player, guild: Guild | undefined): void {
  Object.assign(player.info, { guildID: guild?.id ?? 0, guildName: guild?.name ?? "" });
  for (const hear of movers) hear(player);
  tellMember(player);
  tellPlayer(player);
  // Members get attributes, so the power changes.
  countPower(player);
}

/** Deletes everything about the guild. */
export function endGuild(guild: Guild, lastExitTime: number): void {
  for (const member of guild.members) leaveGuild(member, lastExitTime);
  guilds.delete(guild.id);
}

export function renameGuild(guild: Guild, name: string): void {
  guild.name = name;
  for (const member of guild.members) {
    member.info.guildName = name;
    tellPlayer(member);
  }
}
