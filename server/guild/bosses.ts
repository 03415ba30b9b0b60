import { guildFb } from "#assets/tables/guildFb.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { guildBossAttack } from "#declarations/dailyDeeds.ts";
import { NumDataType } from "#declarations/player.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { battleInfo, fight } from "#server/battle/battles.ts";
import type { Side } from "#server/battle/Fight.ts";
import { hasLineup, sideOfMonsters } from "#server/battle/sides.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { freeAttempts, spendAttempt } from "#server/services/attempts.ts";
import { countOf } from "#server/services/counters.ts";
import { give, show } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { sendMail } from "#server/social/mail.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did } from "#server/tasks/deeds.ts";
import {
  everyGuild,
  type Guild,
  guildOf,
  memberRecord,
  onGuildRecord,
  ownGuild,
  perGuild,
  tellGuild,
  tellMember,
} from "./guilds.ts";
// Imported first, because the guilds of the town must exist.
import "./townGuilds.ts";

const rankMail = 47;

type Damage = Map<Player, number>;

/** The present boss of a guild, and the damage of the members to this boss and the earlier ones. */
export const fightsOf = perGuild(() => ({
  boss: 1,
  hp: guildFb.rows[0]!.hp,
  damage: [new Map()] as Damage[],
}));

onGuildRecord((guild) => {
  const { boss: guildFbId, hp } = fightsOf(guild);
  return { guildFbId, guildFbHp: Uint64.Create(hp) };
});

const ranked = (damage: Damage = new Map()) => [...damage].sort((a, b) => b[1] - a[1]);

const rankData = (damage: Damage | undefined) =>
  ranked(damage).map(([player, hurt], index) => ({
    guildMemberInfo: memberRecord(player),
    rankId: index + 1,
    hurt: Uint64.Create(hurt),
  }));

inform(HP_proto.code.GUILD_GET_FB_INFO_C, (player) => {
  const { boss: fbId, hp, damage } = fightsOf(ownGuild(player));
  const guildFbRankData = rankData(damage[fbId - 1]);
  return {
    guildFbInfo: { fbId, hp: Uint64.Create(hp), addBuffValue: 0, addbuffTime: new Uint64(), guildFbRankData },
  };
});

inform(HP_proto.code.GUILD_FB_RANK_DATA, (player, { fbId }) => ({
  guildFbRankData: rankData(fightsOf(ownGuild(player)).damage[fbId - 1]),
}));

// Attacks

/** The side of the boss in a fight, with the remaining life of the guild's boss. */
function sideOf({ boss, hp }: { boss: number; hp: number }): Side {
  const { unitId, hp: whole } = guildFb.rows[boss - 1]!;
  const { team, combatants } = sideOfMonsters(unitId);
  const alive = combatants.map((one) => ({ ...one, hp, strength: { ...one.strength, hp: whole } }));
  return { team, combatants: alive };
}

/** The bosses that a member has attacked today. The client marks them until midnight. */
const hitBy = perDay(() => ({ hitBossMap: {} as Record<number, number> }));
const tellHits = (player: Player) => {
  player.json.unionInfo = hitBy(player);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_UNIONINFO_DATA, JSON.stringify(player.json.unionInfo));
};
onEnter((player) => void (player.json.unionInfo = hitBy(player)), Moment.server);
onNewDay(tellHits);

/** Applies the damage of an attack. Returns the reward if the boss was killed. */
function wound(player: Player, guild: Guild, hurt: number): RewardItem[] {
  const state = fightsOf(guild);
  const damage = state.damage[state.boss - 1]!;
  const done = Math.min(hurt, state.hp);
  damage.set(player, (damage.get(player) ?? 0) + done);
  state.hp -= done;
  hitBy(player).hitBossMap[state.boss] = 1;
  did(player, "guildBosses");
  const earned = state.hp <= 0 ? beat(player, guild) : [];
  tellHits(player);
  // The new counters were already sent. This push makes the client update the member's red dot.
  tellMember(player);
  return earned;
}

/** The member with the last hit gets an additional reward. All members get one by their damage. */
function beat(player: Player, guild: Guild): RewardItem[] {
  const state = fightsOf(guild);
  const { rankAward, killAward, nextId } = guildFb.rows[state.boss - 1]!;
  const earned = give(player, killAward);
  const bands = rankAward.split(";").map((band) => {
    const [places, goods] = band.split("|") as [string, string];
    return { last: Number(places.split(",")[1]), goods };
  });
  for (const [index, [member]] of ranked(state.damage[state.boss - 1]).entries()) {
    const band = bands.find(({ last }) => index < last);
    if (band) sendMail(member, { template: rankMail, values: [index + 1], goods: band.goods });
  }
  if (!nextId) return earned;
  Object.assign(state, { boss: nextId, hp: guildFb.rows[nextId - 1]!.hp });
  state.damage.push(new Map());
  tellGuild(guild);
  return earned;
}

/** Runs an attack on the present boss. Returns its rewards. */
function attack(player: Player) {
  const { GONG_HUI_BOSS } = FightTypeEnum;
  const guild = ownGuild(player);
  const state = fightsOf(guild);
  if (state.hp <= 0) refuse(ReturnCode.soldOut);
  if (!hasLineup(player, GONG_HUI_BOSS)) refuse(ReturnCode.failed);
  const enemies = sideOf(state);
  const { hurtAward } = guildFb.rows[state.boss - 1]!;
  spendAttempt(player, guildBossAttack);
  const { left, report } = fight(player, GONG_HUI_BOSS, enemies, undefined, { alwaysWon: true });
  const [, enemiesLeft] = left;
  const hurt = state.hp - Object.values(enemiesLeft).reduce((sum, life) => sum + life, 0);
  return { report, earned: [...give(player, hurtAward), ...wound(player, guild, hurt)] };
}

onChances("guildBosses", (player) => guildOf(player) && freeAttempts(player, guildBossAttack));

answer(HP_proto.code.GUILD_FB_FIGHT_C, (player) => {
  const { report, earned } = attack(player);
  return { battleInfo: battleInfo(report, earned) };
});

/** Members who have attacked this boss before can sweep it. */
answer(HP_proto.code.GUILD_FB_MOP, (player) => {
  const { boss, damage } = fightsOf(ownGuild(player));
  if (!damage[boss - 1]!.has(player)) refuse(ReturnCode.notYet);
  show(player, attack(player).earned);
});

// The people of the town

/** Older guilds have already beaten some bosses and attacked the next one. */
onSettled(() => {
  for (const guild of everyGuild()) {
    const state = fightsOf(guild);
    const beaten = 2 * guild.level - 1;
    state.damage = Array.from({ length: beaten + 1 }, (_, index) => {
      const { hp } = guildFb.rows[index]!;
      const members = [...guild.members].sort((a, b) => Number(b.info.combat) - Number(a.info.combat));
      const share = (place: number) => (index < beaten ? 0.5 : 0.18) * 0.5 ** Math.min(place, 12);
      return new Map(members.map((member, place) => [member, Math.round(hp * share(place))]));
    });
    state.boss = beaten + 1;
    const { hp } = guildFb.rows[beaten]!;
    state.hp = hp - [...state.damage[beaten]!.values()].reduce((sum, hurt) => sum + hurt, 0);
  }
});

often(45, (inhabitant) => {
  if (!guildOf(inhabitant) || countOf(inhabitant, NumDataType.GUILD_FB)) return;
  const { HOOK_BATTLE, GONG_HUI_BOSS } = FightTypeEnum;
  const { clientSetting } = inhabitant.json;
  clientSetting[`1000_${GONG_HUI_BOSS}`] ??= clientSetting[`1000_${HOOK_BATTLE}`];
  act(inhabitant, HP_proto.code.GUILD_FB_FIGHT_C, {});
});
