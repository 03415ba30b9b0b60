/*
 * Lays out two dialogs: an introduction with a figure, two promises and a button to begin, and an
 * announcement that shows the new level in large digits.
 */
import { button, component, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type TapToClose } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Shared by the component and its frame, which have to agree in size.
 */
const [width, height] = [560, 720];

/**
 * Makes the three parts of one line. The star is centred on its plate: 14 + 34 / 2 = 31, half of
 * 62.
 */
const promise = (y: number, line: string) => ({
  plate: image("common/hollow", [40, y, 480, 62]),
  star: image("FreeVipDevelop/star", [56, y + 14, 34, 34]),
  line: text([106, y, 400, 60], { ...strong, text: line, size: "name" }),
});
/**
 * The lines start 72 apart, which leaves 10 between plates of 62. Their parts get numbered names
 * in the dialog, because spreading both objects would let the second replace the first.
 */
const promises = [promise(398, "不花钱，也能点亮荣耀之星"), promise(470, "每级提升特权，增加全体英雄属性")];

/** Introduces the free VIP levels when the player opens them for the first time. */
export const FreeVipDevelopBannerView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "荣耀之星", "GiftFrame"),
    glow: image("common/glow", [90, 84, 380, 300], { alpha: 0.8 }),
    figure: loader([130, 92, 300, 296], { url: "ui_yuanhua_freevip_png", sizing: "fit" }),
    plate1: promises[0]!.plate,
    star1: promises[0]!.star,
    line1: promises[0]!.line,
    plate2: promises[1]!.plate,
    star2: promises[1]!.star,
    line2: promises[1]!.line,
    btnGetFreeVip: button("common/GoldButton", [150, 590, 260, 76], { title: "立即开启" }),
  },
});

/** Announces a new level. A tap anywhere closes it. */
export const FreeVipDevelopLevelUpView = component({
  size: [640, 620],
  children: {
    title: text([0, 66, 640, 60], {
      ...strong,
      text: "荣耀之星升级",
      size: 44,
      color: "#ffd36a",
      outline: "#3a1c00",
      align: "center",
    }),
    mcGraph: holder([320, 320, 0, 0], { touchable: false }),
    vipTxt: text([250, 270, 140, 104], {
      ...strong,
      size: 72,
      color: "#ffe6a3",
      outline: "#2a1852",
      align: "center",
      fit: "shrink",
    }),
    hint: part<typeof TapToClose>("common/TapToClose", [0, 560, 640, 30]),
  },
});
