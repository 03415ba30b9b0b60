import {
  button,
  buttonComponent,
  type Child,
  component,
  image,
  type Layout,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import type { EmptyPage } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The common parts of both kinds of red packets. Each package makes its own components from them. */

export const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
export const shadow = { outline: "#0b1220", outlineWidth: 2 } as const;

/** A packet of another player, which can be robbed, or the player's own. */
export const packetSlot = (width: number, height: number) =>
  component({
    size: [width, height],
    controllers: { state: ["waiting", "ripe"] },
    children: {
      typeImg: loader([8, 0, width - 16, height - 34]),
      moneyTxt: text([2, height - 68, width - 4, 32], {
        ...strong,
        ...shadow,
        size: "name",
        color: "#fff4d0",
        align: "center",
        fit: "shrink",
      }),
      pill: image("common/pill", [0, height - 36, width, 36]),
      pillGold: image("common/pillGold", [0, height - 36, width, 36]),
      timeTxt: text([6, height - 37, width - 12, 34], {
        ...strong,
        size: "label",
        align: "center",
        fit: "shrink",
      }),
    },
    show: { pill: { state: ["waiting"] }, pillGold: { state: ["ripe"] } },
    pages: { state: { waiting: { typeImg: { alpha: 0.85 } } } },
  });

/** The money that the player has collected, and the button to have it paid out. */
export const purseButton = (icon: string, deed: string) =>
  buttonComponent({
    size: [330, 78],
    children: {
      plate: image("common/cardGold", [0, 0, 330, 78]),
      icon: loader([12, 9, 60, 60], { url: icon }),
      title: text([82, 8, 150, 60], { ...strong, size: "title", color: "#ffd36a", fit: "shrink" }),
      deed: text([232, 8, 64, 60], { ...label, text: deed, size: "name", align: "right" }),
      arrow: image("common/next", [292, 24, 28, 28]),
      imgRed: redDot(330),
    },
  });

const [left, right] = [28, 612];
const low = { ...label, ...shadow, fit: "shrink", stick: "bottom" } as const;

const deed = (plate: "BlueButton" | "SteelButton", index: number, title: string) =>
  button(`common/${plate}`, [left + index * 148, 838, 140, 70], {
    title,
    stick: "bottom",
    inside: { title: { size: "name" } },
  });

/**
 * The controls of a window with the packets of others and the player's own. The background and the packets are not
 * included.
 */
export const packetControls = (packageName: string) => ({
  moneyBtn: button(`${packageName}/PurseButton`, [left, 90, 330, 78]),
  getCountTxt: text([366, 96, 176, 62], { ...label, ...shadow, size: "name", align: "right", fit: "shrink" }),
  btnHelp: button("common/HelpButton", [right - 60, 98, 60, 62]),
  tipsPlate: image("common/pill", [70, 186, 500, 40]),
  tipsTxt: text([90, 186, 460, 38], { ...label, align: "center", fit: "shrink" }),
  emptyPage: part<typeof EmptyPage>("common/EmptyPage", [40, 270, 560, 400], {
    icon: "RedPackage/noPacket",
    title: "达成目标就能得到红包",
    inside: { btnGoto: { text: "去看看" } },
  }),
  // For the page with the packets of others
  refurshBtn: button("common/GreenButton", [left, 756, 140, 66], {
    title: "换一批",
    stick: "bottom",
    inside: { title: { size: "name" } },
  }),
  flushTxt: text([178, 756, 110, 62], low),
  getBtn: button("common/CheckButton", [330, 764, 150, 50], { title: "强抢×2", stick: "bottom" }),
  robotTxt: text([480, 756, 132, 62], { ...low, align: "right" }),
  // For the page with the player's own packets
  hint: text([left, 756, right - left, 62], {
    ...low,
    text: "到时间就来领取，最多一半会被别人抢走",
    align: "center",
  }),
  taskBtn: deed("BlueButton", 0, "目标"),
  detailBtn: deed("BlueButton", 1, "红包进度"),
  recordBtn: deed("SteelButton", 2, "记录"),
  inventBtn: deed("SteelButton", 3, "邀请好友"),
});

export const packetPages = { page: ["others", "own"], empty: ["no", "yes"] } as const;

const whenRobbing = { page: ["others"] } as const;
export const packetShow = {
  emptyPage: { page: ["own"], empty: ["yes"] },
  tipsPlate: whenRobbing,
  refurshBtn: whenRobbing,
  flushTxt: whenRobbing,
  getBtn: whenRobbing,
  robotTxt: whenRobbing,
  hint: { page: ["own"], empty: ["no"] },
} as const;

/** The places of the packets. They are named "item0", "item1" … */
export const packetPlaces = (
  slot: string,
  [width, height]: readonly [width: number, height: number],
  middles: readonly (readonly [x: number, y: number])[],
) =>
  Object.fromEntries(
    middles.map(([x, y], index) => [
      `item${index}`,
      part(slot, [x - width / 2, y - height / 2, width, height], { stick: "middle" }),
    ]),
  ) as Record<string, Child>;

/** The layout that both windows share, for the class that fills them. */
export type PacketsLayout = Layout<
  { page: ["others", "own"]; empty: ["no", "yes"] },
  ReturnType<typeof packetControls>,
  "component"
>;
