/*
 * Plays one friendship from both sides: one player taps in a browser page, while Mia is a bare
 * client that sends requests without a page. They meet only on the server, so each side has to
 * wait until the other's step has arrived there.
 */
import { expect, inject, test } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "./TestClient.ts";
import { enterGame } from "./game.ts";

const { FRIEND_LIST_C, FRIEND_APPLY_LIST_C_VALUE, FRIEND_ADD_C, FRIEND_SEND_GIFT_ALL_C } = HP_proto.code;

test("A player finds another one by name, becomes his friend and exchanges gifts", async () => {
  const mia = await TestClient.join(Number(new URL(inject("game").address).port), "mia");
  // The first entry of Mia's list, or undefined while the list is empty, which the polls below
  // rely on.
  const listed = async (list: typeof FRIEND_LIST_C | typeof FRIEND_APPLY_LIST_C_VALUE) =>
    (await mia.ask(list, {})).FriendItem[0];
  await using game = await enterGame("?gm=1");
  await game.obey("s_add_10000_1004_9000");
  const window = "NewFriendView";
  await game.open(window);

  await game.tapOn(window, "findFriendBtn");
  await game.tapOn(window, "textInput");
  await game.page.keyboard.type("mia");
  await game.tapOn(window, "searchBtn");
  // With exactly one result, item 0 below must be the player searched for.
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("${window}")[0].findFriendList.data?.length === 1`);
  await game.tapOn(window, "findFriendList/0/applyBtn");
  await expect.poll(() => listed(FRIEND_APPLY_LIST_C_VALUE)).toBeDefined();
  // The applicant's `PlayerId` becomes the `TargetId` of Mia's answer.
  const { PlayerId: TargetId } = (await listed(FRIEND_APPLY_LIST_C_VALUE))!;
  await mia.ask(FRIEND_ADD_C, { TargetId, Option: 1 });
  // Comes after the answer, since this gift is what the page receives below.
  await mia.ask(FRIEND_SEND_GIFT_ALL_C, {});

  await game.tapOn(window, "friendBtn");
  await game.tapOn(window, "friendList/0/reciveBtn");
  await game.tapOn(window, "friendList/0/giveBtn");
  await expect.poll(() => listed(FRIEND_LIST_C)).toMatchObject({ ReceiveGift: true });
  await game.page.waitForFunction(`ak.FairyGUI.getOpenUI("${window}")[0].heartCountText.text === "10"`);
  await game.screenshot("friends");
  expect(game.errors).toEqual([]);
  mia.socket.close();
});
