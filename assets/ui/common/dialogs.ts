/*
 * Composes dialogs from a frame, a text and buttons that small helpers create, so that all share
 * one width and one look. A view gives its height to the frame and places its buttons 108 above
 * that height, for example at 252 in a dialog of 360. The 72 high buttons then leave 36 below
 * them. The shared pieces are constants computed while the module loads, so each must stand above
 * the views that use it.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { row } from "#kit/layout/boxes.ts";
import type { Box } from "#kit/layout/source.ts";
import type { CostLabel } from "./costs.ts";
import { DialogFrame } from "./frames.ts";

/**
 * Dialogs with one question or one message. The text in the middle is "content". The dialog grows with the text, and
 * everything below it sticks to the lower edge.
 */

const width = 560;
/**
 * QuestionFrame reuses these very children, so a change to them in DialogFrame changes both
 * frames.
 */
const { panel, ribbon, title } = DialogFrame.children;

/** For dialogs with a button to refuse. They need no close button. */
export const QuestionFrame = component({ size: [width, 420], children: { panel, ribbon, title } });

/**
 * The height must equal that of the view, because the frame covers the whole dialog.
 */
const question = (height: number) =>
  part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, width, height]);
/**
 * The counterpart of question for views that use DialogFrame, with the same rule for the height.
 */
const closable = (height: number) => part<typeof DialogFrame>("common/DialogFrame", [0, 0, width, height]);

/**
 * Stretches with the dialog, while the buttons keep their distance from the lower edge. Long text
 * therefore gains room without reaching them.
 */
const words = (box: Box) =>
  text(box, {
    size: "heading",
    lineSpacing: 8,
    align: "center",
    valign: "middle",
    rich: true,
    stick: "height",
  });

/**
 * Centred, with 38 on both sides of 484. It ends at 220, which leaves 32 before buttons at 252.
 */
const message: Box = [38, 92, 484, 128];

/** The places of two buttons side by side, and of a single one in the middle. */
const buttonsAt = (y: number) => {
  // The two places share what the gap leaves: (440 - 24) / 2 = 208 each, so they start at 60 and
  // 292. PriceConfirmButton is 208 wide too and fits either. The single place is centred by (560 -
  // 220) / 2 = 170.
  const [left, right] = row([60, y, 440, 72], ["*", "*"], 24);
  return { left, right, middle: [170, y, 220, 72] as Box };
};

const gold = (box: Box, label = "确定") =>
  button("common/GoldButton", box, { title: label, stick: "bottom" });
const blue = (box: Box, label = "取消") =>
  button("common/BlueButton", box, { title: label, stick: "bottom" });

/**
 * For dialogs with a height of 360.
 */
const low = buttonsAt(252);

/**
 * Shared by ConfirmView, ConfirmFrame and CostConfirmFrame, so these three have the same child
 * names and places, and a change here reaches all of them.
 */
const asking = {
  frame: question(360),
  content: words(message),
  btnCancel: blue(low.left),
  btnConfirm: gold(low.right),
};

export const ConfirmView = component({ size: [width, 360], children: asking });

export const Confirm1View = component({
  size: [width, 360],
  controllers: { isHideTitle: ["shown", "hidden"] },
  children: { frame: closable(360), content: words(message), btnConfirm: gold(low.middle) },
});

export const SimpleConfirmView = component({ size: [width, 360], children: { frame: closable(360) } });

/**
 * The only button is the golden one in the middle, and it is called btnClose. The hint appears
 * just on the page "login".
 */
export const AlertView = component({
  size: [width, 360],
  controllers: { type: ["plain", "login"] },
  children: {
    frame: question(360),
    content: words(message),
    hint: text([50, 212, 460, 28], {
      text: "重新进入游戏后即可继续",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      stick: "bottom",
    }),
    btnClose: gold(low.middle),
  },
  show: { hint: { type: ["login"] } },
});

/**
 * For a height of 420. The 60 more than in low make room for the check box, which ends at 294, 18
 * above the buttons.
 */
const lower = buttonsAt(312);

/** The check box stands between the question and the buttons, so that players read it before they answer. */
export const ConfirmWarnView = component({
  size: [width, 420],
  controllers: { warn: ["hidden", "shown"] },
  children: {
    frame: question(420),
    content: words([38, 92, 484, 138]),
    btnWarn: button("common/CheckButton", [140, 244, 280, 50], {
      title: "本次登录不再提示",
      stick: "bottom",
    }),
    btnCancel: blue(lower.left),
    btnConfirm: gold(lower.right),
  },
  show: { btnWarn: { warn: ["shown"] } },
});

/**
 * btn_yes and btn_yes2 have the same place, and c2 shows one of them at a time. c1 decides
 * separately about the cost, which stands at 236 to 276, between the text and the buttons.
 */
export const AlertTipsView = component({
  size: [width, 400],
  controllers: { c1: ["cost", "question"], c2: ["plain", "price"] },
  children: {
    frame: question(400),
    tipsTxt: words(message),
    txt_cost: part<typeof CostLabel>("common/CostLabel", [210, 236, 160, 40], { stick: "bottom" }),
    btn_cancle: blue(buttonsAt(292).left),
    btn_yes: gold(buttonsAt(292).right),
    btn_yes2: button("common/PriceConfirmButton", buttonsAt(292).right, { stick: "bottom" }),
  },
  show: { txt_cost: { c1: ["cost"] }, btn_yes: { c2: ["plain"] }, btn_yes2: { c2: ["price"] } },
});

/**
 * The frame's own title is replaced through "inside", so QuestionFrame needs no variant for it.
 * The text is fixed and ends at 268, 24 above the buttons.
 */
export const AlertHWTipsView = component({
  size: [width, 400],
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, width, 400], {
      inside: { title: { text: "隐私保护" } },
    }),
    content: text([50, 92, 460, 176], {
      text: "为了登录和保存游戏进度，我们需要使用您的账号和必要的设备信息，详情见《隐私指引》。\n同意后即可开始游戏。",
      size: "heading",
      lineSpacing: 8,
      valign: "middle",
    }),
    btn_cancle: blue(buttonsAt(292).left, "不同意"),
    btn_yes: gold(buttonsAt(292).right, "同意"),
  },
});

/**
 * Adds a close button to the shared children. It ends at 568 and so reaches 8 beyond the right
 * edge of the dialog.
 */
export const ConfirmFrame = component({
  size: [width, 360],
  children: { ...asking, btnClose: button("common/CloseButton", [508, 14, 60, 62]) },
});

/**
 * btnConfirm must come after the spread, so that the button with a price replaces the golden one
 * of the same name. It takes over the same place.
 */
export const CostConfirmFrame = component({
  size: [width, 360],
  children: {
    ...asking,
    btnConfirm: button("common/PriceConfirmButton", low.right, { stick: "bottom" }),
  },
});

// The price

const amount = (x: number) =>
  part<typeof CostLabel>("common/CostLabel", [x, 216, 160, 40], { stick: "bottom" });

/** The question contains one or two prices. Their pictures stand in gaps of the first line. */
export const TipsFrameView = component({
  size: [width, 380],
  controllers: { type: ["two", "one"], isEnough: ["short", "enough"] },
  children: {
    frame: question(380),
    hollow: image("common/hollow", [36, 92, 488, 112], { stick: "height" }),
    content: text([62, 104, 446, 88], {
      size: "heading",
      lineSpacing: 8,
      valign: "middle",
      rich: true,
      stick: "height",
    }),
    costLoader1: loader([164, 130, 36, 36]),
    costLoader2: loader([360, 130, 36, 36]),
    hasTxt: text([48, 216, 110, 40], {
      size: "label",
      color: "#9fb4d6",
      valign: "middle",
      stick: "bottom",
    }),
    hasLabel1: amount(160),
    hasLabel2: amount(340),
    btnCancel: blue(buttonsAt(272).left),
    btnConfirm: gold(buttonsAt(272).right),
  },
  show: {
    costLoader2: { type: ["two"], isEnough: ["short"] },
    hasLabel2: { type: ["two"] },
  },
});

// The lineups that contain a hero

export const HeroLineDownItem = component({
  size: [468, 66],
  children: {
    plate: image("common/card", [0, 0, 468, 62]),
    title: text([22, 0, 280, 62], { size: "name", bold: true, valign: "middle" }),
    btnGoto: button("common/BlueButton", [338, 5, 116, 52], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
  },
});

/**
 * The list is as wide as its rows. Four whole rows fit, since 4 * 66 + 3 * 8 = 288 of 300. It ends
 * at 472, 20 above the button, and takes up the extra height if the dialog grows.
 */
export const HeroLineDownView = component({
  size: [width, 600],
  children: {
    frame: closable(600),
    content: text([46, 92, 468, 66], {
      size: "name",
      lineSpacing: 6,
      align: "center",
      valign: "middle",
      rich: true,
    }),
    listType: list([46, 172, 468, 300], {
      item: "common/HeroLineDownItem",
      gap: [0, 8],
      stick: "height",
    }),
    btnConfirm: gold([150, 492, 260, 72], "全部下阵"),
  },
});
