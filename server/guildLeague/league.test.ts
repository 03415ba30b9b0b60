/*
 * Plays through league matches and a season on a started server, with test clients for the
 * requests and direct calls for the rules on results and pairing. The tests share one clock, which
 * they only move forward, and the same guilds with their standings. Each test therefore begins
 * where the previous one stopped, and sets the values it depends on itself.
 */
import { afterAll, expect, test, vi } from "vitest";
import { card } from "#assets/tables/card.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, monday, nextMonth } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Refusal, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { moveClock, now } from "#server/core/time.ts";
import { everyGuild, guildOf, leaveGuild } from "#server/guild/guilds.ts";
import { addHeroes, heroesOf } from "#server/heroes/heroes.ts";
import { start } from "#server/main.ts";
import { amountOf } from "#server/services/goods.ts";
import { LeagueCode } from "./LeagueCode.ts";
import { Match, matchOf, nextMatches, Side } from "./matches.ts";
import { countMatch, standingOf } from "./seasons.ts";

const { code } = HP_proto;
const server = await start();
afterAll(() => server.end());

/**
 * Gives 0 for a request that succeeds and the refusal's code otherwise, so an unexpected success
 * fails the comparison instead of passing unnoticed.
 */
const codeOf = (request: Promise<unknown>): Promise<number> =>
  request.then(
    () => 0,
    (refusal: Refusal) => refusal.code,
  );

/** Makes six heroes who beat everyone in a small guild. */
async function arm(client: TestClient, player: Player): Promise<void> {
  const strong = card.rows.filter(({ initStar }) => initStar >= 5).slice(0, 6);
  for (const { id } of strong) addHeroes(player, id, 1, { star: 10, level: 200 });
  // Relies on the heroes just added being the last ones in `byId`.
  const ids = [...heroesOf(player).byId.keys()].slice(-6);
  await client.ask(code.SET_SETTING_C, {
    key: `1000_${FightTypeEnum.GONG_HUI_ZHAN}`,
    value: [...ids, 0].join(),
  });
}

/** Puts two players into one guild, a minute before a match. */
async function join(account: string): Promise<[TestClient, Player]> {
  const client = await TestClient.join(server.port, account);
  const player = accountOf(account)!;
  player.info.level = 40;
  // Takes the first guild that fits, so players who join one after the other meet in the same
  // guild while it has room.
  const open = everyGuild().find(
    ({ takesEverybody, isFull, level }) => takesEverybody && !isFull && level >= 3,
  );
  await client.ask(code.GUILD_APPLY_C, { guildId: open!.id });
  return [client, player];
}

test("A league match lasts from noon to eight and ends with boxes, and the season ends with rewards", async () => {
  const [anna, player] = await join("anna");
  const [bert] = await join("bert");
  await arm(anna, player);
  // The guild with the fewest matches always has an opponent.
  standingOf(guildOf(player)!).played = 0;
  // Noon on Monday of next week, which lies ahead whatever the present day is.
  const noon = monday(now()) + 7 * day + 12 * 3600;
  moveClock(noon - 60 - now());
  const league = () => anna.ask(code.GUILD_FIGHT_DATA_C, {});
  expect((await league()).state).toBe(0);
  moveClock(60);
  expect((await league()).state).toBe(1);

  // Attacks
  const match = () => anna.ask(code.GUILD_FIGHT_FIGHT_DATA_C, {});
  const { objInfo } = await match();
  const { playerInfo = [] } = await anna.ask(code.GUILD_FIGHT_PLAYER_INFO_C, {});
  // The list holds both guilds, each starting with its strongest member, so `rivals[0]` is the
  // strongest opponent.
  const rivals = playerInfo.filter(({ guildId }) => guildId === objInfo!.guildId);
  const attack = (objId: number, difficulty: number) =>
    anna.ask(code.GUILD_FIGHT_FIGHT_C, { objId, difficulty });
  // The player's own guild is not the rival, and difficulty 4 has no strength. Both refusals come
  // before the attack is counted, so the two attacks of the day remain.
  expect(await codeOf(attack(player.info.PlayerId, 1))).toBe(ReturnCode.failed);
  expect(await codeOf(attack(rivals[0]!.playerId!, 4))).toBe(ReturnCode.failed);
  const coins = amountOf(player, 1042);
  const target = rivals[0]!.playerId!;
  expect(await attack(target, 2)).toMatchObject({ addStar: 2, addIntegral: 110 });
  expect(amountOf(player, 1042) - coins).toBe(120);
  // The push reaches the other client independently of the answer, so it has to be waited for. The
  // target keeps 3 - 2 = 1 star.
  await vi.waitFor(() =>
    expect(bert.pushed(code.GUILD_FIGHT_PUSH_PLAYER_INFO_S)?.playerInfo).toMatchObject({
      playerId: target,
      star: 1,
    }),
  );
  // Only one star was left to take, but the points still follow the difficulty: 110 + 140 = 250 in
  // total.
  expect(await attack(target, 3)).toMatchObject({ addStar: 1, addIntegral: 140 });
  expect(await match()).toMatchObject({ fightNum: 0, oneselfInfo: { star: 3, integral: 250 } });
  expect(await codeOf(attack(target, 1))).toBe(ReturnCode.noMoreToday);

  // The end of the match. All others have fought in the meantime
  const { score } = standingOf(guildOf(player)!);
  moveClock(8 * 3600);
  const { boxNum, integralValue } = await league();
  // More than five boxes also make the positions 3 and 4 used below valid.
  expect([boxNum! > 5, integralValue! - score >= 16]).toEqual([true, true]);
  const open = (client: TestClient, pos: number) => client.ask(code.GUILD_FIGHT_BOX_AWARD_C, { pos });
  // Positions start at 0, so `boxNum` is the first one beyond the end. This refusal does not use
  // up the player's box.
  expect(await codeOf(open(anna, boxNum!))).toBe(ReturnCode.failed);
  expect((await open(anna, 3)).boxInfo).toMatchObject({ pos: 3, playerName: player.info.name });
  // Box 4 is still closed. The refusal comes from the player having been served already.
  expect(await codeOf(open(anna, 4))).toBe(ReturnCode.alreadyTaken);
  expect(await codeOf(open(bert, 4))).toBe(LeagueCode.notTakingPart);
  // Attacks remain for the day, which shows that the next refusal is due to the end of the match
  // alone.
  expect((await bert.ask(code.GUILD_FIGHT_FIGHT_DATA_C, {})).fightNum).toBe(2);
  expect(await codeOf(bert.ask(code.GUILD_FIGHT_FIGHT_C, { objId: target, difficulty: 1 }))).toBe(
    LeagueCode.matchOver,
  );
  const { guildFightRecordInfo: records = [] } = await anna.ask(code.GUILD_FIGHT_RECORD_C, {});
  expect(records.filter(({ attackId }) => attackId === player.info.PlayerId)).toHaveLength(2);

  // The season
  const templates = async () =>
    (await anna.ask(code.MAIL_INFO_C, {})).Mails!.map(({ MailId }) => MailId).filter((id) => id! >= 38);
  moveClock(nextMonth(now()) - now());
  // Mail 38 needs points won by attacks in the season, and 40 goes to all members of a guild that
  // has played. Mail 39 for a new grade may be among them as well, so the list is not compared
  // exactly.
  expect(await templates()).toEqual(expect.arrayContaining([38, 40]));
  expect(standingOf(guildOf(player)!)).toMatchObject({ played: 0, streak: 0 });

  // If a player has not opened the box, its content arrives by mail when the next match starts
  const left = async () =>
    (await anna.ask(code.MAIL_INFO_C, {})).Mails!.filter(({ Title }) => Title === "军团联赛-未领奖励").length;
  // A guild can be left without an opponent when their number is odd. The loop goes on to the next
  // matches until the guild has one today.
  do moveClock(nextMatches(now()) - now());
  while (!(await league()).state);
  const { guildId: rival } = (await match()).objInfo!;
  const { playerInfo: others = [] } = await anna.ask(code.GUILD_FIGHT_PLAYER_INFO_C, {});
  // Winning does not matter here, since any attack that is fought earns a box.
  await attack(others.find(({ guildId }) => guildId === rival)!.playerId!, 1);
  moveClock(8 * 3600);
  // The first box was opened by hand, and this one can still be opened until the next matches
  // start.
  expect(await left()).toBe(0);
  moveClock(nextMatches(now()) - now());
  expect(await left()).toBe(1);
});

test("Leaving the guild after a league fight brings the box by mail, and returning gives no second one", async () => {
  const [client, player] = await join("cora");
  const guildId = guildOf(player)!.id;
  await arm(client, player);
  do moveClock(nextMatches(now()) - now());
  while (!(await client.ask(code.GUILD_FIGHT_DATA_C, {})).state);
  const rival = (await client.ask(code.GUILD_FIGHT_FIGHT_DATA_C, {})).objInfo!.guildId;
  const { playerInfo = [] } = await client.ask(code.GUILD_FIGHT_PLAYER_INFO_C, {});
  const objId = playerInfo.find((one) => one.guildId === rival)!.playerId!;
  await client.ask(code.GUILD_FIGHT_FIGHT_C, { objId, difficulty: 1 });
  // The match is still running, so leaving sends nothing yet. The box is sent at the end, when the
  // fighter is no longer a member.
  leaveGuild(player);
  moveClock(8 * 3600);
  await client.ask(code.GUILD_APPLY_C, { guildId });
  expect(guildOf(player)!.id).toBe(guildId);
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  expect(Mails.filter(({ Title }) => Title === "军团联赛-未领奖励")).toHaveLength(1);
  // The side still lists the player as a fighter after the return, so the refusal is
  // `alreadyTaken` and not `notTakingPart`.
  expect(await codeOf(client.ask(code.GUILD_FIGHT_BOX_AWARD_C, { pos: 0 }))).toBe(ReturnCode.alreadyTaken);
});

test("A league match that ends in a draw has no winner", () => {
  const [first, second] = everyGuild().map((guild) => new Side(guild)) as [Side, Side];
  // Built by hand and not part of the league's list, but `end` still counts a result for both
  // guilds each time it is called.
  const match = new Match([first, second]);
  const isWon = () => [first.isWinner, second.isWinner];
  match.end();
  expect(isWon()).toEqual([false, false]);
  second.points++;
  match.end();
  expect(isWon()).toEqual([false, true]);
});

test("A defeat in the league keeps the season's best grade and ends only the winning streak", () => {
  const guild = everyGuild()[0]!;
  // Lower grade numbers are better. The score lies close enough to grade 18 that one win reaches
  // it, whatever the random gain.
  Object.assign(standingOf(guild), { score: 1035, best: 19, played: 0, streak: 0, longestStreak: 0 });
  countMatch(guild, true);
  expect(standingOf(guild)).toMatchObject({ best: 18, streak: 1, longestStreak: 1 });
  countMatch(guild, false);
  expect(standingOf(guild)).toMatchObject({ best: 18, played: 2, streak: 0, longestStreak: 1 });
});

test("With an odd number of guilds in the league, they take turns to skip a match", () => {
  const playing = everyGuild().filter(({ level }) => level >= 3);
  expect(playing.length % 2).toBe(1);
  for (const guild of playing) standingOf(guild).played = 0;
  moveClock(nextMatches(now()) - now());
  // With equal counts the sorting keeps the reversed order of the guilds, so the last one comes
  // first and is left out.
  expect(playing.filter((guild) => !matchOf(guild))).toEqual([playing.at(-1)]);
  moveClock(7 * day);
  const played = playing.map((guild) => standingOf(guild).played);
  expect(Math.min(...played)).toBeGreaterThan(0);
  // The guild left out has one match fewer and moves behind the others in the next choice, so the
  // counts stay within one of each other.
  expect(Math.max(...played) - Math.min(...played)).toBe(1);
});
