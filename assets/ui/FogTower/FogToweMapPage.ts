import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { headTop } from "../common/frames.ts";
import type { Box } from "#kit/layout/source.ts";

/** The maze under its fog, and the tools with which the hero digs. */

const cell = 100;
const [mazeX, mazeY] = [40, 96];
const maze: Box = [mazeX, mazeY, 12 * cell, 8 * cell];

const [hoe, bomb] = ["money2072_png", "money2073_png"];
const written = {
  bold: true,
  align: "center",
  valign: "middle",
  outline: "#1c0f06",
  outlineWidth: 3,
} as const;

/** A cell: its ground, the thing on it, and the soil that covers it. */
export const mapItem = component({
  size: [cell, cell],
  controllers: { c1: ["plain", "collecting", "unlocked"] },
  children: {
    bgImg: loader([0, 0, cell, cell]),
    openImg: image("FogTower/lanternLight", [-30, -30, 160, 160]),
    floorImg: loader([0, 0, cell, cell]),
    // The thing in the cell stays visible in the dark.
    blackImg: image("FogTower/darkness", [0, 0, cell, cell], { alpha: 0.5 }),
    itemImg: loader([2, 2, 96, 96]),
    lockImg: image("common/lock", [32, 34, 40, 40]),
    timePlate: image("common/pill", [4, 64, 92, 32]),
    timeTxt: text([4, 64, 92, 32], { ...written, size: "note" }),
  },
  show: {
    openImg: { c1: ["unlocked"] },
    lockImg: { c1: ["plain"] },
    timePlate: { c1: ["collecting"] },
    timeTxt: { c1: ["collecting"] },
  },
});

/** The fog over a cell. It parts when the cell is uncovered. */
export const cloudItem = component({
  size: [cell, cell],
  passive: true,
  children: {
    maskImg: loader([-50, -50, 200, 200], { pivot: [0.5, 0.5] }),
  },
  transitions: {
    lift: [
      {
        child: "maskImg",
        for: 420,
        from: { alpha: 1, scale: 1 },
        to: { alpha: 0, scale: 1.5 },
        ease: "sineOut",
      },
    ],
  },
});

/** A tool that the player can use on the chosen cell. */
const tool = (icon: string, title: string, plate: string, color: string) =>
  buttonComponent({
    size: [68, 84],
    children: {
      plate: image(`common/${plate}`, [0, 0, 68, 84]),
      icon: loader([9, 4, 50, 50], { url: icon }),
      title: text([2, 52, 64, 24], {
        text: title,
        size: "note",
        bold: true,
        color,
        align: "center",
      }),
    },
  });
export const BombTool = tool(bomb, "炸开", "buttonSteel", "#e3edff");
export const HoeTool = tool(hoe, "挖掘", "buttonGold", "#3a1c00");

export const ToolChoice = component({
  size: [140, 84],
  pivot: [0.5, 1],
  children: {
    boomBtn: button("FogTower/BombTool", [0, 0, 68, 84]),
    chanziBtn: button("FogTower/HoeTool", [72, 0, 68, 84]),
    chanziCount: text([108, 2, 28, 24], { ...written, size: "label", align: "right" }),
  },
  transitions: {
    t0: [{ for: 140, from: { scale: 0.6, alpha: 0 }, to: { scale: 1, alpha: 1 }, ease: "backOut" }],
  },
});

/** The light around a point. The component is only one pixel wide, so that it does not widen the map. */
export const Lantern = component({
  size: [1, 1],
  passive: true,
  children: { light: image("FogTower/lanternLight", [-210, -210, 420, 420]) },
});

/** The whole floor, wider than the screen. */
export const MazeView = component({
  size: [640, 946],
  scroll: { direction: "horizontal" },
  children: {
    bgImg: loader([0, 0, 1280, 1330], { sizing: "none", align: "left", valign: "top" }),
    mapView: holder(maze, { stick: "middle" }),
    lantern: part("FogTower/Lantern", [0, 0, 1, 1], { stick: "middle", touchable: false }),
    cloudView: holder(maze, { stick: "middle", touchable: false }),
    choiceImg: image("common/chosen", [0, 0, cell + 14, cell + 14], { stick: "middle" }),
    // The hero's feet are in the lower half of his cell. The boss stands on the lower edge of its cell.
    bossMc: holder([0, mazeY - 110, 1, 1], { stick: "middle", touchable: false }),
    hero: holder([mazeX + 75, mazeY + 144, 1, 1], { stick: "middle", touchable: false }),
    groupBtn: part<typeof ToolChoice>("FogTower/ToolChoice", [0, 0, 140, 84], { stick: "middle" }),
  },
});

/** The number of tools of a kind. If `more` is set, a tap leads to more of them. */
const stock = (icon: string, more: boolean) =>
  buttonComponent({
    size: [196, 60],
    button: { press: more ? "shrink" : "none" },
    children: {
      plate: image("common/pill", [0, 4, 196, 52]),
      icon: loader([8, 6, 48, 48], { url: icon }),
      title: text([60, 6, 84, 48], { size: "heading", bold: true, valign: "middle" }),
      ...(more
        ? {
            add: image("common/roundGreen", [148, 12, 36, 37]),
            plus: image("common/plus", [154, 17, 24, 24]),
          }
        : {
            free: text([112, 8, 76, 24], { text: "免费", size: "note", align: "center", color: "#3ecf8e" }),
          }),
    },
  });
export const FreeHoes = stock(hoe, false);
export const OwnHoes = stock(hoe, true);
export const OwnBombs = stock(bomb, true);

const foot = 892;

export const FogToweMapPage = component({
  size: [640, 1000],
  passive: true,
  children: {
    mapView: part<typeof MazeView>("FogTower/MazeView", [0, 0, 640, 946], { stick: ["width", "height"] }),
    taskBtn: button("common/SteelButton", [18, headTop, 132, 60], { title: "任务" }),
    resetBtn: button("common/SteelButton", [490, headTop, 132, 60], { title: "重置" }),
    stageTxt: text([160, headTop + 4, 320, 40], { ...written, size: "title" }),
    resetTxt: text([160, headTop + 42, 320, 26], { ...written, bold: false, size: "note", rich: true }),
    bindChanziTxt: button("FogTower/FreeHoes", [18, foot, 196, 60], { stick: "bottom" }),
    txtChanzi: button("FogTower/OwnHoes", [222, foot, 196, 60], { stick: "bottom" }),
    txtBoom: button("FogTower/OwnBombs", [426, foot, 196, 60], { stick: "bottom" }),
    timeGroup: group(),
    timeTxt: text([130, foot + 30, 76, 24], {
      size: "note",
      color: "#3ecf8e",
      align: "center",
      valign: "middle",
      fit: "shrink",
      stick: "bottom",
      group: "timeGroup",
    }),
  },
});
