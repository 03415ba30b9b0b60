/*
 * Lays out the dialogs around a round of the space copy: choosing the heroes, answering a
 * question, using a potion, collecting rewards, picking the next fighter and starting anew. Each
 * puts its content on a dialogFrame of its own size, so the size and the frame must change
 * together. The potion and battle dialogs share one hero row from explorers, with different
 * heights. In the question dialog isReward swaps the answers for the rewards, while the marks for
 * right and wrong are not bound to it. Six slots of 88 with five gaps of 10 and margins of 5 fill
 * the 588 of chooseList exactly.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import { campTabs } from "../common/heroCards.ts";
import type { SpaceHeroRender } from "./spaceCells.ts";
import { strong } from "../common/looks.ts";

/** The dialogs of the space copy. */

const hint = { size: "label", color: "#9fb4d6", align: "center", valign: "middle" } as const;

/** The player chooses the heroes for this round of the copy. */
export const SpaceCopyChooseView = component({
  size: [624, 980],
  children: {
    frame: dialogFrame([624, 980], "选择出战英雄"),
    hintTxt: text([22, 86, 580, 34], { ...hint, text: "最多6名，每轮只能选择一次" }),
    chooseList: list([18, 122, 588, 100], {
      item: "TrialView/SpaceSlot",
      flow: "row",
      gap: [10, 0],
      margin: [5, 6, 5, 6],
      scroll: "none",
      select: "single",
    }),
    powerName: text([24, 224, 90, 40], { ...strong, text: "总战力", size: "name", color: "#cfe0ff" }),
    powerTxt: text([112, 224, 300, 40], { ...strong, size: "heading", color: "#ffd36a" }),
    helpBtn: button("common/HelpButton", [540, 226, 60, 62]),
    raceList: campTabs([24, 272, 500, 66]),
    cardList: list([18, 350, 594, 518], {
      item: "TrialView/SpaceSelectItemRender",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [13, 13],
      margin: [8, 6, 8, 10],
      select: "multiple",
    }),
    quickBtn: button("common/BlueButton", [70, 880, 220, 72], { title: "一键上阵" }),
    battleBtn: button("common/GoldButton", [334, 880, 220, 72], { title: "进入幻境" }),
  },
});

/** The question that a beaten monster has left. After the answer, it shows the reward. */
export const SpaceCopyAnswerView = component({
  size: [580, 640],
  controllers: { isReward: ["question", "result"] },
  children: {
    frame: dialogFrame([580, 640], "幻境问答"),
    contTxt: text([40, 92, 500, 110], {
      bold: true,
      size: "heading",
      color: "#eaf1ff",
      align: "center",
      valign: "middle",
      fit: "height",
    }),
    answerList: list([40, 210, 500, 312], {
      item: "TrialView/SpaceCopyAnswerItem",
      gap: [0, 10],
      scroll: "none",
      select: "single",
    }),
    rightImg: image("TrialView/right", [230, 210, 120, 120], { pivot: [0.5, 0.5] }),
    wrongImg: image("TrialView/wrong", [230, 210, 120, 120], { pivot: [0.5, 0.5] }),
    rewardList: list([40, 366, 500, 124], {
      item: "common/ItemCell",
      flow: "row",
      gap: [16, 0],
      align: "center",
      select: "none",
      margin: [8, 8, 8, 8],
    }),
    yesBtn: button("common/GoldButton", [180, 540, 220, 72], { title: "确定" }),
  },
  show: { answerList: { isReward: ["question"] }, rewardList: { isReward: ["result"] } },
});

/** The heroes to choose from. */
const explorers = (height: number) =>
  list([8, 270, 608, height], {
    item: "TrialView/SpaceHeroRender",
    flow: "row",
    gap: [5, 0],
    margin: [6, 10, 6, 0],
    align: "center",
    scroll: "none",
  });

/** The player chooses a hero for a potion. */
export const SpaceUseView = component({
  size: [624, 550],
  children: {
    frame: dialogFrame([624, 550], "使用药剂"),
    item: part<typeof ItemCell>("common/ItemCell", [34, 92, 104, 104]),
    nameTxt: text([156, 88, 290, 38], { ...strong, size: "heading" }),
    descTxt: text([156, 126, 290, 56], { size: "label", color: "#cfe0ff", fit: "height" }),
    countTxt: text([156, 178, 290, 30], { ...strong, size: "label", color: "#9fb4d6" }),
    buyBtn: button("common/GreenButton", [462, 108, 132, 72], { title: "购买" }),
    tipsTxt: text([30, 226, 564, 40], { ...strong, size: "name", color: "#eaf1ff", align: "center" }),
    cardList: explorers(150),
    cancleBtn: button("common/BlueButton", [70, 442, 220, 72], { title: "取消" }),
    yesBtn: button("common/GoldButton", [334, 442, 220, 72], { title: "使用" }),
  },
});

/** The rewards for beaten monsters. */
export const SpaceRewardView = component({
  size: [600, 840],
  tallAs: ["rewardList"],
  children: {
    frame: dialogFrame([600, 840], "击败奖励", "GiftFrame"),
    rewardList: list([28, 96, 544, 710], {
      item: "TrialView/SpaceRewardItem",
      gap: [0, 8],
      select: "none",
    }),
  },
});

/** The player chooses the hero for the next fight. */
export const SpaceBattleView = component({
  size: [624, 560],
  children: {
    frame: dialogFrame([624, 560], "选择出战英雄"),
    myHero: part<typeof SpaceHeroRender>("TrialView/SpaceHeroRender", [264, 96, 96, 130]),
    cardList: explorers(160),
    nobody: part<typeof EmptyPage>("common/EmptyPage", [32, 120, 560, 300], {
      icon: "TrialView/noExplorer",
      title: "还没有选择英雄",
      visible: false,
      on: { way: "none" },
    }),
    battleBtn: button("common/GoldButton", [202, 454, 220, 72], { title: "确定" }),
  },
});

/**
 * Makes one centred line of the reset dialog; the line counts from 0. The margins of 60 on both
 * sides of a width of 440 add up to the 560 of the dialog. Lines are 40 high and 46 apart, so they
 * start at 216, 262 and 308, and the last one ends at 348, which is 48 above the button at 396. A
 * fourth line would end at 394 and still fit, but a fifth would start at 400 and lie over the
 * button. As a const it must stay above SpaceResetView, which calls it while the module loads.
 */
const bonus = (line: number) =>
  text([60, 216 + 46 * line, 440, 40], { ...strong, size: "name", align: "center", rich: true });

/** Explains where a new round begins and what makes the heroes stronger. */
export const SpaceResetView = component({
  size: [560, 500],
  children: {
    frame: dialogFrame([560, 500], "新的一轮"),
    tipsTxt: text([44, 92, 472, 130], {
      size: "name",
      color: "#dbe8ff",
      fit: "height",
      rich: true,
      lineSpacing: 8,
    }),
    attTxt0: bonus(0),
    attTxt1: bonus(1),
    attTxt2: bonus(2),
    yesBtn: button("common/GoldButton", [170, 396, 220, 72], { title: "确定" }),
  },
});
