import type { PlaceName } from "#assets/art/places.ts";
import { button, component, image, part } from "#kit/layout/layout.ts";
import type { Child } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { DialogFrame, placeGround, rooms, screenParts } from "./frames.ts";

/** The strip is larger than its tabs, because their red dots stick out. */
const dots = { above: 12, beside: 8 };

/**
 * The tabs of a window. The strip scrolls if it is too long. A package exports the strip under its own name and adds
 * it to its frame with `tabbedFrame` or `tabbedDialog`.
 */
export function tabStrip(titles: readonly string[], { width = 604, tabWidth = 118, gap = 6 } = {}) {
  const pages = titles.map((_, index) => String(index));
  const tabs = titles.map((title, index): [string, Child] => [
    `tab${index}`,
    button("common/TabButton", [index * (tabWidth + gap), 0, tabWidth, 58], {
      title,
      tab: ["tabIndex", String(index)],
    }),
  ]);
  return component({
    size: [width + dots.beside, 58 + dots.above],
    passive: true,
    controllers: { tabIndex: pages },
    scroll: { direction: "horizontal", margin: [0, dots.above, dots.beside, 0] },
    children: Object.fromEntries(tabs),
  });
}

/** The place of a strip whose tabs stand on a line. */
function stripBox(x: number, line: number, width: number): Box {
  return [x, line - 56 - dots.above, width + dots.beside, 58 + dots.above];
}

/** A screen's frame with tabs on a line. `place` is the landscape of the feature. */
export function tabbedFrame<Room extends keyof typeof rooms = "whole">(
  strip: string,
  count: number,
  place: PlaceName,
  room = "whole" as Room,
) {
  const [, top, , height] = rooms[room];
  const line = top + height - 6;
  return component({
    size: [640, 1136],
    passive: true,
    controllers: { tabIndex: Array.from({ length: count }, (_, index) => String(index)) },
    children: {
      ...screenParts[room],
      place: placeGround(place),
      line: image("common/barSteel", [0, line, 640, 6], { stick: "bottom" }),
      tabs: part(strip, stripBox(18, line, 604), { stick: "bottom" }),
    },
  });
}

/** A dialog's frame with tabs on a line at the foot. */
export function tabbedDialog(strip: string, count: number) {
  const [width, height] = DialogFrame.source.size;
  return component({
    size: [width, height],
    controllers: { tabIndex: Array.from({ length: count }, (_, index) => String(index)) },
    children: {
      ...DialogFrame.children,
      line: image("common/barSteel", [24, height - 42, width - 48, 6], { stick: ["width", "bottom"] }),
      tabs: part(strip, stripBox(27, height - 42, width - 54), { stick: ["width", "bottom"] }),
    },
  });
}
