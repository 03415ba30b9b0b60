import { buttonComponent, part } from "#kit/layout/layout.ts";
import type { ItemFrame } from "../common/cells.ts";

export const RewardCell = buttonComponent({
  size: [82, 82],
  children: { frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104], { scale: 82 / 104 }) },
});

/** The big reward is taken with a tap. */
export const RewardTouch = buttonComponent({ size: [160, 200], children: {} });
