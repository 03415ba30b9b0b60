import { HP_proto } from "#schema/schema.ts";
import { Chance } from "#server/battle/Chance.ts";
import { day } from "#declarations/days.ts";
import { GuildPoints, ShowItemType } from "#declarations/items.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { give } from "#server/services/goods.ts";
import { canRise } from "./activity.ts";
import {
  enterGuild,
  everyGuild,
  foundGuild,
  type Guild,
  guildOf,
  Logged,
  membersDayOf,
  membershipOf,
  Rank,
} from "./guilds.ts";
import { rule, ruleText } from "./rules.ts";

/** The guilds of the town's people. The members are chosen with a seed, so they are always the same. */

const seed = 24;
const playerLevel = rule(16);

interface Plan {
  name: string;
  level: number;
  size: number;
  /** The level that applicants need. Unless `takesEverybody` is set, an officer has to accept them. */
  joinLv: number;
  takesEverybody?: boolean;
  notice: string;
}

/** The strongest players are in the first guilds. */
const plans: readonly Plan[] = [
  { name: "长夜守望", level: 8, size: 33, joinLv: 60, notice: "周一三五军团联赛，缺席请提前说明。" },
  { name: "铁血先锋", level: 7, size: 30, joinLv: 50, notice: "捐献不断，守护者不倒！" },
  { name: "星海旅团", level: 6, size: 26, joinLv: 40, notice: "佛系养英雄，认真打首领。" },
  { name: "山海会", level: 5, size: 22, joinLv: 30, notice: "山海之间，自有兄弟。" },
  { name: "听雨楼", level: 5, size: 20, joinLv: 30, notice: "闲来听雨，战时拔剑。" },
  { name: "破晓军团", level: 4, size: 18, joinLv: 25, notice: "天亮之前，先把首领打完。" },
  { name: "北境之盾", level: 4, size: 15, joinLv: 18, notice: "新人友好，有问必答。" },
  {
    name: "烈焰工坊",
    level: 3,
    size: 12,
    joinLv: 18,
    takesEverybody: true,
    notice: "装备问题找团长，其它问题找烧烤。",
  },
  {
    name: "云上客栈",
    level: 3,
    size: 10,
    joinLv: 18,
    takesEverybody: true,
    notice: "来者是客，先喝一杯再说。",
  },
  {
    name: "不败金身",
    level: 2,
    size: 8,
    joinLv: 18,
    takesEverybody: true,
    notice: "还没赢过，但也没认输过。",
  },
  { name: "养老院", level: 2, size: 5, joinLv: 18, takesEverybody: true, notice: "每日签到，不催不卷。" },
  { name: "风暴前线", level: 1, size: 3, joinLv: 18, notice: "刚刚成立，欢迎一起打拼。" },
];

/** The order of the players differs a little from that of their levels. */
const mixture = 30;
const flags = 10;

onSettled(() => {
  const chance = new Chance(seed);
  const free = inhabitants()
    .filter(({ info }) => info.level >= playerLevel)
    .map((player) => ({ player, order: player.info.level + mixture * chance.next() }))
    .sort((a, b) => b.order - a.order)
    .map(({ player }) => player);
  for (const [index, { name, size, ...known }] of plans.entries()) {
    const strongest = free.splice(0, size).sort((a, b) => b.info.level - a.info.level);
    const [leader, ...others] = strongest as [Player, ...Player[]];
    const guild = Object.assign(foundGuild(leader, name, 1 + (index % flags)), known);
    const { vicePresidentMax } = guild.levelRow;
    for (const [place, player] of others.entries())
      enterGuild(player, guild, place < vicePresidentMax ? Rank.deputy : Rank.member);
    for (const member of guild.members) giveHistory(member, guild, chance);
    writeLog(guild, chance);
    guild.exp = Math.floor(guild.levelRow.exp * chance.next());
  }
});

/** The days since the member has joined, and the contributions in this time. */
function giveHistory(player: Player, guild: Guild, chance: Chance): void {
  const days = Math.ceil(player.info.level * (0.2 + 0.8 * chance.next()));
  const activeId = Math.floor(Math.sqrt(days) * (1 + chance.next()));
  Object.assign(membershipOf(player), {
    joinGuildTime: now() - days * day,
    totalContribute: 100 * Math.round(days * (1 + 2 * chance.next())),
    guildContribute: 100 * Math.round(10 * chance.next()),
    activeId,
  });
  guild.active += Math.round(80 + 240 * chance.next());
}

/** The entries of the last days in the log: new members and donations. */
function writeLog(guild: Guild, chance: Chance): void {
  const dated = [...guild.members].flatMap((member) => {
    const { joinGuildTime } = membershipOf(member);
    const came = { member, time: joinGuildTime, type: Logged.joined, params: [] };
    const lastOnline = member.info.logoutTime || now();
    const gifts = [0, 1].map((days) => {
      const time = lastOnline - Math.floor(day * (days + chance.next()));
      return { member, time, type: Logged.donated, params: [String(1 + Math.floor(2 * chance.next()))] };
    });
    return [came, ...gifts.filter(({ time }) => time > joinGuildTime)];
  });
  guild.log.length = 0;
  for (const { member, time, type, params } of dated.sort((a, b) => a.time - b.time))
    guild.noteAt(time, type, member, ...params);
}

// Actions of the town's people

const isOfTown = (player: Player) => inhabitants().includes(player);

/** Applicants have to wait some seconds. */
often(8, () => {
  for (const guild of everyGuild()) {
    const { leader, applicants } = guild;
    if (!isOfTown(leader)) continue;
    for (const { info } of applicants)
      act(leader, HP_proto.code.GUILD_APPLY_OPR_C, {
        playerId: info.PlayerId,
        OprType: Number(!guild.isFull),
      });
  }
});

/**
 * A member does the tasks of a day for the guild, as far as they are not done. Most members donate what they can
 * afford.
 */
often(6, (member) => {
  if (!guildOf(member) || membersDayOf(member).donateState) return;
  const { VipLevel } = member.info;
  const type = 1 + Math.floor(Math.random() * (VipLevel > 3 ? 3 : VipLevel > 0 ? 2 : 1));
  give(member, ruleText(type));
  act(member, HP_proto.code.GUILD_DONATE_C, { type });
  const activity = 50 * Math.ceil(6 * Math.random());
  give(member, `${ShowItemType.ItemType_8}_${GuildPoints.activity}_${activity}`);
  if (canRise(member)) act(member, HP_proto.code.ACTIVE_UP, {});
  act(member, HP_proto.code.GUILD_DAY_AWARD, {});
});

const givenBy = (player: Player) => membershipOf(player).totalContribute;

/** Leaders make players deputies if they have contributed more than one of the present deputies. */
export function promoteGivers(): void {
  for (const player of everybody()) {
    const guild = guildOf(player);
    if (!guild || !isOfTown(guild.leader) || membershipOf(player).pos !== Rank.member) continue;
    const { leader, deputies, levelRow } = guild;
    const setRank = ({ info }: Player, opType: Rank) =>
      act(leader, HP_proto.code.GUILD_MEMBER_OPR_C, { playerId: info.PlayerId, opType });
    const least = deputies.sort((a, b) => givenBy(a) - givenBy(b))[0];
    if (givenBy(player) <= (least ? givenBy(least) : 0)) continue;
    if (least && deputies.length >= levelRow.vicePresidentMax) setRank(least, Rank.member);
    setRank(player, Rank.deputy);
  }
}
often(60, promoteGivers);

/** Someone without a guild applies to the guild of a real player. */
often(40, () => {
  for (const player of everybody()) {
    const guild = guildOf(player);
    if (!guild || guild.leader !== player || guild.isFull || guild.applicants.size) continue;
    const free = inhabitants().filter(
      (one) => !guildOf(one) && one.info.level >= Math.max(playerLevel, guild.joinLv),
    );
    const somebody = free[Math.floor(Math.random() * free.length)];
    if (somebody) act(somebody, HP_proto.code.GUILD_APPLY_C, { guildId: guild.id });
  }
});
