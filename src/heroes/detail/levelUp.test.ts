/*
 * Checks how taps on the level button queue up behind a single running request, with the server's
 * answers played by calling the callbacks that the page handed to the mocked `cardUp`.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { NewCardData } from "#declarations/NewCardData.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { useGame } from "#tests/useGame.ts";
import { HeroDetailCultivatePage } from "./HeroDetailCultivatePage.ts";

beforeAll(() => useGame());

test("Each quick tap raises the hero by one level, even if the answers are slow, until one is refused or not possible", () => {
  const card = Object.assign(new NewCardData(), { id: "1_1", level: 101, levelMax: 255 });
  NewCardService.instance.cards.set(card.id, card);
  const raise = vi.spyOn(net, "cardUp").mockReturnValue();
  const page = new HeroDetailCultivatePage();
  page.data = { id: card.id, isBag: true };
  // Price and stock are fixed, so that missing items never stop a tap.
  page["price"] = [{ itemID: 1002, count: 1 }];
  vi.spyOn(BagService.instance, "checkEnough").mockReturnValue(true);
  const tapFiveTimes = () => {
    for (let taps = 0; taps < 5; taps++) page["onBtnUpLevel_up"]();
  };
  tapFiveTimes();
  expect(raise).toHaveBeenCalledOnce();
  // Argument 1 is the callback for success. Each of the first four answers sends the next waiting
  // tap, and the fifth finds none.
  for (let answer = 0; answer < 5; answer++) raise.mock.calls[answer]![1]!.call(page);
  expect(raise).toHaveBeenCalledTimes(5);

  tapFiveTimes();
  // Argument 3 is the callback for a refusal. It drops the four waiting taps, so the next request
  // needs a new tap.
  raise.mock.calls[5]![3]!.call(page, 1);
  expect(raise).toHaveBeenCalledTimes(6);
  tapFiveTimes();
  expect(raise).toHaveBeenCalledTimes(7);

  // Taps that were left over at the highest level don't raise another hero.
  card.level = card.levelMax;
  raise.mock.calls[6]![1]!.call(page);
  card.level = 101;
  page["onBtnUpLevel_up"]();
  raise.mock.calls[7]![1]!.call(page);
  expect(raise).toHaveBeenCalledTimes(8);
});
