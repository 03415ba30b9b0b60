/*
 * Lays out the moment a pouch opens: rays turn behind it, and the gain appears below in gold bars.
 * The rays turn around their middle because of the pivot. A full turn at even speed ends as it
 * began, so the repeats join without a jump.
 */
import { component, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import type { TapToClose } from "../common/frames.ts";
import { strong } from "../common/looks.ts";
import { label, shadow } from "../RedPackage/packets.ts";

/** A pouch that bursts open. Gold bars fly out of it. */
export const ROPOpenView = component({
  size: [640, 860],
  children: {
    burst: image("RedOverseaPackage/burst", [20, 80, 600, 600], { pivot: [0.5, 0.5] }),
    shake: part<typeof Pouch>("RedOverseaPackage/Pouch", [160, 200, 320, 370]),
    mcGraph: holder([320, 360, 0, 0], { touchable: false }),
    tipsTxt: text([60, 570, 520, 40], {
      ...strong,
      ...shadow,
      size: "heading",
      align: "center",
      fit: "shrink",
    }),
    bars: image("RedOverseaPackage/bars", [190, 626, 72, 60]),
    moneyTxt: text([276, 612, 240, 84], { ...strong, ...shadow, size: 60, color: "#ffd36a", fit: "shrink" }),
    doubleTxt: text([60, 700, 520, 36], { ...label, ...shadow, text: "强抢成功，收获翻倍", align: "center" }),
    tapHint: part<typeof TapToClose>("common/TapToClose", [0, 780, 640, 30], { touchable: false }),
  },
  transitions: {
    life: [
      {
        child: "burst",
        for: 24_000,
        from: { rotation: 0 },
        to: { rotation: 360 },
        again: 100,
        ease: "linear",
      },
    ],
  },
});

/**
 * ROPOpenView names this constant before it is declared, which works because "typeof" in a type
 * argument is gone at run time.
 */
export const Pouch = component({
  size: [320, 370],
  children: { typeImg: loader([4, 0, 312, 364]) },
});
