/*
 * Lays out a small dialog with one input, a hint with the rules for names, and buttons to cancel
 * or confirm.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, input, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

const [width, height] = [560, 360];
/**
 * The two stars share what the gap leaves, (460 - 24) / 2 = 218 each, so cancel starts at x 50 and
 * confirm at x 292.
 */
const [cancel, confirm] = row([50, 252, 460, 72], ["*", "*"], 24);

export const NameChangeView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "更改名字"),
    plate: image("common/hollow", [70, 108, 420, 70]),
    nametxt: input([90, 108, 380, 68], {
      size: "button",
      bold: true,
      hint: "新的名字",
      align: "center",
      valign: "middle",
      maxLength: 6,
    }),
    hint: text([30, 192, 500, 30], {
      text: "2到6个字符，不能有空格和特殊字符",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    btnCancel: button("common/BlueButton", cancel, { title: "取消" }),
    btnConfirm: button("common/PaidDeedButton", confirm, { inside: { name: { text: "更改" } } }),
  },
});
