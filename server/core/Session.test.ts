/*
 * Drives a server with test clients to check which requests still count once their connection is
 * replaced or closed. The number of boxes left in the account shows how many were carried out.
 */
import { expect, test, vi } from "vitest";
import { code } from "#schema/HP_proto.ts";
import { amountOf } from "#server/services/goods.ts";
import { accountOf } from "./players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";

const server = useServer();

const box = 20_111;
const open = (client: TestClient) =>
  client.ask(code.ITEM_USE_C, { ItemId: box, ItemCount: 1, ChooseIndex: 0 });

test("After a login on a second device, the first one changes nothing, and the second gets its own replies", async () => {
  const old = await TestClient.join(server.port, "anna");
  await old.say(`s_add_30000_${box}_100`);
  const boxes = () => amountOf(accountOf("anna")!, box);
  const before = boxes();
  // The old page has not noticed yet that its connection is closed.
  old.socket.pause();
  const present = await TestClient.join(server.port, "anna");
  // Session still handles ten late requests, so the limit drops none of these. They change nothing
  // because the old session has no player any more.
  for (let count = 0; count < 10; count++) void open(old);
  old.socket.resume();
  await old.closed;
  expect(boxes()).toBe(before);
  for (let count = 0; count < 20; count++) await open(present);
  // A stored reply for a repeated serial number would skip the handler and leave more boxes.
  expect(boxes()).toBe(before - 20);
});

test("After a connection is lost, the last requests are still carried out, but not hundreds", async () => {
  const client = await TestClient.join(server.port, "bert");
  await client.say(`s_add_30000_${box}_100`);
  const boxes = () => amountOf(accountOf("bert")!, box);
  const before = boxes();
  accountOf("bert")!.session!.close();
  for (let count = 0; count < 100; count++) void open(client);
  await vi.waitFor(() => expect(accountOf("bert")!.session).toBeNull());
  // The server's socket is already closing when the requests arrive: 1 to 10 are carried out, 11
  // to 100 ignored.
  expect(before - boxes()).toBe(10);
});
