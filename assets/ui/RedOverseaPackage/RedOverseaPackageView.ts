/*
 * Assembles the gold bar packets: the wall, the targets, the player's own packets, the exchange
 * and the log. Nearly all the shapes come from the factories of the RedPackage folder. This code
 * supplies the paths, captions, sizes and places, and exports each row under the name that its
 * list uses.
 */
import { component, list, part } from "#kit/layout/layout.ts";
import { tabbedDialog, tabbedFrame, tabStrip } from "../common/tabs.ts";
import {
  conditionRow,
  logRow,
  logView,
  moneyCell,
  moneyView,
  ownPacketsView,
  packetRow,
  targetRow,
} from "../RedPackage/dialogs.ts";
import {
  packetControls,
  packetPages,
  packetPlaces,
  packetShow,
  packetSlot,
  purseButton,
} from "../RedPackage/packets.ts";

export const PacketTabs = tabStrip(["抢悬赏", "我的悬赏"], { tabWidth: 200 });
export const PacketFrame = tabbedFrame("RedOverseaPackage/PacketTabs", 2, "treasure");
/**
 * The packet component and its places both take their size from here, so they cannot differ.
 */
const slot = [120, 164] as const;
export const RedOverseaPackageItem = packetSlot(...slot);
export const PurseButton = purseButton("RedOverseaPackage/bars", "兑换");

/**
 * Eight places, mirrored left and right around x 320 (118 + 522 = 640) and up and down around y
 * 482 (318 + 646 = 964). Moving one means moving its mirror image too.
 */
const places = [
  [118, 340],
  [320, 318],
  [522, 340],
  [212, 482],
  [428, 482],
  [118, 624],
  [320, 646],
  [522, 624],
] as const;

/** Red packets with gold bars. They hang on the wall where rewards are announced. */
export const RedOverseaPackageView = component({
  size: [640, 1136],
  controllers: packetPages,
  children: {
    frame: part<typeof PacketFrame>("RedOverseaPackage/PacketFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "悬赏红包" }, "place/picture": { icon: "ui_di_hongbao_hwb_png" } },
    }),
    ...packetControls("RedOverseaPackage"),
    ...packetPlaces("RedOverseaPackage/RedOverseaPackageItem", slot, places),
  },
  show: packetShow,
});

export const TargetTabs = tabStrip(["充值", "等级", "战力"], { width: 526, tabWidth: 150 });
/**
 * The count has to match the three captions of TargetTabs and the three pages of ROPTargetView.
 */
export const TargetFrame = tabbedDialog("RedOverseaPackage/TargetTabs", 3);
export const RedOPTargetItem = targetRow();
/**
 * The list ends at 92 + 690 = 782 and leaves 118 free under it in this tabbed dialog.
 */
export const ROPTargetView = component({
  size: [580, 900],
  tallAs: ["targetList"],
  controllers: { page: ["recharge", "level", "power"] },
  children: {
    frame: part<typeof TargetFrame>("RedOverseaPackage/TargetFrame", [0, 0, 580, 900], {
      inside: { title: { text: "悬赏目标" } },
    }),
    targetList: list([30, 92, 520, 690], {
      item: "RedOverseaPackage/RedOPTargetItem",
      gap: [0, 8],
      select: "none",
    }),
  },
});

export const RedOPTaskItem = packetRow();
export const ROPTaskView = ownPacketsView("RedOverseaPackage/RedOPTaskItem");

export const RedOPMoneyItem = moneyCell();
export const RedOPConditionItem = conditionRow();
/**
 * The first path is the money cell and the second the condition row. Both are plain strings, so
 * swapping them would not be a type error.
 */
export const ROPMoneyView = moneyView(
  "兑换",
  "RedOverseaPackage/RedOPMoneyItem",
  "RedOverseaPackage/RedOPConditionItem",
);

export const RedOPLogItem = logRow();
export const ROPLogView = logView("RedOverseaPackage/RedOPLogItem");
