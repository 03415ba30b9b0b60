import type { PlaceName } from "#assets/art/places.ts";
import { button, component, image, part } from "#kit/layout/layout.ts";
import type { Child } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { DialogFrame, placeGround, rooms, screenParts } from "./frames.ts";

/** The strip reaches beyond its tabs, where their red dots stand out. */
const dots = { above: 12, beside: 8 };

/**
 * The tabs of one window: a strip that scrolls when it has to. Its package exports it under a name of its own and puts
 * it into its frame with `tabbedFrame` or `tabbedDialog`.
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

/** Where a strip stands whose tabs end on a line. */
function stripBox(x: number, line: number, width: number): Box {
  return [x, line - 56 - dots.above, width + dots.beside, 58 + dots.above];
}

/** A screen's frame with tabs on a line, in the place of its feature and for one of the `rooms`. */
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

/** A dialog's frame with tabs on a line at its foot. */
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
