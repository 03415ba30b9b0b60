import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { campTabs } from "../common/heroCards.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

export const ManagementTabs = tabStrip(["晋升", "解雇", "重生"], { tabWidth: 150 });
export const ManagementFrame = tabbedFrame("HeroManagement/ManagementTabs", 3, "promotion");

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** How many of the heroes that a star takes are there. */
export const CountBar = progressComponent({
  size: [104, 22],
  passive: true,
  controllers: { showFull: ["no", "yes"] },
  children: {
    track: image("common/barTrack", [0, 0, 104, 22]),
    bar: image("common/barBlue", [3, 3, 98, 16]),
    full: image("common/barGreen", [3, 3, 98, 16]),
    title: text([0, -1, 104, 22], {
      size: "note",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
  },
  show: { bar: { showFull: ["no"] }, full: { showFull: ["yes"] } },
});

/** A hero of the lists. To be composed it shows how far the player has come. */
export const ManagedHero = buttonComponent({
  size: [110, 132],
  controllers: {
    button: ["up", "selected"],
    ctype: ["own", "compose"],
    lock: ["free", "locked"],
    isFight: ["no", "yes"],
  },
  children: {
    frame: part("common/HeroCell", [3, 2, 104, 104]),
    locked: image("common/locked", [26, 20, 56, 60]),
    fight: image("common/flagGold", [2, 40, 58, 28]),
    fightTxt: text([2, 40, 58, 26], {
      text: "上阵",
      size: "note",
      bold: true,
      color: "#3a1c00",
      align: "center",
      valign: "middle",
    }),
    pgbNum: part<typeof CountBar>("HeroManagement/CountBar", [3, 108, 104, 22]),
    chosen: image("common/chosen", [-4, -5, 118, 118]),
  },
  show: {
    locked: { lock: ["locked"] },
    fight: { isFight: ["yes"] },
    fightTxt: { isFight: ["yes"] },
    pgbNum: { ctype: ["compose"] },
    chosen: { button: ["selected"] },
  },
});

const stageBox: Box = [0, 0, 640, 556];
const [, right] = row([18, 470, 604, 72], ["*", "*"], 16);
const half = (x: number, y: number, width = 190): Box => [x, y, width, 64];
const small = { inside: { title: { size: "name" } } } as const;
const gridBox: Box = [18, 640, 604, 316];

export const HeroManagementView = component({
  size: [640, 1136],
  controllers: {
    page: ["compose", "dismiss", "rebirth"],
    isNothing: ["no", "yes"],
    rebirthType: ["none", "common", "super"],
  },
  children: {
    frame: part<typeof ManagementFrame>("HeroManagement/ManagementFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "英雄管理" } },
    }),
    btnShop: button("common/BlueButton", [470, 1050, 152, 64], {
      title: "英雄商店",
      stick: "bottom",
      ...small,
    }),

    // The hero that is composed or begins anew
    bgLoader: loader(stageBox, { sizing: "fill", valign: "top", stick: "height" }),
    loaderBG: loader([20, 326, 340, 104]),
    graphHero: holder([190, 372, 0, 0], { scale: 1.15 }),
    heroInfoGroup: group(),
    imgCamp: loader([18, 18, 60, 60], { group: "heroInfoGroup" }),
    labelName: text([88, 16, 200, 36], { size: "button", group: "heroInfoGroup", ...strong }),
    imgStar: loader([88, 52, 150, 32], { sizing: "none", valign: "middle", group: "heroInfoGroup" }),
    iconJob: loader([18, 84, 44, 44], { group: "heroInfoGroup" }),
    tipBtn: button("common/HelpButton", [302, 66, 60, 62], { scale: 0.8, group: "heroInfoGroup" }),
    listCostCard: list([18, 402, 604, 146], {
      item: "common/MaterialCell",
      flow: "row",
      gap: [10, 0],
      margin: [10, 6, 4, 0],
      scroll: "none",
      select: "none",
    }),
    btnUpgrade: button("common/GoldButton", [420, 318, 200, 74], { title: "晋升" }),
    composeTxt: text([380, 130, 240, 170], {
      text: "集齐所需英雄，让他更进一星！",
      size: "name",
      color: "#cfe0ff",
      align: "center",
      lineSpacing: 6,
      ...strong,
    }),

    // Dismissals
    firedPanel: image("common/panel", [18, 88, 604, 452]),
    rebirthGraph: holder([320, 282, 0, 0]),
    labelFired: text([120, 106, 400, 40], {
      text: "已选择 {cur=0}/{max=15}",
      variables: true,
      size: "heading",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    autoFireBtn: button("common/CheckButton", [40, 392, 380, 50], { title: "招募时自动解雇低星英雄" }),
    btnAllPut: button("common/BlueButton", half(36, 460, 170), { title: "一键放入", ...small }),
    btnAllPop: button("common/BlueButton", [434, 386, 170, 62], { title: "全部取出", ...small }),
    btnFired: button("common/GoldButton", [222, 454, 196, 74], { title: "解雇" }),
    btnAutoFired: button("common/BlueButton", half(434, 460, 170), { title: "一键解雇", ...small }),

    // New beginnings
    myCampIcon: loader([18, 18, 60, 60]),
    myNameTxt: text([88, 16, 200, 36], { size: "button", ...strong }),
    myListConfigStar: list([88, 54, 200, 28], {
      item: "common/StarCell",
      flow: "row",
      gap: [-4, 0],
      scroll: "none",
      select: "none",
    }),
    myTipsBtn: button("common/HelpButton", [302, 66, 60, 62], { scale: 0.8 }),
    rewardPanel: image("common/panel", [366, 134, 256, 244]),
    rewardTxt: text([376, 138, 236, 34], {
      text: "返还材料",
      size: "label",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    rebirthPreList: list([372, 172, 244, 200], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 2,
      gap: [12, 12],
      margin: [12, 8, 8, 8],
      select: "none",
    }),
    noRewardImg: text([376, 230, 236, 60], {
      text: "选一位英雄看看",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    rebirthTypeBtn: button("common/CheckButton", [372, 386, 180, 50], { title: "超级重生" }),
    btnRebirthTip: button("common/HelpButton", [564, 385, 60, 62], { scale: 0.85 }),
    rebirthCostIcon: loader([118, 474, 44, 44]),
    rebirthCostTxt: text([168, 474, 120, 44], { size: "button", ...strong }),
    btnRebirth: button("common/GoldButton", right!, { title: "重生" }),
    btnSuperRebirth: button("common/GoldButton", right!, { title: "超级重生" }),

    // The heroes
    btnHelp: button("common/HelpButton", [562, 66, 60, 62]),
    labelNums: text([18, 566, 100, 66], { size: "label", color: "#9fb4d6", ...strong }),
    listRace: campTabs([126, 566, 496, 70]),
    hollow: image("common/hollow", gridBox, { stick: "height" }),
    listCard: list(gridBox, {
      item: "HeroManagement/ManagedHero",
      flow: "grid",
      columns: 5,
      gap: [8, 8],
      margin: [11, 12, 8, 10],
      stick: "height",
    }),
    nothing: text([60, 760, 520, 50], {
      text: "这里还没有英雄",
      size: "heading",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),
  },
  show: {
    nothing: { isNothing: ["yes"] },
    ...only("compose", ["heroInfoGroup", "listCostCard", "btnUpgrade", "composeTxt"]),
    ...only("dismiss", [
      ...["firedPanel", "rebirthGraph", "labelFired", "autoFireBtn", "btnAllPut", "btnAllPop"],
      ...["btnFired", "btnAutoFired"],
    ]),
    ...only("rebirth", [
      ...["myCampIcon", "myNameTxt", "myListConfigStar", "myTipsBtn", "rewardPanel", "rewardTxt"],
      ...["rebirthPreList", "noRewardImg", "rebirthTypeBtn", "btnRebirthTip"],
      ...["rebirthCostIcon", "rebirthCostTxt"],
    ]),
    btnRebirth: { page: ["rebirth"], rebirthType: ["none", "common"] },
    btnSuperRebirth: { page: ["rebirth"], rebirthType: ["super"] },
    bgLoader: { page: ["compose", "rebirth"] },
    loaderBG: { page: ["compose", "rebirth"] },
    graphHero: { page: ["compose", "rebirth"] },
  },
});

function only<Name extends string>(page: "compose" | "dismiss" | "rebirth", names: readonly Name[]) {
  return Object.fromEntries(names.map((name) => [name, { page: [page] }])) as Record<
    Name,
    { page: [typeof page] }
  >;
}
