import { column, inset } from "#kit/layout/boxes.ts";
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { strong } from "../common/looks.ts";
import type { OfferButton } from "../common/offerButton.ts";

const edged = { ...strong, outline: "#0b1220", outlineWidth: 2 } as const;
const small = { color: "#b9cbe8", align: "center", ...strong, size: "label" } as const;

/** A card that brings gold bars each day. */
export const MonthlyCard = component({
  size: [604, 370],
  passive: true,
  controllers: { state: ["forSale", "active"], kind: ["normal", "super"] },
  children: {
    card: image("common/card", [0, 0, 604, 370]),
    cardGold: image("common/cardGold", [0, 0, 604, 370]),
    ribbon: image("common/ribbonSteel", [132, 8, 340, 76]),
    ribbonGold: image("common/ribbon", [132, 8, 340, 76]),
    nameTxt: text([172, 8, 260, 70], { ...strong, size: "title", align: "center" }),
    dailyHint: text([70, 96, 200, 34], { ...small, text: "每天领取" }),
    dailyItem: part<typeof ItemCell>("common/ItemCell", [118, 134, 104, 104]),
    totalHint: text([334, 96, 200, 34], { ...small, text: "30天共可获得" }),
    totalItem: part<typeof ItemCell>("common/ItemCell", [382, 134, 104, 104]),
    arrow: image("common/arrow", [278, 160, 48, 48]),
    dayTxt: text([30, 274, 250, 72], {
      ...edged,
      text: "剩余{days=0}天",
      variables: true,
      size: "heading",
      color: "#3ecf8e",
      align: "center",
    }),
    priceTxt: text([30, 274, 250, 72], {
      ...edged,
      text: "立即激活，连领30天",
      size: "label",
      align: "center",
    }),
    buyBtn: part<typeof OfferButton>("common/OfferButton", [310, 274, 250, 72]),
    getBtn: button("common/GreenButton", [310, 274, 250, 72]),
    getRed: image("common/redDot", [542, 266, 26, 28], { visible: false }),
  },
  show: {
    card: { kind: ["normal"] },
    ribbon: { kind: ["normal"] },
    cardGold: { kind: ["super"] },
    ribbonGold: { kind: ["super"] },
    dayTxt: { state: ["active"] },
    getBtn: { state: ["active"] },
    priceTxt: { state: ["forSale"] },
    buyBtn: { state: ["forSale"] },
  },
  pages: { kind: { super: { nameTxt: { color: "#3a1c00" } } } },
});

const [first, second, way] = column(inset([0, 0, 640, 948], [18, 12, 18, 12]), [370, 370, "*"], 16);

/** The two month cards. */
export const MonthlyCardView = component({
  size: [640, 948],
  passive: true,
  children: {
    normal: part<typeof MonthlyCard>("ActivityWonderfulView/MonthlyCard", first!),
    super: part<typeof MonthlyCard>("ActivityWonderfulView/MonthlyCard", second!),
    jumpBtn: button("common/BlueButton", [200, way![1] + 30, 240, 72], { title: "前往充值" }),
  },
});
