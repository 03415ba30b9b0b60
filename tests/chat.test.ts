import { expect, test } from "vitest";
import { enterGame, type Game } from "./game.ts";

const experience = "s_add_10000_1004_30000";

async function write(player: Game, text: string): Promise<void> {
  await player.tapOn("ChatView", "textInput");
  await player.page.keyboard.type(text);
  await player.tapOn("ChatView", "btnSend");
}

/** Waits until a line appears in a player's chat, and returns how often it is there. */
async function times(player: Game, text: string): Promise<number> {
  const count = `ak.FairyGUI.getOpenUI("ChatView")[0].chatList.data.filter((line) => line.m_strMsg === "${text}").length`;
  await player.page.waitForFunction(`${count} > 0`);
  return (await player.page.evaluate(count)) as number;
}

const speakerOf = (player: Game, text: string) =>
  player.ask("ChatView", `chatList.data.find((line) => line.m_strMsg === "${text}").m_nPlayerID`);

/**
 * Opens the page of the player who has written a line, and taps its first button: to send a friend request, or to talk
 * to a friend.
 */
async function approach(player: Game, text: string): Promise<void> {
  const id = await speakerOf(player, text);
  await player.page.evaluate(`ak.FairyGUI.open(["PlayerInfoView", [${id}, ""]])`);
  await player.page.waitForFunction(`ak.FairyGUI.getOpenUI("PlayerInfoView")[0]?.found`);
  await player.tapOn("PlayerInfoView", "addBtn");
}

test("Two players chat in every channel open to them, and each line appears once", async () => {
  await using anna = await enterGame("?gm=1");
  await using bert = await enterGame("?gm=1");
  for (const player of [anna, bert]) {
    await player.obey(experience);
    await player.open("ChatView", 1);
  }
  for (const tab of ["worldTab", "crossTab"]) {
    for (const player of [anna, bert]) await player.tapOn("ChatView", tab);
    await write(anna, `hello ${tab}`);
    await write(bert, `hi ${tab}`);
    for (const text of [`hello ${tab}`, `hi ${tab}`])
      expect([await times(anna, text), await times(bert, text)]).toEqual([1, 1]);
  }
  // After sending a line, the input keeps the focus for the next one.
  await expect.poll(() => anna.ask("ChatView", "textInput.focused")).toBe(true);
  await anna.screenshot("chat");

  // The server does not tell Anna that she was accepted. She notices when her new friend writes to her.
  await approach(anna, "hi crossTab");
  await anna.tapOn("PlayerInfoView", "frame/btnClose");
  await anna.tapOn("ChatView", "privateTab");
  await bert.open("NewFriendView");
  await bert.tapOn("NewFriendView", "addFriendBtn");
  const annaId = await speakerOf(bert, "hello crossTab");
  await bert.page.waitForFunction(
    `ak.FairyGUI.control("NewFriendView", "addFriendList").data?.some(({ PlayerId }) => PlayerId === ${annaId})`,
  );
  await bert.tapOn("NewFriendView", "allAgreeBtn");
  await bert.tapOn("NewFriendView", "frame/btnClose");
  await approach(bert, "hello crossTab");
  await write(bert, "hi friend");
  expect([await times(anna, "hi friend"), await times(bert, "hi friend")]).toEqual([1, 1]);
  await write(anna, "hello friend");
  expect([await times(anna, "hello friend"), await times(bert, "hello friend")]).toEqual([1, 1]);
  await anna.screenshot("privateChat");
  expect([...anna.errors, ...bert.errors]).toEqual([]);
});
