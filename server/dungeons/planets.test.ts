/*
 * Plays planet routes through a real server and client, as a team that loses its first fight and
 * as one that flies to the last planet. The tests send the same requests as the game and read the
 * state from answers, from pushes and directly from the account. They share one server, so each
 * uses a player name of its own. The last test moves the clock, which is why it checks the new
 * round at its very end.
 */
import { expect, test } from "vitest";
import { Frame } from "#assets/tables/picframe.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import {
  canReach,
  chapterOf,
  firstPlanet,
  healingPrice,
  isChapterEnd,
  lastPlanet,
  planetAt,
  rowWidths,
} from "#declarations/planets.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf } from "#server/services/goods.ts";
import { chaptersOf } from "#server/world/world.ts";

const { code } = HP_proto;

const server = useServer();

/** Makes a player with six equal heroes and this progress in the main stages. */
async function pilot(name: string, stage: number, level: number, star: number) {
  const client = await TestClient.join(server.port, name);
  chaptersOf(accountOf(name)!).ingFbId = stage;
  await client.say("s_add_10000_1004_99999999");
  await client.say(`s_addCard_10405_6_${level}_${star}`);
  // The ids come from the push that the card command causes, so the lineup can't be stored before
  // it.
  const heroes = client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
  await client.ask(code.SET_SETTING_C, { key: "1000_203", value: `${heroes.join()},0` });
  return client;
}

const land = (client: TestClient, index: number, objId = "0") =>
  client.ask(code.PLANES_GET_EVENT_C, { index, objId });
const choose = (client: TestClient, skill: number) =>
  client.ask(code.PLANES_CHOOSE_SKILL_C, { index: skill });
const routeOf = async (client: TestClient) => (await client.ask(code.PLANES_GET_INFO_C, {})).planesInfo!;
/** The pushes of the server. */
const told = (client: TestClient) => client.pushed(code.PLANES_GET_INFO_C)!.planesInfo!;

test("A ship can only fly to neighbouring planets in the next row", () => {
  // Here row counts from 0 and width belongs to the row of arrival, while rowWidths[row] is the
  // row of departure. "01,12" therefore means that place 0 leads to places 0 and 1, and place 1 to
  // places 1 and 2.
  const reached = rowWidths.slice(1).map((width, row) =>
    Array.from({ length: rowWidths[row]! }, (_, from) =>
      Array.from({ length: width }, (_, to) => to)
        .filter((to) => canReach(2001 + row, from, 2002 + row, to))
        .join(""),
    ).join(),
  );
  expect(reached).toEqual(["01", "01,12", "0,01,1", "01,12", "0,01,1", "01,12", "0,01,1", "0,0"]);
  expect(canReach(1001, 0, 1003, 0)).toBe(false);
});

test("Fallen heroes cannot fight on a planet route until they are healed for gold bars", async () => {
  const client = await pilot("weak", 300, 1, 4);
  const player = accountOf("weak")!;
  const recover = () => client.ask(code.PLANES_RECOVER_C, {});
  // Nobody is hurt yet, so there is nothing to pay for.
  await expect(recover()).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The second row holds two fights, so index 0 is a fight however the row was shuffled.
  const { battleInfo } = await land(client, 0);
  expect(JSON.parse(battleInfo!.infos)).toMatchObject({ winTeamID: 2 });
  const { planesCardInfo, ingPlanesId } = await routeOf(client);
  // After a defeat the ship stays where it was, and the six heroes are listed with no life left.
  expect([ingPlanesId, ...planesCardInfo.map(({ hp }) => Number(hp))]).toEqual([
    firstPlanet,
    0,
    0,
    0,
    0,
    0,
    0,
  ]);
  await expect(land(client, 0)).rejects.toThrow(new Refusal(ReturnCode.failed));

  const before = amountOf(player, MoneyType.DIADOM);
  await recover();
  // An empty list means that everybody has full life again, because the route lists just the hurt
  // heroes.
  expect([before - amountOf(player, MoneyType.DIADOM), told(client).planesCardInfo]).toEqual([
    healingPrice,
    [],
  ]);
  await land(client, 0);
});

test("A planet route has three chapters, pays the gains that it shows, and starts again after two days", async () => {
  const client = await pilot("ace", 40, 200, 6);
  const reputation = () => amountOf(accountOf("ace")!, MoneyType.StarCoin);
  const before = reputation();
  let fights = 0;
  let route = await routeOf(client);
  for (; route.ingPlanesId !== lastPlanet; route = await routeOf(client)) {
    const { ingPlanesId: here, index: place, PlanesEvent, chooseSkillIds } = route;
    if (isChapterEnd(here)) {
      await land(client, 0);
      expect(told(client)).toMatchObject({ ingPlanesId: planetAt(chapterOf(here) + 1, 1), chooseSkillIds });
      continue;
    }
    const events = PlanesEvent.find(({ planesId }) => planesId === here + 1)!.PlanesEventInfo;
    const near = events.flatMap((_, index) => (canReach(here, place, here + 1, index) ? index : []));
    // This is -1 if every planet of the next row can be reached; then there is no wrong landing to
    // try.
    const away = events.findIndex((_, index) => !near.includes(index));
    if (away >= 0) await expect(land(client, away)).rejects.toThrow(new Refusal(ReturnCode.failed));
    const target = near.at(-1)!;
    // On a revival planet an empty hero id is accepted only while nobody is hurt, so this run
    // needs a team strong enough to stay unhurt.
    const { battleInfo } = await land(client, target, "");
    if (!battleInfo?.infos) {
      expect(told(client)).toMatchObject({ ingPlanesId: here + 1, index: target });
      continue;
    }
    fights++;
    const { ingPlanesId, randSkillIds } = await routeOf(client);
    // A won fight doesn't move the ship yet. It waits on the old planet until one of three skills
    // is chosen.
    expect([ingPlanesId, randSkillIds.length]).toEqual([here, 3]);
    for (const wrong of [land(client, target), choose(client, 1000)])
      await expect(wrong).rejects.toThrow(new Refusal(ReturnCode.failed));
    await choose(client, randSkillIds[0]!);
    expect(told(client)).toMatchObject({ ingPlanesId: here + 1, index: target, randSkillIds: [] });
  }
  // In each chapter, four rows and the boss offer nothing but fights, counting the unknown
  // planets. That makes at least 5 fights in a chapter and 15 on the route, whichever way the ship
  // takes.
  expect(fights).toBeGreaterThan(14);
  expect(accountOf("ace")!.json.picframe).toHaveProperty(String(Frame.planets));
  const gained = route.Items!.ShowItems.find(({ ItemId }) => ItemId === MoneyType.StarCoin);
  expect(reputation() - before).toBe(gained!.ItemCount);
  await expect(land(client, 0)).rejects.toThrow(new Refusal(ReturnCode.failed));

  // Without this, the check of the push below could find a route from before the new round.
  client.pushes.length = 0;
  // Two days are exactly one round, so the clock lands in the next round at whatever time the test
  // runs.
  moveClock(2 * day);
  expect(await routeOf(client)).toMatchObject({
    ingPlanesId: firstPlanet,
    chooseSkillIds: [],
    Items: { ShowItems: [] },
  });
  expect(told(client).ingPlanesId).toBe(firstPlanet);
  const { Mails } = await client.ask(code.MAIL_INFO_C, { Version: 0 });
  expect(Mails.filter(({ MailId }) => MailId === 121)).toHaveLength(1);
});
