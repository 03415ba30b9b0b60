import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { HeroCell } from "../common/cells.ts";
import type { BlueBar, GreenBar } from "../common/values.ts";

/** The cells of the space copy. */

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** A sign moves up and down, so that the player taps it. */
const bob = <const Child extends string>(child: Child) => swing(child, 800, { y: 0 }, { y: -9 });

/** A monster on its isle. Its feet are 220 pixels below the top of the component, those of a boss 280. */
export const SpaceMonsterRender = component({
  size: [140, 300],
  passive: true,
  children: {
    hreoImg: image("TrialView/ring", [14, 201, 112, 39]),
    bossImg: image("TrialView/bossRing", [-5, 254, 150, 51]),
    heroGraph: holder([70, 220, 0, 0], { touchable: false }),
    touchloder: loader([0, 40, 140, 250], { touchable: true }),
    sign: image("TrialView/fightSign", [46, -14, 48, 48]),
  },
  transitions: {
    life: [bob("sign")],
  },
});

/** The thing that a beaten monster leaves behind: a question or a box. */
export const SpaceItemEventRender = component({
  size: [80, 88],
  controllers: { type: ["quiz", "box"] },
  children: {
    quiz: image("TrialView/quiz", [0, 0, 80, 88]),
    box: image("TrialView/box", [0, 0, 80, 88]),
  },
  show: { quiz: { type: ["quiz"] }, box: { type: ["box"] } },
  transitions: {
    life: [bob("quiz"), bob("box")],
  },
});

/** The bars are small and show no numbers. */
const bar = { scale: 0.62, inside: { title: { alpha: 0 } } };

/** One of the player's heroes or an enemy, with life and energy. */
export const SpaceHeroRender = buttonComponent({
  size: [96, 130],
  controllers: { button: ["up", "selected"], heroState: ["alive", "away", "dead"] },
  button: { press: "none" },
  children: {
    frame: part<typeof HeroCell>("common/HeroCell", [2, 2, 104, 104], { scale: 0.885 }),
    hpBar: part<typeof GreenBar>("common/GreenBar", [2, 98, 148, 24], bar),
    mpBar: part<typeof BlueBar>("common/BlueBar", [2, 114, 148, 24], bar),
    veil: image("common/veil", [2, 2, 92, 92]),
    deadTxt: text([2, 30, 92, 36], {
      ...strong,
      text: "阵亡",
      size: "label",
      color: "#ff9a90",
      align: "center",
    }),
    chosen: image("common/chosen", [-4, -4, 104, 104]),
  },
  show: {
    veil: { heroState: ["dead"] },
    deadTxt: { heroState: ["dead"] },
    chosen: { button: ["selected"] },
  },
});

/** A hero to choose, or a free place. */
const choice = (size: number) =>
  buttonComponent({
    size: [size, size],
    controllers: { button: ["up", "selected"], lock: ["closed", "open"], jiahao: ["no", "yes"] },
    button: { press: "none" },
    children: {
      frame: part<typeof HeroCell>("common/HeroCell", [0, 0, 104, 104], { scale: size / 104 }),
      plus: image("common/plus", [size / 2 - 20, size / 2 - 20, 40, 40]),
      veil: image("common/veil", [0, 0, size, size]),
      got: image("common/got", [size / 2 - 30, size / 2 - 30, 60, 60]),
    },
    show: { plus: { jiahao: ["yes"] }, veil: { button: ["selected"] }, got: { button: ["selected"] } },
  });
export const SpaceSelectItemRender = choice(104);
export const SpaceSlot = choice(88);

/** A supply with the number that the player has. */
export const SupplyButton = buttonComponent({
  size: [96, 122],
  children: {
    socket: image("TrialView/socket", [0, 0, 96, 98]),
    icon: loader([14, 12, 68, 68], { pivot: [0.5, 0.5] }),
    plate: image("common/pill", [48, 64, 50, 32]),
    title: text([48, 64, 50, 31], { ...strong, size: "label", align: "center" }),
    nameTxt: text([-4, 98, 104, 26], { ...strong, size: "note", align: "center" }),
  },
  transitions: {
    aniGet: [
      { child: "icon", for: 140, to: { scale: 1.35 }, ease: "sineOut" },
      { child: "icon", at: 140, for: 200, to: { scale: 1 }, ease: "sineIn" },
    ],
  },
});

/** The next reward for beaten monsters, with the progress. */
export const SpaceRewardButton = progressComponent({
  size: [150, 116],
  children: {
    plate: image("TrialView/dreamPanel", [0, 0, 150, 116]),
    chest: image("TrialView/spaceRewards", [39, 2, 72, 66]),
    track: image("common/barTrack", [12, 80, 126, 24]),
    bar: image("common/barGold", [16, 84, 118, 16]),
    title: text([12, 79, 126, 24], { ...strong, size: "note", align: "center" }),
  },
});

/** One of the four answers. */
export const SpaceCopyAnswerItem = buttonComponent({
  size: [500, 70],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 500, 70]),
    on: image("common/cardGold", [0, 0, 500, 70]),
    title: text([20, 0, 460, 68], { ...strong, size: "heading", align: "center", fit: "shrink" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/** The reward for a certain number of beaten monsters. */
export const SpaceRewardItem = component({
  size: [544, 134],
  controllers: { state: ["ready", "claimed", "short"] },
  children: {
    card: image("common/card", [0, 0, 544, 134]),
    conditionTxt: text([18, 6, 360, 34], { bold: true, size: "label", valign: "middle", rich: true }),
    rewardList: list([16, 42, 350, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    getBtn: button("common/GoldButton", [384, 31, 144, 72], { title: "领取" }),
    gotTxt: text([384, 35, 144, 64], {
      bold: true,
      text: "已领取",
      size: "name",
      color: "#8ee0a0",
      align: "center",
      valign: "middle",
    }),
    shortTxt: text([384, 35, 144, 64], {
      bold: true,
      text: "未达成",
      size: "name",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
  },
  show: { getBtn: { state: ["ready"] }, gotTxt: { state: ["claimed"] }, shortTxt: { state: ["short"] } },
});
