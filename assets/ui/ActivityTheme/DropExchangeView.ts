/*
 * Lays out the page where a theme's two coins are exchanged for goods, and the row for one
 * exchange. In a row, `cnums` stands for the number of coins in the price: `two` adds the plus
 * sign and the second coin, `one` moves the first coin to the right to fill the space, and `none`
 * leaves it at its normal place. `state` only fades the cells when the exchange is spent; the
 * limit text and the button are not touched by it.
 */
import { component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import type { OfferButton } from "../common/offerButton.ts";
import { strong } from "../common/looks.ts";

/**
 * `count` takes the same x as its cell and centres the text below it: for 26 the cell spans 26 to
 * 108 and the text 10 to 124, both with their middle at 67. Page `one` therefore moves both by 68,
 * to 94 and 78. Change the two together.
 */
const cell = ([x, y]: readonly [number, number]) =>
  part<typeof ItemCell>("common/MiddleCell", [x, y, 82, 82]);
/** How many coins of a kind the player has, and how many the exchange costs. */
const count = (x: number) =>
  text([x - 16, 98, 114, 28], {
    ...strong,
    text: "[color={color=#ffffff}]{cur=0}[/color]/{max=0}",
    variables: true,
    rich: true,
    size: "label",
    align: "center",
    fit: "shrink",
  });

/** An exchange of coins for goods. */
export const DropExchangeListItem = component({
  size: [604, 140],
  controllers: { cnums: ["none", "one", "two"], state: ["open", "spent"] },
  children: {
    card: image("common/card", [0, 0, 604, 136]),
    item1: cell([26, 12]),
    item1Txt: count(26),
    plus: image("common/plus", [120, 38, 30, 30]),
    item2: cell([162, 12]),
    item2Txt: count(162),
    arrow: image("common/arrow", [262, 30, 46, 46]),
    giftItem: cell([326, 12]),
    limitTxt: text([424, 12, 166, 34], {
      ...strong,
      text: "还可兑换{value=0}次",
      variables: true,
      size: "label",
      color: "#b9cbe8",
      align: "center",
      fit: "shrink",
    }),
    btnExchange: part<typeof OfferButton>("common/OfferButton", [432, 52, 150, 66], { title: "兑换" }),
  },
  show: { plus: { cnums: ["two"] }, item2: { cnums: ["two"] }, item2Txt: { cnums: ["two"] } },
  pages: {
    cnums: { one: { item1: { x: 94 }, item1Txt: { x: 78 } } },
    state: { spent: { item1: { alpha: 0.5 }, item2: { alpha: 0.5 }, giftItem: { alpha: 0.5 } } },
  },
});

/**
 * The return type is needed, since a bare array would be inferred as `number[]` and not as a box
 * of four numbers.
 */
const purse = ([x, y]: readonly [number, number]): Box => [x, y, 150, 40];

/** The exchange of a theme: its two coins, and the ways to get them. */
export const DropExchangeView = component({
  size: [640, 948],
  passive: true,
  children: {
    scene: image("ActivityTheme/exchangeStage", [18, 6, 604, 306]),
    themeHero: holder([176, 274, 0, 0], { touchable: false, scale: 0.84 }),
    item1: part<typeof ItemCell>("common/ItemCell", [350, 20, 104, 104]),
    item2: part<typeof ItemCell>("common/ItemCell", [484, 20, 104, 104]),
    cost1: part<typeof CostLabel>("common/CostLabel", purse([352, 128])),
    cost2: part<typeof CostLabel>("common/CostLabel", purse([486, 128])),
    wayTxt: text([326, 172, 284, 28], {
      ...strong,
      text: "去哪里得到",
      size: "label",
      color: "#d5e2f5",
      align: "center",
    }),
    jumpList: list([320, 204, 296, 104], {
      item: "ActivityTheme/ThemeJumpIcon",
      flow: "row",
      gap: [-4, 0],
      align: "center",
      scroll: "none",
      select: "none",
    }),
    exchangeList: list([18, 320, 604, 624], {
      item: "ActivityTheme/DropExchangeListItem",
      gap: [0, 8],
      margin: [0, 2, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});
