/*
 * Builds three reward dialogs from one function, and a fourth for a red packet. In the three, the
 * action button and `btnGet` share one box, and the `type` controller shows the first on `ahead`
 * and the second on `done`. The action button is stored under the name passed in, so `show` uses
 * the same name as its key.
 */
import { button, component, image, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The allowed names for the action button. A computed key would lose its exact name in the type,
 * so `task` casts to a `Record` over `Name`, and each view keeps its own button name.
 */
type Action = "btnSub" | "btnCollect" | "btnSign";

/**
 * A reward for something that the player does in the app around the game. The button first leads to that and then
 * gives the reward.
 */
const task = <Name extends Action>(action: Name, title: string, sign: string, words: string, deed: string) =>
  component({
    size: [560, 620],
    controllers: { type: ["ahead", "done"] },
    children: {
      frame: dialogFrame([560, 620], title, "GiftFrame"),
      light: image("ActivityQQ/light", [150, 104, 260, 180]),
      sign: image(`ActivityQQ/${sign}`, [216, 130, 128, 128]),
      hint: text([40, 286, 480, 72], { size: "label", align: "center", valign: "middle", text: words }),
      listReward: list([50, 370, 460, 108], {
        item: "common/ItemCell",
        flow: "row",
        gap: [28, 0],
        align: "center",
        scroll: "none",
        select: "none",
      }),
      ...({ [action]: button("common/GreenButton", [160, 506, 240, 76], { title: deed }) } as Record<
        Name,
        ReturnType<typeof button>
      >),
      btnGet: button("common/GoldButton", [160, 506, 240, 76], { title: "领取奖励" }),
    },
    show: { [action]: { type: ["ahead"] }, btnGet: { type: ["done"] } },
  });

/**
 * `bell` has to be a key in pictures.ts, since `task` turns it into `ActivityQQ/bell`.
 */
export const ActivityQQSubView = task(
  "btnSub",
  "订阅有礼",
  "bell",
  "订阅游戏消息，活动开始第一时间知道",
  "立即订阅",
);
export const ActivityQQCollectView = task(
  "btnCollect",
  "收藏有礼",
  "star",
  "把游戏添加到桌面，一点就回到主城",
  "添加到桌面",
);
export const ActivityQQSignView = task(
  "btnSign",
  "彩签福利",
  "ticket",
  "把游戏添加到最近使用的彩签，随时回来",
  "添加彩签",
);

/** The money in a red packet from the platform. */
export const RedPackageTipView = component({
  size: [480, 420],
  children: {
    frame: dialogFrame([480, 420], "现金红包", "GiftFrame"),
    light: image("ActivityQQ/light", [110, 110, 260, 180]),
    hint: text([40, 100, 400, 40], {
      size: "label",
      align: "center",
      valign: "middle",
      text: "恭喜获得红包",
    }),
    labRMB: text([60, 160, 260, 90], {
      size: 64,
      bold: true,
      align: "right",
      valign: "middle",
      color: "#ffd36a",
      fit: "shrink",
    }),
    unit: text([332, 186, 60, 60], { size: "heading", valign: "middle", text: "元", color: "#ffd36a" }),
    note: text([40, 300, 400, 60], { size: "label", align: "center", text: "红包会发放到你的平台账户" }),
  },
});
