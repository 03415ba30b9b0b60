/*
 * Plays one player through a week's rift over a server connection: four paid draws, a box, then a
 * refresh. The tests share that client and must run in order, because the box is opened with the
 * points of the four draws and the refresh expects those points to survive. Most results are read
 * from what the server pushes, not from its answers.
 */
import { beforeAll, expect, test } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { DRAW_C, DRAW_INFO_SYNC_S, DRAW_REFRESH, GET_SPECIAL_DRAW_BOX, CARD_INFO_SYNC_S } = HP_proto.code;
const { PUSH_ITEM_UPDATE } = HP_proto.code;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "traveller");
});

const rift = () => client.pushed(DRAW_INFO_SYNC_S)!.DrawInfo.specialDrawInfo;
const draw = (cardId = String(rift().drawPro[2]!.drawId), isDiamond = 0) =>
  client.ask(DRAW_C, { drawType: 9, isTen: 0, isFree: 0, campId: 0, cardId, isDiamond });

test("Each draw from the rift gives a hero and makes the chosen one more likely", async () => {
  // Each draw costs 100 of these letters, so 450 pay for four and leave 50, too few for a fifth.
  await client.say("s_add_30000_1040_450");
  // The VIP check comes before the payment, so this refusal costs no letters.
  await expect(draw()).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.say("s_vip_3");
  const chances = () => rift().drawPro.map(({ drawPro }) => drawPro);
  const [first, ...others] = [chances()[2]!, ...chances()];
  expect(others).toEqual(Array(6).fill(first));

  for (let count = 1; count <= 4; count++) {
    const { RewardInfo } = await draw();
    expect(RewardInfo.ShowItems).toHaveLength(1);
    expect(client.pushed(CARD_INFO_SYNC_S)!.CardInfos[0]!.DefId).toBe(RewardInfo.ShowItems[0]!.ItemId);
    expect(rift()).toMatchObject({ drawIntegral: count, drawNum: [{ drawNum: count }] });
  }
  // Each draw moves 50 from each of the five others: 4 × 50 = 200 lost by each, 5 × 200 = 1000
  // gained. From floor(10000 / 6) = 1666 the others fall to 1466, still above the 500 that each
  // keeps.
  expect(chances()).toEqual([-200, -200, 1000, -200, -200, -200].map((change) => first + change));
  await expect(draw(), "50 letters are left").rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(draw("9999"), "a hero who is not there").rejects.toThrow(new Refusal(ReturnCode.failed));
  expect(rift().drawIntegral).toBe(4);
});

test("A rift box can be opened once, after enough points", async () => {
  const open = (awardId: number) => client.ask(GET_SPECIAL_DRAW_BOX, { awardId });
  // Four points are too few for this box but enough for 290001.
  await expect(open(290_002)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await open(290_001);
  expect(client.pushed(PUSH_ITEM_UPDATE)!.itemInfo).toHaveLength(3);
  expect(rift().getAwardIds).toEqual([290_001]);
  await expect(open(290_001)).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("A refresh of the rift brings other heroes, resets the chances and keeps the points", async () => {
  const before = rift().drawPro.map(({ drawId }) => drawId);
  await client.ask(DRAW_REFRESH, {});
  expect(rift()).toMatchObject({ drawNum: [], drawIntegral: 4 });
  expect(rift().drawPro.filter(({ drawId }) => before.includes(drawId))).toEqual([]);
  expect(new Set(rift().drawPro.map(({ drawPro }) => drawPro)).size).toBe(1);
});
