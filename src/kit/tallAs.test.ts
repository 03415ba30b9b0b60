/*
 * Builds a small dialog from layouts and checks the heights that `keepTallAs` gives it as the
 * number of entries changes. Each `look` sets the entries, shows the message if there are none and
 * steps a frame, since the fitting waits for `beforeDraw`. The cases share one dialog, so each
 * starts from the sizes that the last one left.
 */
import { expect, test } from "vitest";
import { frames } from "#engine/frames.ts";
import { Texture } from "#engine/pixi.ts";
import { Stage } from "#engine/Stage.ts";
import type { Component } from "./Component.ts";
import "./kit.ts";
import { component, image, list, part, text } from "./layout/layout.ts";
import type { List } from "./List.ts";
import { packages } from "./packages.ts";

const size = [400, 900] as const;
const layouts = {
  Row: component({ size: [360, 100], children: {} }),
  Nothing: component({ size: [360, 400], children: { words: text([0, 260, 360, 40]) } }),
  Log: component({
    size,
    tallAs: ["rows", "nothing"],
    children: {
      plate: image("Logs/plate", [10, 90, 380, 700]),
      rows: list([20, 100, 360, 680], { item: "Logs/Row", gap: [0, 10] }),
      nothing: part("Logs/Nothing", [20, 100, 360, 400], { visible: false }),
      foot: image("Logs/plate", [20, 800, 360, 80]),
    },
  }),
};

test("A dialog is as tall as its entries, or as its message without any, and its footer moves along", () => {
  const components = Object.fromEntries(
    Object.entries(layouts).map(([name, { source, children }]) => [
      name,
      { ...source, children: Object.entries(children).map(([child, one]) => ({ name: child, ...one })) },
    ]),
  );
  packages.add({ name: "Logs", components, pictures: {} } as never, () => Texture.EMPTY);
  const log = new Stage().addChild(packages.create("Logs/Log")) as Component;
  const rows = log.child("rows") as List;
  rows.itemRenderer = () => {};
  /** The heights of the dialog, the list and the plate behind it, and the place of the foot. */
  const look = (count: number) => {
    rows.data = Array(count).fill("entry");
    log.child("nothing")!.visible = !count;
    frames.step();
    return [log.height, rows.height, log.child("plate")!.height, log.child("foot")!.y];
  };
  // Four rows of 100 with three gaps of 10 make 430. The list starts at 100 and 110 is needed
  // below it (900 - 800 + 10), hence 640.
  expect(look(4)).toEqual([640, 430, 450, 540]);
  expect(look(90)).toEqual([900, 690, 710, 800]);
  // The message ends at 100 + 260 + 40 = 400, and 110 more make 510.
  expect(look(0)).toEqual([510, 300, 320, 410]);
  expect(look(1)).toEqual([310, 100, 120, 210]);
});
