/*
 * Lays out the lottery page of a theme, the prize place that its grid repeats, and the shop for
 * the crystals. In a prize place `kind` selects the content, while `level` decides whether the
 * corner carries the flag of the great prize or a level label, so the two never cover each other.
 * Two copies of the same light lie on top: `twice` pulses through the `life` transition but starts
 * invisible, and `light` starts with alpha 0 and has no transition here, so its brightness must be
 * set from outside.
 */
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { DeedButton, GoldDeedButton } from "../common/buttons.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * It is spread before the other keys, so a text can still override it. `greatTxt` repeats only the
 * bold and valign settings, because its dark letters on the gold flag go without the dark outline.
 */
const strong = { bold: true, valign: "middle", outline: "#0b1220" } as const;
/**
 * The grid and what lies inside the ring share this, so that they stay aligned. Six places of 102
 * fill the list's width of 612 exactly, which leaves no room for a column gap, and seven rows of
 * 104 take 728 of its 730. With a border one place wide, the space inside runs from 116 to 524
 * across and from 146 to 666 down. The milestone, the crystal, the tube and the two buttons must
 * stay within it.
 */
const middle = { stick: "middle" } as const;
/**
 * For the draw buttons and the text above the first one. At the designed height the grid ends at
 * 772 and `freeTxt` begins at 776, so there are just 4 units between them. The buttons span 30 to
 * 310 and 330 to 610, mirrored around the page's middle at 320.
 */
const low = { stick: "bottom" } as const;

/** A place on the ring with its prize. While the light runs over the ring, the place glows more or less strongly. */
export const ThemePrize = component({
  size: [102, 104],
  controllers: { kind: ["goods", "double", "blessing", "great"], level: ["first", "higher"] },
  children: {
    glow: image("common/glow", [-14, -14, 130, 130]),
    item: part<typeof ItemCell>("common/ItemCell", [4, 5, 104, 104], { scale: 0.9 }),
    doublePlate: image("common/cell5", [4, 5, 94, 94]),
    doubleTxt: text([4, 12, 94, 50], {
      ...strong,
      text: "×2",
      size: "title",
      color: "#ffe6a3",
      align: "center",
    }),
    nextTxt: text([4, 60, 94, 28], { ...strong, text: "下次双倍", size: "note", align: "center" }),
    greatImg: image("common/flagGold", [-4, -4, 58, 28]),
    greatTxt: text([-4, -4, 54, 26], {
      bold: true,
      valign: "middle",
      text: "大奖",
      size: "note",
      color: "#3a1c00",
      align: "center",
    }),
    levelImg: loader([-1, 2, 54, 26], { sizing: "stretch" }),
    levelTxt: text([-1, 2, 50, 24], { ...strong, size: "note", align: "center" }),
    twice: image("ActivityTheme/light", [-5, -4, 112, 112], { visible: false }),
    light: image("ActivityTheme/light", [-5, -4, 112, 112], { alpha: 0 }),
  },
  show: {
    glow: { kind: ["great"] },
    greatImg: { kind: ["great"], level: ["first"] },
    greatTxt: { kind: ["great"], level: ["first"] },
    item: { kind: ["goods", "blessing", "great"] },
    doublePlate: { kind: ["double"] },
    doubleTxt: { kind: ["double"] },
    nextTxt: { kind: ["double"] },
    levelImg: { level: ["higher"] },
    levelTxt: { level: ["higher"] },
  },
  transitions: {
    life: [swing("twice", 700, { alpha: 1 }, { alpha: 0.3 })],
  },
});

/** Leads to the shop that accepts the crystals from the draws. */
export const CrystalShopButton = buttonComponent({
  size: [112, 96],
  children: {
    plate: image("common/sign", [18, 0, 76, 78]),
    icon: loader([30, 11, 52, 52]),
    title: text([0, 68, 112, 28], { ...strong, size: "label", align: "center" }),
  },
});

/** The draws of a theme: a light runs over the prizes. The crystal in the middle collects blessing. */
export const ThemeLotteryView = component({
  size: [640, 948],
  passive: true,
  children: {
    prizeList: list([14, 42, 612, 730], {
      item: "ActivityTheme/ThemePrize",
      flow: "grid",
      columns: 6,
      scroll: "none",
      select: "none",
      ...middle,
    }),

    milestonePlate: image("common/pill", [130, 158, 380, 92], middle),
    milestoneTxt: text([154, 160, 250, 87], {
      ...strong,
      ...middle,
      text: "再来{count=1}次十连\n额外送一份大礼",
      variables: true,
      size: "label",
    }),
    milestone: part<typeof ItemCell>("common/MiddleCell", [412, 163, 82, 82], middle),

    rays: holder([306, 400, 0, 0], { touchable: false, ...middle }),
    themeHero: holder([250, 500, 0, 0], { touchable: false, scale: 0.8, ...middle }),
    crystal: image("ActivityTheme/crystal", [338, 296, 92, 103], middle),
    tube: image("ActivityTheme/tube", [444, 274, 34, 182], middle),
    blessing: image("ActivityTheme/blessing", [450, 280, 22, 170], middle),
    blessTxt: text([404, 460, 114, 30], { ...strong, ...middle, rich: true, size: "name", align: "center" }),
    blessHint: text([130, 510, 380, 34], {
      ...strong,
      ...middle,
      text: "祝福值攒满，下一抽必中大奖",
      size: "label",
      color: "#ffc6ea",
      align: "center",
    }),
    btnHelp: button("common/HelpButton", [146, 568, 60, 62], middle),
    btnShop: button("ActivityTheme/CrystalShopButton", [386, 554, 112, 96], { title: "水晶商店", ...middle }),

    freeTxt: text([30, 776, 280, 32], { ...strong, ...low, rich: true, size: "label", align: "center" }),
    btnOne: part<typeof DeedButton>("common/DeedButton", [30, 814, 280, 84], { title: "抽一次", ...low }),
    btnTen: part<typeof GoldDeedButton>("common/GoldDeedButton", [330, 814, 280, 84], {
      title: "抽十次",
      ...low,
    }),
  },
  transitions: {
    life: [swing("crystal", 1200, { y: 0 }, { y: -30 })],
  },
});

/** The shop that accepts the crystals. */
export const ThemeLotteryShopView = component({
  size: [640, 640],
  tallAs: ["shopList"],
  children: {
    frame: { ...dialogFrame([624, 640], "水晶商店"), box: [8, 0, 624, 640] },
    hintTxt: text([28, 78, 584, 44], {
      ...strong,
      text: "每次抽奖都会留下幻彩水晶，拿来换好东西",
      size: "label",
      color: "#cfe0ff",
      align: "center",
    }),
    shopList: list([18, 130, 604, 484], { item: "Shop/CommonShopItem", gap: [0, 8], select: "none" }),
  },
});
