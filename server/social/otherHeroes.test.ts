/*
 * Asks over a real connection for the shared data of a hero that belongs to one of the
 * inhabitants, and compares the answer with the hero as the server holds it. The test starts its
 * own server and ends it as its last step.
 */
import { expect, test } from "vitest";
import { NetConst } from "#net/older/NetConst.ts";
import { TestClient } from "#tests/TestClient.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { start } from "#server/main.ts";

test("A player can view another player's hero with its level and power", async () => {
  const server = await start();
  const anna = await TestClient.join(server.port, "anna");
  const owner = inhabitants().at(-1)!;
  const [hero] = heroesOf(owner).byId.values();
  const look = (m_nId: string) =>
    anna.ask(NetConst.GW_CLIENT_GET_SHARE_DATA, {
      m_nId,
      m_nPlayerId: owner.info.PlayerId,
      m_nServerId: 1,
      m_nType: 1,
    });
  // The expected values come from the owner's hero itself, so the test doesn't depend on which
  // hero comes first.
  const { jsonInfo } = await look(hero!.Id);
  expect(jsonInfo).toMatchObject({ id: hero!.Id, heroID: hero!.DefId, level: hero!.LvDefId });
  expect(jsonInfo.power).toBeGreaterThan(1000);
  // No hero of this owner is expected under this id. The server's refusal reaches the client as a
  // rejected request.
  await expect(look("1_1")).rejects.toThrow(new Refusal(ReturnCode.failed));
  server.end();
});
