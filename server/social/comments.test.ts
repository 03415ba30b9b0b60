/*
 * Checks how comments on fights travel between two players on one server. Asking for the comments
 * on a kind of fight also marks the player as watching it, so both must ask before a comment is
 * sent. The results are read from the pushes that both clients have collected.
 */
import { expect, test } from "vitest";
import { FightTypeEnum } from "#declarations/battle.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { GET_BARRAGE_DATA, SEND_BARRAGE, PUSH_BARRAGE, WINDOW_OPR } = HP_proto.code;
const { SUPER_BOSS, SKY_WAR, HOOK_BATTLE } = FightTypeEnum;

const server = useServer();

test("Comments on a fight reach everybody who watches it, exactly once", async () => {
  const [anna, bert] = await Promise.all(["anna", "bert"].map((name) => TestClient.join(server.port, name)));
  // Comparing the words keeps comments by the town's people out of the count.
  const said = (client: TestClient, words: string) =>
    client.pushes.filter(({ id, record }) => id === PUSH_BARRAGE && record.barrage === words).length;
  const watch = (type: number) =>
    Promise.all([anna, bert].map((client) => client!.ask(GET_BARRAGE_DATA, { type })));
  await watch(SUPER_BOSS);
  await anna!.ask(SEND_BARRAGE, { type: SUPER_BOSS, barrage: " 大家\n好 " });
  const [{ barrages }] = await watch(SUPER_BOSS);
  expect(barrages.at(-1)).toBe("大家 好");
  // The client shows the player's own comments on a super boss by itself.
  expect([said(anna!, "大家 好"), said(bert!, "大家 好")]).toEqual([0, 1]);

  await watch(SKY_WAR);
  await anna!.ask(SEND_BARRAGE, { type: SKY_WAR, barrage: "冲" });
  // An oprType of 1 ends bert's watching, so the second comment reaches anna alone.
  await bert!.ask(WINDOW_OPR, { type: 2, oprType: 1 });
  await anna!.ask(SEND_BARRAGE, { type: SKY_WAR, barrage: "再冲" });
  // The answer comes after earlier pushes, so a comment wrongly sent to bert would be counted.
  await bert!.ask(GET_BARRAGE_DATA, { type: SUPER_BOSS });
  expect(["冲", "再冲"].map((words) => [said(anna!, words), said(bert!, words)])).toEqual([
    [1, 1],
    [1, 0],
  ]);

  // Too long, blank, and a kind of fight that has no list of comments.
  for (const [type, barrage] of [
    [SUPER_BOSS, "啊".repeat(31)],
    [SUPER_BOSS, " "],
    [HOOK_BATTLE, "没人看"],
  ] as const)
    await expect(anna!.ask(SEND_BARRAGE, { type, barrage })).rejects.toThrow(new Refusal(ReturnCode.failed));
});
