import { component, button, buttonComponent, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

const written = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** Says something about a sign that was tapped. */
export const SignTips = component({
  size: [300, 132],
  passive: true,
  children: {
    panel: image("common/panelGold", [0, 0, 300, 132]),
    title: text([18, 12, 264, 34], { size: "name", bold: true, valign: "middle" }),
    desc: text([18, 48, 264, 70], { size: "note", lineSpacing: 4 }),
  },
});

export const sideButton = (sign: string, box: Box, title: string) =>
  button("HeroCultivate/SideButton", box, { title, icon: `HeroCultivate/${sign}`, stick: "bottom" });

/** Something that can be done with the hero, beside its figure. */
export const SideButton = buttonComponent({
  size: [84, 84],
  children: {
    plate: image("common/sign", [10, 0, 64, 66]),
    icon: loader([20, 9, 44, 44]),
    title: text([-8, 60, 100, 24], { size: "note", align: "center", ...written }),
    redCom: image("common/redDot", [60, -6, 26, 28], { visible: false }),
    imgRed: image("common/redDot", [60, -6, 26, 28], { visible: false }),
  },
});

export const ArrowPair = component({
  size: [408, 72],
  passive: true,
  children: {
    btnPrev: button("HeroCultivate/ArrowButton", [0, 4, 60, 64], { icon: "common/back" }),
    btnNext: button("HeroCultivate/ArrowButton", [348, 4, 60, 64], { icon: "common/next" }),
  },
});

export const ArrowButton = buttonComponent({
  size: [60, 64],
  children: {
    plate: image("common/roundBlue", [0, 0, 60, 62], { alpha: 0.85 }),
    icon: loader([13, 12, 34, 34]),
  },
});

/** What every window of one hero has around its tabs: who the hero is, its figure, and what can be done with it. */
export const HeroStage = component({
  size: [640, 1136],
  children: {
    bgImg: loader([0, 0, 640, 580], { sizing: "fill", valign: "top", stick: "height" }),
    bgPanImg: loader([110, 436, 420, 128], { stick: "bottom" }),
    graphHero: holder([320, 494, 0, 0], { stick: "bottom", scale: 1.3 }),
    heroTouch: button("HeroCultivate/TouchArea", [180, 180, 280, 330], { stick: "bottom" }),

    band: image("HeroCultivate/nameBand", [0, 12, 400, 104]),
    imgColor: loader([12, 18, 92, 92], { sizing: "stretch" }),
    imgCamp: button("HeroCultivate/IconButton", [20, 26, 76, 76]),
    labelName: text([114, 18, 180, 42], { size: "button", ...written }),
    imgStar: loader([114, 60, 140, 36], { sizing: "none", valign: "middle" }),
    lblStar: text([164, 64, 40, 28], { size: "note", align: "center", ...written }),
    iconJob: button("HeroCultivate/IconButton", [260, 62, 52, 52], { scale: 0.78 }),
    careerTxt: text([320, 76, 120, 34], { size: "note", color: "#cfe0ff", ...written }),
    powerIcon: image("HeroCultivate/power", [448, 66, 40, 40]),
    labelFight: text([494, 64, 134, 44], { text: "0", size: "title", color: "#ffd36a", ...written }),
    tipsTxt: text([220, 112, 402, 28], {
      size: "note",
      align: "right",
      fit: "shrink",
      rich: true,
      ...written,
    }),

    btnReset: sideButton("refresh", [18, 474, 84, 84], "重生"),
    heroYokeBtn: sideButton("link", [538, 474, 84, 84], "羁绊"),
    btnShare: sideButton("share", [102, 474, 84, 84], "分享"),
    btnCom: part<typeof ArrowPair>("HeroCultivate/ArrowPair", [116, 296, 408, 72], { stick: "bottom" }),

    viewStack: loader([18, 584, 604, 372], { stick: "bottom", sizing: "none" }),
    bloodWeapon: loader([18, 584, 604, 372], { stick: "bottom", sizing: "none" }),
    campTips: part<typeof SignTips>("HeroCultivate/SignTips", [18, 112, 300, 132]),
    careerTips: part<typeof SignTips>("HeroCultivate/SignTips", [230, 112, 300, 132]),
  },
});

/** A picture that can be tapped. */
export const IconButton = buttonComponent({
  size: [76, 76],
  children: { icon: loader([0, 0, 76, 76]) },
});

/** An empty area that takes taps. */
export const TouchArea = buttonComponent({ size: [280, 330], button: { press: "none" }, children: {} });
