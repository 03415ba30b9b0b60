/*
 * Tests the draws from a camp, the exchange of a hero for another one, and the purchase of
 * discounted contracts. All tests share one player, who gets a stock of goods once at the start,
 * so they depend on what earlier steps have spent. Results are read partly from the answers,
 * partly from the pushed messages and partly from the account on the server.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { NetConst } from "#net/older/NetConst.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { beginDay } from "#server/core/days.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { grantRight, Right } from "#server/services/rights.ts";

const { code } = HP_proto;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "recruiter");
  for (const gift of ["30000_20009_12", "30000_20010_400", "10000_1001_10000"])
    await client.say(`s_add_${gift}`);
});

/**
 * Fills in all fields of the request, so that a test names just those that matter to it.
 */
const draw = (drawType: number, values: object) =>
  client.ask(code.DRAW_C, { drawType, isFree: 0, isTen: 0, campId: 0, cardId: "0", isDiamond: 0, ...values });
/**
 * Collects the heroes from all pushes so far, oldest first. A hero appears again after each
 * change, so the last entry with an id is its current state.
 */
const heroes = () =>
  client.pushes.flatMap(({ id, record }) =>
    id === code.CARD_INFO_SYNC_S ? (record.CardInfos as CardInfo[]) : [],
  );

test("Ten draws of a camp give only its heroes or pieces, and are refused without contracts", async () => {
  const { RewardInfo } = await draw(5, { isTen: 1, campId: 3 });
  const drawn = RewardInfo.ShowItems.filter(({ ItemId }) => ![20010, 1025, 1040].includes(ItemId));
  // Converts the rewards back into draws: a whole hero counts as one, and ten pieces count as one
  // too. Seven heroes and 30 pieces make 7 + 3 = 10.
  const draws = drawn.map(({ ItemType, ItemCount }) => (ItemType === 60_000 ? ItemCount : ItemCount / 10));
  expect(draws.reduce((sum, count) => sum + count, 0)).toBe(10);
  // The camp is the ten-thousands digit of the id. For 30510, 30510 / 10000 is rounded down to 3.
  expect(drawn.every(({ ItemId }) => Math.floor((ItemId % 100_000) / 10_000) === 3)).toBe(true);
  // The stock from the start pays for ten draws once, but not twice.
  await expect(draw(5, { isTen: 1, campId: 3 })).rejects.toThrow(new Refusal(ReturnCode.notEnough));
  await expect(draw(5, { campId: 9 })).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("An exchanged hero becomes the offered one and keeps level and stars, but not the skin", async () => {
  // Adds one hero 10510 with level 1 and 5 stars.
  await client.say("s_addCard_10510_1_1_5");
  const own = heroes().at(-1)!;
  // Puts on a skin, so that the last check can show that the exchange takes it off.
  await client.ask(NetConst.GW_CLIENT_SKIN_OPT, { m_nOpt: 1, m_nCardID: own.Id, m_nSkinID: 1 });
  const offered = async () => {
    await draw(7, { campId: 1, cardId: own.Id });
    return client.pushed(code.DRAW_INFO_SYNC_S)!.DrawInfo!;
  };
  const first = await offered();
  // The offer names the hero to be exchanged and must be a different kind of hero.
  expect([first.convertBaseId, first.convertId === own.DefId]).toEqual([own.Id, false]);
  // A card id of 0 declines the offer. The hero's own id, as used further down, accepts it.
  await draw(8, { cardId: "0" });
  expect(heroes().findLast(({ Id }) => Id === own.Id)!.DefId).toBe(own.DefId);
  const { convertId } = await offered();
  // While an exchange is undecided, the hero can't be consumed or raised.
  const bound = new Refusal(ReturnCode.awaitsExchange);
  await expect(client.ask(code.CARD_RESOLVE_C, { cardIds: [own.Id] })).rejects.toThrow(bound);
  const none = { CardCostIds: [], OtherCardCostSameIds: [], OtherCardCostUnSameIds: [] };
  await expect(client.ask(code.CARD_STAR_UP_C, { OprCardId: own.Id, ...none })).rejects.toThrow(bound);
  await draw(8, { cardId: own.Id });
  const { DefId, LvDefId, StarDefId } = heroes().findLast(({ Id }) => Id === own.Id)!;
  // The star id consists of the hero's kind and the stars. For 10510 with 5 stars it would be 100
  // * 10510 + 5 = 1051005.
  expect([DefId, LvDefId, StarDefId]).toEqual([convertId, own.LvDefId, 100 * convertId + 5]);
  const { json } = accountOf("recruiter")!;
  expect([json.skin.skinInfo[1].cardId, json.headIDMap]).toEqual([0, expect.arrayContaining([convertId])]);
});

test("Discounted contracts have a weekly limit, which can be renewed once it is used up", async () => {
  const buy = (num: number) => client.ask(code.BUY_TRUMP_DRAW, { num });
  // The limit can't be renewed while something is left of it.
  await expect(client.ask(code.REFRESH_TRUMP_DRAW, {})).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Without the right, the limit is one contract. A purchase that exceeds it is refused as a
  // whole, so the single one after it still succeeds.
  await expect(buy(2)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await buy(1);
  await expect(buy(1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  grantRight(accountOf("recruiter")!, Right.contracts);
  await client.say("s_add_10000_1001_30000");
  // The right raises the limit to six. The contract bought before still counts, which leaves five.
  await buy(5);
  await expect(buy(1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.ask(code.REFRESH_TRUMP_DRAW, {});
  await buy(1);

  // A week later, while the player is still online
  const today = Date.now();
  // The clock is only moved while the new day begins. So it must be `beginDay` that renews the
  // limit, and not the time of the later purchase.
  const clock = vi.spyOn(Date, "now").mockReturnValue(today + 7 * 86_400_000);
  beginDay();
  clock.mockRestore();
  await client.say("s_add_10000_1001_30000");
  // All six are available again, although one was bought after the renewal.
  await buy(6);
});
