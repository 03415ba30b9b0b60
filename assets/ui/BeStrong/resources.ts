/*
 * Lays out a list with two levels: a resource row, and inside it the rows of places. The outer row
 * names the inner one by the string path in its list, and shows that list while its button
 * controller is on "unfolded".
 */
import { button, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { strong } from "../common/looks.ts";

/**
 * Shared by the row and its card, so both stay equally wide. The inner list is centred in it: 14 +
 * 576 + 14 = 604.
 */
const width = 604;

/** A place where the player can get a resource. */
export const BeStrongResourceGetWayListItem = component({
  size: [576, 74],
  children: {
    plate: image("common/hollow", [0, 0, 576, 70]),
    icon: loader([16, 11, 48, 48]),
    nameText: text([80, 8, 190, 54], { ...strong, size: "name" }),
    descText: text([274, 8, 166, 54], { ...strong, size: "label", align: "right", fit: "shrink" }),
    guideBtn: button("common/BlueButton", [456, 4, 108, 62], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
  },
});

/** A resource. When it is unfolded, it shows the places where the player can get it. */
export const BeStrongResourceListItem = component({
  size: [width, 126],
  controllers: { button: ["folded", "unfolded"] },
  children: {
    bg: image("common/card", [0, 0, width, 120]),
    prop: loader([22, 20, 78, 78]),
    nameText: text([120, 18, 380, 40], { ...strong, size: "heading" }),
    descText: text([120, 58, 390, 42], { size: "label", color: "#9fb4d6", valign: "middle", fit: "shrink" }),
    unfoldBtn: button("common/UnfoldButton", [522, 28, 60, 62]),
    list: list([14, 122, 576, 312], {
      item: "BeStrong/BeStrongResourceGetWayListItem",
      gap: [0, 4],
      select: "none",
    }),
  },
  show: { list: { button: ["unfolded"] } },
});
