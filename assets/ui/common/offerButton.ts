import { buttonComponent, image, loader, text } from "#kit/layout/layout.ts";

/** The price of one of several packs: gold for the one that is recommended, and blue for the others. */

const plate = { stick: ["width", "height"] } as const;
const controllers = { advice: ["none", "recommended"] } as const;
const plates = {
  blue: image("common/buttonBlue", [0, 0, 200, 72], plate),
  gold: image("common/buttonGold", [0, 0, 200, 72], plate),
};
const show = { blue: { advice: ["none"] }, gold: { advice: ["recommended"] } } as const;
const title = { ...plate, size: "button", bold: true, align: "center", valign: "middle" } as const;

/** In money. */
export const OfferButton = buttonComponent({
  size: [200, 72],
  controllers,
  button: { sound: "confirm" },
  children: { ...plates, title: text([14, 2, 172, 60], { ...title, color: "#ffffff" }) },
  show,
  pages: { advice: { recommended: { title: { color: "#3a1c00" } } } },
});

/** In a currency, whose picture is the icon. */
export const OfferPriceButton = buttonComponent({
  size: [200, 72],
  controllers,
  button: { sound: "confirm" },
  children: {
    ...plates,
    hollow: image("common/price", [9, 6, 182, 50], plate),
    icon: loader([14, 11, 40, 40]),
    title: text([58, 5, 126, 50], title),
  },
  show,
});
