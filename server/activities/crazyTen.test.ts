/*
 * Leads one new player through the activity, from the first refused draw to the kept heroes. The
 * steps build on each other: each chat command moves the player on, and the refusals before it
 * show what was still closed.
 */
import { expect, test } from "vitest";
import { draw } from "#assets/tables/draw.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { heroesOf } from "#server/heroes/heroes.ts";

const { code } = HP_proto;
const { notYet, alreadyTaken: taken } = ReturnCode;

const server = useServer();

test("Stages unlock three free draws of ten, and keeping one of them ends the activity", async () => {
  const client = await TestClient.join(server.port, "tens");
  const drawTen = (index: number) => client.ask(code.ACTIVITY_211_DRAW, { index });
  const keep = (index: number) => client.ask(code.ACTIVITY_211_GET_AWARD, { index });
  const heroes = () => heroesOf(accountOf("tens")!).byId.size;
  const isListed = async () =>
    (await client.ask(code.GET_ACTIVITY_LIST_C, {})).Activity.some(({ ActivityId }) => ActivityId === 211);

  const before = heroes();
  expect(await outcome(drawTen(1))).toBe(notYet);
  await client.say("s_stage_11");
  // The second draw works although the first was not made, so the draws don't depend on each
  // other. The first one stays empty in the info below.
  const { drawIds } = await drawTen(2);
  expect(await outcome(drawTen(2))).toBe(taken);
  expect(await outcome(drawTen(3))).toBe(notYet);
  // Having drawn isn't enough. Keeping also needs the last stage.
  expect(await outcome(keep(2))).toBe(notYet);

  await client.say("s_stage_21");
  const { drawIds: last } = await drawTen(3);
  expect(draw.rows.filter(({ id }) => last.includes(id)).some(({ star }) => star === 5)).toBe(true);
  expect(await client.ask(code.ACTIVITY_211_INFO, {})).toEqual({
    isGetAward: 0,
    inDraw1: [],
    inDraw2: drawIds,
    inDraw3: last,
  });
  // Three stages and two draws later, the player still owns no new hero.
  expect([heroes() - before, await isListed()]).toEqual([0, true]);
  await keep(2);
  expect(await outcome(keep(3))).toBe(taken);
  // This draw was never made, so the refusal comes from the choice above.
  expect(await outcome(drawTen(1))).toBe(taken);
  expect([heroes() - before, await isListed()]).toEqual([10, false]);
});
