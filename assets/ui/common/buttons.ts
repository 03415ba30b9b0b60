import type { Signal } from "#declarations/signals.ts";
import { buttonComponent, image, loader, text } from "#kit/layout/layout.ts";
import type { Box, ButtonSource } from "#kit/layout/source.ts";
import type { TypeSize } from "#kit/layout/type.ts";
import { redDot } from "./dots.ts";

/** Buttons. Each has a red dot "imgRed". It stays hidden until there is something to do. */

const dot = (width: number) => redDot(width, { stick: "right" });

function raised(plate: string, color: string, outline?: string, sound?: Signal) {
  const box: Box = [0, 0, 200, 72];
  return buttonComponent({
    size: [200, 72],
    button: { sound },
    children: {
      plate: image(`common/${plate}`, box, { stick: ["width", "height"] }),
      title: text([14, 2, 172, 60], {
        size: "button",
        bold: true,
        color,
        ...(outline ? { outline, outlineWidth: 1.5 } : {}),
        align: "center",
        valign: "middle",
        stick: ["width", "height"],
      }),
      imgRed: dot(200),
    },
  });
}

/** For the main action of a screen. */
export const GoldButton = raised("buttonGold", "#3a1c00", undefined, "confirm");
/** For the other actions. */
export const BlueButton = raised("buttonBlue", "#ffffff", "#1c4a85");
/** For free actions. */
export const GreenButton = raised("buttonGreen", "#ffffff", "#0e5334", "confirm");
export const RedButton = raised("buttonRed", "#ffffff", "#7c170f");
/** For actions that players rarely need, for example chances, filters or a step back. */
export const SteelButton = raised("buttonSteel", "#e3edff", "#0f1a31");

/**
 * A price: the picture of the currency and the amount. They stand on dark ground, so that golden pictures are visible
 * there, and also the red of a price that the player cannot pay.
 */
function priced(width: number, height: number, size: TypeSize, icon: number, plate = "buttonGold") {
  const high = height - 22;
  return buttonComponent({
    size: [width, height],
    button: { sound: "confirm" },
    children: {
      plate: image(`common/${plate}`, [0, 0, width, height], { stick: ["width", "height"] }),
      hollow: image("common/price", [9, 6, width - 18, high], { stick: ["width", "height"] }),
      icon: loader([14, 6 + (high - icon) / 2, icon, icon], { stick: "middle" }),
      title: text([icon + 18, 5, width - icon - 34, high], {
        size,
        bold: true,
        align: "center",
        valign: "middle",
        stick: ["width", "height"],
      }),
      imgRed: dot(width),
    },
  });
}

export const PriceButton = priced(140, 60, "name", 34);
/** One of several prices without a recommended one. */
export const BluePriceButton = priced(140, 60, "name", 34, "buttonBlue");
/** The same for the answer of a dialog. */
export const PriceConfirmButton = priced(208, 72, "button", 40);

/** A button with an action and its price. "cost" contains the picture of the currency and the amount. */
const deed = (plate: string, words: { color?: string; outline?: string; outlineWidth?: number }) =>
  buttonComponent({
    size: [220, 72],
    button: { sound: "confirm" },
    children: {
      plate: image(`common/${plate}`, [0, 0, 220, 72], { stick: ["width", "height"] }),
      title: text([12, 2, 104, 60], {
        size: "heading",
        bold: true,
        ...words,
        align: "center",
        valign: "middle",
        stick: ["width", "height"],
      }),
      hollow: image("common/price", [118, 12, 92, 40], { stick: ["right", "middle"] }),
      icon: loader([121, 15, 34, 34], { stick: ["right", "middle"] }),
      cost: text([154, 12, 50, 40], {
        size: "name",
        bold: true,
        align: "center",
        valign: "middle",
        fit: "shrink",
        stick: ["right", "middle"],
      }),
      imgRed: dot(220),
    },
  });

export const DeedButton = deed("buttonBlue", { outline: "#1c4a85", outlineWidth: 1.5 });
/** The same for the main action. */
export const GoldDeedButton = deed("buttonGold", { color: "#3a1c00" });

/** The same for the answer of a dialog. Here "name" is the action and the title is the price. */
export const PaidDeedButton = buttonComponent({
  size: [218, 72],
  button: { sound: "confirm" },
  children: {
    plate: image("common/buttonGold", [0, 0, 218, 72], { stick: ["width", "height"] }),
    name: text([18, 2, 66, 60], { size: "button", bold: true, color: "#3a1c00", valign: "middle" }),
    hollow: image("common/pill", [86, 11, 116, 42], { stick: "width" }),
    icon: loader([94, 12, 40, 40]),
    title: text([134, 11, 60, 42], {
      size: "heading",
      bold: true,
      align: "center",
      valign: "middle",
      stick: "width",
    }),
  },
});

const leadsBack = { tapGroup: "back" };

function round(plate: string, sign: string, button?: ButtonSource) {
  return buttonComponent({
    size: [60, 62],
    button,
    children: {
      plate: image(`common/${plate}`, [0, 0, 60, 62], { stick: ["width", "height"] }),
      sign: image(`common/${sign}`, [14, 13, 32, 32], { stick: ["center", "middle"] }),
      imgRed: dot(56),
    },
  });
}

export const CloseButton = round("roundRed", "close", leadsBack);
export const PlusButton = round("roundGreen", "plus");
export const MinusButton = round("roundBlue", "minus");
export const AddButton = round("roundBlue", "plus");
export const HelpButton = round("roundBlue", "help");

/** Unfolds a row of a list and folds it again. */
export const UnfoldButton = buttonComponent({
  size: [60, 62],
  controllers: { button: ["up", "selected"] },
  children: {
    plate: image("common/roundBlue", [0, 0, 60, 62]),
    sign: image("common/down", [14, 13, 32, 32], { pivot: [0.5, 0.5] }),
    imgRed: dot(56),
  },
  pages: { button: { selected: { sign: { rotation: 180 } } } },
});

function arrow(sign: string, button?: ButtonSource) {
  return buttonComponent({
    size: [96, 72],
    button,
    children: {
      plate: image("common/buttonBlue", [0, 0, 96, 72]),
      sign: image(`common/${sign}`, [26, 10, 44, 44]),
      imgRed: dot(96),
    },
  });
}

export const BackButton = arrow("back", leadsBack);
export const NextButton = arrow("next");

/** A tab. The chosen one is golden; a locked one has a lock. */
export const tabButton = (width: number) =>
  buttonComponent({
    size: [width, 58],
    controllers: { button: ["up", "selected"], lock: ["open", "locked"] },
    button: { press: "none", sound: "tab" },
    children: {
      off: image("common/tabOff", [0, 0, width, 58], { stick: "width" }),
      on: image("common/tabOn", [0, 0, width, 58], { stick: "width" }),
      icon: loader([10, 12, 34, 34]),
      title: text([4, 0, width - 8, 56], {
        size: "name",
        bold: true,
        color: "#b9cbe8",
        align: "center",
        valign: "middle",
        stick: "width",
      }),
      lockSign: image("common/lock", [width - 30, 3, 26, 26], { stick: "right" }),
      imgRed: dot(width - 2),
    },
    show: { off: { button: ["up"] }, on: { button: ["selected"] }, lockSign: { lock: ["locked"] } },
    pages: {
      button: { selected: { title: { color: "#3a1c00" } } },
      lock: { locked: { title: { alpha: 0.55 } } },
    },
  });
export const TabButton = tabButton(118);

export const CheckButton = buttonComponent({
  size: [260, 50],
  controllers: { button: ["up", "selected"] },
  button: { mode: "check", press: "none", sound: "tab" },
  children: {
    off: image("common/checkOff", [2, 2, 46, 46]),
    on: image("common/checkOn", [2, 2, 46, 46]),
    title: text([60, 0, 200, 50], {
      size: "label",
      color: "#d3e0f8",
      valign: "middle",
      stick: "width",
      outline: "#0b1220",
      outlineWidth: 2,
    }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});
