import { buttonComponent } from "#kit/layout/layout.ts";

/** The area over the big reward. A tap on it claims the reward. */
export const RewardTouch = buttonComponent({ size: [160, 200], children: {} });
