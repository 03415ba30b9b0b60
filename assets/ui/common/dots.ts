import { image } from "#kit/layout/layout.ts";
import type { ChildOptions } from "#kit/layout/source.ts";

/**
 * A red dot says that something waits here and can be done now. It is hidden until then. This one belongs to tabs, bars
 * and buttons, and stands out from the corner of a control that is so wide.
 */
export const redDot = (width: number, options: ChildOptions = {}) =>
  image("common/redDot", [width - 18, -8, 26, 28], { visible: false, ...options });

/** The small one of cells, of which many lie together. It stays inside the rim. */
export const cellDot = (width: number) => image("common/redDot", [width - 25, 6, 18, 19], { visible: false });

/** The quiet one of what only gathers the dots of others, as an arrow or the tab where one is. Its middle is the given one. */
export const quietDot = (x: number, y: number, width = 16) =>
  image("common/redDot", [x - width / 2, y - width / 2, width, width + 1], { visible: false });

/**
 * The dot of a way that leads to many things. It is large where something can be fetched at no cost, and small where there is
 * only something to do or to buy: `RedMgr` turns the controller "dot" of the component that has it.
 */
export const speakingDot = (x: number, y: number) =>
  image("common/redDot", [x, y, 26, 28], { visible: false, pivot: [0.5, 0.5] });
export const dotKinds = ["gift", "deed"] as const;
export const dotPages = { deed: { imgRed: { scale: 0.65 } } } as const;
