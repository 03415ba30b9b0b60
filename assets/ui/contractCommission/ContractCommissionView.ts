/*
 * Lays out the dialog of the daily commission: a card with the reward and the progress at the top,
 * and two titled lists of places below. `places` fills both lists with
 * `ContractCommissionSmallItemRender`, which it names by its path, so renaming that export means
 * changing the string too. `isReceive` swaps `callTxt` for `tipTxt`, which share one box, and
 * hides the pulsing light.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * The size and colour follow the spread, so they win over whatever `strong` sets for them.
 */
const groupTitle = { ...strong, size: "heading", color: "#b9cbe8" } as const;

/** A place and the number of tokens that it yields. */
export const ContractCommissionSmallItemRender = component({
  size: [520, 92],
  children: {
    card: image("common/card", [0, 0, 520, 90]),
    iconLoader: loader([14, 12, 62, 62]),
    nameTxt: text([90, 22, 160, 44], { ...strong, size: "name", fit: "shrink" }),
    itemFrame: part("common/ItemCell", [252, 12, 104, 104], { scale: 0.62 }),
    numTxt: text([324, 22, 60, 44], { ...strong, size: "name" }),
    btnGo: button("common/BlueButton", [390, 13, 116, 62], { inside: { title: { size: "name" } } }),
  },
});

/**
 * A row is 92 high and the gap is 4, hence 96 for each place. The lists don't scroll, so `count`
 * must cover the rows that get filled in. The first list runs from 274 to 274 + 192 = 466, just
 * above the second title at 468; the second ends at 508 + 384 = 892 in a window of 920. A larger
 * count means moving what stands below.
 */
const places = (top: number, count: number) =>
  list([32, top, 520, 96 * count], {
    item: "contractCommission/ContractCommissionSmallItemRender",
    gap: [0, 4],
    scroll: "none",
    select: "none",
  });

/** The commission of the day: its reward, and the places where the player finds the tokens. */
export const ContractCommissionView = component({
  size: [584, 920],
  controllers: { isReceive: ["no", "yes"] },
  children: {
    frame: dialogFrame([584, 920], "契约委托", "GiftFrame"),
    card: image("common/cardGold", [32, 88, 520, 136]),
    light: image("common/glow", [26, 84, 140, 140]),
    itemFrame: part<typeof ItemCell>("common/ItemCell", [46, 102, 104, 104]),
    imgRed: image("common/redDot", [136, 94, 26, 28], { visible: false }),
    callTxt: text([176, 98, 350, 40], { ...strong, size: "heading", text: "集齐信物，领取今日奖励" }),
    tipTxt: text([176, 98, 350, 40], { ...strong, size: "heading", color: "#3ecf8e" }),
    proTxt: text([176, 142, 350, 30], { size: "label", text: "今日收集的信物", color: "#9fb4d6" }),
    pro: part<typeof GoldBar>("common/GoldBar", [176, 176, 350, 28]),

    titleTxt1: text([40, 234, 500, 38], groupTitle),
    jumpList1: places(274, 2),
    titleTxt2: text([40, 468, 500, 38], groupTitle),
    jumpList2: places(508, 4),
  },
  show: {
    light: { isReceive: ["no"] },
    callTxt: { isReceive: ["no"] },
    tipTxt: { isReceive: ["yes"] },
  },
  transitions: {
    life: [swing("light", 1100, { alpha: 0.35 }, { alpha: 1 })],
  },
});
