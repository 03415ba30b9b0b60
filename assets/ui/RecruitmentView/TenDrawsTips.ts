/*
 * Declares the dialog that offers ten draws at half price, with the cost, the number of such draws
 * left, the time until they are renewed and a box to stop the question.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Without "as const" the two values would widen to string and no longer fit options that take
 * fixed words.
 */
const middle = { align: "center", valign: "middle" } as const;
/**
 * Both columns share 460 less the gap of 24, so each is 218 wide: cancel runs from 50 to 268 and
 * sure from 292 to 510.
 */
const [cancelBox, sureBox] = row([50, 394, 460, 72], ["*", "*"], 24);

/** Ten draws at half price. */
export const TenDrawsTips = component({
  size: [560, 496],
  children: {
    frame: dialogFrame([560, 496], "半价十连"),
    question: text([40, 92, 480, 40], { text: "十次高级招募，现在只要一半金条", size: "heading", ...middle }),
    hollow: image("common/hollow", [130, 148, 300, 72]),
    costLabel: part<typeof CostLabel>("common/CostLabel", [196, 164, 150, 40]),
    btnAdd: button("common/PlusButton", [362, 154, 60, 62]),
    DiscountTxt: text([40, 236, 480, 34], {
      text: "剩余半价次数：{count=1}",
      variables: true,
      size: "name",
      color: "#ffd36a",
      ...middle,
    }),
    timeTxt: text([40, 274, 480, 32], {
      text: "{time=00:00:00}后刷新次数",
      variables: true,
      size: "label",
      color: "#9fb4d6",
      ...middle,
    }),
    btnTick: button("common/CheckButton", [180, 326, 210, 50], { title: "不再提示" }),
    cbtnCancel: button("common/BlueButton", cancelBox!, { title: "取消" }),
    btnSure: button("common/GoldButton", sureBox!, { title: "招募" }),
  },
});
