import { buttonComponent, component, image, loader, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import { middleOf, rowHeight, rowWidth } from "./places.ts";
import { centred } from "./written.ts";

/** The state of a planet as seen from the ship. The game sets these pages by their number. */
const states = ["next", "far", "passed", "none", "begin", "begun", "hole", "here", "over"] as const;

/** A planet with what waits there. It also shows the ship if that is there. */
export const StageItem = buttonComponent({
  size: [200, rowHeight],
  controllers: { c1: states, c2: ["nothing", "name", "power"] },
  button: { press: "shrink" },
  children: {
    near: image("ExpeditionViewnew/near", [20, 8, 160, 160]),
    star: loader([40, 28, 120, 120]),
    hole: image("ExpeditionViewnew/hole", [30, 18, 140, 140], { pivot: [0.5, 0.5] }),
    check: image("ExpeditionViewnew/check", [122, 104, 44, 44]),
    flag: image("ExpeditionViewnew/flag", [74, 52, 52, 52]),
    defname: text([4, 148, 192, 28], { ...centred, size: "label", fit: "shrink" }),
    fightvalue: text([4, 174, 192, 26], { ...centred, size: "note", color: "#ffd36a", fit: "shrink" }),
    enterTxt: text([4, 160, 192, 30], { ...centred, text: "进入黑洞", size: "name", color: "#ffd36a" }),
    overTxt: text([4, 154, 192, 30], { ...centred, text: "已征服", size: "name", color: "#ffd36a" }),
    ship: image("ExpeditionViewnew/ship", [60, 30, 80, 96]),
  },
  show: {
    near: { c1: ["next"] },
    star: { c1: ["next", "far", "passed", "begin", "begun", "here", "over"] },
    hole: { c1: ["hole"] },
    check: { c1: ["passed", "begun"] },
    flag: { c1: ["over"] },
    defname: { c2: ["name", "power"] },
    fightvalue: { c2: ["power"] },
    enterTxt: { c1: ["hole"] },
    overTxt: { c1: ["over"] },
    ship: { c1: ["begin", "here"] },
  },
  pages: {
    c1: {
      far: { star: { alpha: 0.6 } },
      passed: { star: { alpha: 0.5 }, defname: { color: "#9fb4d6" }, fightvalue: { color: "#9fb4d6" } },
      begun: { star: { alpha: 0.5 }, defname: { color: "#9fb4d6" } },
    },
  },
  transitions: {
    life: [
      { child: "hole", for: 9600, to: { rotation: -360 } },
      swing("near", 1200, { alpha: 0.35 }, { alpha: 1 }, 7),
    ],
  },
});

/** In the first three rows, the width is equal to the number of the row. */
const planet = (width: number, place: number) =>
  part<typeof StageItem>("ExpeditionViewnew/StageItem", [middleOf(width, place) - 100, 0, 200, rowHeight]);

/** A row of the route with one, two or three planets. */
export const StageGroup = component({
  size: [rowWidth, rowHeight],
  passive: true,
  controllers: { width: ["1", "2", "3"] },
  children: {
    ways: loader([0, 0, rowWidth, rowHeight]),
    n1_1: planet(1, 0),
    n2_1: planet(2, 0),
    n2_2: planet(2, 1),
    n3_1: planet(3, 0),
    n3_2: planet(3, 1),
    n3_3: planet(3, 2),
  },
  show: {
    n1_1: { width: ["1"] },
    n2_1: { width: ["2"] },
    n2_2: { width: ["2"] },
    n3_1: { width: ["3"] },
    n3_2: { width: ["3"] },
    n3_3: { width: ["3"] },
  },
});
