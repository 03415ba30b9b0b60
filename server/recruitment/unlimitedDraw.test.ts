/*
 * Takes a new role through two gifts of its first week: the repeatable draw of ten and the later
 * gift of draws. Both depend on the age of the role, which the tests raise with commands. The
 * second test builds on the first, since its days are added to those already passed.
 */
import { beforeAll, expect, test } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { INFINITE_DRAW, INFINITE_DRAW_CONFRIM, GET_100_DRAW_AWARD } = HP_proto.code;
const { CARD_INFO_SYNC_S, PUSH_ITEM_UPDATE } = HP_proto.code;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "chooser");
});

test("From the third day, a player can repeat a draw of ten without limit and keep one result", async () => {
  await expect(client.ask(INFINITE_DRAW, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The day of creation is day 1, so two more days make day 3, the first one allowed.
  await client.say("s_age_2");
  const first = await client.ask(INFINITE_DRAW, {});
  const second = await client.ask(INFINITE_DRAW, {});
  expect([first.num, second.num, second.rewardId.length]).toEqual([1, 2, 10]);

  const before = client.pushes.length;
  // Keeping the set empties it and ends the activity with state 2, so both requests at the end are
  // refused.
  expect(await client.ask(INFINITE_DRAW_CONFRIM, {})).toMatchObject({ rewardId: [], state: 2 });
  const came = client.pushes.slice(before).filter(({ id }) => id === CARD_INFO_SYNC_S);
  expect(came.flatMap(({ record }) => record.CardInfos)).toHaveLength(10);
  await expect(client.ask(INFINITE_DRAW_CONFRIM, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
  await expect(client.ask(INFINITE_DRAW, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("The gift of a hundred draws can be claimed once, from the seventh day", async () => {
  await expect(client.ask(GET_100_DRAW_AWARD, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
  // 1 + 2 + 4 = 7, exactly the first day of the gift.
  await client.say("s_age_4");
  await client.ask(GET_100_DRAW_AWARD, {});
  expect(client.pushed(PUSH_ITEM_UPDATE)!.itemInfo).toEqual([{ itemID: 22_001, count: 1 }]);
  await expect(client.ask(GET_100_DRAW_AWARD, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
});
