import { buttonComponent } from "#kit/layout/layout.ts";

/** The big reward is taken with a tap. */
export const RewardTouch = buttonComponent({ size: [160, 200], children: {} });
