/*
 * Lays out the dialogs around the boss fight: the tip, the player's record and the settings for
 * offline play. The tip is one component for four cases, and its `type` must be set to fit the
 * message. The texts for cheering occupy the same space as `tipsText`, so `show` never lets both
 * appear. Go by the coordinates of its buttons, not by their names: `leftBtn` stands on the right
 * at 290 and `rightBtn` on the left at 50. In the case "away", `rightBtn` is alone and moves to
 * (560 - 220) / 2 = 170, the middle.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { AmountBar } from "../common/costs.ts";
import { dialogFrame, EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { strong } from "../common/looks.ts";

/**
 * Spread first, so that a text can replace single settings: the score of a record changes the
 * colour, and its time changes the size.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;

/**
 * Asks whether to cheer the army on, and announces that a battle has begun or is over. "away" is for players who have
 * left the battle.
 */
export const CrossBossTipView = component({
  size: [560, 430],
  controllers: { type: ["cheer", "begun", "over", "away"] },
  children: {
    frame: dialogFrame([560, 430], "跨服首领"),
    tipsText: text([50, 100, 460, 170], { ...strong, size: "name", align: "center" }),
    leftBtn: button("common/GoldButton", [290, 310, 220, 72], { title: "前往" }),
    rightBtn: button("common/BlueButton", [50, 310, 220, 72], { title: "知道了" }),
    attrText: text([50, 96, 460, 50], { ...strong, size: "heading", align: "center", color: "#ffd36a" }),
    priceText2: text([50, 150, 460, 40], {
      ...label,
      text: "已鼓舞 {count=0}/{max=10} 次",
      variables: true,
      align: "center",
    }),
    priceText: text([50, 194, 460, 40], {
      ...label,
      text: "本次消耗 {count=0} 金条",
      variables: true,
      align: "center",
    }),
    autoBtn: button("common/CheckButton", [172, 244, 260, 50], { title: "本次不再提示" }),
    saveBtn: button("common/GoldButton", [160, 310, 240, 72], { title: "鼓舞" }),
  },
  show: {
    tipsText: { type: ["begun", "over", "away"] },
    leftBtn: { type: ["begun", "over"] },
    rightBtn: { type: ["begun", "over", "away"] },
    attrText: { type: ["cheer"] },
    priceText2: { type: ["cheer"] },
    priceText: { type: ["cheer"] },
    autoBtn: { type: ["cheer"] },
    saveBtn: { type: ["cheer"] },
  },
  pages: { type: { over: { leftBtn: { text: "离开" } }, away: { rightBtn: { x: 170 } } } },
});

/**
 * One fight in the list of `CrossBossRecordView`, which is just as wide, 520. The score ends at
 * 286, where the time begins, and the time ends at 376, 8 before the button, so a wider text needs
 * its neighbours moved. The face is 92 * 0.74, about 68, high, which leaves 14 above and below it.
 */
export const CrossBossRecordItem = component({
  size: [520, 96],
  children: {
    card: image("common/card", [0, 0, 520, 96]),
    face: part<typeof FacePanel>("common/FacePanel", [12, 14, 92, 92], { scale: 0.74 }),
    nameText: text([96, 10, 260, 36], { ...strong, size: "name", fit: "shrink" }),
    scoreText: text([96, 48, 190, 34], {
      ...label,
      text: "伤害：{value=0}",
      variables: true,
      color: "#ffd36a",
    }),
    timeText: text([286, 48, 90, 34], { ...label, size: "note" }),
    watchBtn: button("common/BlueButton", [384, 14, 122, 64], { title: "回放" }),
  },
});

/** The player's own fights against the boss. */
export const CrossBossRecordView = component({
  size: [584, 700],
  tallAs: ["list", "imgNoneMsg"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([584, 700], "我的战报"),
    list: list([32, 96, 520, 570], { item: "CrossBoss/CrossBossRecordItem", gap: [0, 8], select: "none" }),
    imgNoneMsg: part<typeof EmptyPage>("common/EmptyPage", [12, 96, 560, 320], {
      icon: "CrossBoss/noFights",
      title: "还没有出手，首领正在嘲笑你",
      on: { way: "none" },
    }),
  },
  show: { imgNoneMsg: { empty: ["yes"] } },
});

/** Settings for the time when the player is offline: whether his heroes fight, and what he pays for. */
export const CrossBossSettingView = component({
  size: [560, 574],
  children: {
    frame: dialogFrame([560, 574], "离线参战"),
    autoBtn: button("common/CheckButton", [50, 100, 460, 50], {
      title: "每逢首领日自动报名，离线时英雄替你出战",
    }),
    inspireTxt: text([50, 172, 460, 36], { ...label, text: "离线时鼓舞" }),
    inspireBar: part<typeof AmountBar>("common/AmountBar", [50, 212, 460, 64]),
    reviveTxt: text([50, 300, 460, 36], { ...label, text: "离线时复活" }),
    reviveBar: part<typeof AmountBar>("common/AmountBar", [50, 340, 460, 64]),
    hint: text([50, 416, 460, 34], {
      ...label,
      size: "note",
      align: "center",
      text: "每场首领战重新计次，金条不足则不鼓舞、不复活",
    }),
    saveBtn: button("common/GoldButton", [160, 470, 240, 72], { title: "保存" }),
  },
});
