/*
 * Lays out four dialogs about rewards and income, which share one frame and, apart from the stage
 * rewards, one grid of items. `SpeedExplorationView` has the most states: a child named under
 * several controllers needs all of them to match. `btnQuick`, `usedUp` and `btnSkip` have the same
 * box, and their conditions exclude each other: idle with fights left, idle with none left, and
 * exploring. A new status needs a rule for that place as well. The price and the word for a free
 * fight share their line in the same way, and so do the two texts about the pack.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Adds centring to the common look. It is spread first, so each text can still add its size and
 * colour. The two texts about the pack use `strong` directly, because they begin at the left
 * beside the buy button.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * The height must equal the one in the `size` of the dialog, for example 860 in both places of
 * `ExplorationBossAwardView`; otherwise the frame ends above or below the dialog's edge. The width
 * is 584 for all four. Their contents start at y 84 or lower, which leaves the top to the title,
 * and the widest are 520 wide with 32 free on both sides.
 */
const frame = (height: number, title: string) => dialogFrame([584, height], title);
/** The rows have five items each. Part of a third row is visible, so that the player notices that he can scroll. */
const items = { item: "common/MiddleCell", flow: "grid", gap: [14, 14], select: "none" } as const;

/** The rewards for cleared stages. */
export const ExplorationBossAwardView = component({
  size: [584, 860],
  tallAs: ["listItem"],
  children: {
    frame: frame(860, "通关奖励"),
    loaderAd: loader([32, 86, 520, 96], { sizing: "stretch" }),
    listItem: list([32, 192, 520, 636], {
      item: "ExplorationView/StageAwardRow",
      gap: [0, 8],
      select: "none",
    }),
  },
});

/** Shows a returning player what his heroes have earned in the meantime. */
export const ReciveExplorationRewardView = component({
  size: [584, 744],
  children: {
    frame: frame(744, "挂机收益"),
    roleImg: loader([32, 88, 520, 180], { sizing: "stretch" }),
    hint: text([40, 280, 504, 36], {
      ...middle,
      text: "指挥官，英雄们已经为你战斗了",
      size: "name",
      color: "#b9cbe8",
    }),
    timeText: text([40, 316, 504, 44], { ...middle, size: "title", color: "#ffd36a" }),
    list: list([58, 374, 468, 214], items),
    reciveBtn: button("common/GoldButton", [172, 624, 240, 84], { title: "前往领取" }),
  },
});

/** The possible drops of the present stage. */
export const SelectHookDropView = component({
  size: [584, 520],
  children: {
    frame: frame(520, "关卡掉落"),
    labelStage: text([40, 88, 504, 44], { ...middle, size: "button" }),
    hint: text([40, 130, 504, 32], { ...middle, text: "挂机时有机会获得", size: "label", color: "#9fb4d6" }),
    listItem: list([58, 174, 468, 224], items),
    btnConfirm: button("common/GoldButton", [192, 412, 200, 76], { title: "确定" }),
  },
});

/** Gives the income of some hours at once. The radar shows the goods. */
export const SpeedExplorationView = component({
  size: [584, 690],
  controllers: {
    cstatus: ["idle", "exploring"],
    free: ["free", "paid"],
    left: ["some", "none"],
    vip: ["none", "held"],
  },
  children: {
    frame: frame(690, "快速决战"),
    lblDesc: text([40, 84, 504, 40], { ...middle, text: "立即获得2小时的挂机收益", size: "heading" }),
    hollow: image("common/hollow", [32, 130, 520, 232]),
    sign: image("ExplorationView/radar", [182, 136, 220, 220], { alpha: 0.5 }),
    lootList: list([44, 134, 496, 224], { ...items, margin: [15, 23, 15, 10], align: "center" }),
    movie: holder([292, 246, 0, 0]),
    lblDesc2: text([40, 370, 504, 36], {
      ...middle,
      size: "label",
      variables: true,
      color: "#b9cbe8",
      text: "今日免费{num1}次，可购买{num2}次",
    }),
    labelCost: part<typeof CostLabel>("common/CostLabel", [232, 414, 140, 40]),
    freeTxt: text([162, 414, 260, 40], { ...middle, text: "免费", size: "name", color: "#62dc9f" }),
    btnQuick: button("common/GoldButton", [162, 460, 260, 80], { title: "快速决战" }),
    usedUp: text([162, 460, 260, 80], {
      ...middle,
      text: "今日次数已用完",
      size: "button",
      color: "#9fb4d6",
    }),
    btnSkip: text([162, 460, 260, 80], { ...middle, text: "探索中…", size: "button", color: "#9fb4d6" }),
    card: image("common/hollow", [32, 574, 520, 78]),
    labelVip: text([52, 574, 330, 77], { ...strong, text: "快速决战礼包：每天多2次免费决战", size: "label" }),
    labelVipleft: text([52, 574, 330, 77], {
      ...strong,
      text: "快速决战礼包：剩余{value}天",
      size: "label",
      variables: true,
    }),
    btnBuy: button("common/SteelButton", [398, 582, 140, 62], {
      title: "购买",
      inside: { title: { size: "name" } },
    }),
  },
  show: {
    sign: { cstatus: ["idle"] },
    lootList: { cstatus: ["idle"] },
    btnQuick: { cstatus: ["idle"], left: ["some"] },
    usedUp: { cstatus: ["idle"], left: ["none"] },
    btnSkip: { cstatus: ["exploring"] },
    labelCost: { free: ["paid"], left: ["some"], cstatus: ["idle"] },
    freeTxt: { free: ["free"], left: ["some"], cstatus: ["idle"] },
    labelVip: { vip: ["none"] },
    labelVipleft: { vip: ["held"] },
  },
});
