/*
 * Lays out a window for debug commands: an input with buttons that offer beginnings of commands, a
 * search for names or numbers, and a section that simulates purchases. Small helpers build the
 * headings, inputs and buttons, and the rows are cut from one common width, so the sections line
 * up. The lower list shows prepared commands or search results, depending on `c1`. The purchase
 * section is one group, so it can be shown or hidden as a whole.
 */
import {
  button,
  buttonComponent,
  component,
  group,
  image,
  input,
  list,
  part,
  text,
} from "#kit/layout/layout.ts";
import { cells, row } from "#kit/layout/boxes.ts";
import type { Box } from "#kit/layout/source.ts";
import type { QuestionFrame } from "../common/dialogs.ts";
import type { TitleBar } from "../common/frames.ts";

/**
 * Leaves equal margins in a window of 600: 34 + 532 = 566, and 34 remain.
 */
const [left, width] = [34, 532];

/**
 * `more` is spread last here and in the two helpers below, so it can add keys such as `group` or
 * replace the defaults.
 */
const heading = (y: number, title: string, more = {}) =>
  part<typeof TitleBar>("common/TitleBar", [left, y, width, 44], {
    inside: { title: { text: title } },
    ...more,
  });

/**
 * Insets the text by 16 at both sides of the box. It draws no background, so a plate with the full
 * box must come before it.
 */
const field = (box: Box, hint: string, more = {}) =>
  input([box[0] + 16, box[1], box[2] - 32, box[3]], { size: "name", hint, valign: "middle", ...more });

const small = (box: Box, title: string, more = {}) =>
  button("common/BlueButton", box, { title, inside: { title: { size: "label" } }, ...more });

/**
 * The star takes what remains: 532 − 120 − 12 = 400 for the input, then 120 for the button.
 */
const [command, send] = row([left, 130, width, 60], ["*", 120], 12);
/**
 * Seven buttons in four columns. The second row ends at 204 + 2 × 56 + 10 = 326, which leaves 20
 * before the next heading.
 */
const starts = cells([left, 204, width, 0], 7, 4, 56, 10);
const [search, find] = row([left, 396, width, 60], ["*", 120], 12);
/**
 * Four fixed amounts, an input and its button. The input gets 532 − 4 × 62 − 100 − 5 × 10 = 134.
 */
const prices = row([left, 806, width, 56], [62, 62, 62, 62, "*", 100], 10);

/**
 * The value must match the name of the `recharge` group in the view. A part of this section that
 * lacks it would stay visible when the group is hidden.
 */
const recharge = { group: "recharge" };

/**
 * Four of these with gaps of 12 fill the list exactly: 4 × 124 + 3 × 12 = 532.
 */
export const PreparedCommand = buttonComponent({
  size: [124, 54],
  children: {
    plate: image("common/hollow", [0, 0, 124, 54]),
    title: text([6, 0, 112, 54], { size: "label", align: "center", valign: "middle", fit: "shrink" }),
  },
});

/** A result of the search: a hero, an item or a piece of equipment. */
export const CommandResult = buttonComponent({
  size: [width, 52],
  children: {
    plate: image("common/hollow", [0, 0, width, 48]),
    title: text([18, 0, 496, 48], { size: "label", valign: "middle" }),
  },
});

/**
 * Both lists end at 752, just above the purchase section, and overlap, so `c1` shows one at a
 * time.
 */
export const NewGMorderView = component({
  size: [600, 900],
  controllers: { c1: ["plain", "results"] },
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, 600, 900], {
      inside: { title: { text: "调试命令" } },
    }),
    btn_close: button("common/CloseButton", [548, 14, 60, 62]),

    commandTitle: heading(82, "命令"),
    commandPlate: image("common/hollow", command),
    txtinput_gmcode: field(command, "选择开头，或从下方查找"),
    btn_send: button("common/GoldButton", send, { title: "发送", inside: { title: { size: "heading" } } }),
    btn_1000: small(starts[0]!, "货币"),
    btn_3000: small(starts[1]!, "道具"),
    btn_6000: small(starts[2]!, "英雄"),
    btn_card_2: small(starts[3]!, "指定英雄"),
    btn_4000: small(starts[4]!, "血脉"),
    btn_7000: small(starts[5]!, "勋章"),
    btn_9000: small(starts[6]!, "特殊道具"),

    searchTitle: heading(346, "查找"),
    searchPlate: image("common/hollow", search),
    txtinput_search: field(search, "名称或编号，找英雄、道具和血脉"),
    btn_search: small(find, "对照"),
    txt_result: text([left, 462, width, 34], { size: "label", color: "#ffd36a", valign: "middle" }),
    list_order: list([left, 506, width, 246], {
      item: "GMorder/PreparedCommand",
      flow: "grid",
      columns: 4,
      gap: [12, 8],
      select: "none",
    }),
    list_result: list([left, 500, width, 252], {
      item: "GMorder/CommandResult",
      gap: [0, 4],
      select: "none",
    }),

    recharge: group(),
    rechargeTitle: heading(758, "模拟充值", recharge),
    btn_recharge1: small(prices[0]!, "1", recharge),
    btn_recharge3: small(prices[1]!, "3", recharge),
    btn_recharge5: small(prices[2]!, "5", recharge),
    btn_recharge7: small(prices[3]!, "7", recharge),
    rechargePlate: image("common/hollow", prices[4]!, recharge),
    txtinput_recharge: field(prices[4]!, "商品编号", recharge),
    btn_recharge: small(prices[5]!, "充值", recharge),
  },
  show: { list_result: { c1: ["results"] }, list_order: { c1: ["plain"] } },
});
