import { button, component, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "./cells.ts";
import { dialogTitle } from "./frames.ts";
import { edged } from "./looks.ts";

const [width, height] = [576, 340];
/** The height by which a hero extends beyond the upper edge. */
export const headRoom = 84;

const plain = { alpha: 0 } as const;

/**
 * Shows the best thing of an offer, for the class `OfferStage`: a hero in his landscape, an item, or an item above the
 * chest of a pack.
 */
export const OfferStage = component({
  size: [width, height],
  passive: true,
  controllers: { kind: ["hero", "thing", "pack"] },
  children: {
    land: loader([0, 0, width, height], { sizing: "stretch" }),
    pedestal: loader([104, 206, 368, 112], { sizing: "stretch" }),
    hero: holder([288, 264, 0, 0], { touchable: false }),
    camp: loader([14, 14, 48, 48]),
    nameTxt: text([68, 14, 140, 48], { ...edged, size: "button", fit: "shrink" }),
    stars: loader([18, 64, 190, 32], { sizing: "none", align: "left", valign: "middle" }),
    chest: holder([288, 268, 0, 0], { touchable: false }),
    thing: part<typeof ItemCell>("common/ItemCell", [189, 46, 104, 104], {
      scale: 1.9,
      inside: { "frame/color": plain, "frame/rim": plain },
    }),
  },
  show: {
    hero: { kind: ["hero"] },
    camp: { kind: ["hero"] },
    nameTxt: { kind: ["hero"] },
    stars: { kind: ["hero"] },
    chest: { kind: ["pack"] },
    thing: { kind: ["thing", "pack"] },
  },
  pages: { kind: { pack: { thing: { y: -64 } } } },
});

/** The parts in front of the stage: the dialog's name at the feet of the hero, and the close button. */
export const OfferFrame = component({
  size: [600, 420],
  passive: true,
  children: {
    ribbon: image("common/ribbon", [130, 344, 340, 76]),
    title: text([160, 344, 280, 70], { ...dialogTitle, color: "#3a1c00" }),
    btnClose: button("common/CloseButton", [548, -20, 60, 62]),
  },
});

/** The y at which the content of an `offerDialog` begins. */
export const offerTop = headRoom + 428;

/** A dialog that shows the best thing of its offer at the top. `total` is the height of the whole dialog. */
export const offerDialog = (total: number, title: string) => ({
  panel: image("common/panelGold", [0, headRoom, 600, total - headRoom]),
  best: part<typeof OfferStage>("common/OfferStage", [12, headRoom + 12, width, height] satisfies Box),
  frame: part<typeof OfferFrame>("common/OfferFrame", [0, headRoom, 600, 420], {
    inside: { title: { text: title } },
  }),
});
