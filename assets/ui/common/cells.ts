import { buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box, ChildLook, ChildOptions, ListOptions } from "#kit/layout/source.ts";
import { cellDot } from "./dots.ts";

/**
 * The cells in which the game shows items, currencies, heroes and skills. Each holds an `ItemFrame` as its child
 * "frame", which `FrameItemRender` fills.
 */

const whole: Box = [0, 0, 104, 104];
const small = { bold: true, outline: "#0a1020", outlineWidth: 2.5, valign: "middle" } as const;

/**
 * A picture on a ground in the colour of its quality. Portraits fill the cell up to the frame; things have space
 * around them.
 */
export const ItemFrame = component({
  size: [104, 104],
  controllers: { picture: ["thing", "portrait"], stars: ["none", "some"] },
  children: {
    color: loader(whole, { url: "ui://common/ui_1_dj_di_gray", sizing: "stretch" }),
    icon: loader([13, 11, 78, 78]),
    rim: image("common/rim_gray", whole),
    imgStar: loader([4, 66, 96, 36], { sizing: "none", valign: "bottom" }),
    lblStar: text([32, 71, 40, 28], { ...small, size: "note", align: "center" }),
    labelTop: text([34, 5, 62, 24], { ...small, size: "label", align: "right" }),
    labelBottom: text([8, 71, 88, 28], { ...small, size: "name", align: "right" }),
    iconLeft: loader([-2, -2, 32, 32]),
    iconRight: loader([74, -2, 32, 32]),
  },
  pages: {
    picture: { portrait: { icon: { x: 6, y: 5, width: 92, height: 92 } } },
    stars: { some: { labelBottom: { y: 53 } } },
  },
});

const frame = part<typeof ItemFrame>("common/ItemFrame", whole);
const level = text([48, 5, 48, 26], { ...small, size: "label", align: "right" });
const chosen = image("common/chosen", [-7, -7, 118, 118]);
const imgRed = cellDot(104);

/** A cell for an item of a reward, a price or the bag. "state" shows, for example, that the player has claimed it. */
export const ItemCell = buttonComponent({
  size: [104, 104],
  controllers: { button: ["up", "selected"], state: ["plain", "got", "locked"] },
  children: {
    frame,
    markLoader1: loader([-8, -8, 48, 48]),
    markLoader2: loader([64, -8, 48, 48]),
    title: level,
    veil: image("common/veil", whole),
    got: image("common/got", [20, 20, 64, 64]),
    locked: image("common/locked", [24, 20, 56, 60]),
    chosen,
    imgRed,
  },
  show: {
    veil: { state: ["got", "locked"] },
    got: { state: ["got"] },
    locked: { state: ["locked"] },
    chosen: { button: ["selected"] },
  },
});

/**
 * A hero with its level, or an empty place. "isConstract" marks the two heroes of a contract, in which one stands for
 * the other.
 */
export const HeroCell = buttonComponent({
  size: [104, 104],
  controllers: { button: ["up", "selected"], isConstract: ["none", "source", "target"] },
  children: {
    frame,
    title: level,
    contract: image("common/contract", [70, 44, 30, 30]),
    empty: image("common/emptyCell", whole, { visible: false }),
    chosen,
    imgRed,
  },
  show: { contract: { isConstract: ["source", "target"] }, chosen: { button: ["selected"] } },
});

/** A skill with its level. */
export const SkillCell = buttonComponent({
  size: [88, 88],
  children: {
    icon: loader([0, 0, 88, 88]),
    title: text([32, 57, 48, 26], { ...small, size: "label", align: "right" }),
    imgRed: cellDot(88),
  },
});

/** One star of a row. From ten stars on, there is one large star with the number on it. */
export const StarCell = component({
  size: [26, 26],
  passive: true,
  controllers: { c1: ["small", "large"] },
  children: {
    icon: loader([0, 0, 26, 26]),
    crown: loader([-5, -6, 36, 36], { url: "ui://CommonPlus/StartMovie" }),
    starTxt: text([-3, 0, 32, 26], { ...small, size: "note", align: "center" }),
  },
  show: { icon: { c1: ["small"] }, crown: { c1: ["large"] }, starTxt: { c1: ["large"] } },
});

/** The stars of a hero. `gap` is the distance between them. */
export const stars = (box: Box, gap: number, more?: ListOptions & ChildOptions) =>
  list(box, { item: "common/StarCell", flow: "row", gap: [gap, 0], scroll: "none", select: "none", ...more });

/** A picture with a sign in its corner and a row of stars at the bottom. */
export const StarredIcon = component({
  size: [104, 130],
  children: {
    icon: loader([6, 5, 92, 92]),
    rim: image("common/rim_blue", whole),
    iconLeft: loader([-2, -2, 32, 32]),
    listStar: stars([0, 104, 104, 26], -6, { align: "center" }),
  },
});

/** A smaller cell for items. The amount keeps a readable size. */
const smaller = (size: number, amount: ChildLook) =>
  buttonComponent({
    size: [size, size],
    children: {
      frame: part<typeof ItemFrame>("common/ItemFrame", whole, {
        scale: size / 104,
        inside: { labelBottom: amount },
      }),
    },
  });
export const SmallCell = smaller(56, { size: "title", x: 2, y: 58, width: 98, height: 44 });
export const MiddleCell = smaller(82, { size: "heading" });
