/*
 * Assembles the money packets from the same factories as the gold bar packets, with its own
 * captions and sizes. The main view spreads the shared controls and places into its children, and
 * packetPages and packetShow supply the controllers and the rules of what is shown. These four
 * belong together, because such rules name children and controllers by key. The friends' list at
 * the end is declared here in full.
 */
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { tabbedDialog, tabStrip } from "../common/tabs.ts";
import {
  conditionRow,
  logRow,
  logView,
  moneyCell,
  moneyView,
  ownPacketsView,
  packetRow,
  targetRow,
} from "./dialogs.ts";
import { strong } from "../common/looks.ts";
import {
  label,
  packetControls,
  packetPages,
  packetPlaces,
  packetShow,
  packetSlot,
  purseButton,
} from "./packets.ts";

/**
 * The component and its frame both use this height, so the frame always covers the whole view.
 */
const height = 1032;

export const PacketTabs = tabStrip(["抢红包", "我的红包"], { tabWidth: 200 });
export const PacketFrame = tabbedDialog("RedPackage/PacketTabs", 2);
/**
 * Spread into packetSlot and passed whole to packetPlaces, so packet and place keep one size.
 */
const slot = [104, 130] as const;
export const RedPackageItem = packetSlot(...slot);
/**
 * This purse shows a packet and cashes out, where the other package shows gold bars and exchanges
 * them.
 */
export const PurseButton = purseButton("RedPackage/packet2", "提现");

/** Red packets with money, at a festival by night. The class fills their places. */
export const RedPackageView = component({
  size: [640, height],
  controllers: packetPages,
  children: {
    frame: part<typeof PacketFrame>("RedPackage/PacketFrame", [0, 0, 640, height], {
      inside: { title: { text: "红包" }, btnClose: { x: 496 } },
    }),
    feast: image("RedPackage/feast", [20, 80, 600, 662]),
    ...packetControls("RedPackage"),
    ...packetPlaces("RedPackage/RedPackageItem", slot, Array(10).fill([320, 480])),
  },
  show: packetShow,
});

export const RedTargetItem = targetRow();
/**
 * This dialog has no tabs, so the list may run down to 92 + 736 = 828, which leaves 32 under it.
 */
export const RPTargetView = component({
  size: [580, 860],
  tallAs: ["targetList"],
  children: {
    frame: dialogFrame([580, 860], "红包目标"),
    targetList: list([30, 92, 520, 736], { item: "RedPackage/RedTargetItem", gap: [0, 8], select: "none" }),
  },
});

export const RedTaskItem = packetRow();
export const RPTaskView = ownPacketsView("RedPackage/RedTaskItem");

export const RedMoneyItem = moneyCell();
export const RedConditionItem = conditionRow();
/**
 * The caption, the money cell and the condition row go in this order.
 */
export const RPMoneyView = moneyView("提现", "RedPackage/RedMoneyItem", "RedPackage/RedConditionItem");

export const RedLogItem = logRow();
export const RPLogView = logView("RedPackage/RedLogItem");

/**
 * The name ends at 320 and the count starts at 324, right-aligned to 500, so both sides keep a
 * margin of 20. Only the name shrinks when it is too long.
 */
export const RedInventItem = component({
  size: [520, 72],
  children: {
    card: image("common/card", [0, 0, 520, 72]),
    nameTxt: text([20, 6, 300, 56], { ...strong, size: "name", fit: "shrink" }),
    countTxt: text([324, 6, 176, 56], { ...label, align: "right" }),
  },
});
/**
 * The words for an empty list lie over the list itself and show when "empty" is "yes". Both are
 * named in tallAs, so they follow the height of the dialog together.
 */
export const RPInventView = component({
  size: [580, 720],
  tallAs: ["friendsList", "emptyTxt"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([580, 720], "好友的红包"),
    hint: text([30, 88, 520, 44], { ...label, text: "好友的红包会排在最前面", align: "center" }),
    friendsList: list([30, 140, 520, 548], { item: "RedPackage/RedInventItem", gap: [0, 8], select: "none" }),
    emptyTxt: text([30, 170, 520, 80], {
      ...label,
      text: "现在没有好友的红包\n多交些好友，机会更多",
      size: "name",
      align: "center",
    }),
  },
  show: { emptyTxt: { empty: ["yes"] } },
});
