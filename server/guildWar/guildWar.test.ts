/*
 * Plays a whole war with three players on a running server by moving the clock from phase to
 * phase. Anna and Ben share a guild, and Cora leads the rival one with much stronger heroes. Most
 * steps are requests from clients that are compared by their code, while donations and changes of
 * guild are called directly. It is one continuous story: each step needs the holds, teams and
 * rewards that the earlier ones have left, so their order matters.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { MessageId, Values } from "#net/messages.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { moveClock, now } from "#server/core/time.ts";
import { enterGuild, foundGuild, type Guild, leaveGuild } from "#server/guild/guilds.ts";
import { addHeroes, heroesOf } from "#server/heroes/heroes.ts";
import { start } from "#server/main.ts";
import { amountOf } from "#server/services/goods.ts";
import { isIn, periodAt } from "./calendar.ts";
import { contestants, contribute } from "./contributions.ts";
import { holds } from "./holds.ts";
import { pointsOf } from "./points.ts";
import { WarCode } from "./WarCode.ts";

const merit = 2003;
const names = ["anna", "ben", "cora"] as const;
type Name = (typeof names)[number];

/**
 * The server must be running before `beforeAll`, which needs its port.
 */
const server = await start();
afterAll(() => server.end());
const clients = {} as Record<Name, TestClient>;
/**
 * The account is looked up at each call, because it is only there once the client has joined.
 */
const player = (name: Name) => accountOf(name)!;
const idOf = (name: Name) => player(name).info.PlayerId;
const teamsOf = (name: Name) => player(name).json.legionWar.vecTeam;
let guild: Guild;
let rivals: Guild;

beforeAll(async () => {
  for (const [name, level] of [
    ["anna", 30],
    ["ben", 30],
    ["cora", 100],
  ] as const) {
    clients[name] = await TestClient.join(server.port, name);
    // Fourteen heroes are enough for two separate teams of six, one for attacks and one for help.
    addHeroes(player(name), 10_405, 14, { star: 5, level });
  }
  guild = foundGuild(player("anna"), "晨星", 1);
  enterGuild(player("ben"), guild);
  rivals = foundGuild(player("cora"), "暮光", 2);
});

function waitFor(phase: Phase): void {
  // During a war this jumps to the end of the present phase. Between two wars it moves on by an
  // hour at a time until a phase begins. If the wanted phase is already present, the clock stays.
  while (!isIn(phase)) moveClock((periodAt()?.ends ?? now() + 3600) - now());
}

/**
 * Turns success into 0 and a refusal into its code, so that both can be compared in the same way.
 */
const codeOf = <Id extends MessageId>(name: Name, id: Id, values: Values<Id>): Promise<number> =>
  clients[name].ask(id, values).then(
    () => 0,
    (reason: Refusal) => reason.code,
  );

/**
 * Takes six of the last fourteen heroes. From 0 these are the first to the sixth, from 6 the
 * seventh to the twelfth, so the two choices share no hero.
 */
const heroes = (name: Name, from: number) =>
  [...heroesOf(player(name)).byId.keys()].slice(-14).slice(from, from + 6);
/**
 * Without an owner the request carries 0, which means that the player expects a free hold. The
 * added "0" is a seventh entry, beyond the six places.
 */
const attack = (name: Name, nHoldID: number, owner?: Name, from = 0) =>
  codeOf(name, NetConst.GW_CLIENT_LEGION_WAR_BATTLE, {
    nHoldID,
    nPlayerID: owner ? idOf(owner) : 0,
    upCardIndexArr: [...heroes(name, from), "0"],
  });
const assist = (name: Name, nHoldID: number, owner: Name, upCardIndexArr: string[]) =>
  codeOf(name, NetConst.GW_CLIENT_LEGION_WAR_ASSIANT, {
    nHoldID,
    nPlayerID: idOf(owner),
    nAssiantID: 1,
    upCardIndexArr,
  });
const weaken = (name: Name, nHoldID: number, nBufferID: number) =>
  codeOf(name, NetConst.GW_CLIENT_LEGION_WAR_ADD_BUFFER, { nHoldID, nBufferID });

/**
 * Without any ids the list is empty, and the server returns all holds that are taken.
 */
async function holdsSeenBy(name: Name, ...vecHoldID: number[]) {
  const { jsonVecHold } = await clients[name].ask(NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD, { vecHoldID });
  return jsonVecHold.map((text) => {
    // The record and the `info` inside it are both text, so each needs its own parsing.
    const { info, myBuffer } = JSON.parse(text);
    return { ...JSON.parse(info), myBuffer };
  });
}

test("A guild war runs through all its phases, from donations to rewards", async () => {
  // The preparation
  waitFor(Phase.CROSS_LEGION_WAR_NOTICE);
  // This comes too early and must not count. Otherwise the total below would be 60 instead of 30.
  contribute(player("anna"), 30);
  waitFor(Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN);
  contribute(player("anna"), 27);
  contribute(player("ben"), 3);
  contribute(player("cora"), 30);
  const { nTotal, vecLog } = await clients.anna.ask(NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE, { nOpt: 1 });
  // The latest donation comes first, so Ben's 3 stands before Anna's 27.
  expect([nTotal, vecLog.map((text) => JSON.parse(text).exp)]).toEqual([30, [3, 27]]);
  waitFor(Phase.CROSS_LEGION_WAR_2_PHASE_BEGIN);
  expect([...contestants]).toEqual(expect.arrayContaining([guild, rivals]));
  // The guilds of the town are removed, so that nothing happens by chance.
  for (const other of contestants) if (![guild, rivals].includes(other)) contestants.delete(other);
  // The guild has qualified, but the phase is checked before the guild, hence this code.
  expect(await attack("anna", 1)).toBe(WarCode.notOpen);

  // The battle
  waitFor(Phase.CROSS_LEGION_WAR_BATTLE_BEGIN);
  expect(await holdsSeenBy("anna")).toEqual([]);
  const { jsonActivity } = clients.anna.pushed(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST)!;
  // `conf` is text inside the text of the activity.
  const conf = JSON.parse(JSON.parse(jsonActivity[601]).conf);
  expect(conf).toMatchObject({ cronjob: 20, unions: expect.arrayContaining([guild.id]) });

  // Nobody has the hold yet, so naming Cora as its owner doesn't match.
  expect(await attack("anna", 1, "cora")).toBe(WarCode.hasChanged);
  expect(await attack("anna", 1)).toBe(0);
  expect(teamsOf("anna")).toEqual({ 0: expect.objectContaining({ id: 0, holdID: 1 }) });
  // Anna has only just taken a hold, so her next attack has to wait.
  expect(await attack("anna", 2)).toBe(WarCode.coolsDown);
  // Ben names the right owner, but she is in his own guild.
  expect(await attack("ben", 1, "anna")).toBe(WarCode.hasChanged);
  // Cora is a real enemy, so only the protection of the new hold stops her.
  expect(await attack("cora", 1, "anna")).toBe(WarCode.isProtected);

  // Owners can't help at their own hold.
  expect(await assist("anna", 1, "anna", heroes("anna", 6))).toBe(ReturnCode.failed);
  expect(await assist("cora", 1, "anna", heroes("cora", 6))).toBe(WarCode.hasChanged);
  // Only five heroes are sent, and a helping team needs six.
  expect(await assist("ben", 1, "anna", heroes("ben", 6).slice(1))).toBe(ReturnCode.failed);
  expect(await assist("ben", 1, "anna", heroes("ben", 6))).toBe(0);
  // These six heroes have been helping at hold 1 since the line before, so they can't attack as
  // well.
  expect(await attack("ben", 2, undefined, 6)).toBe(WarCode.heroServes);

  expect(await weaken("ben", 1, 3)).toBe(WarCode.hasChanged);
  // Type 1 is not among the debuffs that enemies can use.
  expect(await weaken("cora", 1, 1)).toBe(ReturnCode.failed);
  expect(await weaken("cora", 1, 5)).toBe(0);
  // Type 4 is allowed, but Cora already has a debuff on this hold.
  expect(await weaken("cora", 1, 4)).toBe(ReturnCode.failed);
  // Nobody has taken hold 2, so only the record of hold 1 comes back.
  const [seen] = await holdsSeenBy("cora", 1, 2);
  expect(seen).toMatchObject({
    owner: { player: { playerID: idOf("anna"), legionID: guild.id, legionName: "晨星" } },
    vecAssiant: { 1: { player: { playerID: idOf("ben") } } },
    mapBuffer: { 5: 1 },
    myBuffer: 5,
  });
  expect(JSON.parse(seen.owner.jsonCard)).toHaveLength(6);

  // A stronger player takes the hold and a quarter of its earnings
  moveClock(3601);
  // After more than an hour the protection is over. Cora has no hold of her own, so she needn't
  // wait either.
  expect(await attack("cora", 1, "anna")).toBe(0);
  const eventsOf = (name: Name) => player(name).json.dynamicActivity[601];
  expect(eventsOf("anna").data.at(-1)).toMatchObject({
    // An hour and a moment
    event: 2,
    hold: 1,
    eventInfo: expect.stringMatching(/^360\d\|暮光\|cora$/),
    // Twelve merits less a tenth. The conqueror has taken two of them
    dropMap: [{ [merit]: 8 }],
  });
  // Event 3 tells a helper that the hold was lost.
  expect(eventsOf("ben").data.at(-1)).toMatchObject({ event: 3, dropMap: [{ [merit]: 7 }] });
  expect(eventsOf("cora").data.at(-1)).toMatchObject({ event: 1, dropMap: [{ [merit]: 7 }] });
  // The loss of the hold removes the owner's team and the helper's team alike.
  expect([teamsOf("anna"), teamsOf("ben")]).toEqual([{}, {}]);
  expect(pointsOf(guild)).toBe(10);
  const { vecReport } = await clients.anna.ask(NetConst.GW_CLIENT_GET_LEGION_WAR_REPORT, {});
  // The new guild comes first in the pair, then the former one.
  expect(JSON.parse(vecReport[0]!)).toMatchObject({ id: 1, arrLeigonID: [rivals.id, guild.id], new: "暮光" });

  // Rewards can only be taken once
  const claim = { activityName: "601", giftID: 0 };
  expect(await codeOf("anna", NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT, claim)).toBe(0);
  // One claim takes all open rewards: 8 for the lost hold and 5 from before.
  expect(amountOf(player("anna"), merit)).toBe(13);
  // The first claim has emptied the rewards, so nothing is left to give.
  expect(await codeOf("anna", NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT, claim)).toBe(
    WarCode.notTakingPart,
  );

  // After calling back a team, the player can't help at the same hold again
  expect(await attack("ben", 2)).toBe(0);
  // Anna's heroes are free again since she lost hold 1.
  expect(await assist("anna", 2, "ben", heroes("anna", 6))).toBe(0);
  // The empty list calls the team back.
  expect(await assist("anna", 2, "ben", [])).toBe(0);
  expect(await assist("anna", 2, "ben", heroes("anna", 6))).toBe(WarCode.hasHelped);

  // A player who leaves the guild also leaves the map
  leaveGuild(player("ben"));
  // Hold 2 disappears together with Ben, while Cora keeps hold 1.
  expect([teamsOf("ben"), [...holds.keys()]]).toEqual([{}, [1]]);

  // The end
  waitFor(Phase.CROSS_LEGION_WAR_BATTLE_END);
  expect([holds.size, teamsOf("cora")]).toEqual([0, {}]);
  // After the battle even a look at the map is refused.
  expect(await codeOf("anna", NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD, { vecHoldID: [] })).toBe(
    WarCode.isOver,
  );
  waitFor(Phase.CROSS_LEGION_WAR_2_PHASE_END);
  const { m_vecRank, m_nMyRank } = await clients.cora.ask(NetConst.GW_CLIENT_GET_RANK, { m_nType: 102 });
  expect(m_vecRank.map(({ m_strNickname }) => m_strNickname)).toEqual(["暮光", "晨星"]);
  const { Mails } = await clients.cora.ask(HP_proto.code.MAIL_INFO_C, {});
  expect([m_nMyRank, Mails[0]]).toMatchObject([1, { Title: "军团战-总排名奖励" }]);

  // If a guild is dissolved, the next one gets its rank
  leaveGuild(player("cora"));
  // Cora was the only member of her guild. Without it, Anna's guild moves from the second rank to
  // the first.
  expect(await clients.anna.ask(NetConst.GW_CLIENT_GET_RANK, { m_nType: 102 })).toMatchObject({
    m_nMyRank: 1,
  });

  // Rewards that were not taken are sent at the end of the war
  moveClock(periodAt()!.ends - now());
  // The letters are asked for again, because the earlier list is from before the end of the war.
  const { Mails: letters } = await clients.cora.ask(HP_proto.code.MAIL_INFO_C, {});
  const left = letters.filter(({ Title }) => Title === "军团战-未领奖励").map(({ Content }) => Content);
  // All of Cora's open rewards are added up into a single letter with one item and its count.
  expect(left).toEqual([expect.stringMatching(new RegExp(`^\\d+_${merit}_\\d+$`))]);
  // The entries themselves stay in the list. Only their contents are emptied, so nothing can be
  // taken a second time.
  expect(player("cora").json.dynamicActivity[601].gift.flatMap(({ dropMap }: any) => dropMap)).toEqual([]);
});
