import { buttonComponent, image, loader, text } from "#kit/layout/layout.ts";

/** The price buttons for a choice of packs. The recommended pack has a golden button, the others have blue ones. */

const plate = { stick: ["width", "height"] } as const;
const controllers = { advice: ["none", "recommended"] } as const;
const plates = {
  blue: image("common/buttonBlue", [0, 0, 200, 72], plate),
  gold: image("common/buttonGold", [0, 0, 200, 72], plate),
};
const show = { blue: { advice: ["none"] }, gold: { advice: ["recommended"] } } as const;
const title = { ...plate, size: "button", bold: true, align: "center", valign: "middle" } as const;

/** The price is in money. */
export const OfferButton = buttonComponent({
  size: [200, 72],
  controllers,
  button: { sound: "confirm" },
  children: { ...plates, title: text([14, 2, 172, 60], { ...title, color: "#ffffff" }) },
  show,
  pages: { advice: { recommended: { title: { color: "#3a1c00" } } } },
});

/** The price is in a currency of the game. The icon shows the currency. */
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
