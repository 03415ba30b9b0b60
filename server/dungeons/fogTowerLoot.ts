/*
 * Works out which goods an event, a dug cell or an answer yields on a given floor. Amounts are
 * written as drop texts and read back as items, but nothing is given to the player here. Callers
 * pass the result to gather, or store it in a mine first.
 */
import { treasureOf } from "#assets/tables/fogTower/rewards.ts";
import { textOf } from "#assets/tables/item.ts";
import { shadiaomap } from "#assets/tables/shadiaomap.ts";
import { furtherEvents } from "#assets/tables/shadiaotype.ts";
import { FogTowerEventType as Event } from "#declarations/boards.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import type { Player } from "#server/core/Player.ts";
import { amountOf, contentsOf, oneOf } from "#server/services/goods.ts";

/** The rewards of the fog tower. They are higher on deeper floors. */

const { CARD_EXP, chanzi, DIADOM, GOLD, zhadan } = MoneyType;
const [ore, crystal] = [2077, 2078];
const [greyBox, greenBox, blueBox] = [20_310, 20_311, 20_312];

type Gift = readonly [item: number, count: number];
type Chance = readonly [...Gift, weight: number];

const goodsOf = (...gifts: Gift[]) => gifts.flatMap(([item, count]) => readDropText(textOf(item, count)));
/**
 * Adds each weight to its text after "_", and oneOf picks a single entry. The weights of each list
 * here add up to 100, so they read as percentages.
 */
const oneGift = (...chances: Chance[]) => [
  oneOf(readDropText(chances.map(([item, count, weight]) => `${textOf(item, count)}_${weight}`).join())),
];

/** For digging plain soil. */
export const crumbs = (floor: number) => goodsOf([ore, Math.ceil(floor / 7)]);

/** For a wrong answer. */
export const consolation = (floor: number) => goodsOf([ore, 5 + floor]);

/** For the treasure surrounded by steel. */
export const scrap = (floor: number) =>
  oneGift([ore, 15 + floor, 60], [crystal, 1, 30], [chanzi, 3, 9], [greyBox, 1, 1]);

/**
 * Events without an entry, such as KEY, yield an empty list through lootOf.
 */
const loot: Readonly<Record<number, (floor: number, player: Player) => readonly ShowItem[]>> = {
  [Event.GIFT_1]: (floor) =>
    oneGift(
      [ore, 10 + floor, 40],
      [GOLD, 20_000 + 2000 * floor, 25],
      [CARD_EXP, 20_000 + 2000 * floor, 20],
      [chanzi, 2, 10],
      [zhadan, 1, 5],
    ),
  // In 60% of cases an item for a book, if curioFor finds one. Otherwise one of the four gifts; on
  // floor 14 the crystal comes as 2 + 2 = 4.
  [Event.GIFT_2]: (floor, player) =>
    (Math.random() < 0.6 && curioFor(player, floor)) ||
    oneGift([crystal, 2 + Math.floor(floor / 7), 70], [zhadan, 2, 20], [greenBox, 1, 8], [blueBox, 1, 2]),
  [Event.MONSTER_1]: (floor) => goodsOf([GOLD, 10_000 + 1000 * floor], [ore, 2]),
  [Event.MONSTER_2]: (floor) => goodsOf([CARD_EXP, 20_000 + 2000 * floor], [ore, 5 + floor]),
  [Event.BOSS]: (floor) => contentsOf(treasureOf(floor)),
  // MONEY pays DIADOM and DIAMOND pays GOLD: on floor 4, that is 14 and 70,000.
  [Event.MONEY]: (floor) => goodsOf([DIADOM, 10 + floor]),
  [Event.DIAMOND]: (floor) => goodsOf([GOLD, 50_000 + 5000 * floor]),
  [furtherEvents.quiz]: (floor) => goodsOf([ore, 10 + floor], [chanzi, 1]),
  [furtherEvents.puzzle]: (floor) => goodsOf([CARD_EXP, 30_000 + 3000 * floor], [zhadan, 1]),
  // Behind the last exit
  [Event.EXIT_POINT]: () => goodsOf([DIADOM, 200], [crystal, 10]),
};

/** Chooses the items for an event. */
export const lootOf = (event: number, floor: number, player: Player): readonly ShowItem[] =>
  loot[event]?.(floor, player) ?? [];

const floorsOfBook = 7;

/**
 * Chooses an item for the player's books, as long as the player can use more. Deeper floors have items for better
 * books.
 */
function curioFor(player: Player, floor: number): ShowItem[] | undefined {
  const finds = player.json.mazeCollectionMap;
  // Book 2 opens on floor 8, since 8 > 7 * 1. Items in the bag count as well: with level 2, 1 in
  // the bag and a limit of 4, one more is wanted.
  const wanted = shadiaomap.rows.filter(
    ({ id, floor: book, collection, level }) =>
      floor > floorsOfBook * (book - 1) && (finds[id]?.level ?? 0) + amountOf(player, collection) < level,
  );
  return wanted.length ? goodsOf([oneOfAll(wanted).collection, 1]) : undefined;
}

/**
 * The list must not be empty, which curioFor checks before the call.
 */
const oneOfAll = <Entry>(entries: readonly Entry[]) => entries[Math.floor(Math.random() * entries.length)]!;
