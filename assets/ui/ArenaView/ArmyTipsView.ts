/*
 * Lays out the question whether to pay for a missing ticket, with the price on the left, an arrow,
 * and the ticket on the right. Mind the variables: costTxt takes its number as count, while
 * countTxt takes the number of tickets as price.
 */
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import { row } from "#kit/layout/boxes.ts";
import type { QuestionFrame } from "../common/dialogs.ts";
import { strong } from "../common/looks.ts";

const [width, height] = [560, 424];
/**
 * Two equal buttons: (440 - 24) / 2 = 208 each, so "no" spans 60 to 268 and "yes" 292 to 500, with
 * 60 free on both sides of the dialog.
 */
const [no, yes] = row([60, 318, 440, 72], ["*", "*"], 24);

/** Asks whether the player wants to pay gold bars for a missing ticket. */
export const ArmyTipsView = component({
  size: [width, height],
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, width, height], {
      inside: { title: { text: "挑战券不足" } },
    }),
    askTxt: text([40, 92, 480, 40], {
      text: "用金条补足挑战券并开始挑战？",
      size: "heading",
      align: "center",
      valign: "middle",
    }),
    barsPlate: image("common/hollow", [76, 146, 172, 80]),
    barsIcon: loader([88, 158, 56, 56]),
    costTxt: text([150, 146, 90, 80], { text: "{count=20}", variables: true, size: "title", ...strong }),
    arrow: image("common/next", [262, 168, 36, 36]),
    ticketPlate: image("common/hollow", [312, 146, 172, 80]),
    ticketIcon: loader([324, 158, 56, 56]),
    countTxt: text([386, 146, 90, 80], { text: "×{price=1}", variables: true, size: "title", ...strong }),
    dontAskBtn: button("common/CheckButton", [170, 248, 260, 50], { title: "本次登录不再提示" }),
    cancelBtn: button("common/BlueButton", no!, { title: "取消" }),
    okBtn: button("common/GoldButton", yes!, { title: "挑战" }),
  },
});
