import { buttonComponent, image, text } from "#kit/layout/layout.ts";

/** The price of one of several packs: gold for the one that is recommended, and blue for the others. */
export const OfferButton = buttonComponent({
  size: [200, 72],
  controllers: { advice: ["none", "recommended"] },
  button: { sound: "confirm" },
  children: {
    blue: image("common/buttonBlue", [0, 0, 200, 72], { stick: ["width", "height"] }),
    gold: image("common/buttonGold", [0, 0, 200, 72], { stick: ["width", "height"] }),
    title: text([14, 2, 172, 60], {
      size: "button",
      bold: true,
      color: "#ffffff",
      align: "center",
      valign: "middle",
      stick: ["width", "height"],
    }),
  },
  show: { blue: { advice: ["none"] }, gold: { advice: ["recommended"] } },
  pages: { advice: { recommended: { title: { color: "#3a1c00" } } } },
});
