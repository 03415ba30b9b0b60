/*
 * Tests idle income, quick exploration, stage rewards and story tasks with one client shared by
 * the tests. Their order matters, because stages won in one test stay won in the next and
 * winStages fights just what is missing. Time is moved by replacing Date.now, and the real clock
 * returns after each test.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { mainFb } from "#assets/tables/mainFb.ts";
import { mainFbReachReward } from "#assets/tables/mainFbReachReward.ts";
import { Const_proto, HP_proto, type Reward_proto } from "#schema/schema.ts";
import { accountOf } from "#server/core/players.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { chaptersOf } from "./world.ts";

const { code } = HP_proto;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "explorer");
});
afterEach(() => void vi.restoreAllMocks());

/**
 * Calls within a test add up, because Date.now already returns the moved time: 5 and then 1000
 * hours make 1005. Between calls the time stands still.
 */
const hours = (count: number) => {
  const time = Date.now() + count * 3_600_000;
  vi.spyOn(Date, "now").mockReturnValue(time);
};
type Answer = { RewardInfo: Reward_proto.RewardInfo | null };
/**
 * An item that is missing from the reward counts as 0.
 */
const countIn = ({ RewardInfo }: Answer, item: number) =>
  RewardInfo!.ShowItems.find(({ ItemId }) => ItemId === item)?.ItemCount ?? 0;
const gold = (answer: Answer) => countIn(answer, 1002);
const chapters = () => client.pushed(code.MAIN_FB_SYNC_S)!.MainFbInfo!;
/**
 * The stage number is that of the next fight, so winning 5 stages ends at 6. If the player is
 * already further, no fight takes place.
 */
const winStages = async (count: number) => {
  while (chapters().ingFbId <= count) await client.ask(code.MAIN_FB_FIGHT_C, {});
};

test("Idle income grows up to a limit while the player is away, and can be collected once", async () => {
  hours(5);
  const first = await client.ask(code.MAIN_FB_ON_HOOK_C, {});
  const some = gold(first);
  // No time has passed since the first claim, so there is nothing to collect.
  await expect(client.ask(code.MAIN_FB_ON_HOOK_C, {})).rejects.toThrow();
  expect(chapters().onHookAwardTime).toBe(0);
  hours(1000);
  const second = await client.ask(code.MAIN_FB_ON_HOOK_C, {});
  // Of the 1000 hours, twelve are expected to count. The first claim is reckoned as five hours and
  // ten minutes, so the ratio is about 2.32, compared to one decimal place.
  expect(gold(second) / some).toBeCloseTo(12 / (5 + 1 / 6), 1);
  // The number of bounty points is limited by the first stage.
  let points = countIn(first, 1015) + countIn(second, 1015);
  // Six more days are claimed one by one, so the total would pass the limit if each claim were
  // counted alone.
  for (let day = 0; day < 6; day++) {
    hours(24);
    points += countIn(await client.ask(code.MAIN_FB_ON_HOOK_C, {}), 1015);
  }
  expect(points).toBe(mainFb.rows[0]!.maxEnergy);
});

test("Three quick explorations bring the same income, and a fourth is refused", async () => {
  await client.say("s_add_10000_1001_1000");
  const results = [];
  // A refusal becomes a text, so that the four outcomes can be compared as one list.
  for (let time = 0; time < 4; time++)
    results.push(await client.ask(code.MAIN_FB_QUICK_C, {}).then(gold, () => "refused"));
  expect(results).toEqual([results[0], results[0], results[0], "refused"]);
});

test("A claim for cleared stages includes all earlier rewards, each once", async () => {
  await winStages(5);
  // Five stages are won, so the reward for ten is still out of reach.
  await expect(client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: 10, type: 1 })).rejects.toThrow();
  const { RewardInfo } = await client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: 5, type: 1 });
  expect(RewardInfo!.ShowItems.map(({ ItemId }) => ItemId)).toEqual(expect.arrayContaining([20004, 20005]));
  // The claim for stage 5 already included this reward.
  await expect(client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: 1, type: 1 })).rejects.toThrow();
  expect(chapters().ingAwardId).toBe(5);
});

test("A story task can be claimed once, and a chapter only after all its tasks", async () => {
  const claim = (type: number, id: number) => client.ask(code.GET_CHAPTER_TASK_AWARD, { type, id });
  const told = () => client.pushed(code.PUSH_CHAPTER_TASK_DATA)!.chapterTaskData;
  await expect(claim(2, 1)).rejects.toThrow();
  // The five stages won by the test before fulfil this task, which is why its schedule is 5 below.
  await claim(1, 101);
  expect(told()).toEqual([{ id: 101, state: 2, schedule: 5 }]);
  await expect(claim(1, 101)).rejects.toThrow();
  // Claims look at the tasks of the present chapter, and that is still chapter 1 because its
  // reward was not claimed.
  await expect(claim(1, 201)).rejects.toThrow();
});

test("A hero earned by cleared stages is presented like a drawn one", async () => {
  await winStages(15);
  const [hero] = readDropText(mainFbReachReward.rows.find(({ reached }) => reached === 15)!.award2);
  const { RewardInfo } = await client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: 15, type: 2 });
  // The hero is left out of the usual reward display, as he is presented through the drop data
  // below.
  expect(RewardInfo!.ShowItems).toEqual([]);
  const { UPDATE_DROP_DATA } = Const_proto.UpdatePlayerAttrType;
  const drops = () =>
    client.pushes
      .flatMap(({ record }) => record.attrUpdateInfo ?? [])
      .filter(({ attrType }) => attrType === UPDATE_DROP_DATA)
      .map(({ value }) => JSON.parse(value));
  // The drop data may arrive later than the answer, so it is polled for. The entry under 2 maps
  // the hero's id to the number received.
  await expect.poll(drops).toEqual([{ dropType: 2, 2: { [hero!.itemID]: 1 } }]);
});

test("A hero for cleared stages is shown at the next login if the message about him is lost", async () => {
  await client.say("s_stage_51");
  const [hero] = readDropText(mainFbReachReward.rows.find(({ reached }) => reached === 50)!.award2);
  // The client stops reading, so neither the answer nor the presentation of the hero reaches it.
  // The request is therefore not awaited.
  client.socket.pause();
  void client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: 50, type: 2 });
  // The server's own data shows when the claim is done. Without this wait the second login could
  // come before it.
  await vi.waitFor(() => expect(chaptersOf(accountOf("explorer")!).ingAward2Id).toBe(50));
  const again = await TestClient.join(server.port, "explorer");
  const { ItemId, ItemType } = again.pushed(code.SHOW_ITEM_S)!.Items.ShowItems[0]!;
  expect([ItemType, ItemId]).toEqual([hero!.type, hero!.itemID]);
});
