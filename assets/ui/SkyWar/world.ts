import { button, component, holder, image, part, progressComponent, text } from "#kit/layout/layout.ts";
import type { CommentBar } from "../FightView/FightView.ts";
import { screenParts } from "../common/frames.ts";

/** The world in which all players fight the boss, and the controls around it. */

const strong = { bold: true, outline: "#0b1220", align: "center", valign: "middle" } as const;

/** The life bar over the boss's head. */
export const SkyWarWorldHPBar = progressComponent({
  size: [240, 30],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 240, 30]),
    bar: image("common/barRed", [4, 4, 232, 22]),
    title2: text([0, -1, 240, 30], { ...strong, size: "label" }),
  },
});

const line = (y: number, caption: string) =>
  text([84, y, 300, 28], {
    text: caption,
    variables: true,
    size: "label",
    bold: true,
    valign: "middle",
    fit: "shrink",
  });

/** Announces a present: a cup or a rocket. */
export const SkyWarGiftBarItem = component({
  size: [422, 74],
  passive: true,
  controllers: { cType: ["cup", "rocket"] },
  children: {
    cupRibbon: image("SkyWar/cupRibbon", [0, 0, 422, 74]),
    rocketRibbon: image("SkyWar/rocketRibbon", [0, 0, 422, 74]),
    cup: image("SkyWar/cup", [18, 12, 50, 50]),
    rocket: image("SkyWar/rocket", [18, 12, 50, 50]),
    lblFromName: line(8, "S{server=1}.{name=} 送给"),
    lblTargetName: line(38, "S{server=1}.{name=}"),
  },
  show: {
    cupRibbon: { cType: ["cup"] },
    cup: { cType: ["cup"] },
    rocketRibbon: { cType: ["rocket"] },
    rocket: { cType: ["rocket"] },
  },
});

const { btnClose } = screenParts.betweenBars;

/** The back button above the bottom bar. The frame has no background. */
export const WorldFrame = component({ size: [640, 1136], passive: true, children: { btnClose } });

const corner = (x: number, y: number, title: string, sign: string) =>
  button("Home/HomeIcon", [x, y, 78, 90], { title, icon: `SkyWar/${sign}` });
const low = { stick: "bottom" } as const;

/** The fight against a boss. "cCountdown" says whether the player has to rest, "isEnd" whether the fight is over. */
export const SkyWarWorldView = component({
  size: [640, 1136],
  controllers: { cCountdown: ["ready", "resting"], isEnd: ["no", "yes"] },
  children: {
    world: holder([0, 0, 0, 0]),
    frame: part<typeof WorldFrame>("SkyWar/WorldFrame", [0, 0, 640, 1136]),
    // These buttons stand below the boss's feet, because the boss moves from side to side when the player walks.
    btnRankReward: corner(552, 436, "排行", "ranking"),
    btnBossReward: corner(552, 532, "奖励", "rewards"),
    btnStar: corner(552, 628, "群星", "stars"),
    btnHook: corner(10, 436, "挂机", "hook"),
    btnLook: corner(10, 532, "形象", "look"),
    giftBar: holder([10, 640, 0, 0], { touchable: false }),
    barrage: part<typeof CommentBar>("FightView/CommentBar", [90, 836, 460, 60], low),
    lblCountdown: text([330, 898, 292, 28], {
      ...strong,
      ...low,
      text: "{time=}后可再次出战",
      variables: true,
      size: "label",
    }),
    btnFight: button("common/GoldButton", [330, 928, 292, 72], { ...low, title: "挑战首领" }),
    btnBuyFight: button("common/PaidDeedButton", [330, 928, 292, 72], {
      ...low,
      inside: { name: { text: "再战" } },
    }),
    endTxt: text([120, 480, 400, 60], { ...strong, text: "今晚的战斗已经结束", size: "title" }),
  },
  show: {
    btnFight: { cCountdown: ["ready"], isEnd: ["no"] },
    btnBuyFight: { cCountdown: ["resting"], isEnd: ["no"] },
    lblCountdown: { cCountdown: ["resting"], isEnd: ["no"] },
    endTxt: { isEnd: ["yes"] },
  },
});
