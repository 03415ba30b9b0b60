/*
 * Checks activities that last a few days: the heroes for early logins, the month card's hero and
 * the limited recruitment. The tests talk to one server through the client protocol and shift its
 * clock or a player's age with commands. Since progress reaches the client as JSON inside
 * attribute pushes, a helper digs out the latest value of one kind. Refusals are compared as whole
 * Refusal errors, so a wrong return code fails the test too.
 */
import { expect, test } from "vitest";
import { day } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { moveClock } from "#server/core/time.ts";
import { turnActivity } from "./calendar.ts";

const { SHOP_BUY_ITEMS, PUSH_PLAYER_ATTR_CHANGE, CARD_INFO_SYNC_S, GET_ACTIVITY_LIST_C } = HP_proto.code;
const { UPDATE_GET_HERO_ACTIVITY_DATA, UPDATE_PLAYER_DYNAMIC_ACTIVITY } = Const_proto.UpdatePlayerAttrType;

const server = useServer();

/** The data of the last push of a kind. */
function changed(client: TestClient, kind: number) {
  // One push can carry several attributes, so all are put in one list in the order of their
  // arrival, and the last one of the kind is the current state.
  const changes = client.pushes
    .filter(({ id }) => id === PUSH_PLAYER_ATTR_CHANGE)
    .flatMap(({ record }) => record.attrUpdateInfo);
  return JSON.parse(changes.findLast(({ attrType }) => attrType === kind)!.value);
}

test("A login on the second day gives that task's hero once", async () => {
  const first = await TestClient.join(server.port, "newcomer");
  const take = (client: TestClient, m_nType: number) =>
    client.ask(NetConst.GW_CLIENT_HERO_ACTIVITY_REWARD, { m_nType });
  // On the day the account was made, the reward of the second day is still refused.
  await expect(take(first, 2)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await first.say("s_age_1");

  // The account is now a day older, but the reward also needs a login on that day, so the player
  // joins again.
  const client = await TestClient.join(server.port, "newcomer");
  await take(client, 2);
  // Both marks belong to day 2: sign2 for the login and reward2 for the claim.
  expect(changed(client, UPDATE_GET_HERO_ACTIVITY_DATA)).toEqual({ sign2: 1, reward2: 1 });
  expect(client.pushed(CARD_INFO_SYNC_S)!.CardInfos).toHaveLength(1);
  // Number 2 is in this list because it was just taken, so a repeated claim is refused like the
  // others.
  for (const reward of [1, 2, 4, 5])
    await expect(take(client, reward)).rejects.toThrow(new Refusal(ReturnCode.failed));

  const running = async (one: TestClient) =>
    (await one.ask(GET_ACTIVITY_LIST_C, {})).Activity.map(({ ActivityId }) => ActivityId);
  expect(await running(client)).toContain(9);
  // Two further days of age are enough for activity 9 to leave the player's list.
  await client.say("s_age_3");
  expect(await running(client)).not.toContain(9);
});

test("The month card's hero comes by mail if its buyer left before the payment arrived", async () => {
  const client = await TestClient.join(server.port, "payer");
  // Has to come before the order, because it delays the payment long enough for the buyer to leave
  // first.
  await client.say("s_pay_2");
  await client.ask(HP_proto.code.SHOP_ORDER_C, { GoodsId: "102" });
  client.socket.close();
  // Waits until the connection is really closed, so that the payment finds the player offline.
  await client.closed;
  // Ten days later the hero can no longer be claimed in the activity itself, so the mail is the
  // way to get it.
  moveClock(10 * day);
  const back = await TestClient.join(server.port, "payer");
  const { Mails } = await back.ask(HP_proto.code.MAIL_INFO_C, {});
  expect(Mails.find(({ Title }) => Title === "英雄招募-未领奖励")!.Content).toContain("60000_30508_1");
});

test("Draws of the limited recruitment give score, and score opens boxes", async () => {
  const client = await TestClient.join(server.port, "hilda");
  // Option 1 draws once, option 2 draws ten times, and option 3 opens the box whose number is in
  // m_nData.
  const ask = async (m_nOpt: number, m_nData = 0) =>
    (await client.ask(NetConst.GW_CLIENT_ACTIVITY_LIMITED_RECRUIT, { m_nOpt, m_nData })).jsonCard;
  expect(await ask(1), "the free one").toHaveLength(1);
  await expect(ask(1)).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  const buy = (count: number) => client.ask(SHOP_BUY_ITEMS, { id: 20_006, count });
  await expect(buy(11)).rejects.toThrow(new Refusal(ReturnCode.noBars));
  // Zero and negative counts are refused as invalid, before the price matters. A count of -1 must
  // not turn a purchase into a gain.
  for (const count of [0, -1]) await expect(buy(count)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Eleven items cost more bars than a new player has, but ten can be paid and are just enough for
  // the next ten draws.
  await buy(10);
  const cards = await ask(2);
  expect(cards).toHaveLength(10);
  expect(cards.map(({ ItemId }: { ItemId: number }) => ItemId)).toContain(40_511);

  // One free draw and ten paid ones make 11 draws at 10 points each, so 110.
  expect(changed(client, UPDATE_PLAYER_DYNAMIC_ACTIVITY)[108]).toMatchObject({ score: 110 });
  await expect(ask(3, 2)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The first box opens without any cards in the reply, and only once. The second box is still
  // closed at this score.
  expect(await ask(3, 1)).toEqual([]);
  await expect(ask(3, 1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The ranking shows the same 110 points, so score and ranking agree.
  const { m_nMyScore, m_vecRank } = await client.ask(NetConst.GW_CLIENT_GET_RANK, { m_nType: 9 });
  expect([m_nMyScore, m_vecRank[0]!.m_strNickname]).toEqual([110, "hilda"]);

  // Her score is not enough for one of the first ten places.
  turnActivity(213, false);
  const { Mails } = await client.ask(HP_proto.code.MAIL_INFO_C, {});
  const prizes = Mails.filter(({ Title }) => Title === "超神召唤-排名奖励").map(({ Content }) => Content);
  expect(prizes).toEqual(["30000_22208_1"]);
});
