/*
 * Draws a round blue button whose edit sign is centred across its width.
 */
import { buttonComponent, image } from "#kit/layout/layout.ts";

export const EditButton = buttonComponent({
  size: [60, 62],
  children: {
    plate: image("common/roundBlue", [0, 0, 60, 62]),
    sign: image("UserInfo/edit", [15, 14, 30, 30]),
  },
});
