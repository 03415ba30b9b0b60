/*
 * Plays the daily copies and the trial tower through a real client connection, while the same
 * process reads and changes the player's data directly. Each test joins with an account of its
 * own, gets a strong hero and puts it into the lineup for the kind of fight. Requests then run one
 * after another, because the attempts used and the floors reached decide which answer comes next.
 */
import { expect, test } from "vitest";
import { trialTower } from "#assets/tables/trialTower.ts";
import { trialTowerReachReward } from "#assets/tables/trialTowerReachReward.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { obey } from "#server/home/commands.ts";
import { amountOf } from "#server/services/goods.ts";
import { towerOf } from "./tower.ts";

const { code } = HP_proto;
const fighter = 10_511;

const server = useServer();

/**
 * Returns both sides of one account: the client for requests, and the server's player for commands
 * and for looking at amounts.
 */
async function join(account: string): Promise<{ client: TestClient; player: Player }> {
  const client = await TestClient.join(server.port, account);
  const player = accountOf(account)!;
  obey(player, `s_addCard_${fighter}_6_300_15`);
  return { client, player };
}

/**
 * Stores the lineup as a setting with seven slots, filled up with zeros. One hero with the id 8
 * becomes "8,0,0,0,0,0,0".
 */
function setTeam(player: Player, type: FightTypeEnum, team = heroesOf(player).byId.values()): void {
  const ids = [...team].filter(({ DefId }) => DefId === fighter).map(({ Id }) => Id);
  const value = [...ids, 0, 0, 0, 0, 0, 0, 0].slice(0, 7).join();
  act(player, code.SET_SETTING_C, { key: `${ClientSettingType.FIGHT_LINEUP}_${type}`, value });
}

/**
 * The code must match too, so a refusal for a different reason fails the test. The result has to
 * be awaited, or the check is not waited for.
 */
const isRefused = (request: Promise<unknown>, code: ReturnCode) =>
  expect(request).rejects.toMatchObject({ code });

test("A daily copy is free twice, costs gold bars once, and is available again the next day", async () => {
  const { client, player } = await join("anna");
  const fight = (fbType: number) => client.ask(code.DAILY_FB_FIGHT_C, { fbType });
  const sweep = (fbId: number) => client.ask(code.DAILY_FB_MOP_C, { fbId });
  const highest = () => client.pushed(code.DAILY_FB_SYNC_S)!.DailyFbInfo.map(({ highFbId }) => highFbId);

  await isRefused(fight(1), ReturnCode.notYet);
  obey(player, "s_add_10000_1004_100000");
  // The copy is open now, but sweeping needs an earlier victory over that stage.
  await isRefused(sweep(101), ReturnCode.notYet);
  await isRefused(fight(6), ReturnCode.notYet);

  // A fight without heroes uses no attempt.
  await expect(fight(1)).rejects.toThrow();
  setTeam(player, FightTypeEnum.DAILY_TRIAL);
  const { battleInfo } = await fight(1);
  expect([battleInfo!.RewardInfo!.ShowItems.length, highest()]).toEqual([1, [101, 0, 0, 0, 0, 0]]);
  // This sweep is the second free attempt, because fights and sweeps share one count.
  expect((await sweep(101)).RewardInfo!.ShowItems[0]).toMatchObject({ ItemId: 1002, ItemCount: 20_000 });

  // Read after the free attempts, so the difference shows the price of the third one alone.
  const bars = amountOf(player, MoneyType.DIADOM);
  await fight(1);
  expect([bars - amountOf(player, MoneyType.DIADOM), highest()[0]]).toEqual([20, 102]);
  await isRefused(sweep(101), ReturnCode.noMoreToday);
  await isRefused(fight(1), ReturnCode.noMoreToday);
  // Another copy has its own count and can still be fought today.
  await fight(2);
  moveClock(day);
  await sweep(102);
  // The difference is still 20, so the sweep on the new day was free.
  expect(bars - amountOf(player, MoneyType.DIADOM)).toBe(20);
});

test("The trial tower can be climbed to the top, and each of its rewards is given once", async () => {
  const { client, player } = await join("bert");
  obey(player, "s_add_10000_1004_100000");
  setTeam(player, FightTypeEnum.TOWER_BATTLE);
  const climb = () => client.ask(code.TRIAL_TOWER_FIGHT_C, {});
  const sweep = (towerId: number) => client.ask(code.TRIAL_TOWER_MOP_C, { towerId });
  const claim = (awardId: number) => client.ask(code.TRIAL_TOWER_REACH_AWARD_C, { awardId });

  await isRefused(sweep(1), ReturnCode.notYet);
  for (let floor = 1; floor <= 5; floor++) await climb();
  await sweep(5);
  await isRefused(claim(10), ReturnCode.notYet);
  const contracts = amountOf(player, MoneyType.gaojiheyue);
  // Floor 5 is reached, but the reward of floor 2 has to be taken first.
  await isRefused(claim(5), ReturnCode.earlierFirst);
  await claim(2);
  await claim(5);
  expect(amountOf(player, MoneyType.gaojiheyue) - contracts).toBe(2);
  await isRefused(claim(2), ReturnCode.alreadyTaken);

  // Puts the player in front of the top floor, which saves climbing those between.
  towerOf(player).ingId = trialTower.rows.length;
  await climb();
  await isRefused(climb(), ReturnCode.alreadyTaken);
  // The first two rewards, for floors 2 and 5, are taken already. The last row belongs to the top
  // floor, so claiming that again is refused.
  for (const { floor } of trialTowerReachReward.rows.slice(2)) await claim(floor);
  await isRefused(claim(trialTower.rows.length), ReturnCode.alreadyTaken);
});
