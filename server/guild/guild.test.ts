/*
 * Starts a server in the test's own process and checks the guild rules with four clients: a
 * leader, a deputy, a member and a stranger. Most steps go through requests, while goods, the
 * clock and some guild values are set directly on the server. The guild, the purses and the moved
 * clock last through the whole run, so the tests depend on their order, and the last one dissolves
 * the guild.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { waitCode } from "#assets/tables/serverTexts.ts";
import { redNewType } from "#declarations/activities.ts";
import { day } from "#declarations/days.ts";
import type { MessageId, Values } from "#net/messages.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Refusal, ReturnCode } from "#server/core/answers.ts";
import { TestClient } from "#tests/TestClient.ts";
import { accountOf, act } from "#server/core/players.ts";
import { moveClock } from "#server/core/time.ts";
import { start } from "#server/main.ts";
import { amountOf, give } from "#server/services/goods.ts";
import { redDotsOf } from "#server/services/redDots.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { fightsOf } from "./bosses.ts";
import { guardiansOf } from "./guardians.ts";
import { everyGuild, guildOf, membershipOf, Rank } from "./guilds.ts";

const { code } = HP_proto;
const server = await start();
afterAll(() => server.end());

const names = ["leader", "deputy", "member", "stranger"] as const;
type Name = (typeof names)[number];
const clients = {} as Record<Name, TestClient>;
/**
 * Finds the server's own record of a player, so tests can read and change it without a request. It
 * works only once that client has joined.
 */
const playerOf = (name: Name) => accountOf(name)!;

/** Returns the code of a refusal, or 0 if the request succeeds. */
const refusalOf = <Id extends MessageId>(client: TestClient, id: Id, values: Values<Id>): Promise<number> =>
  client.ask(id, values).then(
    () => 0,
    (reason: Refusal) => reason.code,
  );

beforeAll(async () => {
  for (const name of names) {
    clients[name] = await TestClient.join(server.port, name);
    // Level and VIP level are written straight into the records, which spares the test playing up
    // to them.
    Object.assign(playerOf(name).info, { level: 30, VipLevel: 1 });
    give(playerOf(name), "10000_1001_10000");
  }
  const { leader, deputy, member } = clients;
  const form = { name: "晨星", notice: "你好", isAutoJoin: 0, flag: 3 };
  // No client has founded a guild yet, so this name belongs to one that the server set up itself.
  expect(await refusalOf(leader, code.GUILD_CREATE_C, { ...form, name: "长夜守望" })).toBe(
    ReturnCode.guildNameTaken,
  );
  await leader.ask(code.GUILD_CREATE_C, form);
  const guildId = playerOf("leader").info.guildID;
  // The guild does not admit applicants by itself, so both applications wait for the leader and
  // light his red dot.
  for (const applicant of [deputy, member]) await applicant.ask(code.GUILD_APPLY_C, { guildId });
  expect(redDotsOf(playerOf("leader")).has(redNewType.guild_applist)).toBe(true);
  for (const name of ["deputy", "member"] as const)
    await leader.ask(code.GUILD_APPLY_OPR_C, { playerId: playerOf(name).info.PlayerId, OprType: 1 });
  // Operation 2 makes a member a deputy. The stranger stays outside the guild throughout.
  await leader.ask(code.GUILD_MEMBER_OPR_C, { playerId: playerOf("deputy").info.PlayerId, opType: 2 });
});

const idOf = (name: Name) => playerOf(name).info.PlayerId;

test("Each guild rank can do exactly what it is allowed to do", async () => {
  const everybody: readonly Name[] = ["leader", "deputy", "member"];
  const officers: readonly Name[] = ["leader", "deputy"];
  // Each row names those who should succeed. The values are functions, so ids are looked up only
  // when the row is reached. The rows build on each other: the member is made a deputy by
  // operation 2 and must be returned to his rank by operation 0 in the next row.
  const requests: [allowed: readonly Name[], id: number, values: () => object][] = [
    [everybody, code.GUILD_GET_INFO_C, () => ({})],
    [everybody, code.GUILD_MEMBER_LIST_C, () => ({})],
    [everybody, code.GUILD_RECORD_LIST_C, () => ({})],
    [officers, code.GUILD_APPLY_LIST_C, () => ({})],
    [officers, code.GUILD_CHANGE_NOTICE_C, () => ({ notice: "捐献！" })],
    [officers, code.GUILD_CHANGE_SET_C, () => ({ autoJoin: 0, joinLv: 20 })],
    [["leader"], code.GUILD_CHANGE_SET_C, () => ({ autoJoin: 0, flag: 5 })],
    [["leader"], code.GUILD_CHANGE_NAME_C, () => ({ name: "晨星二" })],
    [[], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("leader"), opType: 4 })],
    [[], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("stranger"), opType: 2 })],
    [[], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("member"), opType: 0 })],
    // This rank does not exist.
    [[], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("member"), opType: 1 })],
    [["leader"], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("member"), opType: 2 })],
    [["leader"], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("member"), opType: 0 })],
    [[], code.GUILD_CREATE_C, () => ({ name: "_晨星", notice: "", isAutoJoin: 0, flag: 3 })],
    // The guild is too new for a change of its leader.
    [[], code.GUILD_MEMBER_OPR_C, () => ({ playerId: idOf("deputy"), opType: 3 })],
    [[], code.GUILD_APPLY_C, () => ({ guildId: everyGuild()[0]!.id })],
  ];
  // All four try each request in the order of `names`, so the allowed names must be listed in that
  // order too. The id stands on both sides of the comparison only to show which request failed.
  for (const [allowed, id, values] of requests) {
    const done = [];
    for (const name of names)
      if (!(await refusalOf(clients[name], id as never, values() as never))) done.push(name);
    // The strongest guild requires a higher level than any of them has.
    expect([id, done]).toEqual([id, allowed]);
  }
  // If a request is only too early, the refusal contains the waiting time.
  const waits = [
    refusalOf(clients.leader, code.GUILD_CHANGE_NAME_C, { name: "晨星三" }),
    refusalOf(clients.leader, code.GUILD_MEMBER_OPR_C, { playerId: idOf("deputy"), opType: 3 }),
  ];
  // The guild was founded and renamed moments ago, so both requests have a full day to wait.
  expect(await Promise.all(waits)).toEqual(Array(2).fill(waitCode(day)));
  // The leader's change of the flag carried no joinLv, and the 20 set before it is still there.
  expect(guildOf(playerOf("member"))).toMatchObject({
    name: "晨星二",
    flag: 5,
    joinLv: 20,
    notice: "捐献！",
  });
});

// The requests are sent without values. They must still fail with noGuild, so a handler has to
// check the membership before it looks at what was asked.
test("Players outside a guild are refused all requests of guild members", async () => {
  const ofMembers = [
    code.GUILD_DONATE_C,
    code.ACTIVE_UP,
    code.GUILD_DAY_AWARD,
    code.GUILD_SKILL_UP,
    code.GUILD_SKILL_RESET,
    code.GUILD_ATTR_UP,
    code.GUILD_ATTR_UP_TIME,
    code.GUILD_APPLY_OPR_C,
    code.GUILD_EXIT_C,
    code.GUILD_RED_BAG_DATA,
    code.GUILD_RED_BAG_AWARD,
    code.GUILD_RED_BAG_RANK,
    code.GUILD_DISSOLVE_C,
    code.GUILD_GET_FB_INFO_C,
    code.GUILD_FB_RANK_DATA,
    code.GUILD_FB_FIGHT_C,
    code.GUILD_FB_MOP,
  ];
  for (const id of ofMembers)
    expect([id, await refusalOf(clients.stranger, id, {} as never)]).toEqual([id, ReturnCode.noGuild]);
});

test("Donations and tasks earn guild activity, which raises a member's level and his daily reward", async () => {
  const { leader, member } = clients;
  const [player, guild] = [playerOf("member"), guildOf(playerOf("member"))!];
  const bars = () => amountOf(player, 1001);
  // Only donations 1 to 3 exist.
  expect(await refusalOf(member, code.GUILD_DONATE_C, { type: 4 })).toBe(ReturnCode.failed);

  const before = bars();
  await member.ask(code.GUILD_DONATE_C, { type: 3 });
  expect(await refusalOf(member, code.GUILD_DONATE_C, { type: 1 })).toBe(ReturnCode.noMoreToday);
  // The third donation costs 300 bars and brings the guild 200 experience.
  expect([guild.exp, bars()]).toEqual([200, before - 300]);
  // The tasks for logging in and donating were rewarded automatically.
  expect([guild.active >= 70, membershipOf(player)]).toEqual([
    true,
    expect.objectContaining({ guildContribute: 800, totalContribute: 800, allActiveValue: 70 }),
  ]);

  const power = Number(player.info.combat);
  await member.ask(code.ACTIVE_UP, {});
  expect(Number(player.info.combat)).toBeGreaterThan(power);
  // The rise cost 30 of the 70 activity, and its award added 100 to the contribution of 800.
  expect(membershipOf(player)).toMatchObject({ activeId: 1, allActiveValue: 40, guildContribute: 900 });
  // The remaining 40 are too few for the next level.
  expect(await refusalOf(member, code.ACTIVE_UP, {})).toBe(ReturnCode.notYet);
  await member.ask(code.GUILD_DAY_AWARD, {});
  // After the 300 for the donation, the wage gave 100 back. The list is evaluated from left to
  // right, so the bars are read before the second attempt.
  expect([bars(), await refusalOf(member, code.GUILD_DAY_AWARD, {})]).toEqual([
    before - 200,
    ReturnCode.alreadyTaken,
  ]);
  const leaderBefore = amountOf(playerOf("leader"), 1001);
  await leader.ask(code.GUILD_DAY_AWARD, {});
  // The leader has not risen, so his wage comes from a lower row than the member's, multiplied by
  // the leader's share.
  expect(amountOf(playerOf("leader"), 1001)).toBe(leaderBefore + 24);
  moveClock(day);
  // The mark for the wage belongs to one day, so on the next day the request succeeds again.
  await member.ask(code.GUILD_DAY_AWARD, {});
});

test("Resetting guild research returns its full cost, and only the first reset is free", async () => {
  const { member } = clients;
  const player = playerOf("member");
  give(player, "10000_1042_100,10000_1002_100000");
  // The order is that of the two goods for research and then the bars, which pay for later resets.
  const purses = () => [1042, 1002, 1001].map((id) => amountOf(player, id));
  const before = purses();
  const [bars] = before.slice(-1);
  for (let step = 0; step < 3; step++) await member.ask(code.GUILD_SKILL_UP, { type: 2 });
  // Three steps in research 2 end at this id.
  expect(membershipOf(player).guildSkillIds).toContain(20_013);
  const { totalContribute } = membershipOf(player);
  await member.ask(code.GUILD_SKILL_RESET, { type: 2 });
  // The free reset restores all three purses exactly, and the total contribution is not lowered by
  // it.
  expect([purses(), membershipOf(player).totalContribute]).toEqual([before, totalContribute]);
  await member.ask(code.GUILD_SKILL_UP, { type: 2 });
  await member.ask(code.GUILD_SKILL_RESET, { type: 2 });
  // The second reset also returns the goods but costs 100 bars.
  expect(purses()).toEqual([before[0], before[1], bars! - 100]);
  // After a reset there is no research of this type left to undo.
  expect(await refusalOf(member, code.GUILD_SKILL_RESET, { type: 2 })).toBe(ReturnCode.failed);
});

test("Members' gifts raise a guardian if the guild has enough activity, which is reduced at midnight", async () => {
  const { member } = clients;
  const player = playerOf("member");
  const guild = guildOf(player)!;
  give(player, "10000_1002_100000,30000_20061_200");
  const gift = (upType: number, type = 1) => refusalOf(member, code.GUILD_ATTR_UP, { type, upType });
  // The guardian's row asks for 200 activity, so 199 and 200 test both sides of the bound.
  guild.active = 199;
  expect(await gift(0)).toBe(ReturnCode.notYet);
  guild.active = 200;
  // The first kind of gift is allowed once a day, the third kind more often. The calls are awaited
  // one after another, so each sees the counts left by the one before.
  expect([await gift(0), await gift(0), await gift(2), await gift(2)]).toEqual([
    0,
    ReturnCode.noMoreToday,
    0,
    0,
  ]);
  // The player gives 70 of the needed 50. The rest counts for the next level.
  expect(guardiansOf(guild)[0]).toEqual({ id: 1001, type: 1, exp: 20 });
  // The daily limit is checked before the payment, so this refusal shows that the goods have run
  // out and not the gifts.
  expect(await gift(2)).toBe(ReturnCode.notEnough);
  // No guardian has type 16.
  expect(await gift(1, 16)).toBe(ReturnCode.failed);
  // At the end of the day, half of the activity is removed, and the members get a push.
  guild.active = 200;
  moveClock(day);
  // This round trip follows the change of the clock, before the activity and the push are
  // examined.
  await member.ask(HP_proto.sys.HEART_BEAT, {});
  expect(guild.active).toBeLessThan(200);
  expect(member.pushed(code.GUILD_GET_INFO_C)!.guildInfo!.active).toBe(guild.active);
});

test("A guild boss stays wounded between fights, and members are paid for their damage when it falls", async () => {
  const { member, leader } = clients;
  const [player, other] = [playerOf("member"), playerOf("leader")];
  for (const { json } of [player, other]) {
    // An attack is refused without a lineup for this kind of fight, so both players get a copy of
    // one they already have.
    json.clientSetting[`1000_${FightTypeEnum.GONG_HUI_BOSS}`] = json.clientSetting["1000_101"];
    json.privilegeData = { 111: 1, 112: 1 };
  }
  const look = async () => (await member.ask(code.GUILD_GET_FB_INFO_C, {})).guildFbInfo;
  // A sweep needs earlier damage to the present boss, and the member has none yet.
  expect(await refusalOf(member, code.GUILD_FB_MOP, {})).toBe(ReturnCode.notYet);
  // The boss survives this attack, so both items come from the reward for the attack itself.
  expect((await member.ask(code.GUILD_FB_FIGHT_C, {})).battleInfo.RewardInfo!.ShowItems).toHaveLength(2);
  const { hp, guildFbRankData } = await look();
  // Whatever the boss lost is credited to the only attacker, so the rest and the damage add up to
  // its whole life.
  expect(Number(hp) + Number(guildFbRankData[0]!.hurt)).toBe(1_000_000);
  const bars = amountOf(player, 1001);
  // The sweep is the second attempt of the day and costs 50 bars. It must stand first in the list,
  // so that the bars are counted after it.
  expect([await refusalOf(member, code.GUILD_FB_MOP, {}), bars - amountOf(player, 1001)]).toEqual([0, 50]);
  expect(await refusalOf(member, code.GUILD_FB_FIGHT_C, {})).toBe(ReturnCode.noMoreToday);
  // One hit before its end.
  fightsOf(guildOf(player)!).hp = 10;
  const { RewardInfo } = (await leader.ask(code.GUILD_FB_FIGHT_C, {})).battleInfo;
  const coins = RewardInfo!.ShowItems.filter(({ ItemId }) => ItemId === 1042);
  // The reward for the attack comes first with 10 coins, followed by the 200 for the last hit.
  expect(coins.map(({ ItemCount }) => ItemCount)).toEqual([10, 200]);
  // The next boss starts with its own empty ranking.
  expect(await look()).toMatchObject({ fbId: 2, guildFbRankData: [] });
  const { Mails } = await member.ask(code.MAIL_INFO_C, { Version: 0 });
  // The leader struck the last blow, but the member also gets the mail with the reward for his
  // rank.
  expect(Mails.some(({ MailId }) => MailId === 47)).toBe(true);
});

test("Dismissed members wait half an hour to apply again, and members of a dissolved guild half a day", async () => {
  const { leader, deputy, member } = clients;
  const { id } = guildOf(playerOf("leader"))!;
  const apply = () => refusalOf(member, code.GUILD_APPLY_C, { guildId: id });
  // A leader cannot simply leave his guild.
  expect(await refusalOf(leader, code.GUILD_EXIT_C, {})).toBe(ReturnCode.notAllowed);
  for (const other of [deputy, member])
    expect(await refusalOf(other, code.GUILD_DISSOLVE_C, {})).toBe(ReturnCode.notAllowed);
  // Operation 4 dismisses a member, and a deputy may do this too.
  await deputy.ask(code.GUILD_MEMBER_OPR_C, { playerId: idOf("member"), opType: 4 });
  expect(playerOf("member").info).toMatchObject({ guildID: 0, guildName: "" });
  // The wait is in seconds: 1800 are half an hour.
  expect(await apply()).toBe(waitCode(1800));
  moveClock(1800);
  expect(await apply()).toBe(0);
  moveClock(24 * 3600);
  // Operation 3 hands over the leadership, which was refused while the guild was new. Only then
  // can the former deputy dissolve the guild.
  await leader.ask(code.GUILD_MEMBER_OPR_C, { playerId: idOf("deputy"), opType: 3 });
  expect(membershipOf(playerOf("deputy")).pos).toBe(Rank.leader);
  await deputy.ask(code.GUILD_DISSOLVE_C, {});
  // The dissolved guild can no longer be found by its id, so the application fails for that reason
  // and not for a wait.
  expect([guildOf(playerOf("leader")), await apply()]).toEqual([undefined, ReturnCode.failed]);
  const guildId = everyGuild().at(-1)!.id;
  moveClock(11 * 3600);
  // After 11 hours the application is still refused, and one hour later it is accepted. act runs
  // the request directly on the server, where a refusal is thrown at once instead of being sent to
  // a client.
  expect(() => act(playerOf("leader"), code.GUILD_APPLY_C, { guildId })).toThrow();
  moveClock(3600);
  expect(() => act(playerOf("leader"), code.GUILD_APPLY_C, { guildId })).not.toThrow();
});
