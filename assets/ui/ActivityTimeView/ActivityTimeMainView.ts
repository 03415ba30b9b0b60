import { component, loader } from "#kit/layout/layout.ts";
import { screenFrame } from "../common/frames.ts";

/** Holds the page of one activity. */
export const ActivityTimeMainView = component({
  size: [640, 1136],
  children: {
    frame: screenFrame("", "events"),
    viewStack: loader([0, 0, 640, 1020], { sizing: "stretch", stick: "height" }),
  },
});
