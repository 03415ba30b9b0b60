/*
 * Hands costOnce a player who has chosen a hero and made one draw, with rows for further draws,
 * another choice, an award and a purchase. The preparation uses the same requests as some of the
 * rows.
 */
import { HP_proto } from "#schema/schema.ts";
import { costOnce, onPage } from "./costOnce.ts";

const { code } = HP_proto;

const wishHero = `["ActivityTimeMainView", 49]`;
const tens = `"Activ300"`;
/**
 * ofTen(2, "freeBtn") yields window.item2.freeBtn only while that button is visible.
 */
const ofTen = (number: number, name: string) =>
  ["Activ300", `window.item${number}.${name}.visible && window.item${number}.${name}`] as const;

costOnce(
  {
    account: "wisher",
    words: ["activity_404_1", "stage_21"],
    // The draw here uses index 1. Item 1 then serves the award row, and item 2 is left for the
    // draw row.
    async prepare(player) {
      await player.ask(code.ACTIVITY_404_CHOOSE, { chooseId: 1 });
      await player.ask(code.ACTIVITY_211_DRAW, { index: 1 });
    },
  },
  [
    ["ACTIVITY_404_DRAW", wishHero, onPage("ActivityTimeMainView", "oneBtn")],
    ["ACTIVITY_404_DRAW", wishHero, onPage("ActivityTimeMainView", "tenBtn")],
    ["ACTIVITY_404_CHOOSE", `"Activity404HeroView"`, ["Activity404HeroView", "window.heroList.cellAt(1)"]],
    ["ACTIVITY_211_DRAW", tens, ofTen(2, "freeBtn")],
    ["ACTIVITY_211_GET_AWARD", tens, ofTen(1, "drawbtn"), ["ConfirmView", "window.btnConfirm"]],
    // The reward arrives a second later.
    [
      "SHOP_ORDER_C",
      `["ActivityTimeMainView", 50]`,
      onPage("ActivityTimeMainView", "itemList.cellAt(0)?.child('buyBtn')"),
    ],
  ],
);
