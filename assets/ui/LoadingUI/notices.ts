/*
 * Lays out the announcements, the legal texts and the repair message as dialogs. The long texts
 * are lists whose rows hold a text that starts with height 0 and grows with its words, so that the
 * list can scroll over any length. Both legal dialogs use the same row and list options. In the
 * one with tabs, a single list serves both pages of `kind`, so its rows have to be filled again
 * when the tab changes. Its close button is transparent and takes no touches, which leaves only
 * the two answers at the bottom.
 */
import { button, component, image, labelComponent, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, dialogTitle } from "../common/frames.ts";

const frame = (title: string, height: number) => dialogFrame([580, height], title);

/** One announcement. Its height depends on the text. */
export const noticeItem = component({
  size: [488, 120],
  passive: true,
  children: {
    mark: image("common/barGold", [0, 10, 8, 24]),
    titleTxt: text([20, 0, 460, 44], { size: "heading", bold: true, valign: "middle" }),
    contentTxt: text([4, 50, 480, 0], {
      size: "name",
      color: "#dbe6fb",
      fit: "height",
      lineSpacing: 8,
      rich: true,
    }),
  },
});

/**
 * The list lies inside the hollow with 16 free at the sides and 14 above and below. Keep these
 * when changing the height: 110 + 608 = 718 against 96 + 636 = 732.
 */
export const GameNoticeView = component({
  size: [580, 760],
  tallAs: ["contentList"],
  children: {
    frame: frame("游戏公告", 760),
    hollow: image("common/hollow", [30, 96, 520, 636]),
    contentList: list([46, 110, 488, 608], { item: "LoadingUI/noticeItem", gap: [0, 18], select: "none" }),
  },
});

export const agreementItem = component({
  size: [488, 120],
  passive: true,
  children: {
    tipsTxt: text([4, 0, 480, 0], {
      size: "label",
      color: "#dbe6fb",
      fit: "height",
      lineSpacing: 6,
      rich: true,
    }),
  },
});

/**
 * Shared by both legal dialogs, so a change here reaches both.
 */
const texts = { item: "LoadingUI/agreementItem", select: "none" } as const;

/**
 * The heading is a separate text, tipsTitle, placed over the frame, so that one dialog can serve
 * different documents.
 */
export const GameServiceView = component({
  size: [580, 860],
  children: {
    frame: frame("", 860),
    tipsTitle: text([140, 0, 300, 70], { ...dialogTitle, size: "button" }),
    hollow: image("common/hollow", [30, 96, 520, 736]),
    tipsList: list([46, 110, 488, 708], texts),
  },
});

/**
 * Gives the same option to two kinds of child: the tab buttons spread it beside their `tab` entry,
 * and the AgreementLink parts take it whole. The tabs name the privacy guide first, but click1
 * names the user agreement and click2 the privacy guide.
 */
const link = (words: string) => ({ title: words }) as const;

export const AgreementLink = labelComponent({
  size: [160, 60],
  children: {
    title: text([0, 0, 160, 60], {
      size: "label",
      bold: true,
      color: "#7cc4ff",
      align: "center",
      valign: "middle",
    }),
  },
});

/** The privacy guide and the user agreement on two tabs. The player has to accept them before the game continues. */
export const GameServiceNoticeView = component({
  size: [580, 940],
  controllers: { kind: ["privacy", "agreement"] },
  children: {
    frame: part("common/DialogFrame", [0, 0, 580, 940], {
      inside: { btnClose: { alpha: 0, touchable: false } },
    }),
    tipsTitle: text([130, 0, 320, 70], { ...dialogTitle, size: "button" }),
    btn1: button("common/TabButton", [40, 88, 240, 58], { ...link("隐私指引"), tab: ["kind", "privacy"] }),
    btn2: button("common/TabButton", [300, 88, 240, 58], { ...link("用户协议"), tab: ["kind", "agreement"] }),
    hollow: image("common/hollow", [30, 144, 520, 612]),
    tipsList: list([46, 156, 488, 588], texts),
    click1: part("LoadingUI/AgreementLink", [120, 762, 160, 60], link("《用户协议》")),
    click2: part("LoadingUI/AgreementLink", [300, 762, 160, 60], link("《隐私指引》")),
    btnCancel: button("common/BlueButton", [40, 832, 200, 76], { title: "拒绝" }),
    btnYes: button("common/GoldButton", [260, 832, 280, 76], { title: "同意" }),
  },
});

/** Shown when the game cannot start on the present server. The player chooses another one. */
export const LoginRepairView = component({
  size: [520, 300],
  children: {
    frame: dialogFrame([520, 300], "服务器维护"),
    words: text([40, 100, 440, 70], {
      text: "当前服务器正在维护，请查看公告或选择其他服务器。",
      size: "name",
      align: "center",
      fit: "height",
    }),
    btnCancel: button("common/BlueButton", [40, 196, 200, 72], { title: "关闭" }),
    btnNotice: button("common/GoldButton", [260, 196, 220, 72], { title: "查看公告" }),
  },
});
