/*
 * Lays out the screen for drawing ten heroes again and again, and the dialogs that belong to it.
 * FreeThreeHundredRecruitView carries the draw button, the wished hero, the rules and a button for
 * the chances. TargetCardView and DrawCardPreviewView are twins built from the same box, grid,
 * hollow and hint line, and differ in title, item and words. UnlimitDrawRewardView shows the gift
 * with either a time or a claim button.
 */
import { inset } from "#kit/layout/boxes.ts";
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
import { dialogFrame, placeAir, screenFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The unlimited draw, its heroes with their chances, and the gift after it. */

const edged = { ...strong, outline: "#0b1220", outlineWidth: 3 } as const;
/**
 * Everything from the shade to the draw button uses this to keep to the bottom edge, while the two
 * heroes hold to the middle.
 */
const below = { stick: "bottom" } as const;

/**
 * The numbers are not written here. The screen adds them from the index and joins the lines, so
 * the first reads "1、免费十连，想抽几次都行".
 */
const steps = ["免费十连，想抽几次都行", "每次结果都可以放弃重来", "满意时领取，十位英雄全部归你"];

/**
 * The two hero holders stand at x 176 and 464, each 144 from the middle at 320, where the light
 * is.
 */
export const FreeThreeHundredRecruitView = component({
  size: [640, 1136],
  controllers: { open: ["closed", "open"] },
  children: {
    frame: screenFrame("无限抽卡", "recruitment"),
    bg: loader([0, 0, 640, 1020], {
      url: "zhaomu_square_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
    }),
    air: placeAir("recruitment"),
    foot: image("RecruitmentView/foot", [0, 640, 640, 382], below),
    heading: text([40, 60, 560, 96], {
      text: "无限十连抽",
      size: 72,
      color: "#ffe6a3",
      outline: "#7a2a10",
      outlineWidth: 7,
      bold: true,
      align: "center",
      valign: "middle",
    }),
    slogan: text([40, 152, 560, 40], {
      text: "抽到满意为止",
      size: "button",
      color: "#ffffff",
      align: "center",
      ...edged,
    }),
    light: holder([320, 668, 0, 0], { stick: "middle", touchable: false }),
    imgBG: holder([176, 664, 0, 0], { stick: "middle", touchable: false }),
    mode: holder([464, 664, 0, 0], { stick: "middle", touchable: false }),
    previewBtn: button("common/SteelButton", [24, 216, 150, 62], { title: "抽取概率" }),
    wishPlate: image("common/panel", [480, 204, 140, 166]),
    targetHero: part("common/HeroCell", [498, 216, 104, 104]),
    wishTxt: text([480, 324, 140, 32], {
      text: "心愿英雄",
      size: "name",
      align: "center",
      ...strong,
    }),
    steps: text([60, 726, 520, 108], {
      text: steps.map((step, index) => `${index + 1}、${step}`).join("\n"),
      lineSpacing: 8,
      size: "name",
      color: "#e8eefc",
      align: "center",
      ...edged,
      ...below,
    }),
    cdAndCountBG: image("common/pillGold", [190, 846, 260, 40], below),
    cdAndCount: text([190, 846, 260, 39], {
      size: "name",
      color: "#ffe6a3",
      align: "center",
      ...strong,
      ...below,
    }),
    drawBtn: button("common/GoldButton", [150, 902, 340, 88], {
      inside: { title: { size: "title" } },
      ...below,
    }),
  },
});

/**
 * The tuple is readonly through "as const", so each use spreads it into a new array that may be
 * changed.
 */
const poolBox = [0, 0, 600, 820] as const;
/**
 * The insets go left, top, right, bottom, which leaves 600 - 60 = 540 by 820 - 118 - 34 = 668.
 * Four HeroOdds of 112, three gaps of 24 and two margins of 10 make exactly 540. Narrower items
 * are centred in what is left.
 */
const heroesOfPool = (item: string) =>
  list(inset([...poolBox], [30, 118, 30, 34]), {
    item,
    flow: "grid",
    columns: 4,
    gap: [24, 18],
    margin: [8, 10, 8, 10],
    align: "center",
    select: "none",
  });
/**
 * Its insets are 8 smaller at the sides and 6 smaller at top and bottom than those of the grid, so
 * it shows as a border around the heroes. Both dialogs hold this same object, so changing it in
 * one would change the other.
 */
const bg2 = image("common/hollow", inset([...poolBox], [22, 112, 22, 28]));
const hint = (words: string) =>
  text([40, 80, 520, 30], {
    text: words,
    size: "label",
    color: "#9fb4d6",
    align: "center",
    valign: "middle",
  });

/**
 * The hollow comes before the list, because later children are drawn over earlier ones.
 */
export const TargetCardView = component({
  size: [600, 820],
  children: {
    frame: part("common/DialogFrame", [...poolBox], { inside: { title: { text: "心愿英雄" } } }),
    bg2,
    heroList: heroesOfPool("common/HeroCell"),
    line: hint("抽中心愿英雄后，继续抽取前会提醒你"),
  },
});

/** A hero with his chance. */
export const HeroOdds = buttonComponent({
  size: [112, 166],
  children: {
    frame: part("common/HeroCell", [4, 2, 104, 104]),
    nameTxt: text([-6, 108, 124, 26], { ...strong, size: "note", align: "center", fit: "shrink" }),
    title: text([0, 134, 112, 28], { ...strong, size: "label", align: "center" }),
  },
});

export const DrawCardPreviewView = component({
  size: [600, 820],
  children: {
    frame: part("common/DialogFrame", [...poolBox], { inside: { title: { text: "抽取概率" } } }),
    bg2,
    heroList: heroesOfPool("RecruitmentView/HeroOdds"),
    line: hint("点击英雄查看详情"),
  },
});

/**
 * The item grows from its top left corner: 104 * 1.25 = 130, so its middle is 215 + 65 = 280 and
 * 163 + 65 = 228, the middle of the glow. The time and the button share one place, and c1 shows
 * the button when "ready" and the time when "waiting".
 */
export const UnlimitDrawRewardView = component({
  size: [560, 430],
  controllers: { c1: ["ready", "waiting"] },
  children: {
    frame: dialogFrame([560, 430], "招募盛宴"),
    caption: text([40, 92, 480, 34], {
      text: "创建角色第7天，领取百次招募大礼",
      size: "name",
      color: "#e8eefc",
      align: "center",
      ...strong,
    }),
    glow: image("RecruitmentView/boxGlow", [170, 118, 220, 220]),
    item: part("common/ItemCell", [215, 163, 104, 104], { scale: 1.25 }),
    labTime: text([130, 334, 300, 50], { ...strong, size: "button", color: "#ffd36a", align: "center" }),
    btnReward: button("common/GoldButton", [170, 324, 220, 76], { title: "领取" }),
  },
  show: { labTime: { c1: ["waiting"] }, btnReward: { c1: ["ready"] } },
});
