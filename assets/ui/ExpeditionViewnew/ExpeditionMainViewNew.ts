/*
 * Lays out a star chart: a scrolling list of planet rows over a background, a ship, a bar of
 * collected items at the top and buttons at the bottom. The skill dialog is a child that covers
 * the whole screen and appears while the controller Buff弹窗 is on page "1". The ship starts
 * invisible at the corner, so code that uses it has to place it and show it. The three item bars
 * fill their list exactly: 3 × 186 + 2 × 19 = 596, and that list does not scroll.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, labelComponent, list, loader, part, text } from "#kit/layout/layout.ts";
import { cornerHelp, headTop, placeAir } from "../common/frames.ts";
import type { BuffSelected } from "./skills.ts";
import { written } from "./written.ts";

/**
 * Keeps the four bottom buttons together at the lower edge. A button without it would not follow
 * the others on a screen of another height.
 */
const low = { stick: "bottom" } as const;

/** One item that an expedition has brought, with its number. */
export const ExpeditionResourceBar = labelComponent({
  size: [186, 46],
  passive: true,
  children: {
    plate: image("common/pill", [14, 3, 172, 40]),
    icon: loader([0, 0, 46, 46], { sizing: "fit" }),
    title: text([52, 3, 124, 40], {
      ...written,
      size: "name",
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
  },
});

/**
 * The strip for three buttons runs from 130 to 622, after the back button that ends at 114, and
 * leaves 18 at the right like the back button does at the left. The boxes count as possibly
 * undefined for the type checker, hence the exclamation marks where they are used.
 */
const [buff, heal, shop] = row([130, 1046, 492, 72], ["*", "*", "*"], 12);

/** The star chart of a chapter. The ship flies over it from planet to planet. */
export const ExpeditionMainViewNew = component({
  size: [640, 1136],
  controllers: { Buff弹窗: ["0", "1"] },
  children: {
    chart: loader([0, 0, 640, 1330], { url: "star_chart_jpg" }),
    air: placeAir("planets"),
    stagegrouplist: list([0, 142, 640, 892], {
      item: "ExpeditionViewnew/StageGroup",
      select: "none",
      stick: "height",
    }),
    ship: image("ExpeditionViewnew/ship", [0, 0, 80, 96], { pivot: [0.5, 0.5], visible: false }),
    nameTxt: text([22, headTop, 200, 56], { ...written, text: "星球大战", size: "title", color: "#eaf1ff" }),
    titlename: text([220, headTop, 200, 56], {
      ...written,
      size: "heading",
      color: "#ffd36a",
      align: "center",
    }),
    tipsbtn: cornerHelp(),
    rewordgrouplist: list([22, 92, 596, 48], {
      item: "ExpeditionViewnew/ExpeditionResourceBar",
      flow: "row",
      gap: [19, 0],
      scroll: "none",
      select: "none",
      touchable: false,
    }),
    closebtn: button("common/BackButton", [18, 1046, 96, 72], low),
    btnbuff: button("common/BlueButton", buff!, { title: "技能", ...low }),
    btnrevie: button("common/BlueButton", heal!, { title: "治疗", ...low }),
    shopbtn: button("common/BlueButton", shop!, { title: "商店", ...low }),
    buffselect: part<typeof BuffSelected>("ExpeditionViewnew/BuffSelected", [0, 0, 640, 1136], {
      stick: "height",
    }),
  },
  show: { buffselect: { Buff弹窗: ["1"] } },
});
