/*
 * Tests the rewards that a client requests by their kind, and the assistant's counters of
 * remaining chances. Requests go through a client to a running server, while the tests also read
 * and change the same player's state directly through `accountOf`.
 */
import { expect, test } from "vitest";
import { secretary } from "#assets/tables/secretary.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { chancesOf } from "./chances.ts";
import { leftForCommission, Place, searchTokens } from "./commission.ts";

const { DrawType } = Const_proto;

const server = useServer();

test.each([
  ["the commission", 2],
  ["the new player's reward", 3],
  ["the assistant's chest", 6],
])("The server gives %s only once", async (_name, kind) => {
  // Each kind has an account of its own, so that no case starts with the tokens or claims of
  // another.
  const client = await TestClient.join(server.port, `kind${kind}`);
  await client.say("s_add_10000_1004_9000000");
  const bag = async () => (await client.ask(HP_proto.code.GET_BAG_C, {})).itemInfos;
  const claim = () => client.ask(NetConst.GW_CLIENT_SMALL_CLAIM, { kind, value: 0 });
  if (kind === 2) {
    await expect(claim()).rejects.toThrow(new Refusal(ReturnCode.tokensMissing));
    // The certain tokens are just enough for the reward, and each place only has a limited number of them.
    for (let deeds = 0; deeds < 6; deeds++) searchTokens(accountOf("kind2")!, Place.dailyTasks);
    // Six searches in the first place still leave tokens missing. The six in the second place
    // complete them, which makes one reward due.
    await expect(claim()).rejects.toThrow(new Refusal(ReturnCode.tokensMissing));
    for (let deeds = 0; deeds < 6; deeds++) searchTokens(accountOf("kind2")!, Place.planets);
    expect(leftForCommission(accountOf("kind2")!)).toHaveLength(1);
  }
  const before = await bag();
  await claim();
  // For kind 2, the claim has removed the entry seen above. For the other kinds, nothing was due.
  expect(leftForCommission(accountOf(`kind${kind}`)!)).toEqual([]);
  const after = await bag();
  expect(after).not.toEqual(before);
  // The tutorial may request this reward a second time. That must not be refused.
  if (kind === 3) await claim();
  else await expect(claim()).rejects.toThrow(new Refusal(ReturnCode.failed));
  // This request runs `welcome` directly, which refuses once the reward was given. Kind 3 checks
  // that beforehand and returns quietly.
  if (kind === 3)
    await expect(client.ask(HP_proto.code.GET_GUIDE_AWARD, {})).rejects.toThrow(
      new Refusal(ReturnCode.failed),
    );
  // Neither a refused repetition nor a quietly accepted one may add anything.
  expect(await bag()).toEqual(after);
});

test("The server counts exactly the remaining chances of the day that the assistant shows", async () => {
  const client = await TestClient.join(server.port, "reader");
  const player = accountOf("reader")!;
  const path = "json.dailyTask.left.";
  const read = secretary.rows.map(({ data }) => String(data)).filter((data) => data.startsWith(path));
  // Fails in both directions: if the table names a counter that the server lacks, and if the
  // server has one that the table doesn't name.
  expect(read.map((data) => data.slice(path.length)).toSorted()).toEqual(
    Object.keys(chancesOf(player)).toSorted(),
  );
  const left = () => player.json.dailyTask.left;
  expect(left()).toMatchObject({ draws: 1, highDraws: 1, dailyCopies: 0 });
  await client.ask(HP_proto.code.DRAW_C, { drawType: DrawType.ORDINARY, isTen: 0 });
  await client.say("s_add_10000_1004_9000000");
  // Two attempts at each of the six copies
  expect(left()).toMatchObject({ draws: 0, highDraws: 1, dailyCopies: 12 });
});
