/*
 * Lays out the page with two month cards and the button to the payment page. Both cards are the
 * same component and differ by `kind`, which picks the card, the ribbon, the glow and the color of
 * the name. `state` works independently of it and swaps the lower row: price and buy button while
 * the card is for sale, remaining days and claim button while it is active. The red dot has no
 * rule here and starts hidden, so it must be switched separately.
 */
import { column } from "#kit/layout/boxes.ts";
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { strong } from "../common/looks.ts";
import type { OfferButton } from "../common/offerButton.ts";
import { headFoot, offerHead } from "../common/offerHead.ts";

const edged = { ...strong, outline: "#0b1220", outlineWidth: 2 } as const;
/**
 * `strong` comes after the color and the alignment, so it would win if it set either of them; the
 * size comes last and holds in any case.
 */
const small = { color: "#b9cbe8", align: "center", ...strong, size: "label" } as const;

/**
 * For the lower row, whose texts share one box and whose buttons share another. Both members of a
 * pair need the same setting, or they would part when the card gets taller.
 */
const low = { stick: "bottom" } as const;
const middle = { stick: "middle" } as const;

/** A card that gives gold bars every day. On tall pages it is taller. */
export const MonthlyCard = component({
  size: [604, 304],
  passive: true,
  controllers: { state: ["forSale", "active"], kind: ["normal", "super"] },
  children: {
    card: image("common/card", [0, 0, 604, 304], { stick: "height" }),
    cardGold: image("common/cardGold", [0, 0, 604, 304], { stick: "height" }),
    ribbon: image("common/ribbonSteel", [152, 6, 300, 64]),
    ribbonGold: image("common/ribbon", [152, 6, 300, 64]),
    nameTxt: text([182, 6, 240, 58], { ...strong, size: "button", align: "center" }),
    light: image("common/glow", [324, 44, 220, 220], { ...middle, alpha: 0.7 }),
    dailyHint: text([70, 72, 200, 30], { ...small, ...middle, text: "每天领取" }),
    dailyItem: part<typeof ItemCell>("common/ItemCell", [118, 104, 104, 104], middle),
    totalHint: text([334, 72, 200, 30], { ...small, ...middle, text: "30天共可获得" }),
    totalItem: part<typeof ItemCell>("common/ItemCell", [382, 104, 104, 104], middle),
    arrow: image("common/arrow", [278, 132, 48, 48], middle),
    dayTxt: text([30, 218, 250, 72], {
      ...edged,
      ...low,
      text: "剩余{days=0}天",
      variables: true,
      size: "heading",
      color: "#3ecf8e",
      align: "center",
    }),
    priceTxt: text([30, 218, 250, 72], {
      ...edged,
      ...low,
      text: "立即激活，连领30天",
      size: "label",
      align: "center",
    }),
    buyBtn: part<typeof OfferButton>("common/OfferButton", [310, 218, 250, 72], low),
    getBtn: button("common/GreenButton", [310, 218, 250, 72], low),
    getRed: image("common/redDot", [542, 210, 26, 28], { ...low, visible: false }),
  },
  show: {
    card: { kind: ["normal"] },
    ribbon: { kind: ["normal"] },
    cardGold: { kind: ["super"] },
    ribbonGold: { kind: ["super"] },
    light: { kind: ["super"] },
    dayTxt: { state: ["active"] },
    getBtn: { state: ["active"] },
    priceTxt: { state: ["forSale"] },
    buyBtn: { state: ["forSale"] },
  },
  pages: { kind: { super: { nameTxt: { color: "#3a1c00" } } } },
});

/**
 * The third part takes what the two cards and the gaps leave: 706 - 2 * 304 - 2 * 12 = 74, just
 * enough for the button of 72. Only its top is used, since the button has its own width and is
 * centered on the page.
 */
const [first, second, way] = column([18, headFoot + 6, 604, 706], [304, 304, "*"], 12);

/** The two month cards. */
export const MonthlyCardView = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("offer_head_card_png", "月卡特惠", "一次激活，连领30天金条\n两张月卡可以一起领"),
    normal: part<typeof MonthlyCard>("ActivityWonderfulView/MonthlyCard", first!),
    super: part<typeof MonthlyCard>("ActivityWonderfulView/MonthlyCard", second!),
    jumpBtn: button("common/BlueButton", [200, way![1], 240, 72], { ...low, title: "前往充值" }),
  },
});
