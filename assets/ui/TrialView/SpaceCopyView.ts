/*
 * Lays out one floor of the space copy on a 640 by 1136 stage. Monsters and the things they leave
 * are placed from the footholds of the isles picture, so all of them follow when islesTop changes.
 * The helpers run while the module loads, as the children are built, so they and their constants
 * must stand above the component. Cells are tied to their components by a path string; the imports
 * from spaceCells bring in types alone.
 */
import { footholds } from "#assets/art/dreamIsles.ts";
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { headTop, placeAir } from "../common/frames.ts";
import type {
  SpaceItemEventRender,
  SpaceMonsterRender,
  SpaceRewardButton,
  SupplyButton,
} from "./spaceCells.ts";

const strong = { bold: true, outline: "#0b2433", valign: "middle" } as const;
/**
 * Whatever is measured against the isles carries the same mid: the picture, the seal, the monsters
 * and the events. An entry without it would no longer be tied to the same edge as its isle.
 */
const [low, mid] = [{ stick: "bottom" }, { stick: "middle" }] as const;

/** The y at which the picture of the isles begins. */
const islesTop = 92;
const ground = { guard: 220, boss: 280 };

/**
 * Puts the feet on the foothold: the box starts as far above that point as the feet lie below its
 * top. With a foothold y of 400, a guard starts at 92 + 400 - 220 = 272 and stands at 492. The
 * boss starts at 212 and also stands at 492. The 70 is half the width of 140.
 */
const monster = (place: number) => {
  const [x, y] = footholds[place]!;
  const isBoss = place === 4;
  const high = isBoss ? ground.boss : ground.guard;
  return part<typeof SpaceMonsterRender>(
    "TrialView/SpaceMonsterRender",
    [x - 70, islesTop + y - high, 140, 300],
    // The boss is so tall that its head reaches the title. So its sign stands beside it.
    { ...mid, ...(isBoss && { inside: { sign: { x: -30, y: 64 } } }) },
  );
};
/**
 * Centres the 80 wide sign over the foothold. It ends 210 - 88 = 122 pixels above that point, so
 * it floats over the isle.
 */
const event = (place: number) => {
  const [x, y] = footholds[place]!;
  return part<typeof SpaceItemEventRender>(
    "TrialView/SpaceItemEventRender",
    [x - 40, islesTop + y - 210, 80, 88],
    mid,
  );
};
/**
 * A step of 110 leaves 14 pixels between buttons that are 96 wide. Place 3 starts at 360 and ends
 * at 456, just before the reward button at 472.
 */
const supply = (place: number, nameTxt: string, icon: string) =>
  part<typeof SupplyButton>("TrialView/SupplyButton", [30 + 110 * place, 914, 96, 122], {
    ...low,
    inside: { icon: { icon }, nameTxt: { text: nameTxt } },
  });

/** A floor of the space copy: five monsters on isles, the player's heroes, and their supplies. */
export const SpaceCopyView = component({
  size: [640, 1136],
  children: {
    bgImg: loader([0, 0, 640, 1330], { sizing: "none", valign: "top" }),
    sky: loader([0, 0, 640, 1330], { url: "ui_di_skhj_png", sizing: "none", valign: "top" }),
    air: placeAir("space"),
    isles: image("TrialView/isles", [0, islesTop, 640, 660], mid),
    boxImg: image("TrialView/seal", [240, islesTop + 36, 160, 220], mid),
    mon4: monster(4),
    mon2: monster(2),
    mon3: monster(3),
    mon0: monster(0),
    mon1: monster(1),
    itemEvent0: event(0),
    itemEvent1: event(1),
    itemEvent2: event(2),
    itemEvent3: event(3),
    head: image("TrialView/dreamPanel", [18, headTop, 604, 68]),
    titleTxt: text([38, headTop, 300, 66], { ...strong, size: "title", fit: "shrink" }),
    timeTxt: text([340, headTop, 262, 66], { ...strong, size: "label", color: "#d8fbff", align: "right" }),
    btnNext: button("common/GoldButton", [200, 664, 240, 72], { title: "前往下一层", ...mid }),
    heroPanel: image("TrialView/dreamPanel", [10, 752, 620, 152], low),
    heroList: list([16, 757, 608, 142], {
      item: "TrialView/SpaceHeroRender",
      flow: "row",
      gap: [5, 0],
      margin: [6, 6, 6, 0],
      scroll: "none",
      align: "center",
      ...low,
    }),
    hpBtn: supply(0, "生命药剂", "item_101_png"),
    mpBtn: supply(1, "怒气药剂", "item_102_png"),
    skillBtn: supply(2, "致命药剂", "item_103_png"),
    itemBtn: supply(3, "幻境商人", "ui_icon_skhj_hjsr_png"),
    rewardBtn: part<typeof SpaceRewardButton>("TrialView/SpaceRewardButton", [472, 914, 150, 116], low),
    imgRed: image("common/redDot", [604, 906, 26, 28], { visible: false, ...low }),
    btnClose: button("common/BackButton", [18, 1046, 96, 72], low),
    shopBtn: button("common/BlueButton", [252, 1046, 144, 72], { title: "商店", ...low }),
    rankBtn: button("common/BlueButton", [406, 1046, 144, 72], { title: "排行", ...low }),
    helpBtn: button("common/HelpButton", [562, 1051, 60, 62], low),
  },
});
