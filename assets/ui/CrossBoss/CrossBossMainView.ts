/*
 * Lays out the boss fight as one view with two pages on top of each other, of which `open` shows
 * one. The announcement of a starting battle depends on `match` alone, so it can cover either
 * page. On the battle page, `rank` folds the ranking down to its heading, and `state` swaps the
 * button that attacks for the one that revives, together with its waiting time. Both buttons are
 * centred on x 464. The unfolded list is 160 high and has room for five rows: 5 * 30 + 4 * 2 =
 * 158.
 */
import {
  button,
  buttonComponent,
  component,
  digits,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { strong } from "../common/looks.ts";

/**
 * Spread this before a text's own settings, because later keys win. The countdown, for example,
 * replaces the size with 110 and adds its own colour, but keeps the dark outline.
 */
const outlined = { ...strong, outline: "#0b1220" } as const;
/**
 * The base for small texts, and also to be spread first. In the ranking, `giftText` replaces both
 * its size and its colour, while `scoreText` replaces only the colour. The four texts of a ranking
 * row share its width of 264 without overlapping: they start at 4, 40, 132 and 214, and the last
 * one ends at 262.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * For children that belong to the lower edge. The pages are stretched to the height of the view,
 * so on a screen higher than 1030 these children move down with the edge and keep their distances
 * to each other. A new child in the lower part needs this too, or it will be left behind.
 */
const low = { stick: "bottom" } as const;

/** The damage of a hit. It pops up over the attacker. */
export const BulleText = component({
  size: [0, 0],
  passive: true,
  children: {
    num: digits([-200, -30, 400, 60], { font: "BattleFont1", align: "center", pivot: [0.5, 0.5] }),
  },
});

/** A player in the ranking by damage, with his chance to win the great reward. */
export const CrossRankTextItem = component({
  size: [264, 30],
  passive: true,
  children: {
    rankText: text([4, 0, 32, 30], { ...label, align: "center", fit: "shrink" }),
    nameText: text([40, 0, 92, 30], { ...label, fit: "shrink" }),
    scoreText: text([132, 0, 80, 30], { ...label, align: "right", color: "#ffd36a", fit: "shrink" }),
    giftText: text([214, 0, 48, 30], { ...label, size: "note", align: "right", color: "#9fe6ff" }),
  },
});

/** A skill of the commander: its picture, its name, and the time until it is ready again. */
export const CommandButton = buttonComponent({
  size: [84, 104],
  children: {
    plate: image("common/sign", [8, 0, 68, 70]),
    icon: loader([18, 10, 48, 48]),
    timeText: text([4, 18, 76, 32], { ...outlined, size: "name", align: "center" }),
    title: text([-4, 70, 92, 30], { ...outlined, size: "label", align: "center" }),
  },
});

/** Announces the great reward of a round. */
export const CrossBossBigRewardItem = component({
  size: [260, 260],
  passive: true,
  children: {
    bgMc: holder([130, 130, 0, 0]),
    plate: image("common/panelGold", [0, 0, 260, 250]),
    titleText: text([10, 16, 240, 40], {
      ...outlined,
      text: "本轮大奖",
      size: "heading",
      align: "center",
      color: "#ffd36a",
    }),
    item: part<typeof ItemCell>("common/ItemCell", [78, 70, 104, 104]),
    roundLabel: text([66, 190, 60, 40], { ...strong, text: "第", size: "name", align: "right" }),
    roundText: text([126, 190, 20, 40], { ...strong, size: "name", align: "center", color: "#ffd36a" }),
    roundLabel2: text([146, 190, 60, 40], { ...strong, text: "轮", size: "name" }),
  },
});

/** The page before the battle: the starting time, the rewards, and the registration. */
export const BossLobby = component({
  size: [640, 1030],
  passive: true,
  children: {
    notice: image("common/panel", [60, 90, 520, 96]),
    SignUpTimeText: text([80, 96, 480, 80], { ...strong, size: "name", align: "center" }),
    board: image("common/panel", [18, 730, 604, 216], low),
    poolTxt: text([40, 738, 200, 28], { ...low, ...label, text: "奖池预览" }),
    rewardList: list([40, 768, 310, 90], {
      ...low,
      item: "common/MiddleCell",
      flow: "row",
      gap: [12, 0],
      scroll: "none",
      select: "none",
    }),
    helpBtn: button("common/HelpButton", [366, 774, 60, 62], low),
    btnLeft: button("common/SteelButton", [440, 772, 160, 66], { ...low, title: "规则" }),
    btnRight: button("common/BlueButton", [40, 864, 200, 72], { ...low, title: "离线参战" }),
    btnBattle: button("common/GoldButton", [256, 864, 344, 72], low),
  },
});

/**
 * The three skills stand at x 16, 110 and 204, which leaves 10 between buttons that are 84 wide.
 * The last one ends at 288, before the button for the attack at 306. At y 906 with a height of
 * 104, they end 20 above the lower edge.
 */
const command = (x: number) => part<typeof CommandButton>("CrossBoss/CommandButton", [x, 906, 84, 104], low);
/**
 * `sign` is only the last part of a picture's name: "chat" becomes `CrossBoss/chat`, so a picture
 * of that name must exist in this group. The callers choose y with a step of 96, which leaves 6
 * between icons that are 90 high.
 */
const corner = (y: number, title: string, sign: string) =>
  button("Home/HomeIcon", [552, y, 78, 90], { title, icon: `CrossBoss/${sign}` });

/** The page of the battle. After each attack, the player lies on the ground for a while. */
export const BossBattle = component({
  size: [640, 1030],
  passive: true,
  controllers: { rank: ["shown", "folded"], state: ["ready", "down"] },
  children: {
    head: image("common/pill", [140, 84, 360, 46]),
    poolSign: image("CrossBoss/pool", [156, 90, 34, 34]),
    rewardText: text([196, 84, 120, 44], {
      ...outlined,
      text: "{count=0}",
      variables: true,
      size: "name",
      color: "#ffd36a",
    }),
    TimeText: text([310, 84, 174, 44], { ...strong, size: "label", align: "right" }),
    board: image("common/panel", [10, 146, 284, 258]),
    boardFolded: image("common/panel", [10, 146, 284, 52]),
    selectLoader: loader([10, 146, 284, 52]),
    boardTxt: text([26, 152, 180, 36], { ...label, text: "伤害排行" }),
    selectBtn: button("common/UnfoldButton", [248, 152, 60, 62], { scale: 0.58 }),
    rankList: list([20, 194, 264, 160], {
      item: "CrossBoss/CrossRankTextItem",
      gap: [0, 2],
      select: "none",
    }),
    line: image("common/barSteel", [20, 360, 264, 3]),
    myRankItem: part<typeof CrossRankTextItem>("CrossBoss/CrossRankTextItem", [20, 366, 264, 30]),
    giftTxt: text([508, 140, 124, 28], { ...outlined, text: "本轮大奖", size: "note", align: "center" }),
    giftLight: image("common/glow", [480, 132, 180, 180]),
    giftIcon: part<typeof ItemCell>("common/ItemCell", [518, 170, 104, 104]),
    giftNameTxt: text([498, 274, 144, 28], { ...outlined, size: "note", align: "center", fit: "shrink" }),
    chatBtn: corner(312, "聊天", "chat"),
    reportBtn: corner(408, "战报", "log"),
    helpBtn: button("common/HelpButton", [562, 508, 60, 62]),
    attrPlate: image("common/pill", [16, 862, 200, 38], low),
    guwuAttrText: text([22, 862, 188, 36], {
      ...low,
      ...strong,
      size: "label",
      align: "center",
      color: "#ffd36a",
    }),
    guwuBtn: command(16),
    skill1Btn: command(110),
    skill2Btn: command(204),
    reLiveTimeText: text([306, 886, 316, 34], { ...low, ...outlined, size: "label", align: "center" }),
    reliveBtn: button("common/PaidDeedButton", [355, 926, 218, 72], {
      ...low,
      inside: { name: { text: "复活" } },
    }),
    btnBattle: button("common/GoldButton", [306, 926, 316, 72], { ...low, title: "挑战首领" }),
  },
  show: {
    board: { rank: ["shown"] },
    boardFolded: { rank: ["folded"] },
    rankList: { rank: ["shown"] },
    line: { rank: ["shown"] },
    myRankItem: { rank: ["shown"] },
    reLiveTimeText: { state: ["down"] },
    reliveBtn: { state: ["down"] },
    btnBattle: { state: ["ready"] },
  },
});

/**
 * Stretches a child with the view in both directions. The two pages need it so that their own
 * children with `low` reach the real lower edge, and the shade needs it to cover everything. The
 * shade comes after the pages and before the texts of the countdown, so it darkens the pages but
 * not those texts. `labelSumHurt` and `bigReward` are not listed in `show`; they start hidden
 * through `visible`, whatever page is open.
 */
const page = { stick: ["width", "height"] } as const;

/** The boss that the players of all servers fight: the page before the battle, and the battle. */
export const CrossBossMainView = component({
  size: [640, 1030],
  passive: true,
  controllers: { open: ["lobby", "battle"], match: ["no", "yes"] },
  children: {
    scene: holder([0, 0, 0, 0], { touchable: false }),
    lobby: part<typeof BossLobby>("CrossBoss/BossLobby", [0, 0, 640, 1030], page),
    battle: part<typeof BossBattle>("CrossBoss/BossBattle", [0, 0, 640, 1030], page),
    labelSumHurt: text([120, 540, 400, 90], {
      ...outlined,
      size: 60,
      align: "center",
      color: "#ffd36a",
      visible: false,
    }),
    bigReward: part<typeof CrossBossBigRewardItem>("CrossBoss/CrossBossBigRewardItem", [191, 312, 260, 260], {
      visible: false,
    }),
    matchShade: image("CrossBoss/dark", [0, 0, 640, 1030], page),
    matchTxt: text([120, 400, 400, 50], {
      ...outlined,
      text: "战斗即将开始",
      size: "title",
      align: "center",
    }),
    matchTimeText: text([220, 460, 200, 150], { ...outlined, size: 110, align: "center", color: "#ffd36a" }),
  },
  show: {
    lobby: { open: ["lobby"] },
    battle: { open: ["battle"] },
    matchShade: { match: ["yes"] },
    matchTxt: { match: ["yes"] },
    matchTimeText: { match: ["yes"] },
  },
});
