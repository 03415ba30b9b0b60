/*
 * Holds the parts that the start screens are built from: the background scene, buttons, links and
 * bars. They use pictures of the Preload package only. The scene is a plain set of children to be
 * spread into a component, and its background is centred on the stage of 640 by 1136: -55 + 750 /
 * 2 = 320 and -192 + 1520 / 2 = 568.
 */
import {
  buttonComponent,
  image,
  labelComponent,
  loader,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";

/**
 * The background of the start screens. The picture is larger than the stage, so that it covers the screen of any
 * phone.
 */
export const scene = {
  bg: loader([-55, -192, 750, 1520], { sizing: "stretch", stick: ["center", "middle"] }),
  shade: image("Preload/shade", [-80, 736, 800, 400], { stick: "bottom" }),
  logo: loader([204, 16, 232, 148]),
  nameTxt: text([60, 158, 520, 100], {
    text: "英雄之城",
    size: 84,
    bold: true,
    color: "#ffe7a8",
    outline: "#4a1a08",
    outlineWidth: 6,
    align: "center",
    valign: "middle",
  }),
};

/**
 * The plate and title follow the size of the button, so one design serves buttons of 200 and 380
 * in width. The title box ends 12 above the lower edge, which lifts the words a little over the
 * middle.
 */
function raised(plate: string, color: string) {
  return buttonComponent({
    size: [340, 84],
    children: {
      plate: image(`Preload/${plate}`, [0, 0, 340, 84], { stick: ["width", "height"] }),
      title: text([16, 2, 308, 70], {
        size: "title",
        bold: true,
        color,
        align: "center",
        valign: "middle",
        stick: ["width", "height"],
      }),
    },
  });
}

export const MainButton = raised("buttonGold", "#3a1c00");
export const OtherButton = raised("buttonBlue", "#ffffff");

export const NoticeButton = buttonComponent({
  size: [76, 92],
  children: {
    plate: image("Preload/signPlate", [6, 0, 64, 66]),
    sign: image("Preload/notice", [14, 8, 48, 48]),
    title: text([0, 62, 76, 28], {
      text: "公告",
      size: "label",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
  },
});

/**
 * A press switches between "up" and "selected" and the choice stays. The box is larger than the
 * mark of 40, which makes it easier to hit.
 */
export const AgreeButton = buttonComponent({
  size: [64, 60],
  controllers: { button: ["up", "selected"] },
  button: { mode: "check", press: "none" },
  children: {
    off: image("Preload/checkOff", [14, 10, 40, 40]),
    on: image("Preload/checkOn", [14, 10, 40, 40]),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

/** A word that opens a text. */
function link(word: string) {
  return labelComponent({
    size: [132, 60],
    children: {
      title: text([0, 0, 132, 60], {
        text: word,
        size: "label",
        bold: true,
        color: "#7cc4ff",
        align: "center",
        valign: "middle",
      }),
    },
  });
}

export const UserAgreementLink = link("《用户协议》");
export const PrivacyLink = link("《隐私指引》");

/**
 * The track follows both sides of the component, but the bar only its height, so that its width
 * stays free for the progress. Full, it leaves 4 on each side: 480 - 8 = 472.
 */
export const LoadingBar = progressComponent({
  size: [480, 26],
  passive: true,
  children: {
    track: image("Preload/barTrack", [0, 0, 480, 26], { stick: ["width", "height"] }),
    bar: image("Preload/barGold", [4, 4, 472, 18], { stick: "height" }),
  },
});

/** Moves as long as something is loading. It does not show the progress. */
export const BusyBar = progressComponent({
  size: [440, 4],
  passive: true,
  children: { bar: image("Preload/glint", [0, 0, 440, 4]) },
});
