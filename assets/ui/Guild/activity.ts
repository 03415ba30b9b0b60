/*
 * Lays out the activity page: the guild's card, the player's level with its rewards, the tasks and
 * the daily wage. In ActivityCard, claim swaps the description for the button that collects the
 * reward. That button covers 400 to 574, where it would overlap clickLoad at 330 to 480, so the
 * due page also moves clickLoad to 226, where it ends at 376. A finished task swaps its button for
 * a mark, fades two of its texts and turns the third green.
 */
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import type { GreenBar } from "../common/values.ts";
import type { GuildCard } from "./guilds.ts";
import { strong } from "../common/looks.ts";

/** The player's activity for the guild, and the rewards for it. */

const quiet = "#9fb4d6";
/**
 * Many positions below are plain numbers chosen for this width, such as the help button that ends
 * at 592. Changing the constant alone stretches the cards but leaves those children where they
 * are.
 */
const width = 604;

/** A task of the guild. The player gets its reward automatically. */
export const GuildTaskItemRender = component({
  size: [width, 76],
  controllers: { state: ["running", "finished"] },
  children: {
    card: image("common/card", [0, 0, width, 76]),
    txt1: text([22, 0, 250, 72], { ...strong, size: "name", fit: "shrink" }),
    txt2: text([276, 0, 90, 72], { size: "label", color: quiet, valign: "middle" }),
    icon: image("Guild/activity", [374, 21, 30, 30]),
    txt3: text([408, 0, 66, 72], { ...strong, size: "name", color: "#ffd36a" }),
    btnGo: button("common/GoButton", [482, 4, 108, 64]),
    done: image("common/got", [518, 19, 36, 36]),
  },
  show: { btnGo: { state: ["running"] }, done: { state: ["finished"] } },
  pages: { state: { finished: { txt1: { alpha: 0.6 }, txt2: { color: "#3ecf8e" }, txt3: { alpha: 0.6 } } } },
});

/** Leads to the rewards of all levels. */
export const AllRewardsButton = buttonComponent({
  size: [150, 60],
  children: {
    title: text([0, 0, 116, 60], {
      ...strong,
      text: "全部奖励",
      size: "name",
      color: "#8fc2ff",
      align: "right",
    }),
    more: image("common/next", [120, 17, 26, 26]),
  },
});

/**
 * Makes one attribute as a line from left to right: its name, the present value, an arrow and the
 * next value. The line is 254 wide, so x = 22 ends at 276 and x = 312 ends at 566.
 */
const attribute = (x: number) => ({
  type: text([x, 62, 66, 40], { size: "label", color: quiet, valign: "middle" }),
  now: text([x + 66, 62, 66, 40], { ...strong, size: "name" }),
  arrow: image("common/next", [x + 134, 70, 24, 24]),
  next: text([x + 164, 62, 90, 40], { ...strong, size: "name", color: "#3ecf8e" }),
});
/**
 * In ActivityCard the names attrTxt1 to attrTxt4 run through both attributes: 1 and 2 are the
 * present and next value of attack, 3 and 4 those of life. The names attrType and attrJT count
 * once per attribute instead.
 */
const [attack, life] = [attribute(22), attribute(312)];

/** The player's activity level. */
export const ActivityCard = component({
  size: [width, 282],
  passive: true,
  controllers: { claim: ["none", "due"] },
  children: {
    card: image("common/card", [0, 0, width, 282]),
    caption: text([22, 10, 110, 48], { ...strong, text: "活跃等级", size: "heading" }),
    hyLvTxt: text([134, 10, 110, 48], { ...strong, size: "heading", color: "#ffd36a" }),
    dailyHYTxt: text([250, 10, 268, 48], {
      text: "今日活跃 {v=0}",
      variables: true,
      size: "label",
      color: quiet,
      align: "right",
      valign: "middle",
    }),
    btnHelpHY: button("common/HelpButton", [532, 6, 60, 62]),
    attrType1: attack.type,
    attrTxt1: attack.now,
    attrJT1: attack.arrow,
    attrTxt2: attack.next,
    attrType2: life.type,
    attrTxt3: life.now,
    attrJT2: life.arrow,
    attrTxt4: life.next,
    hyProgressBar: part<typeof GreenBar>("common/GreenBar", [20, 110, 564, 30]),
    hollow: image("common/hollow", [14, 154, 576, 112]),
    rewardList2: list([30, 169, 184, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [14, 0],
      scroll: "none",
      select: "none",
    }),
    lqPlate: image("common/paper", [238, 164, 336, 42]),
    lqDescTxt: text([244, 164, 324, 40], { ...strong, size: "label", align: "center", fit: "shrink" }),
    clickLoad: button("Guild/AllRewardsButton", [330, 204, 150, 60]),
    btnLQ: button("common/GoldButton", [400, 174, 174, 72], { title: "领取" }),
  },
  show: { btnLQ: { claim: ["due"] }, lqPlate: { claim: ["none"] }, lqDescTxt: { claim: ["none"] } },
  pages: { claim: { due: { clickLoad: { x: 226, y: 180 } } } },
});

/**
 * The parts are stacked by hand: the cards end at 128 and 416, the list covers 424 to 778, and the
 * wage covers 788 to 874. The list sticks to the height and the wage to the bottom, so extra
 * height goes to the tasks. The four children of the wage share that setting and have to keep it
 * together. A task with its gap takes 82, so four full rows fit into 354.
 */
export const ActivityPage = component({
  size: [width, 874],
  passive: true,
  children: {
    guild: part<typeof GuildCard>("Guild/GuildCard", [0, 0, width, 128]),
    activity: part<typeof ActivityCard>("Guild/ActivityCard", [0, 134, width, 282]),
    taskList: list([0, 424, width, 354], {
      item: "Guild/GuildTaskItemRender",
      gap: [0, 6],
      select: "none",
      stick: "height",
    }),
    wagePlate: image("common/hollow", [0, 788, width, 86], { stick: "bottom" }),
    wageTxt: text([24, 788, 100, 84], { ...strong, text: "今日工资", size: "name", stick: "bottom" }),
    costM: part<typeof CostLabel>("common/CostLabel", [136, 808, 150, 44], { stick: "bottom" }),
    btnGetGZ: button("common/GoldButton", [412, 794, 178, 72], { stick: "bottom" }),
  },
});
