/*
 * Lays out a daily supply and the dialog that lists several of them. One controller with four
 * states decides how a supply looks: the current one gets a golden card and a green plate, a
 * passed one shows its cost on a blue plate, and a drawn or later one has a faded reward and a
 * plain text. The list has no scrolling, and its width fits exactly three cells: 3 * 168 + 2 * 12
 * = 528. The hours are filled in as variables before a fixed ":00", so 11 and 14 read
 * "11:00–14:00", and minutes cannot be expressed.
 */
import { buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";
import { claimed } from "../common/looks.ts";

/**
 * The look of the cell's own texts, with size and colour added where it is spread. The text for a
 * drawn supply takes the shared `claimed` look instead.
 */
const clear = { bold: true, align: "center", valign: "middle" } as const;

/** One of the daily supplies, with its hours. */
export const SupplyCell = buttonComponent({
  size: [168, 300],
  controllers: { state: ["now", "drawn", "later", "passed"] },
  children: {
    card: image("common/card", [0, 0, 168, 300]),
    cardNow: image("common/cardGold", [0, 0, 168, 300]),
    timeTxt: text([6, 14, 156, 40], {
      ...clear,
      text: "{time1=0}:00–{time2=0}:00",
      variables: true,
      size: "name",
      color: "#cfe0ff",
    }),
    reward: part<typeof ItemCell>("common/ItemCell", [32, 66, 104, 104], { touchable: false }),
    nowPlate: image("common/buttonGreen", [14, 212, 140, 66]),
    nowTxt: text([14, 212, 140, 56], { ...clear, text: "免费领取", size: "name" }),
    drawnTxt: text([14, 212, 140, 60], { ...claimed, size: "name" }),
    laterTxt: text([14, 212, 140, 60], { ...clear, text: "尚未开始", size: "name", color: "#7f93b8" }),
    passedTxt: text([14, 180, 140, 30], { ...clear, text: "补领", size: "label", color: "#9fb4d6" }),
    costPlate: image("common/buttonBlue", [14, 212, 140, 66]),
    cost: part<typeof CostLabel>("common/CostLabel", [30, 219, 116, 40]),
  },
  show: {
    card: { state: ["drawn", "later", "passed"] },
    cardNow: { state: ["now"] },
    nowPlate: { state: ["now"] },
    nowTxt: { state: ["now"] },
    drawnTxt: { state: ["drawn"] },
    laterTxt: { state: ["later"] },
    passedTxt: { state: ["passed"] },
    costPlate: { state: ["passed"] },
    cost: { state: ["passed"] },
  },
  pages: { state: { drawn: { reward: { alpha: 0.55 } }, later: { reward: { alpha: 0.55 } } } },
});

/** The daily supplies, and the soldier who hands them out. */
export const ArmySoulDailyGiftView = component({
  size: [592, 580],
  children: {
    frame: dialogFrame([592, 580], "每日补给", "GiftFrame"),
    soldier: loader([30, 84, 132, 132], { url: "soul_2009_png", sizing: "fit" }),
    talkBack: image("common/hollow", [176, 104, 384, 92]),
    talkTxt: text([194, 108, 350, 84], { size: "name", color: "#cfe0ff", valign: "middle", lineSpacing: 4 }),
    giftList: list([32, 230, 528, 306], {
      item: "ArmySoul/SupplyCell",
      flow: "row",
      gap: [12, 0],
      scroll: "none",
      select: "none",
    }),
  },
});
