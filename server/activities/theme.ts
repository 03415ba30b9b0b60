import { MoneyType } from "#declarations/MoneyType.ts";
import { activityRun } from "./calendar.ts";
import { item, type Triple } from "./triples.ts";

/** Data that the activities of a theme share. A new theme starts with each run of its exchange. */

export const exchangeRun = activityRun(318);

/** The heroes whose pieces the themes give, in this order: 赤锋, 凯洛, 苍鹿 and 墨鸢. */
const heroes = [10_510, 30_509, 50_504, 40_509];

const theme = () => exchangeRun.round() % heroes.length;

export const themeHero = () => heroes[theme()]!;
export const heroPieces = (count: number): Triple => item(100_000 + themeHero(), count);

/** The coins of the present theme. Only its exchange accepts them. */
export const silver = (count: number): Triple => item(MoneyType.DROP_EXCHANGE_1 + 2 * theme(), count);
export const gold = (count: number): Triple => item(MoneyType.DROP_EXCHANGE_2 + 2 * theme(), count);

/** The coins for draws and for the best goods of the daily shop. They are the same in all themes. */
export const heroCoins = (count: number): Triple => item(MoneyType.THEME_HERO_MONEY, count);
