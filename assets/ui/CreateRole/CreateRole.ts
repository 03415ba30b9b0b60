/*
 * Lays out the page on which a player names a new commander. The photo fills the left side, and
 * the right side holds three labelled entries in one column, of which only the name can be typed
 * in. The confirming button lies below both.
 */
import { button, buttonComponent, component, holder, image, input, text } from "#kit/layout/layout.ts";

/**
 * As high as the hollow of the input, and placed 8 to the right of its end at 468.
 */
export const RandomButton = buttonComponent({
  size: [72, 72],
  children: {
    plate: image("common/buttonBlue", [0, 0, 72, 72]),
    sign: image("CreateRole/dice", [15, 9, 44, 44]),
  },
});

/**
 * Keeps the labels in one column at x 268. The caller places each value below its label, for
 * example the date at 268 under the label at 236.
 */
const label = (y: number, words: string) =>
  text([268, y, 240, 30], { text: words, size: "label", color: "#9fb4d6", valign: "middle" });

/** The identity papers of the new commander: a picture, a name, and the date. */
export const CreateRole = component({
  size: [580, 560],
  children: {
    panel: image("common/panelGold", [0, 34, 580, 526]),
    ribbon: image("common/ribbon", [100, 0, 380, 76]),
    title: text([120, 0, 340, 70], {
      text: "欢迎，指挥官！",
      size: "title",
      bold: true,
      color: "#3a1c00",
      align: "center",
      valign: "middle",
    }),
    photo: image("common/cell2", [36, 106, 206, 286]),
    db: holder([128, 372, 0, 0]),
    nameLabel: label(106, "姓名（2-6个字）"),
    hollow: image("common/hollow", [264, 142, 204, 72]),
    comInput: input([280, 142, 172, 72], {
      size: "button",
      bold: true,
      color: "#ffd36a",
      hint: "起个名字",
      valign: "middle",
    }),
    btnRandom: button("CreateRole/RandomButton", [476, 142, 72, 72]),
    dateLabel: label(236, "就任日期"),
    dateTxt: text([268, 268, 280, 44], { size: "button", bold: true, valign: "middle" }),
    postLabel: label(328, "驻地"),
    postTxt: text([268, 356, 280, 40], { text: "英雄之城", size: "button", bold: true, valign: "middle" }),
    btnConfirm: button("common/GoldButton", [90, 434, 400, 88], { title: "开始冒险" }),
  },
});
