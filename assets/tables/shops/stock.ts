/*
 * Builds the goods of the shops once, when the module loads, and exports them as `stocks`, keyed
 * by shop number. Helpers turn camps, heroes and soul cards into `Goods` tuples, the named lists
 * collect these, and `stocks` pairs each list with a currency. The third element of a tuple
 * overrides columns for that article alone, such as its limits, `weigth` or `payType`. The lists
 * are constants that are evaluated from top to bottom, so helpers and item numbers have to stand
 * above the lists that use them, and `stocks` comes last.
 */
import { MoneyType } from "#declarations/MoneyType.ts";
import type { ExchangeRow } from "../exchange.ts";
import { heroes } from "../heroes/roster.ts";
import { soulCards } from "../items/souls.ts";

/** An article: the item, its number, and the columns of the table in which it differs from the defaults. */
export type Goods = readonly [item: number, count: number, terms?: Partial<ExchangeRow>];

/** The goods of a shop, and the currency that the shop accepts. */
export interface Stock {
  /**
   * Single articles can depart from this through `payType`: shop 4 has DIADOM here, yet part of
   * `supplies` asks for GOLD. Shop 61 has 0.
   */
  currency: number;
  /**
   * An item may occur several times with different terms, so the item number does not identify an
   * article. `army`, for example, lists `gaojiheyue` three times: 1 with a daily limit, 10 with a
   * monthly one, and 5 with `limitVip` 4.
   */
  goods: readonly Goods[];
}

/**
 * `piecesByCamp`, `named`, `honour` and others loop over this list, so one more camp adds rows to
 * several shops at once. It would also need a hero of rank 1, because `honour` looks one up for
 * each camp.
 */
const camps = [1, 2, 3, 4, 5, 6];
/**
 * Takes the place of a camp in `pieceOf`. It must stay out of `camps`, so that its pieces keep
 * their own numbers: `pieceOf(9, 5)` is 100000 + 90000 + 500 = 190500, while the real camps give
 * 110500 to 160500.
 */
const anyCamp = 9;
/** A piece of any hero with this camp and star. */
const pieceOf = (camp: number, star: number) => 100_000 + 10_000 * camp + 100 * star;
/**
 * Has the same form as the results of `pieceOf`, with 8 in the place of the camp and 5 as the
 * star. As 8 is not in `camps`, no loop over the camps produces this number.
 */
const pieceOfBest = 180_500;
/**
 * Gives one article per camp, so `piecesByCamp(4, 10, terms)` yields ten pieces each of 110400,
 * 120400 and so on up to 160400. All six tuples share the same `terms` object, so a change to it
 * in one of them would show in the others.
 */
const piecesByCamp = (star: number, count: number, terms: Partial<ExchangeRow>) =>
  camps.map((camp): Goods => [pieceOf(camp, star), count, terms]);

/**
 * Members of `MoneyType` serve as item numbers too. GOLD, for example, is an article in `army` and
 * the `payType` of other articles in `supplies`.
 */
const { BADGE, GOLD, CARD_EXP, putongheyue, gaojiheyue, wangpaiheyue, wangpaijiaohuanka } = MoneyType;
const { jingjitiaozhanquan, qingbaoshuaxinjuan, fuyuanhuanlingfu, JinShenZhenming, JinShenLing } = MoneyType;
const { soldierAssault, RESONANCE_TICKET, TEACHER_VISIT_TICKET, TEACHER_LEARN_TICKET } = MoneyType;
const { gongjidanbai, shengmingdanbai, MEDAL_LEVEL, LUCKY_HB_1, LUCKY_HB_2, guildSH, freeVip } = MoneyType;
/**
 * These names are bound by position. A number that is inserted or removed in the middle shifts all
 * names after it to other items, without a type error.
 */
const [blueprint, medalStone, medalBox] = [2026, 20_031, 20_117];
/**
 * `alloy` and `core` are also part of the exported `income`, so a new number here changes more
 * than the shops.
 */
const [alloy, battery, core, ore, crystal, particle] = [20_021, 20_022, 20_023, 2077, 2078, 2079];

/** Things that players earn while idling. The more stages they have cleared, the more they earn. */
export const income: readonly number[] = [GOLD, CARD_EXP, BADGE, alloy, core];

const [bloodCore, bloodRelic, blueBlood, purpleBlood, orangeBlood] = [20_044, 20_045, 20_312, 20_313, 20_314];
/**
 * The limits get tighter from the first to the last: `arena` sells five `recruitGear` a day, but
 * five `veteranGear` and two `generalGear` a week.
 */
const [recruitGear, veteranGear, generalGear] = [20_121, 20_122, 20_123];
/**
 * Both are sold one at a time as articles, and also serve as special prizes of `league`, in shops
 * 30 and 37.
 */
const [chosenHero, chosenBest] = [20_208, 22_224];
/**
 * Material for army souls: the crystals that all souls need, and the fragments that replace the cards of lower souls.
 */
const [soulCrystal, greenSoul, blueSoul, purpleSoul] = [5000, 5011, 5012, 5013];
/**
 * A list instead of single names, because `arena` gives all three the same terms.
 */
const soulStones = [5001, 5002, 5003];

/** Goods that are not always there. Usually they have the full price, and more rarely a discount. */
const nowAndThen = (goods: readonly Goods[], label: number, count = 1): Goods[] =>
  goods.flatMap(([item, amount, terms]): Goods[] => [
    [item, amount, { limitRefresh: count, weigth: 10, ...terms }],
    [item, amount, { limitRefresh: count, weigth: 3, label, ...terms }],
  ]);

/**
 * Needed because shop 4 has DIADOM as its currency. `nowAndThen` spreads the terms into both of
 * its rows, so the discounted row keeps this currency as well.
 */
const forGold = { payType: GOLD };
/**
 * Only the pieces at the top are single rows with a daily limit. The 19 articles for gold and the
 * 20 without a `payType` go through `nowAndThen`, which doubles them to 38 and 40 rows with the
 * weights 10 and 3. The two groups are separate calls because they differ in the label of the
 * discounted row, 8 and 7.
 */
const supplies: Goods[] = [
  // Players need coins for both levels and stars. Every day they choose what to spend them on.
  ...piecesByCamp(5, 10, { ...forGold, limitDay: 10 }),
  ...nowAndThen(
    [
      [BADGE, 20, forGold],
      [putongheyue, 1, forGold],
      [qingbaoshuaxinjuan, 1, forGold],
      [alloy, 20, forGold],
      [MEDAL_LEVEL, 5, forGold],
      [medalStone, 2, forGold],
      [blueprint, 1, forGold],
      [recruitGear, 1, forGold],
      [veteranGear, 1, forGold],
      [JinShenZhenming, 5, forGold],
      [bloodCore, 2, forGold],
      [battery, 5, forGold],
      [pieceOf(anyCamp, 3), 10, forGold],
      ...camps.map((camp): Goods => [pieceOf(camp, 4), 2, forGold]),
    ],
    8,
  ),
  ...nowAndThen(
    [
      [GOLD, 100_000],
      [CARD_EXP, 100_000],
      [BADGE, 50],
      [gaojiheyue, 1],
      [jingjitiaozhanquan, 2],
      [core, 200],
      [TEACHER_VISIT_TICKET, 2],
      [generalGear, 1],
      [pieceOf(anyCamp, 5), 2],
      [blueBlood, 1],
      [JinShenLing, 1],
      [wangpaijiaohuanka, 20],
      [wangpaiheyue, 1],
      [fuyuanhuanlingfu, 1],
      [RESONANCE_TICKET, 1],
      [TEACHER_LEARN_TICKET, 2],
      [soldierAssault, 1],
      [purpleBlood, 1],
      [medalBox, 1],
      [ore, 50],
    ],
    7,
  ),
];

/**
 * Fixed articles: none has a `weigth` or `limitRefresh`, only limits per day, week or month. The
 * last six repeat goods in larger amounts or add better ones, and their `limitVip` rises in steps
 * of two from 2 to 12.
 */
const army: Goods[] = [
  [jingjitiaozhanquan, 1, { limitDay: 5, label: 7 }],
  [qingbaoshuaxinjuan, 1, { limitDay: 3 }],
  [putongheyue, 1, { limitDay: 5 }],
  [gaojiheyue, 1, { limitDay: 2, label: 8 }],
  [BADGE, 50, { limitDay: 2 }],
  [GOLD, 150_000, { limitDay: 3 }],
  [CARD_EXP, 150_000, { limitDay: 3 }],
  [TEACHER_VISIT_TICKET, 1, { limitDay: 3 }],
  [TEACHER_LEARN_TICKET, 1, { limitDay: 3 }],
  [RESONANCE_TICKET, 1, { limitDay: 2 }],
  [soldierAssault, 1, { limitDay: 2 }],
  [MoneyType.forceRobot, 1, { limitDay: 5 }],
  [LUCKY_HB_1, 5, { limitDay: 4 }],
  [LUCKY_HB_2, 5, { limitDay: 2 }],
  [wangpaiheyue, 1, { limitDay: 2 }],
  [fuyuanhuanlingfu, 10, { limitWeek: 1, label: 7 }],
  [wangpaiheyue, 10, { limitWeek: 1, label: 8 }],
  [JinShenZhenming, 50, { limitWeek: 4 }],
  [JinShenLing, 5, { limitWeek: 2 }],
  [wangpaijiaohuanka, 100, { limitWeek: 2 }],
  [core, 1000, { limitWeek: 2 }],
  [blueprint, 10, { limitWeek: 2 }],
  [medalStone, 20, { limitWeek: 3 }],
  [bloodRelic, 1, { limitWeek: 5, label: 9 }],
  [pieceOf(anyCamp, 5), 10, { limitWeek: 1, label: 8 }],
  [gaojiheyue, 10, { limitMonth: 1, label: 6 }],
  [chosenHero, 1, { limitMonth: 1, label: 8 }],
  [putongheyue, 10, { limitDay: 1, label: 6, limitVip: 2 }],
  [gaojiheyue, 5, { limitWeek: 1, label: 6, limitVip: 4 }],
  [wangpaiheyue, 5, { limitWeek: 1, label: 6, limitVip: 6 }],
  [pieceOfBest, 10, { limitWeek: 1, label: 7, limitVip: 8 }],
  [JinShenLing, 10, { limitWeek: 1, label: 6, limitVip: 10 }],
  [chosenBest, 1, { limitMonth: 1, label: 7, limitVip: 12 }],
];

/** In the order of the shop's buttons for camps. Fifty pieces are enough for the hero. */
const named = camps.flatMap((camp) =>
  heroes
    .filter((hero) => hero.camp === camp && hero.star === 5)
    .sort((a, b) => b.rank - a.rank)
    .map(({ id }, index): Goods => [100_000 + id, 50, { order: 100 * camp + index + 1, limitMonth: 1 }]),
);

/**
 * The heroes come from the roster, so a new hero with at least 4 stars and a rank below 2 appears
 * here without a change to this list. Only these rows set a `weigth`; the four above them leave it
 * at the default.
 */
const farewells: Goods[] = [
  [JinShenZhenming, 10, { limitRefresh: 5 }],
  [JinShenLing, 1, { limitRefresh: 2 }],
  [pieceOf(anyCamp, 4), 10, { limitRefresh: 3 }],
  [pieceOf(anyCamp, 5), 5, { limitRefresh: 2 }],
  ...heroes
    .filter(({ star, rank }) => star >= 4 && rank < 2)
    .map(({ id }): Goods => [100_000 + id, 10, { limitRefresh: 1, weigth: 10 }]),
];

/** Goods that are only sold to players who fight for their guild */
const forMerit = (limitMonth: number) => ({ payType: MoneyType.warMerit, limitMonth });

/**
 * The last four rows use `forMerit`, which replaces the currency of shop 5: `forMerit(10)` gives
 * `warMerit` as `payType` and a `limitMonth` of 10. `generalGear` and `gaojiheyue` are thus sold
 * for both currencies, with separate limits.
 */
const guild: Goods[] = [
  [blueprint, 2, { limitDay: 3 }],
  [MEDAL_LEVEL, 20, { limitDay: 3 }],
  [medalStone, 5, { limitDay: 3 }],
  [guildSH, 10, { limitDay: 5 }],
  [putongheyue, 1, { limitDay: 2 }],
  [BADGE, 30, { limitDay: 2 }],
  [GOLD, 100_000, { limitDay: 2 }],
  [bloodCore, 5, { limitDay: 2 }],
  [gaojiheyue, 1, { limitWeek: 3 }],
  [medalBox, 1, { limitWeek: 2 }],
  [veteranGear, 1, { limitWeek: 5 }],
  [generalGear, 1, { limitWeek: 1 }],
  ...piecesByCamp(4, 10, { limitWeek: 2 }),
  ...piecesByCamp(5, 5, { limitWeek: 1 }),
  [chosenHero, 1, forMerit(1)],
  [pieceOfBest, 5, forMerit(4)],
  [generalGear, 1, forMerit(4)],
  [gaojiheyue, 1, forMerit(10)],
];

/**
 * Pieces with 5 stars appear twice for each camp: five with a weekly limit, and ten with a monthly
 * limit and a label. The two rows differ only in amount and terms, so both have to stay.
 */
const arena: Goods[] = [
  [JinShenZhenming, 10, { limitDay: 3 }],
  [BADGE, 30, { limitDay: 2 }],
  [putongheyue, 1, { limitDay: 2 }],
  [GOLD, 100_000, { limitDay: 2 }],
  [CARD_EXP, 100_000, { limitDay: 2 }],
  [recruitGear, 1, { limitDay: 5 }],
  [veteranGear, 1, { limitWeek: 5 }],
  [generalGear, 1, { limitWeek: 2 }],
  [gaojiheyue, 1, { limitWeek: 3 }],
  [JinShenLing, 1, { limitWeek: 5 }],
  [gongjidanbai, 10, { limitWeek: 3 }],
  [shengmingdanbai, 10, { limitWeek: 3 }],
  [soulCrystal, 20, { limitDay: 3 }],
  [greenSoul, 2, { limitDay: 2 }],
  [blueSoul, 1, { limitDay: 1 }],
  [purpleSoul, 1, { limitWeek: 2 }],
  ...soulStones.map((stone): Goods => [stone, 1, { limitWeek: 2 }]),
  ...piecesByCamp(5, 5, { limitWeek: 1 }),
  ...piecesByCamp(5, 10, { limitMonth: 1, label: 8 }),
];

/**
 * `core` is listed twice, as 100 with a daily limit of 3 and as 1000 with a weekly limit of 1 and
 * a label.
 */
const planets: Goods[] = [
  [alloy, 50, { limitDay: 5 }],
  [battery, 10, { limitDay: 3 }],
  [core, 100, { limitDay: 3 }],
  [ore, 50, { limitDay: 5 }],
  [crystal, 2, { limitDay: 2 }],
  [CARD_EXP, 100_000, { limitDay: 2 }],
  [particle, 1, { limitWeek: 5 }],
  [core, 1000, { limitWeek: 1, label: 8 }],
  [TEACHER_LEARN_TICKET, 5, { limitWeek: 2 }],
  [RESONANCE_TICKET, 2, { limitWeek: 2 }],
  [gaojiheyue, 1, { limitWeek: 3 }],
  [wangpaiheyue, 1, { limitWeek: 2 }],
  ...piecesByCamp(4, 10, { limitWeek: 2 }),
  ...piecesByCamp(5, 5, { limitWeek: 1 }),
];

/**
 * The first four rows have no `weigth` of their own. Each article in `nowAndThen` brings a weight
 * of 13 in its two rows, 10 at full price and 3 with the label, while a soul card has 2. The 25
 * articles thus weigh 325 together, and the share of the cards grows with the length of
 * `soulCards`.
 */
const blackMarket: Goods[] = [
  [LUCKY_HB_1, 2, { limitRefresh: 3 }],
  [LUCKY_HB_2, 1, { limitRefresh: 1 }],
  [freeVip, 5, { limitRefresh: 2 }],
  [gaojiheyue, 1, { limitRefresh: 2 }],
  ...nowAndThen(
    [
      [JinShenLing, 2],
      [wangpaiheyue, 1],
      [chosenHero, 1],
      [medalBox, 1],
      [purpleBlood, 1],
      [orangeBlood, 1],
      [generalGear, 1],
      [particle, 2],
      [core, 500],
      [bloodRelic, 1],
      [pieceOfBest, 5],
      [soldierAssault, 2],
      [blueprint, 10],
      [gongjidanbai, 20],
      [shengmingdanbai, 20],
      [TEACHER_LEARN_TICKET, 5],
      [RESONANCE_TICKET, 3],
      [crystal, 5],
      [bloodCore, 20],
      ...camps.map((camp): Goods => [pieceOf(camp, 5), 5]),
    ],
    6,
  ),
  // One or two cards at a time, because there are so many
  ...soulCards.map((card): Goods => [card, 1, { limitRefresh: 1, weigth: 2 }]),
];

/**
 * The goods for players who win against others. The basic goods are always the same, and each league has one special
 * prize.
 */
const league = (prize: number, count: number): Goods[] => [
  [prize, count, { limitMonth: 1 }],
  [pieceOfBest, 5, { limitWeek: 1 }],
  [pieceOf(anyCamp, 5), 5, { limitWeek: 2 }],
  [gaojiheyue, 1, { limitWeek: 5 }],
  [wangpaiheyue, 1, { limitWeek: 3 }],
  [JinShenLing, 1, { limitWeek: 5 }],
  [JinShenZhenming, 20, { limitWeek: 5 }],
  [medalStone, 10, { limitWeek: 5 }],
  [core, 200, { limitWeek: 5 }],
  [BADGE, 50, { limitWeek: 5 }],
  [CARD_EXP, 300_000],
  [GOLD, 300_000],
];

/**
 * Limits are monthly here, and the last three rows have none, so players can still spend what is
 * left of the currency on them.
 */
const honour: Goods[] = [
  [chosenBest, 1, { limitMonth: 1 }],
  [chosenHero, 1, { limitMonth: 2 }],
  ...camps.map((camp): Goods => {
    // Takes the first match in the order of the roster. If a camp had no hero of rank 1, reading
    // `best.id` below would throw while the module loads, and no shop would get its goods.
    const best = heroes.find((hero) => hero.camp === camp && hero.rank === 1)!;
    // Ten pieces with a monthly limit of 5 make 50, the amount that `named` sells in one purchase.
    return [100_000 + best.id, 10, { limitMonth: 5 }];
  }),
  [wangpaiheyue, 5, { limitMonth: 4 }],
  [gaojiheyue, 5, { limitMonth: 6 }],
  [JinShenLing, 5, { limitMonth: 6 }],
  [JinShenZhenming, 50, { limitMonth: 10 }],
  [generalGear, 1, { limitMonth: 4 }],
  [medalBox, 1, { limitMonth: 4 }],
  [orangeBlood, 1, { limitMonth: 4 }],
  [particle, 5, { limitMonth: 4 }],
  [core, 1000, { limitMonth: 4 }],
  [soldierAssault, 5, { limitMonth: 4 }],
  [RESONANCE_TICKET, 5, { limitMonth: 4 }],
  [BADGE, 100],
  [CARD_EXP, 300_000],
  [GOLD, 300_000],
];

/**
 * Each row has a `limitRefresh`, from 1 for the rarest pieces to 20 for CARD_EXP and GOLD. No row
 * sets a `payType` or a price, and shop 61 has the currency 0, so a price cannot be read from this
 * list.
 */
const dropped: Goods[] = [
  [fuyuanhuanlingfu, 1, { limitRefresh: 5 }],
  [wangpaiheyue, 1, { limitRefresh: 2 }],
  [pieceOf(anyCamp, 5), 5, { limitRefresh: 2 }],
  [pieceOfBest, 5, { limitRefresh: 1 }],
  [JinShenLing, 1, { limitRefresh: 5 }],
  [core, 200, { limitRefresh: 5 }],
  [putongheyue, 1, { limitRefresh: 10 }],
  [JinShenZhenming, 10, { limitRefresh: 10 }],
  [BADGE, 50, { limitRefresh: 10 }],
  [CARD_EXP, 150_000, { limitRefresh: 20 }],
  [GOLD, 150_000, { limitRefresh: 20 }],
];

/** The goods by the number of the shop. */
export const stocks: Record<number, Stock> = {
  1: { currency: MoneyType.DIADOM, goods: army },
  2: { currency: MoneyType.HERO_HB, goods: farewells },
  4: { currency: MoneyType.DIADOM, goods: supplies },
  5: { currency: MoneyType.GUILD_HB, goods: guild },
  6: { currency: MoneyType.ARENA_POINT, goods: arena },
  8: { currency: MoneyType.StarCoin, goods: planets },
  16: { currency: MoneyType.BLACK_MARKET_HB, goods: blackMarket },
  17: { currency: 1028, goods: league(generalGear, 2) },
  28: {
    currency: MoneyType.DIADOM,
    goods: [
      [gaojiheyue, 10, { label: 6 }],
      [wangpaiheyue, 5, { label: 5 }],
      [chosenHero, 1, { label: 5 }],
      [pieceOfBest, 20, { label: 5 }],
      [JinShenLing, 20, { label: 6 }],
      [core, 5000, { label: 5 }],
      [orangeBlood, 1, { label: 6 }],
      [medalBox, 3, { label: 5 }],
    ].map(([item, count, terms]) => [
      item as number,
      count as number,
      { ...(terms as object), price: "0", limitRefresh: 1, weigth: 10 },
    ]),
  },
  30: { currency: 1023, goods: league(chosenHero, 1) },
  31: { currency: MoneyType.wangpaishenwang, goods: named },
  36: { currency: 1035, goods: league(orangeBlood, 2) },
  37: { currency: 1039, goods: league(chosenBest, 1) },
  50: { currency: MoneyType.zhangling, goods: honour },
  61: { currency: 0, goods: dropped },
  99: {
    currency: MoneyType.DIADOM,
    goods: nowAndThen(
      [
        [gaojiheyue, 2],
        [putongheyue, 5],
        [wangpaiheyue, 1],
        [BADGE, 100],
        [GOLD, 300_000],
        [CARD_EXP, 300_000],
        [JinShenLing, 2],
        [JinShenZhenming, 30],
        [core, 500],
        [blueprint, 5],
        [medalStone, 10],
        [generalGear, 1],
        [medalBox, 1],
        [purpleBlood, 1],
        [bloodRelic, 2],
        [TEACHER_LEARN_TICKET, 3],
        [gongjidanbai, 10],
        [shengmingdanbai, 10],
        [crystal, 5],
        [battery, 20],
        [alloy, 200],
        [qingbaoshuaxinjuan, 3],
        [pieceOf(anyCamp, 5), 5],
        [pieceOfBest, 5],
      ],
      6,
      2,
    ),
  },
};
