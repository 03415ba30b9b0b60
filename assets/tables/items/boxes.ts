/*
 * Builds the plans of all boxes, each with its item, its contents as text and the way it gives
 * them. `filled` does this for lists of one kind, taking the columns of the item from `columnsOf`.
 * The item refers to its contents by its own id, and drops.ts makes a drop with that same number
 * from the plan. Lists of heroes come from the roster, while those of equipment and bloodlines are
 * computed from the pattern of their ids.
 */
import { ItemOpenType, ItemUseType, QualityType } from "#declarations/items.ts";
import { type HeroPlan, heroes } from "../heroes/roster.ts";
import { levelName } from "./armory.ts";
import { type ItemPlan, things } from "./plan.ts";

const { green, blue, purple, orange, red, colorful } = QualityType;

/** The way in which a box gives its contents. */
export enum BoxContents {
  /** Gives everything in the box. */
  all,
  /** Draws one entry by weight. */
  one,
  /** The player chooses one entry when he opens the box. */
  choice,
  /** The player chooses one entry for several boxes at once. */
  itemChoice,
  /** The same for boxes with heroes. */
  heroChoice,
}

/**
 * `contents` joins entries with commas. Each is kind, id and count, with a weight behind them
 * where one entry is drawn: `60000_40511_1_1`.
 */
export interface BoxPlan {
  item: ItemPlan;
  contents: string;
  kind: BoxContents;
}

/** The game does not ask how many boxes to open. */
const AT_ONCE = 6;

/**
 * The functions may name `opened` before its declaration, because they run only when `filled` is
 * called further down. Choices for several boxes keep the number of the drop in `extra` instead of
 * `containItem`.
 */
const columnsOf: Record<BoxContents, (id: number) => Partial<ItemPlan>> = {
  [BoxContents.all]: (id) => opened(ItemOpenType.BOX_OPEN, id),
  // The item looks the same as for `all`; only the `kind` that goes into the drop tells the two
  // apart.
  [BoxContents.one]: (id) => opened(ItemOpenType.BOX_OPEN, id),
  [BoxContents.choice]: (id) => opened(ItemOpenType.BOX_CHOOSE, id),
  [BoxContents.itemChoice]: (extra) => ({ usetype: ItemUseType.OPTIONAL_PROPS, extra }),
  [BoxContents.heroChoice]: (extra) => ({ usetype: ItemUseType.OPTIONAL_PROPS, extra }),
};

const opened = (openType: number, containItem: number) => ({
  usetype: ItemUseType.ITEM_OPEN,
  openType,
  containItem,
});

type Box = readonly [
  id: number,
  name: string,
  quality: QualityType,
  picture: Parameters<typeof things>[1][number][3],
  text: string,
  contents: string,
];

/**
 * `things` is called for each box alone, because the columns contain its id. `more` is spread last
 * and wins: with `AT_ONCE` it replaces the `openType` that the kind has set.
 */
function filled(kind: BoxContents, list: readonly Box[], more: Partial<ItemPlan> = {}): BoxPlan[] {
  return list.map(([id, name, quality, picture, text, contents]) => {
    const [item] = things({ ...columnsOf[kind](id), ...more }, [[id, name, quality, picture, text]]);
    return { item: item!, contents, kind };
  });
}

const fixed = [
  ...filled(
    BoxContents.all,
    [
      [20_101, "一小袋钻石", green, "pouch", "打开获得1万钻石。", "10000_1002_10000"],
      [20_102, "一大袋钻石", blue, "pouch", "打开获得10万钻石。", "10000_1002_100000"],
      [20_103, "一车钻石", purple, "pouch", "打开获得100万钻石。请自备推车。", "10000_1002_1000000"],
      [20_104, "战斗笔记", green, "book", "打开获得1万英雄经验。", "10000_1014_10000"],
      [20_105, "战斗心得", blue, "book", "打开获得10万英雄经验。", "10000_1014_100000"],
      [20_106, "兵法大全", purple, "book", "打开获得100万英雄经验。看完记得还。", "10000_1014_1000000"],
      [20_107, "一捆金条", orange, "pouch", "打开获得100金条。", "10000_1001_100"],
    ],
    { openType: AT_ONCE },
  ),
  ...filled(BoxContents.all, [
    [
      20_110,
      "新兵补给箱",
      blue,
      "giftBox",
      "给新指挥官的第一份补给，先把英雄们喂饱。",
      "30000_20004_5,30000_2004_50,10000_1002_20000,10000_1014_20000",
    ],
    [20_060, "守护之箱", purple, "giftBox", "打开获得50点守护之力。", "30000_20061_50"],
    [20_117, "橙色勋章箱", orange, "chest", "打开获得一枚橙色勋章。", "70000_4_1"],
    [
      22_001,
      "七日彩蛋·100连抽礼盒",
      red,
      "chest",
      "打开获得100份高级合约。手指准备好了吗？",
      "30000_20005_100",
    ],
  ]),
  ...filled(BoxContents.choice, [
    [
      20_111,
      "战地补给箱",
      purple,
      "giftBox",
      "四样物资，只能带走一样。",
      "10000_1002_200000,10000_1014_200000,30000_2004_300,30000_20001_100",
    ],
  ]),
];

// Heroes

const heroText = (list: readonly HeroPlan[]) => list.map(({ id }) => `60000_${id}_1_1`).join();
/**
 * Heroes with a rank are left out, even if they have the right number of stars. They come from
 * `ranked`.
 */
const withStar = (star: number) => heroes.filter((hero) => hero.star === star && !hero.rank);
const ranked = (rank: number) => heroes.filter((hero) => hero.rank === rank);

const chosenHeroes = filled(BoxContents.heroChoice, [
  [20_208, "五星英雄自选箱", orange, "chest", "5星英雄里选一位，带他回家。", heroText(withStar(5))],
  [22_208, "四星英雄自选箱", purple, "chest", "4星英雄里选一位，带他回家。", heroText(withStar(4))],
  [22_212, "五星英雄自选箱", orange, "chest", "5星英雄里选一位，带他回家。", heroText(withStar(5))],
  [22_224, "王牌英雄自选箱", red, "chest", "每个阵营的王牌都在里面，选一位。", heroText(ranked(1))],
  [22_226, "王牌英雄自选箱·珍藏", red, "chest", "王牌英雄里选一位，带他回家。", heroText(ranked(1))],
  [22_228, "传奇英雄自选箱", colorful, "chest", "传奇就在箱子里，选一位。", heroText(ranked(2))],
]);

/**
 * The index is the number of the camp, so the empty names at 0 and 7 must stay. With camp 9 and 3
 * stars the order gets the id 21000 + 900 + 3 = 21903.
 */
const camps = ["", "现代", "征服", "帝国", "上古", "史前", "未来", "", "王牌", "全阵营"];
const starNames = ["", "一星", "二星", "三星", "四星", "五星"];

/** The kinds of random heroes: camp and stars. Camp 9 stands for any camp, 8 for the best heroes of the camps. */
export const randomHeroes = [
  ...[4, 5].flatMap((star) => [1, 2, 3, 4, 5, 6, 9].map((camp) => ({ camp, star }))),
  { camp: 8, star: 5 },
  { camp: 9, star: 3 },
].map(({ camp, star }) => ({
  camp,
  star,
  order: 21_000 + 100 * camp + star,
  name: starNames[star]! + camps[camp]!,
  text: `随机招募一位${star}星${camp === 9 ? "英雄，阵营不限" : `${camps[camp]}英雄`}。`,
}));

/** The items that the pieces of random heroes become. */
const orders = filled(
  BoxContents.one,
  randomHeroes.map(({ camp, star, order, name, text }): Box => {
    // Camp 8 takes the heroes of rank 1 and ignores the stars. Camp 9 skips only the comparison of
    // camps.
    const list = camp === 8 ? ranked(1) : withStar(star).filter((hero) => camp === 9 || hero.camp === camp);
    // The quality is one below the stars, so 4 stars give 3, which is purple.
    return [order, `${name}招募令`, star - 1, "contract", text, heroText(list)];
  }),
);

// Equipment and bloodlines

const equipmentOf = (level: number) =>
  [40_100, 40_200, 40_300, 40_400].map((first) => `30000_${first + level}_1_1`).join();

/** Each contains the four parts of a family. There are 14 families. */
const bloodWeapons = (star: number) =>
  Array.from({ length: 56 }, (_, index) => {
    // The family gives the millions, the star the ten-thousands and the part the last digit. Index
    // 5 with 3 stars is the second part of the second family: 2030002.
    const id = (Math.floor(index / 4) + 1) * 1_000_000 + star * 10_000 + (index % 4) + 1;
    return `40000_${id}_1_1`;
  }).join();

/**
 * Goes into `useway` of the bloodline boxes. The test of the item tables accepts it as a mark,
 * even without a way of that number.
 */
const BLOOD_BOX = 6;
/**
 * The level in the text and the one in the contents are separate arguments and must agree. For the
 * bloodline boxes the index of the colour sets id, quality and star together: blue is 2, so 20312
 * gives 3 stars.
 */
const surprises = [
  ...filled(BoxContents.one, [
    [20_121, "新兵装备箱", green, "giftBox", `随机获得一件${levelName(1)}装备。`, equipmentOf(1)],
    [20_122, "老兵装备箱", blue, "giftBox", `随机获得一件${levelName(5)}装备。`, equipmentOf(5)],
    [20_123, "将军装备箱", purple, "giftBox", `随机获得一件${levelName(9)}装备。`, equipmentOf(9)],
  ]),
  ...filled(
    BoxContents.one,
    ["灰", "绿", "蓝", "紫", "橙", "红"].map((color, quality): Box => [
      20_310 + quality,
      `${color}色血脉箱`,
      quality,
      "potion",
      `随机获得一件${quality + 1}星血脉武器。`,
      bloodWeapons(quality + 1),
    ]),
    { useway: BLOOD_BOX },
  ),
  ...filled(BoxContents.itemChoice, [
    [20_301, "五星血脉自选箱", orange, "chest", "5星血脉武器里选一件。", bloodWeapons(5)],
  ]),
];

/**
 * No id may appear twice, as it numbers both an item and a drop.
 */
export const boxes = [...fixed, ...chosenHeroes, ...orders, ...surprises];
