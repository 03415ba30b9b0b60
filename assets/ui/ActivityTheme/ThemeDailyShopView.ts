import { component, image, list, text } from "#kit/layout/layout.ts";
import { strong } from "../common/looks.ts";
import { headFoot, offerHead } from "../common/offerHead.ts";
import { themeHero } from "./hero.ts";

/** The goods that are sold from a certain VIP level on. The component is as high as the goods need. */
export const ThemeDailyShopSection = component({
  size: [604, 288],
  passive: true,
  controllers: { lock: ["open", "locked"] },
  children: {
    plate: image("common/pill", [0, 2, 604, 42]),
    titleTxt: text([22, 2, 360, 41], { ...strong, size: "name" }),
    lockTxt: text([382, 2, 200, 41], {
      ...strong,
      text: "等级不足",
      size: "label",
      color: "#ff9b8a",
      align: "right",
    }),
    itemList: list([0, 52, 604, 232], {
      item: "Shop/DailyShopItem",
      flow: "grid",
      columns: 4,
      gap: [6, 8],
      scroll: "none",
      select: "none",
      stick: "height",
    }),
  },
  show: { lockTxt: { lock: ["locked"] } },
});

/** The daily shop of a theme. */
export const ThemeDailyShopView = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("offer_head_themeShop_png", "每日商店", "限购的好货，每天补满"),
    themeHero,
    sectionList: list([18, headFoot, 604, 944 - headFoot], {
      item: "ActivityTheme/ThemeDailyShopSection",
      gap: [0, 12],
      margin: [0, 0, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});
