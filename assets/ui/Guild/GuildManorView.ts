/*
 * Builds the manor screen in three nested layers: GuildManorView holds ManorFrame, a window of 640
 * by 1136 that scrolls sideways over GuildManorMap, and the map carries one item for each entry of
 * manorPlaces. On an item, known gates the plates and the fight or rest sign; type then picks
 * between them, and selected replaces either plate with the chosen one. The counters at the top
 * and the panels at the bottom belong to the outer view, so they stay in place while the land
 * scrolls.
 */
import { height, manorPlaces, width } from "#assets/art/manorLand.ts";
import {
  button,
  buttonComponent,
  type Child,
  component,
  image,
  loader,
  part,
  text,
  type View,
} from "#kit/layout/layout.ts";
import { headTop, placeAir } from "../common/frames.ts";
import { redDot } from "../common/dots.ts";
import type { GoldBar } from "../common/values.ts";
import { groundTop } from "../GuildManor/pictures.ts";

/** The manor: its territories under a red sky, and the player's holdings and income. */

const strong = { bold: true, valign: "middle", outline: "#0b1220" } as const;
/**
 * Shared by the holder and the count on a territory. The crowded page overrides the colour for
 * countTxt alone, so the holder's name keeps this one.
 */
const quiet = { size: "note", color: "#cfe0ff", valign: "middle", align: "center", fit: "shrink" } as const;
/**
 * Used in two ways: passed whole where a child needs no other options, and spread into the options
 * where it does.
 */
const low = { stick: "bottom" } as const;

/** A territory on the map. Its plate appears when the server has sent its data. */
export const GuildManorMapItemRender = component({
  size: [204, 264],
  pivot: [0.5, 0.68],
  controllers: {
    known: ["no", "yes"],
    type: ["contested", "quiet"],
    size: ["free", "crowded"],
    joined: ["no", "yes"],
    selected: ["no", "yes"],
  },
  children: {
    ring: image("GuildManor/ring", [-8, 122, 220, 92]),
    picture: loader([2, 0, 200, 200]),
    contested: image("GuildManor/contestedPlate", [0, 184, 204, 80]),
    quiet: image("GuildManor/quietPlate", [0, 184, 204, 80]),
    chosen: image("GuildManor/chosenPlate", [0, 184, 204, 80]),
    icon: loader([8, 187, 30, 30]),
    nameTxt: text([40, 186, 128, 32], { ...strong, size: "name", align: "center", fit: "shrink" }),
    fight: image("GuildManor/fight", [172, 190, 24, 24]),
    rest: image("GuildManor/rest", [172, 190, 24, 24]),
    holderTxt: text([8, 215, 188, 23], quiet),
    countTxt: text([8, 237, 188, 23], quiet),
    herePlate: image("common/pillGold", [52, -14, 100, 36]),
    hereTxt: text([52, -14, 100, 35], {
      ...strong,
      text: "驻守中",
      size: "label",
      color: "#ffd36a",
      align: "center",
    }),
  },
  show: {
    ring: { selected: ["yes"] },
    contested: { known: ["yes"], type: ["contested"], selected: ["no"] },
    quiet: { known: ["yes"], type: ["quiet"], selected: ["no"] },
    chosen: { known: ["yes"], selected: ["yes"] },
    fight: { known: ["yes"], type: ["contested"] },
    rest: { known: ["yes"], type: ["quiet"] },
    herePlate: { joined: ["yes"] },
    hereTxt: { joined: ["yes"] },
  },
  pages: { size: { crowded: { countTxt: { color: "#ff9a8a" } } } },
});

/**
 * Keeps the view type of the map item on the generated children, which a plain Child would not
 * carry.
 */
type Slot = Child<View<typeof GuildManorMapItemRender>>;

/** From the farthest to the nearest. The foot of a territory's house is in the middle of its picture. */
const slots = Object.entries(manorPlaces)
  .sort(([, [, one]], [, [, other]]) => one - other)
  .map(([id, [x, y]]): [string, Slot] => [
    `city${id}`,
    part("Guild/GuildManorMapItemRender", [x - 102, y - 178, 204, 264], {
      inside: { picture: { icon: `GuildManor/territory${id}` } },
    }),
  ]);

/**
 * Takes the centre of the light and turns it into a box: lamp(800, 228, 110) gives [745, 173, 110,
 * 110].
 */
const lamp = (x: number, y: number, size = 68): Child =>
  part("common/Glow", [x - size / 2, y - size / 2, size, size]);
/**
 * Takes the point where the smoke rises, which is the middle of the bottom edge: smoke(304, 520)
 * gives [264, 390, 80, 130]. The three parts get the same box, since the numbers in the array only
 * set how many there are.
 */
const smoke = (x: number, y: number) =>
  [0, 1, 2].map((): Child => part("common/Smoke", [x - 40, y - 130, 80, 130]));
/**
 * Names the children by their index, as in lamp0 and lamp1. Counting starts at 0 in each call, so
 * two calls with the same name would overwrite each other once they are spread into one object.
 * Further children of a kind belong in the same array.
 */
const named = (name: string, children: readonly Child[]): Record<string, Child> =>
  Object.fromEntries(children.map((child, index) => [`${name}${index}`, child]));

/**
 * The order of the children is the order of depth: sky, mountains and ground, then the
 * territories, then lights and smoke. The sorted order of slots survives Object.fromEntries
 * because the keys begin with "city"; bare whole numbers as keys would be listed by their value
 * instead. A territory's box is found from its foot: a place at [500, 400] gives [398, 222, 204,
 * 264], with its middle at 398 + 102 = 500.
 */
export const GuildManorMap = component({
  size: [width, height],
  passive: true,
  children: {
    bg3: image("GuildManor/sky", [0, 0, width, 480]),
    bg2: image("GuildManor/mountains", [0, 60, width, 360]),
    bg1: image("GuildManor/ground", [0, groundTop, width, height - groundTop]),
    ...(Object.fromEntries(slots) as Record<string, Slot>),
    ...named("lamp", [lamp(800, 228, 110), lamp(940, 590, 120)]),
    ...named("smoke", [...smoke(304, 520)]),
  },
});

/** The visible part of the land. The player scrolls it. */
export const ManorFrame = component({
  size: [640, 1136],
  scroll: { direction: "horizontal" },
  children: { land: part<typeof GuildManorMap>("Guild/GuildManorMap", [0, 0, width, height]) },
});

/** Shows the yields that wait to be collected. */
export const YieldButton = buttonComponent({
  size: [84, 84],
  children: {
    plate: image("common/hollow", [0, 0, 84, 84]),
    box: image("GuildManor/yields", [8, 6, 68, 68]),
    imgRed: redDot(84),
  },
});

/**
 * Both lower lines of ManorReserve use this style and the same box. The component has no
 * controller to choose between them, so their visibility has to be set one by one.
 */
const small = { size: "note", color: "#9fb4d6", valign: "middle", fit: "shrink" } as const;

/** Troops or morale: the number, and the time until the next one is restored. */
export const ManorReserve = component({
  size: [296, 84],
  children: {
    plate: image("common/panel", [0, 0, 296, 84]),
    sign: loader([12, 10, 34, 34]),
    countTxt: text([52, 8, 176, 38], { ...strong, size: "name", fit: "shrink" }),
    timeTxt: text([14, 46, 216, 28], small),
    fullTxt: text([14, 46, 216, 28], { ...small, text: "已满" }),
  },
});

/**
 * The two counters differ in their place and their icon, which is handed to the loader inside. At
 * x = 18 and x = 326 they end at 314 and 622, leaving 12 between them and 18 at the screen's
 * edges.
 */
const reserve = (x: number, icon: string) =>
  part<typeof ManorReserve>("Guild/ManorReserve", [x, headTop, 296, 84], { inside: { sign: { icon } } });

/**
 * The map comes first, so that the controls lie over it. The plus buttons are separate children
 * placed on the counters: both start 228 from the counter's left edge and 11 below its top, which
 * centres a height of 62 in 84. A counter that moves must take its button along. The choice panel
 * stays in both pages of selected, and just its content changes. This selected is separate from
 * the one on a map item, so choosing a territory has to set both.
 */
export const GuildManorView = component({
  size: [640, 1136],
  controllers: { selected: ["no", "yes"] },
  children: {
    map: part<typeof ManorFrame>("Guild/ManorFrame", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    air: placeAir("manor"),
    troops: reserve(18, "GuildManor/troops"),
    btnAddTroops: button("common/PlusButton", [246, headTop + 11, 60, 62]),
    energy: reserve(326, "GuildManor/morale"),
    btnAddEnergy: button("common/PlusButton", [554, headTop + 11, 60, 62]),
    choice: image("common/panel", [18, 826, 604, 96], low),
    hintTxt: text([34, 826, 572, 90], {
      text: "点选地图上的领地，看看谁在驻守",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      ...low,
    }),
    choiceIcon: loader([34, 841, 62, 62], low),
    choiceTxt: text([108, 832, 280, 44], { ...strong, size: "heading", ...low }),
    yieldTxt: text([108, 872, 280, 36], { ...strong, size: "name", color: "#ffd36a", ...low }),
    btnView: button("common/BlueButton", [408, 837, 200, 72], { title: "查看领地", ...low }),
    store: image("common/panel", [18, 928, 604, 108], low),
    btnAward: button("Guild/YieldButton", [32, 939, 84, 84], low),
    storeTxt: text([130, 938, 130, 38], { ...strong, text: "领地收益", size: "name", ...low }),
    timeTxt: text([270, 938, 154, 38], { ...strong, size: "name", color: "#ffd36a", align: "right", ...low }),
    awardBar: part<typeof GoldBar>("common/GoldBar", [130, 984, 294, 26], low),
    btnGetAward: button("common/GoldButton", [440, 944, 168, 72], { title: "领取", ...low }),
    btnClose: button("common/BackButton", [18, 1046, 96, 72], low),
    title: text([128, 1046, 170, 66], { ...strong, text: "天启之战", size: "title", ...low }),
    btnLineUp: button("common/BlueButton", [304, 1046, 120, 72], { title: "阵容", ...low }),
    btnRecord: button("common/BlueButton", [434, 1046, 120, 72], { title: "战报", ...low }),
    btnHelp: button("common/HelpButton", [562, 1051, 60, 62], low),
  },
  show: {
    hintTxt: { selected: ["no"] },
    choiceIcon: { selected: ["yes"] },
    choiceTxt: { selected: ["yes"] },
    yieldTxt: { selected: ["yes"] },
    btnView: { selected: ["yes"] },
  },
});
