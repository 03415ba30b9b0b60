/*
 * Defines the bars, the slider, the stepper, the money pill and the search field that other
 * layouts refer to by their exported names. The five bars come from one function and differ only
 * in the picture of the filled part. Parts that stick to the width or to the right follow when a
 * layout places the component at another width, as `taskRow` does with `GreenBar`.
 */
import {
  button,
  component,
  image,
  input,
  labelComponent,
  loader,
  progressComponent,
  sliderComponent,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/** Bars and amounts, and controls to change amounts. */

function bar(color: string) {
  // The track fills the whole component, and the coloured part lies 4 inside it on each side: 4 +
  // 252 + 4 = 260 and 4 + 16 + 4 = 24.
  const box: Box = [0, 0, 260, 24];
  return progressComponent({
    size: [260, 24],
    passive: true,
    children: {
      track: image("common/barTrack", box, { stick: ["width", "height"] }),
      bar: image(`common/bar${color}`, [4, 4, 252, 16], { stick: "height" }),
      title: text([0, -1, 260, 24], {
        size: "note",
        bold: true,
        outline: "#0b1220",
        align: "center",
        valign: "middle",
        stick: ["width", "height"],
      }),
    },
  });
}

/**
 * The argument is the end of a picture's name, so "Green" asks for `common/barGreen`. A new colour
 * needs a picture with such a name.
 */
export const GreenBar = bar("Green");
export const BlueBar = bar("Blue");
export const RedBar = bar("Red");
export const GoldBar = bar("Gold");
export const MagicBar = bar("Magic");

/**
 * The track is centred in the height of 46, and the bar lies 4 inside it: the track spans 11 to
 * 35, the bar 15 to 31. Change their boxes together.
 */
export const Slider = sliderComponent({
  size: [300, 46],
  children: {
    track: image("common/barTrack", [0, 11, 300, 24], { stick: "width" }),
    bar: image("common/barGold", [4, 15, 292, 16]),
    grip: image("common/roundBlue", [0, 0, 46, 47]),
  },
});

/** Sets an amount in steps or by typing. */
export const Stepper = component({
  size: [380, 64],
  children: {
    btnMin: button("common/MinusButton", [0, 1, 60, 62]),
    plate: image("common/hollow", [70, 4, 160, 54], { stick: "width" }),
    input: input([76, 4, 148, 54], {
      size: "button",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      numeric: true,
      text: "1",
      stick: "width",
    }),
    btnAdd: button("common/AddButton", [240, 1, 60, 62], { stick: "right" }),
    btnMax: button("common/BlueButton", [310, 0, 70, 62], {
      title: "最大",
      stick: "right",
      inside: { title: { size: "label" } },
    }),
  },
});

/** The player's amount of a currency at the top of the screen, with a button to get more. */
export const MoneyPill = labelComponent({
  size: [176, 52],
  children: {
    plate: image("common/pill", [10, 6, 160, 40], { stick: "width" }),
    icon: loader([0, 0, 50, 50]),
    title: text([54, 6, 82, 40], { size: "name", bold: true, valign: "middle", stick: "width" }),
    btnAdd: button("common/PlusButton", [134, 8, 36, 37], { stick: "right" }),
  },
});

/**
 * The input starts 10 after the sign and ends 10 before the plate's edge. Only the plate also
 * grows in height.
 */
export const SearchField = component({
  size: [400, 56],
  children: {
    plate: image("common/hollow", [0, 0, 400, 56], { stick: ["width", "height"] }),
    sign: image("common/search", [12, 12, 32, 32]),
    input: input([54, 4, 336, 48], { size: "name", hint: "输入名称", valign: "middle", stick: "width" }),
  },
});
