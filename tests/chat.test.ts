import { expect, test } from "vitest";
import { enterGame, type Game } from "./game.ts";

const experience = "s_add_10000_1004_30000";

async function write(player: Game, text: string): Promise<void> {
  await player.tapOn("ChatView", "textInput");
  await player.page.keyboard.type(text);
  await player.tapOn("ChatView", "btnSend");
}

/** How often a line stands in the chat that a player sees, as soon as it does. */
async function times(player: Game, text: string): Promise<number> {
  const count = `ak.FairyGUI.getOpenUI("ChatView")[0].chatList.data.filter((line) => line.m_strMsg === "${text}").length`;
  await player.page.waitForFunction(`${count} > 0`);
  return (await player.page.evaluate(count)) as number;
}

const speakerOf = (player: Game, text: string) =>
  player.ask("ChatView", `chatList.data.find((line) => line.m_strMsg === "${text}").m_nPlayerID`);

test("two players talk in every channel that is open to them, and each line stands there once", async () => {
  await using anna = await enterGame("?gm=1");
  await using bert = await enterGame("?gm=1");
  for (const player of [anna, bert]) {
    await player.obey(experience);
    await player.page.evaluate(`ak.FairyGUI.open(["ChatView", 1])`);
  }
  for (const tab of ["worldTab", "crossTab", "privateTab"]) {
    for (const player of [anna, bert]) await player.tapOn("ChatView", tab);
    await write(anna, `hello ${tab}`);
    await write(bert, `hi ${tab}`);
    for (const text of [`hello ${tab}`, `hi ${tab}`])
      expect([await times(anna, text), await times(bert, text)]).toEqual([1, 1]);
    // As from each other's page.
    if (tab === "worldTab")
      for (const [player, text] of [
        [anna, "hi worldTab"],
        [bert, "hello worldTab"],
      ] as const)
        await player.ask("ChatView", `store.selectedFirend = { PlayerId: ${await speakerOf(player, text)} }`);
  }
  // Whoever has sent a line may write the next one.
  expect(await anna.ask("ChatView", "textInput.focused")).toBe(true);
  await anna.screenshot("chat");
  expect([...anna.errors, ...bert.errors]).toEqual([]);
});
