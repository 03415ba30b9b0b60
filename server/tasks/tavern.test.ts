/*
 * Plays the tavern tasks through a test client connected to the server. The helper join first
 * shows that the tavern is locked, then prepares a player who can man the offered tasks. Each test
 * takes the first offered task, sends heroes to it and follows it to its reward: one moves the
 * clock to the end, the other pays to finish early. Pushed messages are checked beside the
 * answers, because hero states, remaining refreshes and shown items arrive there.
 */
import { expect, test } from "vitest";
import { card } from "#assets/tables/card.ts";
import { expedition } from "#assets/tables/expedition.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { moveClock, now } from "#server/core/time.ts";

const { TASK_VOYAGE_LIST_READY_C, TASK_VOYAGE_LIST_START_C, TASK_VOYAGE_LIST_FINISH_C } = HP_proto.code;
const { TASK_VOYAGE_DISPATCH_C, TASK_VOYAGE_SPEED_C, TASK_VOYAGE_GET_REWARD_C } = HP_proto.code;
const { TASK_VOYAGE_REFRESH_FREE_C, TASK_VOYAGE_REFRESH_PROP_C, TASK_VOYAGE_GET_REWARD_ALL_C } =
  HP_proto.code;

const server = useServer();

/**
 * Makes a player with the needed level and enough points for some tasks. The player also has three five-star heroes of
 * each camp, which is enough for every task.
 */
async function join(name: string) {
  const client = await TestClient.join(server.port, name);
  // The tavern is still locked.
  await expect(client.ask(TASK_VOYAGE_REFRESH_FREE_C, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
  for (const money of ["1004_9000000", "1015_6000"]) await client.say(`s_add_10000_${money}`);
  const byCamp = new Map<number, string[]>();
  for (const { id, camp } of card.rows.filter(({ type, initStar }) => type && initStar === 5)) {
    // The first matching card of a camp is used and later ones are skipped, so the map holds one
    // list of three hero ids per camp.
    if (byCamp.has(camp)) continue;
    await client.say(`s_addCard_${id}_3_1_5`);
    // The hero ids are not known in advance, so they are read from the sync message that follows
    // the command.
    const { CardInfos } = client.pushed(HP_proto.code.CARD_INFO_SYNC_S)!;
    byCamp.set(
      camp,
      CardInfos.map(({ Id }) => Id),
    );
  }
  const heroesFor = (camps: readonly number[]) => {
    // The lists are copied, so each call starts with all heroes again. Taking them with pop gives
    // different heroes when a camp is asked for twice: [2, 2] yields two ids.
    const left = new Map([...byCamp].map(([camp, heroes]) => [camp, [...heroes]]));
    return camps.map((camp) => left.get(camp)!.pop()!);
  };
  return { client, heroesFor };
}

const rowOf = (id: number) => expedition.rows.find((row) => row.id === id)!;

test("Heroes are busy during a tavern task, and bring its reward once when it ends", async () => {
  const { client, heroesFor } = await join("scout");
  const { item: offered } = await client.ask(TASK_VOYAGE_LIST_READY_C, {});
  expect(offered).toHaveLength(5);
  const { TaskId, VoyageId, CampId } = offered[0]!;
  const CardId = heroesFor(CampId);

  await expect(client.ask(TASK_VOYAGE_DISPATCH_C, { TaskId, CardId: [] })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  // One hero of a camp that the task does not ask for. For camps [1, 3] this is camp 2, so no hero
  // fits and the team is refused.
  const other = heroesFor([[1, 2, 3, 4, 5, 6].find((camp) => !CampId.includes(camp))!]);
  await expect(client.ask(TASK_VOYAGE_DISPATCH_C, { TaskId, CardId: other })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await client.ask(TASK_VOYAGE_DISPATCH_C, { TaskId, CardId });
  expect(client.pushed(HP_proto.code.CARD_INFO_SYNC_S)!.CardInfos.every(({ isVoyage }) => isVoyage)).toBe(
    true,
  );
  // The task is no longer ready, so the same request finds no task to start.
  await expect(client.ask(TASK_VOYAGE_DISPATCH_C, { TaskId, CardId })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await expect(client.ask(HP_proto.code.CARD_RESOLVE_C, { cardIds: CardId })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await expect(client.ask(TASK_VOYAGE_GET_REWARD_C, { TaskId })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );

  const { item: running } = await client.ask(TASK_VOYAGE_LIST_START_C, {});
  expect(running).toMatchObject([{ TaskId, CardId }]);
  // Moves the clock by the time that is left. A task counts as over in the very second of its end,
  // so no extra second is needed.
  moveClock(running[0]!.Endtime - now());
  // The heartbeat asks nothing about the tavern, so the pushes checked next show that the task
  // ends without a tavern request.
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(client.pushed(HP_proto.code.CARD_INFO_SYNC_S)!.CardInfos.some(({ isVoyage }) => isVoyage)).toBe(
    false,
  );
  expect(client.pushed(HP_proto.code.TASK_VOYAGE_FINISH_NOTICE_S)).toEqual({ TaskId: [TaskId] });
  expect((await client.ask(TASK_VOYAGE_LIST_FINISH_C, {})).item).toMatchObject([{ TaskId, State: 3 }]);
  await client.ask(TASK_VOYAGE_GET_REWARD_C, { TaskId });
  // A reward text has three parts, of which the last two matter here: 10000_1002_500 would give id
  // 1002 and count 500.
  const [, id, count] = rowOf(VoyageId).reward.split("_").map(Number);
  expect(client.pushed(HP_proto.code.SHOW_ITEM_S)!.Items.ShowItems).toMatchObject([
    { ItemId: id, ItemCount: count },
  ]);
  await expect(client.ask(TASK_VOYAGE_GET_REWARD_C, { TaskId })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  // With nothing to collect, this request answers with an empty list, while the request for a
  // single task is refused.
  expect(await client.ask(TASK_VOYAGE_GET_REWARD_ALL_C, {})).toEqual({ TaskId: [] });
});

test("A running tavern task can be finished for ten gold bars an hour, and a refresh does not remove it", async () => {
  const { client, heroesFor } = await join("haste");
  const ready = async () => (await client.ask(TASK_VOYAGE_LIST_READY_C, {})).item;
  const { TaskId, CampId, VoyageId } = (await ready())[0]!;
  await client.ask(TASK_VOYAGE_DISPATCH_C, { TaskId, CardId: heroesFor(CampId) });

  for (let free = 2; free > 0; free--) await client.ask(TASK_VOYAGE_REFRESH_FREE_C, {});
  expect(client.pushed(HP_proto.code.STATE_INFO_SYNC_S)!.voyageTimes).toBe(0);
  await expect(client.ask(TASK_VOYAGE_REFRESH_FREE_C, {})).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(client.ask(TASK_VOYAGE_REFRESH_PROP_C, {})).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  // Task ids go on counting: the first offer made 1 to 5, and the two free refreshes made 6 to 10
  // and 11 to 15. The refused refreshes made none, and the started task is missing here because it
  // is running.
  expect((await ready()).map((one) => one.TaskId)).toEqual([11, 12, 13, 14, 15]);

  // Reads the latest pushed amount. Before any such push the result is NaN, so gold bars must be
  // added before the first call.
  const bars = () =>
    Number(
      client.pushes
        .flatMap(({ record }) => record.attrUpdateInfo ?? [])
        .findLast(({ attrType }) => attrType === Const_proto.UpdatePlayerAttrType.UPDATE_DIAMOND2_UPDATE)
        ?.value,
    );
  await client.say("s_add_10000_1001_1000");
  const before = bars();
  await client.ask(TASK_VOYAGE_SPEED_C, { taskId: TaskId });
  // The task time is in seconds, so two hours, 7200, cost 20 bars. Started hours are paid in full,
  // so a second lost between the requests does not change the price.
  expect(before - bars()).toBe((10 * rowOf(VoyageId).time) / 3600);
  expect((await client.ask(TASK_VOYAGE_GET_REWARD_ALL_C, {})).TaskId).toEqual([TaskId]);
});
