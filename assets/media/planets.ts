import { moneyPictures } from "#assets/art/items.ts";
import { bossStar, signedPlanet, starChart } from "#assets/art/planets.ts";
import type { Resources, Sheets } from "./resources.ts";

const money = moneyPictures();

/** The pictures of the expedition to the planets. */
export const resources: Resources = { star_chart_jpg: starChart() };

export const sheets: Sheets = {
  planets_png: {
    // Things that can be found on the way
    star_buff_101_png: money.money1026!,
    star_buff_102_png: money.money1002!,
    star_buff_103_png: money.money1014!,
    star_recover_png: signedPlanet("#2fb46a", "healing"),
    star_revive_png: signedPlanet("#3f8fe0", "heart"),
    star_Boss_png: bossStar(),
  },
};
