import { component, loader, part } from "#kit/layout/layout.ts";
import type { ScreenFrame } from "../common/frames.ts";

/** Holds the page of one activity. */
export const ActivityTimeMainView = component({
  size: [640, 1136],
  children: {
    frame: part<typeof ScreenFrame>("common/ScreenFrame", [0, 0, 640, 1136]),
    viewStack: loader([0, 0, 640, 1020], { sizing: "stretch", stick: "height" }),
  },
});
