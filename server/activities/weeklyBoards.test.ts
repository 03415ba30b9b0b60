/*
 * Plays one weekly contest with a single player and moves the clock past its end. Deeds are
 * recorded directly on the player, while the mails and the board are read through the client.
 */
import { expect, test } from "vitest";
import { activityLoopTrial } from "#assets/tables/activityLoopTrial.ts";
import { endOfWeek } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { did } from "#server/tasks/deeds.ts";
import { presentContest } from "./weeklyBoards.ts";

const server = useServer();

test("The weekly contest rewards each task once, and places at the end of the week", async () => {
  const client = await TestClient.join(server.port, "wanda");
  const player = playerNamed("wanda")!;
  const board = () => client.ask(NetConst.GW_CLIENT_GET_RANK, { m_nType: presentContest().board });
  // The titles begin with the name of the contest, which differs from week to week, so only their
  // ending is compared.
  const sent = async (kind: string) =>
    (await client.ask(HP_proto.code.MAIL_INFO_C, { Version: 0 })).Mails.filter(({ Title }) =>
      Title?.endsWith(kind),
    ).length;
  const { id, deed, block } = presentContest();
  const tasks = activityLoopTrial.rows.filter(({ event_id }) => event_id === id);
  expect(await board()).toMatchObject({ m_nMyScore: 0, m_nMyRank: 0 });
  // Reaching the number of the second task also completes the first, so two mails are due at once.
  did(player, deed, tasks[1]!.num);
  // Rewards are sent after requests. The second heartbeat shows that nothing is sent twice.
  for (let look = 0; look < 2; look++) await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(await sent("目标奖励")).toBe(2);
  const done = tasks.slice(0, 2).map((task) => String(task.id));
  expect(Object.keys(player.json.commonTask[block].idMap)).toEqual(done);

  // The board must show the new count, but the places are not rewarded before the week ends.
  did(player, deed, 10_000);
  const { m_nMyRank, m_vecRank } = await board();
  expect([m_nMyRank, m_vecRank[0]!.m_strNickname]).toEqual([1, "wanda"]);
  expect(await sent("排名奖励")).toBe(0);
  moveClock(endOfWeek(now()) - now());
  expect(await sent("排名奖励")).toBe(1);
  expect(presentContest().id).not.toBe(id);
  expect(await board()).toMatchObject({ m_nMyScore: 0, m_nMyRank: 0 });
});
