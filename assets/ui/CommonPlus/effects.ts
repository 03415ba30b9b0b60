import { component, image } from "#kit/layout/layout.ts";

/** The flash when a cell appears in a list. It extends 50 pixels beyond the cell. */
export const ItemFadein = component({
  size: [204, 204],
  passive: true,
  children: { flash: image("CommonPlus/flash", [2, 2, 200, 200], { pivot: [0.5, 0.5] }) },
  transitions: {
    play: [{ child: "flash", for: 330, from: { scale: 0.35, alpha: 1 }, to: { scale: 1, alpha: 0 } }],
  },
});
