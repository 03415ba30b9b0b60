import { MoneyType } from "#declarations/MoneyType.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { heroes } from "../heroes/roster.ts";
import { soulCards } from "../items/souls.ts";

/**
 * The value of one item in gold bars. All shops compute their prices from these values, so that no article is too
 * cheap by mistake. After a change, play a week with `tools/playAWeek.ts`.
 */
const things: Record<number, number> = {
  [MoneyType.DIADOM]: 1,
  [MoneyType.GOLD]: 1 / 3000,
  [MoneyType.CARD_EXP]: 1 / 3000,
  [MoneyType.BADGE]: 1,
  // Contracts and tickets
  [MoneyType.putongheyue]: 40,
  [MoneyType.gaojiheyue]: 200,
  20_006: 200,
  20_007: 400,
  [MoneyType.fuyuanhuanlingfu]: 200,
  [MoneyType.wangpaiheyue]: 500,
  [MoneyType.wangpaijiaohuanka]: 4,
  [MoneyType.qingbaoshuaxinjuan]: 20,
  [MoneyType.jingjitiaozhanquan]: 20,
  [MoneyType.LUCKY_HB_1]: 50,
  [MoneyType.LUCKY_HB_2]: 200,
  11_001: 100,
  [MoneyType.soldierAssault]: 50,
  [MoneyType.RESONANCE_TICKET]: 50,
  [MoneyType.TEACHER_VISIT_TICKET]: 30,
  [MoneyType.TEACHER_LEARN_TICKET]: 40,
  [MoneyType.chanzi]: 10,
  [MoneyType.zhadan]: 20,
  [MoneyType.forceRobot]: 5,
  [MoneyType.THEME_HERO_MONEY]: 60,
  // Material that makes heroes stronger
  [MoneyType.JinShenZhenming]: 5,
  [MoneyType.JinShenLing]: 60,
  [MoneyType.gongjidanbai]: 10,
  [MoneyType.shengmingdanbai]: 10,
  [MoneyType.freeVip]: 10,
  // Equipment, medals, super weapons and bloodlines
  2026: 20,
  [MoneyType.MEDAL_LEVEL]: 5,
  20_031: 10,
  20_117: 300,
  20_021: 1,
  20_022: 5,
  20_023: 0.2,
  2077: 1,
  2078: 20,
  2079: 50,
  [MoneyType.bloodItem]: 3,
  20_044: 9,
  20_045: 180,
  [MoneyType.guildSH]: 2,
  // Army souls: the crystals, the stones, and the fragments of each quality
  5000: 2,
  5001: 50,
  5002: 100,
  5003: 200,
  5004: 500,
  5005: 1200,
  5011: 20,
  5012: 50,
  5013: 150,
  5014: 500,
  5015: 1500,
  // Boxes
  20_121: 20,
  20_122: 100,
  20_123: 500,
  20_208: 4500,
  20_301: 4500,
  20_312: 240,
  20_313: 480,
  20_314: 1200,
  22_208: 400,
  22_212: 4500,
  22_224: 9000,
  22_228: 18_000,
};

/** The pieces of heroes by star, and the pieces of the best heroes and legends of each camp. */
const pieces = [0, 1, 1, 3, 10, 60];
const [pieceOfBest, pieceOfLegend] = [120, 250];
for (const { id, star, rank } of heroes)
  things[100_000 + id] = [pieces[star]!, pieceOfBest, pieceOfLegend][rank]!;
for (const camp of [1, 2, 3, 4, 5, 6, 9])
  for (const star of [3, 4, 5]) things[100_000 + 10_000 * camp + 100 * star] = pieces[star]!;
things[180_500] = pieceOfBest;

/** The card of a soul is worth more than the fragment that it can be turned into. */
for (const card of soulCards) things[card] = 1.5 * things[5009 + Math.floor((card - 5000) / 100)]!;

/**
 * The value of one unit of a currency in a shop that accepts it. The currency of the drops changes with their
 * activity. Coins buy more than they are worth, but such purchases are limited.
 */
const currencies: Record<number, number> = {
  0: 1,
  [MoneyType.DIADOM]: 1,
  [MoneyType.GOLD]: 1 / 1500,
  [MoneyType.HERO_HB]: 0.6,
  [MoneyType.wangpaishenwang]: 150,
  [MoneyType.BLACK_MARKET_HB]: 0.5,
  [MoneyType.shuijin]: 1,
  [MoneyType.zhangling]: 0.5,
  [MoneyType.bloodItem]: 3,
  // A guild war takes place every second week and brings some hundreds.
  [MoneyType.warMerit]: 3,
};
const won = 0.2;

/**
 * Returns the price of some items in a currency, rounded to two digits. If there is a discount (`isLowered`), the
 * price can be divided by ten.
 */
export function priceIn(currency: number, item: number, count: number, isLowered: boolean): number {
  const full = (things[item]! * count) / (currencies[currency] ?? won);
  const unit = Math.max(isLowered ? 10 : 1, 10 ** (Math.floor(Math.log10(full)) - 1));
  return Math.max(1, Math.round(full / unit)) * unit;
}

/** Returns the price of some goods in the shops, in gold bars. */
export const fullPriceOf = (goods: string): number =>
  readDropText(goods).reduce(
    (sum, { itemID, count }) => sum + priceIn(MoneyType.DIADOM, itemID, count, true),
    0,
  );
