/*
 * Lays out the screen where the player reads and accepts the agreements before the game. Two tabs
 * stand over one scrolling text, whose kind controller puts in either the guide as one part or the
 * agreement as three. The error line starts hidden, and t0 only shakes it between -8 and 8 without
 * showing it, so it has to be made visible as well.
 */
import { privacyGuide, userAgreement } from "#assets/texts/agreements.ts";
import { button, buttonComponent, component, image, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/**
 * The selected plate is bright, so the page "selected" also turns the title dark to keep it
 * readable.
 */
export const AgreementTab = buttonComponent({
  size: [252, 60],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("Preload/tabOff", [0, 0, 252, 60]),
    on: image("Preload/tabOn", [0, 0, 252, 60]),
    title: text([4, 0, 244, 58], {
      size: "heading",
      bold: true,
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
    }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});

/**
 * With fit "height" a text grows as tall as its words need. The parts below rely on this, since
 * each one sticks to the bottom of the one before.
 */
const words = { size: "label", color: "#dbe6fb", fit: "height", lineSpacing: 6, rich: true } as const;
/**
 * The same start for all three parts. The height of 0 is only a beginning, and 18 stays free on
 * both sides: 536 - 2 * 18 = 500.
 */
const line: Box = [18, 14, 500, 0];

/** The privacy guide or the agreement. Its text is split into several parts below one another. */
export const AgreementText = component({
  size: [536, 740],
  controllers: { kind: ["guide", "agreement"] },
  scroll: { direction: "vertical", margin: [0, 0, 0, 20] },
  children: {
    tipsTxt: text(line, words),
    tipsTxt2: text(line, { ...words, stickTo: "tipsTxt", stick: "bottom" }),
    tipsTxt3: text(line, { ...words, stickTo: "tipsTxt2", stick: "bottom" }),
  },
  pages: {
    kind: {
      guide: { tipsTxt: { text: privacyGuide } },
      agreement: {
        tipsTxt: { text: userAgreement[0] },
        tipsTxt2: { text: userAgreement[1] },
        tipsTxt3: { text: userAgreement[2] },
      },
    },
  },
});

/** The texts that the player has to accept before the game starts. */
export const GamePreloadNoticeView = component({
  size: [640, 1136],
  children: {
    panel: image("Preload/panel", [24, 90, 592, 986], { stick: "height" }),
    btn1: button("Preload/AgreementTab", [60, 112, 252, 60], { title: "隐私指引" }),
    btn2: button("Preload/AgreementTab", [328, 112, 252, 60], { title: "用户协议" }),
    hollow: image("Preload/hollow", [48, 170, 544, 756], { stick: "height" }),
    tipsCom: part<typeof AgreementText>("Preload/AgreementText", [52, 178, 536, 740], { stick: "height" }),
    errorTxt: text([40, 930, 560, 36], {
      text: "同意隐私指引和用户协议后才能进入游戏",
      size: "label",
      bold: true,
      color: "#ff8a7c",
      align: "center",
      valign: "middle",
      visible: false,
      stick: "bottom",
    }),
    btnCancel: button("Preload/OtherButton", [52, 972, 200, 80], { title: "拒绝", stick: "bottom" }),
    btnYes: button("Preload/MainButton", [272, 972, 316, 80], { title: "同意并继续", stick: "bottom" }),
  },
  transitions: {
    t0: [{ child: "errorTxt", for: 70, again: 5, mirrored: true, from: { x: -8 }, to: { x: 8 } }],
  },
});
