/*
 * Tests what draws cost and what happens when the player starts them, without a server or real
 * windows. Spies replace item counts, messages and requests, and the last two are written to heard
 * in the order of the calls. The payment tests set the player's goods with own, let sayYes answer
 * questions, and compare heard at the end.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { activity404Base } from "#assets/tables/activity404Base.ts";
import { common } from "#assets/tables/common.ts";
import { drawBase } from "#assets/tables/drawBase.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { summon3 } from "#assets/tables/summons.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import "#heroes/bag/HeroBagService.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { beginCareerDraw } from "./career/beginCareerDraw.ts";
import { careerPrice } from "./drawPrices.ts";
import { RecruitmentService } from "./RecruitmentService.ts";
import { chosenPrice } from "./result/chosenHero.ts";
import { drawAgain } from "./result/drawAgain.ts";
import { recordsOf } from "./result/drawnCards.ts";

const { HIGH_1, HIGH_10, CHOSE_10, CRAZY } = SUMMON_TYPE;
const [contract, charm, wish] = [20_005, 20_008, 20_007];
let held: Record<number, number>;
/**
 * Messages as text, requests as a kind or a ten-draw flag, and windows as a name or the price in
 * their question.
 */
let heard: unknown[];
let isHalfPriceOpen: boolean;

beforeAll(() => {
  useTables(activity404Base, common, drawBase, languageConfig, summon3);
  services.setup();
  MyData.beginTime = 0;
  vi.spyOn(BagService.instance, "getItemCount").mockImplementation((id) => held[Number(id)] ?? 0);
  vi.spyOn(OpenService.instance, "checkOpen").mockImplementation(() => isHalfPriceOpen);
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void heard.push(text));
  vi.spyOn(net, "randomCard").mockImplementation((kind) => void heard.push(kind));
  vi.spyOn(net, "GetActivity404Draw").mockImplementation((_hero, isTen) => void heard.push(isTen));
});
beforeEach(() => {
  heard = [];
  isHalfPriceOpen = false;
  MyData.DrawInfo = MyData.Activity404info = null as never;
});

function own(goldBars: number, items: Record<number, number>): void {
  held = items;
  MyData.user = { diamond: 0, diamond2: goldBars, cardMaxCount: 60, json: {} } as never;
}

/** Answers each question with yes, and stores its price. */
function sayYes(): void {
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => {
    const [name, question] = [target].flat() as [string, { content: string[]; onConfirm(): void }];
    // A question is recorded by the black number after a bar in its first text, such as 1000. The
    // red 10 for the full number of tickets doesn't match the pattern.
    heard.push(
      name === "TipsFrameView" ? Number(/\|\[color=#000000\](\d+)/.exec(question.content[0]!)![1]) : name,
    );
    question?.onConfirm?.();
  });
}

// Rows give gold bars, items, the price shown and the calls heard. With 5 contracts, 5 are missing
// at 200 each, so the question names 1000. In the third row, 500 gold bars are too few for that,
// which causes the message, but the charms still let the draw go on.
test.each([
  ["some contracts and enough gold bars", 1000, { [contract]: 5 }, [5, true], [1000, HIGH_10]],
  ["some contracts and too few gold bars", 900, { [contract]: 5 }, [5, false], [1000, "RechargeView"]],
  ["other tickets for the rest", 500, { [contract]: 5, [charm]: 3 }, [5, false], ["资源不足", 1000, HIGH_10]],
  ["enough contracts", 0, { [contract]: 12, [charm]: 9 }, [10, true], [HIGH_10]],
  ["gold bars alone", 1800, {}, [1800, true], [HIGH_10]],
  ["too few gold bars", 1700, {}, [1800, false], ["资源不足"]],
])("Ten high draws ask for the right payment with %s", (_, goldBars, items, [count, isEnough], expected) => {
  own(goldBars, items);
  sayYes();
  expect(careerPrice(HIGH_10)).toMatchObject({ count, isEnough });
  beginCareerDraw(HIGH_10);
  expect(heard).toEqual(expected);
  // Draws again from the results
  heard = [];
  // The callback runs what it gets at once. Drawing again has to lead to the same calls as the
  // first draw.
  drawAgain(HIGH_10, (ask) => ask());
  expect(heard).toEqual(expected);
});

test("Ten high draws cost half until that offer is used, and its question can be switched off", () => {
  own(900, {});
  sayYes();
  isHalfPriceOpen = true;
  // Half of 1800 is 900, exactly what the player has.
  expect(careerPrice(HIGH_10)).toMatchObject({ count: 900, isEnough: true, isHalf: true });
  beginCareerDraw(HIGH_10);
  // The draw before this only opened the dialog, which sends nothing here. With the flag set, the
  // next one sends its request directly.
  RecruitmentService.instance.careerNoTip = true;
  beginCareerDraw(HIGH_10);
  const randomCardHalfPriceHight10Time = MyData.serverTime;
  // Marks the offer as used at the current server time, so the full 1800 applies again and 900 is
  // too little.
  MyData.user.json.randomCardHalfPrice = { randomCardHalfPriceHight10: 1, randomCardHalfPriceHight10Time };
  expect(careerPrice(HIGH_10)).toMatchObject({ count: 1800, isEnough: false });
  expect(heard).toEqual(["TenDrawsTips", HIGH_10]);
});

test("A second draw waits for the first, and a free draw costs nothing", () => {
  own(0, {});
  MyData.DrawInfo = partly({ advancedFree: 1 });
  expect(careerPrice(HIGH_1)).toMatchObject({ count: 0, isEnough: true });
  beginCareerDraw(HIGH_1);
  // A request under way makes the next draw end with a message. Once the list is empty, drawing
  // works again.
  const underWay = vi.spyOn(MyClient.inst, "underWay").mockReturnValue([{} as never]);
  beginCareerDraw(HIGH_1);
  underWay.mockReturnValue([]);
  beginCareerDraw(HIGH_1);
  expect(heard).toEqual([HIGH_1, "正在招募", HIGH_1]);
});

const noMoreBars = "金条抽奖剩余次数不足";
// Rows start with gold bars, tokens and diamondDrawNum. Each missing token costs 500 gold bars, so
// 3 cost 1500, but 9 cost 4000 like all ten instead of 4500. With a diamondDrawNum of 18, filling
// up 3 is refused without a question.
test.each([
  ["what is missing filled up", 3000, 7, 5, [7, true], [1500, 1]],
  ["the same for those who could pay in gold bars alone", 9000, 6, 0, [6, true], [2000, 1]],
  ["the missing ones never dearer than all ten", 9000, 1, 0, [1, true], [4000, 1]],
  ["enough tokens", 0, 10, 20, [10, true], [1]],
  ["gold bars alone", 4500, 0, 0, [4000, true], [1]],
  ["nothing", 0, 0, 0, [4000, false], ["资源不足"]],
  ["too few gold bars", 1000, 6, 0, [6, false], [2000, "RechargeView"]],
  ["too few draws left for gold bars", 3000, 7, 18, [7, false], [noMoreBars]],
  ["none left", 9000, 3, 20, [10, false], ["资源不足"]],
])(
  "Ten draws for a wished hero ask for the right payment with %s",
  (_, goldBars, wishes, diamondDrawNum, price, expected) => {
    own(goldBars, { [wish]: wishes });
    MyData.Activity404info = partly({ diamondDrawNum });
    sayYes();
    const { count, isEnough } = chosenPrice(10);
    expect([count, isEnough]).toEqual(price);
    drawAgain(CHOSE_10, (ask) => ask());
    expect(heard).toEqual(expected);
  },
);

test("Each drawn hero gets a card, and other rewards get one card with their count", () => {
  const drawn = [
    { ItemType: 60_000, ItemId: 10_101, ItemCount: 3 },
    { ItemType: 30_000, ItemId: 1040, ItemCount: 5 },
    { ItemType: 10_000, ItemId: 1001, ItemCount: 20 },
  ];
  // The 3 heroes become three records of 1, while 5 and 20 stay whole. Positions are compared for
  // CRAZY, whose order matters; for HIGH_10 only the number of records is checked, 3 + 1 + 1 = 5.
  expect(recordsOf(drawn, CRAZY).map(({ ItemCount }) => ItemCount)).toEqual([1, 1, 1, 5, 20]);
  expect(recordsOf(drawn, HIGH_10)).toHaveLength(5);
});
