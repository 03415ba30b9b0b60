import { buttonComponent } from "#kit/layout/layout.ts";

/** An empty area that receives taps. */
export const TouchArea = buttonComponent({ size: [492, 500], button: { press: "none" }, children: {} });
