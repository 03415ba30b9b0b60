import { image, labelComponent, loader, text } from "#kit/layout/layout.ts";

/** The head of a shop: its keeper behind the counter, who says the "title". Another one comes as "icon". */
export const ShopCounter = labelComponent({
  size: [640, 250],
  passive: true,
  children: {
    shelves: image("Shop/shelves", [0, 0, 640, 230]),
    icon: loader([222, 30, 196, 196], { url: "Shop/keeper", sizing: "fit" }),
    speech: image("Shop/speech", [398, 14, 226, 88]),
    title: text([426, 22, 184, 64], {
      ...{ size: "note", color: "#1b2a45", align: "center", valign: "middle", fit: "shrink" },
    }),
    table: image("Shop/table", [0, 212, 640, 44]),
  },
});
