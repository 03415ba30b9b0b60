import { MoneyType } from "#declarations/MoneyType.ts";
import { activityRun } from "./calendar.ts";
import { item, type Triple } from "./triples.ts";

/** What the activities of a theme have in common. The next theme begins with the next run of its exchange. */

export const exchangeRun = activityRun(318);

/** Whose pieces the themes give, in turn: 赤锋, 凯洛, 苍鹿 and 墨鸢. */
const heroes = [10_510, 30_509, 50_504, 40_509];

const theme = () => exchangeRun.round() % heroes.length;

export const themeHero = () => heroes[theme()]!;
export const heroPieces = (count: number): Triple => item(100_000 + themeHero(), count);

/** The coins of the present theme, which only its exchange takes. */
export const silver = (count: number): Triple => item(MoneyType.DROP_EXCHANGE_1 + 2 * theme(), count);
export const gold = (count: number): Triple => item(MoneyType.DROP_EXCHANGE_2 + 2 * theme(), count);

/** The coins that draws and the best goods of the daily shop cost in every theme. */
export const heroCoins = (count: number): Triple => item(MoneyType.THEME_HERO_MONEY, count);
