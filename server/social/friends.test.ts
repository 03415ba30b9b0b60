/*
 * Plays friendships between two connected players, from application and consent to gifts, blocking
 * and the limits of the table. Requests go through the clients, while the helpers also look up the
 * players in the server's memory to read ids or to fill lists directly. Both players join once and
 * keep their state from test to test, so the order of the tests matters: the gift test leaves them
 * as friends, and the blocking test ends with neither friendship nor block, as the last test
 * needs.
 */
import { beforeAll, expect, test } from "vitest";
import { friend } from "#assets/tables/friend.ts";
import { day } from "#declarations/days.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { blockedBy } from "./blocked.ts";
import { circleOf } from "./friends.ts";

const { FRIEND_LIST_C, FRIEND_APPLY_LIST_C_VALUE, FRIEND_BLACK_LIST_C_VALUE } = HP_proto.code;
const { FRIEND_APPLY_C, FRIEND_ADD_C, FRIEND_BLACK_C, FRIEND_DELETE_C } = HP_proto.code;
const { FRIEND_SEND_GIFT_C, FRIEND_RECEIVE_GIFT_C, FRIEND_SEND_GIFT_ALL_C, FRIEND_RECEIVE_GIFT_ALL_C } =
  HP_proto.code;
const { SEARCH_PLAYER_INFO_C, RECOMMEND_FRIEND_LIST_C, PUSH_PLAYER_ATTR_CHANGE } = HP_proto.code;
const [yes, no] = [1, 2];

const server = useServer();
let anna: TestClient;
let bert: TestClient;
beforeAll(async () => {
  anna = await TestClient.join(server.port, "anna");
  bert = await TestClient.join(server.port, "bert");
});

const idOf = (name: string) => playerNamed(name)!.info.PlayerId;
const circle = (name: string) => circleOf(playerNamed(name)!);
const namesIn = async (client: TestClient, list: typeof FRIEND_LIST_C | typeof FRIEND_APPLY_LIST_C_VALUE) =>
  (await client.ask(list, {})).FriendItem.map(({ Name }) => Name);
/**
 * Searches from the end, because the same attribute may have been pushed several times and the
 * latest value counts.
 */
const toldOf = (client: TestClient, change: Const_proto.UpdatePlayerAttrType): string | undefined =>
  client.pushes
    .filter(({ id }) => id === PUSH_PLAYER_ATTR_CHANGE)
    .flatMap(({ record }) => record.attrUpdateInfo)
    .findLast(({ attrType }) => attrType === change)?.value;

/**
 * Also works if the two are friends already: the application is then answered without being
 * stored, and the consent finds nothing to accept.
 */
async function befriend(): Promise<void> {
  await anna.ask(FRIEND_APPLY_C, { TargetId: idOf("bert") });
  await bert.ask(FRIEND_ADD_C, { TargetId: idOf("anna"), Option: yes });
}

test("A friendship needs the other player's consent, and either friend can end it", async () => {
  const [own, other] = [idOf("anna"), idOf("bert")];
  await anna.ask(FRIEND_APPLY_C, { TargetId: other });
  await bert.ask(FRIEND_ADD_C, { TargetId: own, Option: no });
  expect(await namesIn(bert, FRIEND_APPLY_LIST_C_VALUE)).toEqual([]);
  // A player can't accept an application that doesn't exist.
  await anna.ask(FRIEND_ADD_C, { TargetId: other, Option: yes });
  expect(await namesIn(anna, FRIEND_LIST_C)).toEqual([]);
  // With this, applications are open in both directions. When bert accepts anna's, his own to her
  // must disappear too, or it would stay in her list after they have become friends.
  await bert.ask(FRIEND_APPLY_C, { TargetId: own });
  await befriend();
  expect(await namesIn(anna, FRIEND_LIST_C)).toEqual(["bert"]);
  expect(await namesIn(bert, FRIEND_LIST_C)).toEqual(["anna"]);
  expect(await namesIn(anna, FRIEND_APPLY_LIST_C_VALUE)).toEqual([]);
  await bert.ask(FRIEND_DELETE_C, { TargetId: own });
  expect(await namesIn(anna, FRIEND_LIST_C)).toEqual([]);
});

test("A friend gets one gift a day, and each gift can be accepted once", async () => {
  await befriend();
  const [own, other] = [idOf("anna"), idOf("bert")];
  // The flags are seen from the asking client's side: SendGift means that it gave today,
  // ReceiveGift that a gift from the friend is waiting.
  const given = async (client: TestClient) => (await client.ask(FRIEND_LIST_C, {})).FriendItem[0];
  await anna.ask(FRIEND_SEND_GIFT_C, { PlayerId: other });
  expect(await given(anna)).toMatchObject({ SendGift: true, ReceiveGift: false });
  expect(await given(bert)).toMatchObject({ SendGift: false, ReceiveGift: true });
  // A gift that was not accepted by midnight is kept, and the next day adds another one.
  moveClock(day);
  await anna.ask(FRIEND_SEND_GIFT_C, { PlayerId: other });
  // Two gifts are waiting by now, one from each day. The first request accepts both, which gives 2
  // × 10 = 20 points, and the second finds nothing left and gives nothing.
  await bert.ask(FRIEND_RECEIVE_GIFT_C, { PlayerId: own });
  await bert.ask(FRIEND_RECEIVE_GIFT_C, { PlayerId: own });
  expect(toldOf(bert, Const_proto.UpdatePlayerAttrType.UPDATE_FRIEND_VALUE)).toBe("20");
  // Anna has already given to bert today, so nobody is left to serve. That yields an empty list
  // and not a refusal.
  expect((await anna.ask(FRIEND_SEND_GIFT_ALL_C, {})).PlayerId).toEqual([]);
  expect((await bert.ask(FRIEND_SEND_GIFT_ALL_C, {})).PlayerId).toEqual([own]);
  expect((await anna.ask(FRIEND_RECEIVE_GIFT_ALL_C, {})).PlayerId).toEqual([other]);
});

test("A blocked player cannot become a friend, and his applications are ignored without notice", async () => {
  const [own, other] = [idOf("anna"), idOf("bert")];
  await befriend();
  await bert.ask(FRIEND_DELETE_C, { TargetId: own });
  // This application is still open when anna blocks bert. Blocking deletes it, so bert has nothing
  // to accept further down.
  await anna.ask(FRIEND_APPLY_C, { TargetId: other });
  await anna.ask(FRIEND_BLACK_C, { TargetId: other, Option: yes });
  expect(toldOf(anna, Const_proto.UpdatePlayerAttrType.UPDATE_CHAT_FILTER)).toBe(String(other));
  expect(await namesIn(bert, FRIEND_LIST_C)).toEqual([]);
  // Bert gets the usual answer although nothing is stored. Anna, who set the block herself, is
  // told about it when she applies to him.
  await bert.ask(FRIEND_APPLY_C, { TargetId: own });
  await bert.ask(FRIEND_ADD_C, { TargetId: own, Option: yes });
  expect(await namesIn(anna, FRIEND_APPLY_LIST_C_VALUE)).toEqual([]);
  await expect(anna.ask(FRIEND_APPLY_C, { TargetId: other })).rejects.toThrow(
    new Refusal(ReturnCode.isBlocked),
  );
  const found = await anna.ask(SEARCH_PLAYER_INFO_C, { PlayerName: "bert" });
  expect(found).toMatchObject({ IsFriend: false, IsShield: true, PlayerInfo: { PlayerId: other } });
  expect(found.PlayerInfo!.CardInfo).not.toEqual([]);
  await expect(anna.ask(SEARCH_PLAYER_INFO_C, { PlayerName: "nobody" })).rejects.toThrow(
    new Refusal(ReturnCode.noSuchPlayer),
  );
  await anna.ask(FRIEND_BLACK_C, { TargetId: other, Option: no });
  expect((await anna.ask(FRIEND_BLACK_LIST_C_VALUE, {})).FriendItem).toEqual([]);
});

test("The numbers of friends, blocked players and applications are limited by the table", async () => {
  const { friendMax, blackMax, applyMax, recommend } = friend.rows[0]!;
  // Stands in for friends, applicants and blocked players. The limits are reached only if the town
  // has at least friendMax inhabitants and if applyMax and blackMax are not greater than
  // friendMax, since shorter slices would leave room.
  const known = inhabitants().slice(0, friendMax);
  const apply = () => anna.ask(FRIEND_APPLY_C, { TargetId: idOf("bert") });

  expect((await anna.ask(RECOMMEND_FRIEND_LIST_C, {})).FriendRecommendItem).toHaveLength(recommend);
  for (const one of known.slice(0, applyMax)) circle("bert").applicants.add(one);
  await expect(apply()).rejects.toThrow(new Refusal(ReturnCode.applicationsFull));
  circle("bert").applicants.clear();
  for (const one of known.slice(0, blackMax)) blockedBy(playerNamed("anna")!).add(one.info.PlayerId);
  await expect(anna.ask(FRIEND_BLACK_C, { TargetId: idOf("bert"), Option: yes })).rejects.toThrow(
    new Refusal(ReturnCode.blackListFull),
  );
  // Added on anna's side alone, which is enough because the limit is checked by the size of her
  // own set.
  for (const one of known) circle("anna").friends.add(one);
  await expect(apply()).rejects.toThrow(new Refusal(ReturnCode.friendsFull));
  await bert.ask(FRIEND_APPLY_C, { TargetId: idOf("anna") });
  // The refusal comes before the application is deleted, so bert stays in the list and anna can
  // accept him once she has room.
  await expect(anna.ask(FRIEND_ADD_C, { TargetId: idOf("bert"), Option: yes })).rejects.toThrow(
    new Refusal(ReturnCode.friendsFull),
  );
  expect(await namesIn(anna, FRIEND_APPLY_LIST_C_VALUE)).toEqual(["bert"]);
});
