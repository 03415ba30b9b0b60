/*
 * Checks titles, portraits, frames, chat bubbles, figures, names and gift codes through one
 * client. All tests share the player anna and the server, and the clock is only moved forward, so
 * each test starts with what the earlier ones left behind. Some steps call the server's functions
 * directly, and their effects are then read from the pushes.
 */
import { beforeAll, expect, test } from "vitest";
import { Frame } from "#assets/tables/picframe.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { sideOfIds } from "#server/battle/sides.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { giveFrame, takeTitle } from "./userInfo.ts";

const { GAME_TITLE_LIST_C, GAME_TITLE_USE_C, GAME_TITLE_ADD_S, PUSH_PLAYER_ATTR_CHANGE } = HP_proto.code;
const { CHANGE_HEAD_C, CHANGE_HEAD_FRAME_C, CHANGE_CHAT_BOX, APPERAANCE_OP, RENAME_C, USE_CDK_C } =
  HP_proto.code;
const { UpdatePlayerAttrType: Change } = Const_proto;

const server = useServer();
let anna: TestClient;
beforeAll(async () => {
  anna = await TestClient.join(server.port, "anna");
});

/** The last value of an attribute that was pushed to the client. */
const told = (change: Const_proto.UpdatePlayerAttrType): string | undefined =>
  anna.pushes
    .filter(({ id }) => id === PUSH_PLAYER_ATTR_CHANGE)
    .flatMap(({ record }) => record.attrUpdateInfo)
    .findLast(({ attrType }) => attrType === change)?.value;

/**
 * The result must be awaited, or a request that is wrongly accepted would go unnoticed.
 */
const refused = (request: Promise<unknown>, code: number) =>
  expect(request).rejects.toThrow(new Refusal(code));

test("Levels unlock titles, and only owned titles can be worn", async () => {
  const owned = async () => (await anna.ask(GAME_TITLE_LIST_C, {})).items.map(({ id }) => id);
  expect(await owned()).toEqual([1]);
  await refused(anna.ask(GAME_TITLE_USE_C, { id: 2 }), ReturnCode.failed);
  // This raises the player's level far enough for title 2, which the server then pushes without
  // being asked.
  await anna.say("s_add_10000_1004_30000");
  expect(anna.pushed(GAME_TITLE_ADD_S)!.items.map(({ id }) => id)).toEqual([2]);
  const player = accountOf("anna")!;
  // The side is built anew at each call, so it includes the title worn at that moment.
  const attack = () => sideOfIds(player, [...heroesOf(player).byId.keys()]).combatants[0]!.strength.atk;
  const before = attack();
  await anna.ask(GAME_TITLE_USE_C, { id: 2 });
  expect(attack()).toBeGreaterThan(before);
  expect(await anna.ask(GAME_TITLE_LIST_C, {})).toMatchObject({ useId: 2, items: [{ id: 1 }, { id: 2 }] });
  takeTitle(player, 2);
  // The title was taken on the server without a request. Waiting for this answer makes sure that
  // the push sent before it has arrived.
  await anna.ask(HP_proto.sys.HEART_BEAT, {});
  expect(JSON.parse(told(Change.UPDATE_TITLE_INFO)!)).toMatchObject({ get_titles: [1], current_title: 0 });
});

test("Portraits come with heroes, only owned frames and chat bubbles can be used, and frames expire", async () => {
  await refused(anna.ask(CHANGE_HEAD_C, { newHead: 10511 }), ReturnCode.failed);
  await anna.say("s_add_60000_10511_1");
  // The portrait has the same number as the hero and is added when the hero arrives.
  expect(JSON.parse(told(Change.UPDATE_HEADS_VALUE)!)).toContain(10511);
  await anna.ask(CHANGE_HEAD_C, { newHead: 10511 });
  await refused(anna.ask(CHANGE_HEAD_FRAME_C, { newHeadFrame: 3 }), ReturnCode.failed);
  await anna.ask(CHANGE_HEAD_FRAME_C, { newHeadFrame: 10 });
  // A precision of -2 allows a difference of less than 50 seconds, enough for the time the test
  // itself takes.
  expect([told(Change.UPDATE_PICFRAME_ID_UPDATE), Number(told(Change.UPDATE_PICFRAME_TIME_UPDATE))]).toEqual([
    "10",
    expect.closeTo(Date.now() / 1000 + 7 * 86_400, -2),
  ]);
  await refused(anna.ask(CHANGE_CHAT_BOX, { chatBox: 101 }), ReturnCode.failed);
  // When its time is over, others no longer see it.
  moveClock(8 * 86_400);
  await anna.ask(HP_proto.sys.HEART_BEAT, {});
  const player = accountOf("anna")!;
  // The player's record holds the number, while the pushed value is a string.
  expect([player.info.picframeID, told(Change.UPDATE_PICFRAME_ID_UPDATE)]).toEqual([1, "1"]);
  // If the player gets it again, its full time starts again.
  giveFrame(player, Frame.arena);
  await anna.ask(CHANGE_HEAD_FRAME_C, { newHeadFrame: Frame.arena });
  // The second pass ends 12 days after the first gift but only 6 after the second. A frame that
  // lasts 7 days, for example, is still worn then only because its time started again.
  for (const again of [true, false]) {
    moveClock(6 * 86_400);
    expect(player.info.picframeID).toBe(Frame.arena);
    if (again) giveFrame(player, Frame.arena);
  }
});

test("A figure must be bought before use, the third new name costs gold bars, and a gift code works once", async () => {
  const [wear, unlock] = [1, 2];
  await refused(anna.ask(APPERAANCE_OP, { id: 3, type: wear }), ReturnCode.failed);
  await anna.ask(USE_CDK_C, { cdkey: "hero666" });
  // Codes are compared in capitals, so another spelling is still the same code.
  await refused(anna.ask(USE_CDK_C, { cdkey: "HERO666" }), ReturnCode.wrongCode);
  // Read after the gift code, so that its gifts don't disturb the sum below.
  const before = Number(told(Change.UPDATE_DIAMOND2_UPDATE));
  await anna.ask(APPERAANCE_OP, { id: 3, type: unlock });
  await anna.ask(APPERAANCE_OP, { id: 3, type: wear });
  expect(JSON.parse(told(Change.UPDATE_APPEARANCE_DATA)!)).toEqual({ wear: 3, activations: [1, 3] });
  for (const newName of ["一号", "二号", "三号"]) await anna.ask(RENAME_C, { newName });
  // Only the total of 800 is checked, for the figure and the third name together.
  expect(Number(told(Change.UPDATE_DIAMOND2_UPDATE))).toBe(before - 300 - 500);
});
