import { image } from "#kit/layout/layout.ts";
import type { ChildOptions } from "#kit/layout/source.ts";

/**
 * The red dot says that the player can do something here now. It is hidden until then. This one is for tabs, bars and
 * buttons and sticks out from their upper right corner. `width` is the width of the control.
 */
export const redDot = (width: number, options: ChildOptions = {}) =>
  image("common/redDot", [width - 18, -8, 26, 28], { visible: false, ...options });

/** A smaller dot for cells, because many of them stand together. It stays inside the frame. */
export const cellDot = (width: number) => image("common/redDot", [width - 25, 6, 18, 19], { visible: false });

/**
 * A small dot for controls that only pass on the dots of others, for example an arrow or a tab. `x` and `y` are its
 * middle.
 */
export const quietDot = (x: number, y: number, width = 16) =>
  image("common/redDot", [x - width / 2, y - width / 2, width, width + 1], { visible: false });

/**
 * The dot of a button that leads to many things. It is large if the player can get something for free, and small if
 * there is only something to do or to buy. `RedMgr` sets the controller "dot" of the button.
 */
export const speakingDot = (x: number, y: number) =>
  image("common/redDot", [x, y, 26, 28], { visible: false, pivot: [0.5, 0.5] });
export const dotKinds = ["gift", "deed"] as const;
export const dotPages = { deed: { imgRed: { scale: 0.65 } } } as const;
