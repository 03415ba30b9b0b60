/*
 * Lays out the donation dialog: the guild's card on top, a row of donations below it, and a hint
 * with a help button at the foot. Each donation has an isBuy controller that swaps two cards and
 * two buttons in the same places, so a bought item turns gold and its price button gives way to
 * the green one.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import type { GuildCard } from "./guilds.ts";
import { strong } from "../common/looks.ts";

/** One of the donations to choose from. */
export const GuildDonateItemRenderer = component({
  size: [176, 322],
  controllers: { isBuy: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 176, 322]),
    cardGold: image("common/cardGold", [0, 0, 176, 322]),
    bg: loader([4, 6, 168, 176]),
    icon: loader([30, 192, 42, 42]),
    itemPrice: text([76, 190, 92, 44], { ...strong, size: "button", color: "#ffd36a" }),
    btnBuy: button("common/BluePriceButton", [12, 244, 152, 62]),
    btnBuyed: button("common/GreenButton", [12, 244, 152, 62], {
      title: "已捐献",
      inside: { title: { size: "name" } },
    }),
  },
  show: {
    card: { isBuy: ["no"] },
    cardGold: { isBuy: ["yes"] },
    btnBuy: { isBuy: ["no"] },
    btnBuyed: { isBuy: ["yes"] },
  },
});

/**
 * The donation list does not scroll, so its items have to fit. Three items of 176 with two gaps of
 * 8 take 528 + 16 = 544, the full width of the list, and a fourth would have no room.
 */
const [width, height] = [600, 660];

export const GuildDonateView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "军团捐献"),
    guild: part<typeof GuildCard>("Guild/GuildCard", [28, 92, 544, 128]),
    donateList: list([28, 234, 544, 324], {
      item: "Guild/GuildDonateItemRenderer",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    hint: text([28, 574, 470, 50], {
      text: "每天一次，为军团添砖加瓦",
      size: "label",
      color: "#9fb4d6",
      valign: "middle",
    }),
    btnHelp: button("common/HelpButton", [512, 566, 60, 62]),
  },
});
