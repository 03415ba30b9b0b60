import { component, button, buttonComponent, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import { headTop, placeAir } from "../common/frames.ts";

const written = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** Explains a sign that the player has tapped. */
export const SignTips = component({
  size: [300, 132],
  passive: true,
  children: {
    panel: image("common/panelGold", [0, 0, 300, 132]),
    title: text([18, 12, 264, 34], { size: "name", bold: true, valign: "middle" }),
    desc: text([18, 48, 264, 70], { size: "note", lineSpacing: 4 }),
  },
});

/** The buttons below the figure stand in one row. These are the x positions at both ends of it. */
export const dock = { left: [14, 96, 178], right: [378, 460, 542] } as const;

export const sideButton = (sign: string, x: number, title: string) =>
  button("HeroCultivate/SideButton", [x, 504, 84, 74], {
    title,
    icon: `HeroCultivate/${sign}`,
    stick: "bottom",
  });

/** Leads to another feature for the hero. */
export const SideButton = buttonComponent({
  size: [84, 74],
  children: {
    icon: loader([22, 4, 40, 40]),
    title: text([-8, 46, 100, 24], { size: "note", align: "center", ...written }),
    redCom: image("common/redDot", [58, -4, 26, 28], { visible: false }),
    imgRed: image("common/redDot", [58, -4, 26, 28], { visible: false }),
  },
});

/** The arrows to the previous and the next hero. They stand at the hero's feet, where no weapon covers them. */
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
  children: { icon: loader([6, 8, 48, 48]) },
});

/**
 * The parts that every window about one hero shows around its tabs: the hero's name and figure, and the buttons for
 * him.
 */
export const HeroStage = component({
  size: [640, 1136],
  children: {
    bgImg: loader([0, 0, 640, 580], { sizing: "fill", valign: "top", stick: "height" }),
    air: placeAir("heroes"),
    headShade: image("HeroCultivate/headShade", [0, 0, 640, 192]),
    footShade: image("HeroCultivate/footShade", [0, 456, 640, 124], { stick: "bottom" }),
    bgPanImg: loader([110, 398, 420, 128], { stick: "bottom" }),
    graphHero: holder([320, 458, 0, 0], { stick: "bottom", scale: 1.06 }),
    heroTouch: button("HeroCultivate/TouchArea", [180, 150, 280, 330], { stick: "bottom" }),

    imgColor: loader([12, headTop, 92, 92], { sizing: "stretch" }),
    imgCamp: button("HeroCultivate/IconButton", [20, headTop + 8, 76, 76]),
    labelName: text([116, 36, 176, 36], { size: "button", ...written }),
    imgStar: loader([116, 74, 140, 40], { sizing: "none", align: "left", valign: "middle" }),
    lblStar: text([112, 80, 40, 28], { size: "note", align: "center", ...written }),
    powerIcon: image("HeroCultivate/power", [426, 84, 38, 38]),
    labelFight: text([470, 82, 152, 42], { text: "0", size: "title", color: "#ffd36a", ...written }),
    iconJob: button("HeroCultivate/JobButton", [18, 120, 190, 40]),
    careerTxt: text([62, 120, 146, 39], { size: "note", color: "#cfe0ff", ...written }),
    tipsTxt: text([214, 120, 408, 39], {
      size: "note",
      align: "right",
      fit: "shrink",
      rich: true,
      ...written,
    }),

    btnShare: sideButton("share", dock.left[0], "分享"),
    btnReset: sideButton("refresh", dock.left[1], "重生"),
    heroYokeBtn: sideButton("link", dock.right[2], "羁绊"),
    btnCom: part<typeof ArrowPair>("HeroCultivate/ArrowPair", [116, 424, 408, 72], { stick: "bottom" }),

    viewStack: loader([18, 584, 604, 372], { stick: "bottom", sizing: "none" }),
    bloodWeapon: loader([18, 584, 604, 372], { stick: "bottom", sizing: "none" }),
    campTips: part<typeof SignTips>("HeroCultivate/SignTips", [18, 120, 300, 132], { visible: false }),
    careerTips: part<typeof SignTips>("HeroCultivate/SignTips", [18, 164, 300, 132], { visible: false }),
  },
});

/** A picture that the player can tap. */
export const IconButton = buttonComponent({
  size: [76, 76],
  children: { icon: loader([0, 0, 76, 76]) },
});

/** The same for the job. Its name stands on the button. */
export const JobButton = buttonComponent({
  size: [190, 40],
  button: { press: "none" },
  children: { icon: loader([0, 1, 38, 38]) },
});

/** An empty area that receives taps. */
export const TouchArea = buttonComponent({ size: [280, 330], button: { press: "none" }, children: {} });
