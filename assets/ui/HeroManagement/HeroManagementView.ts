/*
 * Lays out the window in which the player promotes, dismisses or resets heroes, together with its
 * tabs, progress bar and list cells. One component holds the controls of all three pages, and the
 * `page` controller decides which of them show. Controls of different pages therefore often share
 * the same box, and the boxes are constants so that they stay aligned. The frame, the shop button
 * and the list of heroes in the lower half have no `show` rule and stay on every page.
 * `rebirthType` divides the reset page further, while `isNothing` works independently of the page.
 */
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
import { stars } from "../common/cells.ts";
import { campTabs } from "../common/heroCards.ts";
import { cornerHelp, headTop } from "../common/frames.ts";
import { inLineup } from "../common/looks.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

/**
 * The three labels stand in the same order as the values of the `page` controller: compose,
 * dismiss, rebirth. Reorder both together.
 */
export const ManagementTabs = tabStrip(["晋升", "解雇", "重生"], { tabWidth: 150 });
/**
 * The first argument names the tab strip above by its path, and the 3 equals its number of labels.
 * A fourth tab needs both changed.
 */
export const ManagementFrame = tabbedFrame("HeroManagement/ManagementTabs", 3, "promotion");

/**
 * `as const` keeps "middle" a literal type instead of a plain string. The texts below spread this
 * object last, so its three values win over the same keys written before it.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** How many of the heroes that a star needs the player has. */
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

/** A hero in the lists. Heroes that can be composed show the player's progress. */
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
    fightTxt: text([2, 40, 58, 26], inLineup),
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

/** A hero that the player has chosen for dismissal. */
export const ChosenHero = buttonComponent({
  size: [92, 92],
  children: { frame: part("common/HeroCell", [0, 0, 104, 104], { scale: 92 / 104 }) },
});

// On the left, the stage shows a hero from head to foot. On the right are the goods that he costs or returns, and the
// button.
const stageBox: Box = [0, 0, 640, 556];
/**
 * The panel for costs and returns, which ends at 92 + 362 = 454. Its contents take their x from
 * `side[0]` and move sideways with it, but their y values are plain numbers that must be changed
 * by hand.
 */
const side: Box = [362, 92, 260, 362];
/**
 * The place of the main button below the side panel: 10 units under its end at 454. The buttons
 * for promotion, reset and super reset all use it, and the `show` rules let just one of them
 * appear at a time. Its x repeats that of `side`, so move both.
 */
const action: Box = [362, 464, 260, 76];
/**
 * Sets a smaller title inside a button, for the secondary buttons. It is spread into their
 * options, so a button that needs another `inside` setting must merge the two.
 */
const small = { inside: { title: { size: "name" } } } as const;
/**
 * Divides the row under the chosen heroes into three buttons with gaps of 14. The outer ones take
 * 178 each, which leaves 604 - 2 * 178 - 2 * 14 = 220 for the dismiss button in the middle. The
 * order of the names must follow the order of the widths.
 */
const [allPut, fire, autoFire] = row([18, 462, 604, 76], [178, "*", 178], 14);
/**
 * Makes a box 12 lower in height but keeps its middle. A box at y 462 with height 76 becomes y 468
 * with height 64, and both are centered on 500. So the side buttons line up with the taller middle
 * one.
 */
const lower = ([x, y, width, height]: Box): Box => [x, y + 6, width, height - 12];
/**
 * Shared by the hollow plate and the list on it, which both stretch in height and so stay
 * congruent. The width is used up exactly: five cells of 110, four gaps of 8 and side margins of
 * 12 and 10 make 604. A wider cell or gap needs fewer columns.
 */
const gridBox: Box = [18, 640, 604, 316];

/**
 * Shared by the names on the promotion page and the reset page, so the name keeps its place when
 * the tab changes.
 */
const nameBox: Box = [88, 32, 270, 32];
/**
 * Shared by the info buttons of two pages. On the reset page the button appears only while
 * `rebirthType` is "common" or "super".
 */
const tipsBox: Box = [106, 472, 148, 60];
/**
 * Builds a heading at the top of the side panel. The promotion page and the reset page each have
 * their own, in the same place, and only the words differ.
 */
const sideTitle = (words: string) =>
  text([side[0] + 10, 96, 240, 34], {
    text: words,
    size: "label",
    color: "#9fb4d6",
    align: "center",
    ...strong,
  });

/**
 * Both conditions must hold where a rule names two controllers. With `page` "rebirth" and
 * `rebirthType` "super", `btnSuperRebirth` and `myTipsBtn` show, while `btnRebirth` and `nobody`
 * are hidden; on "dismiss" all four are hidden. Members of `heroInfoGroup` need no rules of their
 * own, because the rule for the group covers them. `chosenList` does not scroll: 5 cells of 92
 * with gaps of 18 fill its width of 532, and 3 rows with gaps of 8 fill its height of 292. That is
 * room for 15 heroes, the same number as `max` in `labelFired`.
 */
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
    btnShop: button("common/SteelButton", [470, 1050, 152, 64], {
      title: "英雄商店",
      stick: "bottom",
      ...small,
    }),

    // The hero that the player composes or resets
    bgLoader: loader(stageBox, { sizing: "fill", valign: "top" }),
    loaderBG: loader([10, 368, 340, 104], { url: "ui_di_hero_pan_006_png" }),
    graphHero: holder([180, 418, 0, 0]),
    sidePanel: image("common/panel", side),
    heroInfoGroup: group(),
    imgCamp: loader([18, headTop, 60, 60], { group: "heroInfoGroup" }),
    labelName: text(nameBox, { size: "button", group: "heroInfoGroup", ...strong }),
    imgStar: loader([88, 64, 150, 32], {
      sizing: "none",
      align: "left",
      valign: "middle",
      group: "heroInfoGroup",
    }),
    iconJob: loader([26, 94, 44, 44], { group: "heroInfoGroup" }),
    tipBtn: button("common/SteelButton", tipsBox, { title: "英雄信息", group: "heroInfoGroup", ...small }),
    composeTxt: sideTitle("集齐英雄，更进一星"),
    listCostCard: list([side[0] + 8, 128, 244, 322], {
      item: "common/MaterialCell",
      flow: "grid",
      columns: 2,
      gap: [14, 12],
      margin: [7, 10, 4, 4],
      select: "none",
    }),
    btnUpgrade: button("common/GoldButton", action, { title: "晋升" }),

    // Dismissal
    firedPanel: image("common/panel", [18, 94, 604, 306]),
    rebirthGraph: holder([320, 236, 0, 0], { alpha: 0.35 }),
    labelFired: text([24, 32, 380, 50], {
      text: "已选择 {cur=0}/{max=15}",
      variables: true,
      size: "heading",
      ...strong,
    }),
    chosenList: list([54, 101, 532, 292], {
      item: "HeroManagement/ChosenHero",
      flow: "grid",
      columns: 5,
      gap: [18, 8],
      scroll: "none",
      select: "none",
    }),
    btnAllPop: button("common/SteelButton", [410, headTop + 1, 142, 60], { title: "全部取出", ...small }),
    autoFireBtn: button("common/CheckButton", [26, 406, 380, 50], { title: "招募时自动解雇低星英雄" }),
    btnAllPut: button("common/BlueButton", lower(allPut!), { title: "一键放入", ...small }),
    btnFired: button("common/GoldButton", fire!, { title: "解雇" }),
    btnAutoFired: button("common/SteelButton", lower(autoFire!), { title: "一键解雇", ...small }),

    // Reset
    myCampIcon: loader([18, headTop, 60, 60]),
    myNameTxt: text(nameBox, { size: "button", ...strong }),
    myListConfigStar: stars([88, 66, 200, 28], -4),
    nobody: image("HeroManagement/nobody", [90, 206, 180, 180]),
    myTipsBtn: button("common/SteelButton", tipsBox, { title: "英雄信息", ...small }),
    rewardTxt: sideTitle("返还材料"),
    rebirthPreList: list([side[0] + 8, 128, 244, 204], {
      item: "common/MiddleCell",
      flow: "grid",
      columns: 2,
      gap: [22, 12],
      margin: [29, 8, 29, 8],
      select: "none",
    }),
    noRewardImg: text([side[0] + 10, 190, 240, 60], {
      text: "选一位英雄看看",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    rebirthTypeBtn: button("common/CheckButton", [side[0] + 14, 332, 174, 50], { title: "超级重生" }),
    btnRebirthTip: button("common/HelpButton", [side[0] + 198, 333, 60, 62], { scale: 0.8 }),
    rebirthCostIcon: loader([side[0] + 66, 394, 44, 44]),
    rebirthCostTxt: text([side[0] + 116, 394, 130, 44], { size: "heading", ...strong }),
    btnRebirth: button("common/GoldButton", action, { title: "重生" }),
    btnSuperRebirth: button("common/GoldButton", action, { title: "超级重生" }),

    // The list of heroes
    btnHelp: cornerHelp(),
    listRace: campTabs([18, 566, 496, 70]),
    labelNums: text([500, 566, 118, 66], { size: "label", color: "#9fb4d6", align: "right", ...strong }),
    hollow: image("common/hollow", gridBox, { stick: "height" }),
    listCard: list(gridBox, {
      item: "HeroManagement/ManagedHero",
      free: "common/freeCell",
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
      "firedPanel",
      "rebirthGraph",
      "labelFired",
      "chosenList",
      "autoFireBtn",
      "btnAllPut",
      "btnAllPop",
      "btnFired",
      "btnAutoFired",
    ]),
    ...only("rebirth", [
      "myCampIcon",
      "myNameTxt",
      "myListConfigStar",
      "rewardTxt",
      "rebirthPreList",
      "noRewardImg",
      "rebirthTypeBtn",
      "btnRebirthTip",
      "rebirthCostIcon",
      "rebirthCostTxt",
    ]),
    nobody: { page: ["rebirth"], rebirthType: ["none"] },
    myTipsBtn: { page: ["rebirth"], rebirthType: ["common", "super"] },
    btnRebirth: { page: ["rebirth"], rebirthType: ["none", "common"] },
    btnSuperRebirth: { page: ["rebirth"], rebirthType: ["super"] },
    bgLoader: { page: ["compose", "rebirth"] },
    loaderBG: { page: ["compose", "rebirth"] },
    graphHero: { page: ["compose", "rebirth"] },
    sidePanel: { page: ["compose", "rebirth"] },
  },
});

/**
 * Gives each name the same rule, to show on one page, so that the result can be spread into
 * `show`. For example, `only("compose", ["btnUpgrade"])` returns `{ btnUpgrade: { page:
 * ["compose"] } }`. The cast restores the exact names, which `Object.fromEntries` widens to plain
 * strings. It must remain a function declaration: the view above calls it while the module loads,
 * and a `const` down here would not be initialized yet. In a spread, a later rule for the same
 * name replaces the earlier one.
 */
function only<Name extends string>(page: "compose" | "dismiss" | "rebirth", names: readonly Name[]) {
  return Object.fromEntries(names.map((name) => [name, { page: [page] }])) as Record<
    Name,
    { page: [typeof page] }
  >;
}
