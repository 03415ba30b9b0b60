/*
 * Turns a nested literal of tuning constants, grouped by feature, into one flat table and gives
 * callers a lookup by id. The literal is built once, when the module loads; a few of its values
 * come from imports, such as the report of the first fight and the running comments, and others
 * are computed by small helpers. The export then drops the nesting: each group name becomes a note
 * on its rows, and each numeric key becomes the id. `constant` searches those finished rows, so it
 * can only be called after this module has loaded.
 */
import { shortComments } from "#assets/texts/comments.ts";
import { table } from "#declarations/tables.ts";
import { tutorialFight, tutorialReward } from "./battles/tutorialFight.ts";
import { totalsInPass } from "./warBreakLv2.ts";

/** One tuning constant: a number, a text, a list or an object. */
export interface CommonRow {
  /**
   * The key of the entry in `features`, turned back into a number. An id must be unique across all
   * features, not just within its own group: the lookup stops at the first match, so a later row
   * with the same id would never be found through `constant`. Callers must pass an id that exists,
   * because the `!` in `constant` checks nothing at run time and reading `common` of a missing row
   * throws a TypeError.
   */
  id: number;
  /**
   * The shape depends on the id: 1001 holds a number, 110003 a text, 3002 a list and 2101 an
   * object. With `any`, `constant` can return it as whatever type the caller names, and the
   * compiler doesn't compare that type with the value. The default is a number, so a reader of a
   * list has to write something like `constant<number[]>(3002)`. `constant` makes no copy of a
   * list or an object, so callers should treat the result as read-only; sorting it in place would
   * change it for later readers too.
   */
  common: any;
  /** The feature that uses the constant, and its meaning. These are notes for people who tune the game. */
  info: string;
  /**
   * This is where the unit is written down, and it varies from row to row, so read it before
   * changing a number. For example, 2801 is per ten thousand, so 10000 passes on all the
   * experience, while 50905 is already in percent, so 0.5 means half a percent. Times of day are
   * seconds since midnight: 72000 in 140101 is 20:00. Counted lists can belong together: by 3107
   * and 3108 the first purchase gives 50 stamina for 200 gold bars, and the fourth and later ones
   * give 100 for 600.
   */
  desc: string;
}

/**
 * Merges one more key into the shared `TableRows` interface, beside the keys that the other table
 * files add in the same way. It exists for the compiler only and leaves nothing at run time. The
 * module path has to be the one that `TableRows` is declared under, or the interfaces would not
 * merge.
 */
declare module "#declarations/tables.ts" {
  interface TableRows {
    /**
     * The key is the same word as the first argument of the `table` call below, so rename both
     * together.
     */
    common: CommonRow;
  }
}

/**
 * Feeds constant 22101, which gives each of these heroes the same price of 150 gold bars a day. A
 * hero added here gets that price automatically; a different price needs an entry of its own
 * there. The order of the list is lost on the way, because an object lists integer keys in
 * ascending order: 10510 comes out first although 10511 is written first. The list has to stay
 * above `features`, which reads it while the module loads.
 */
const heroesOfContracts = [
  10_511, 20_509, 30_511, 40_509, 50_506, 60_509, 10_510, 20_510, 30_509, 40_511, 50_504,
];

/**
 * The constants by feature. A list with "counted" in its description has a value for the first time, the second time
 * and so on, within a day or season. Its last value applies to all later times.
 */
const features: Record<string, Record<number, [common: unknown, desc: string]>> = {
  battle: {
    1001: [10, "player level that opens double battle speed"],
    1002: [10, "main-line stage from which stages can go on by themselves"],
    2001: [0.8, "highest damage reduction by defence / (200 + 20 × (hero level − 1))"],
    3002: [[10510, 20509, 30509, 40509, 50504, 60504], "heroes that fill an idle lineup of fewer than 3"],
  },
  heroes: {
    2101: [{ itemID: 101001, addexp: 10 }, "experience returned when a core is upgraded"],
    2102: [
      {
        activeSkill: [5, 6, 10],
        passiveSkill1: [5, 6, 7],
        passiveSkill2: [5, 6, 8],
        passiveSkill3: [5, 6, 9],
      },
      "hero stars needed for each level of the skills of a 5-star hero",
    ],
    2600: [30, "level at which bonds open"],
    14001: [[101, 602, 1000], "fights whose lineups lock their heroes"],
    60001: [
      { timeCd: [24, 0, 0], goldCd: 100 },
      "resonance: time before a cell can be filled again, price to end it",
    ],
  },
  bloodline: {
    2801: [10000, "experience passed on when blood equipment is devoured, per ten thousand"],
    2802: [300, "room of the blood-equipment bag"],
  },
  "idle income": {
    3003: [4009, "item whose icon ends the list of the offline income"],
  },
  "super boss": {
    3101: [20, "gold bars for a refresh of the mercenary shop"],
    3102: [10, "free refreshes of the mercenary shop a day"],
    3103: [900, "seconds for a point of stamina"],
    3104: [120, "most stamina"],
    3105: [10, "most hired mercenaries"],
    3106: [0, "stamina purchases without privilege"],
    3107: [[50, 50, 50, 100], "stamina of a purchase, counted"],
    3108: [[200, 250, 300, 600], "gold bars for a purchase of stamina, counted"],
    3109: [0, "resets of a stage without privilege"],
    3110: [[50, 100, 150], "gold bars for a reset of a stage, counted"],
    3111: [[1.5, 5000], "drop rates below the second number are shown multiplied by the first"],
  },
  guild: {
    5101: [6, "longest name"],
    5102: [15, "requests to join that are kept beyond the free places"],
  },
  "guild war": {
    5601: [
      { 16: 86400, 17: 259200, 18: 32400, 19: 32400, 20: 46800, 21: 39600, 22: 691200 },
      "seconds of each phase (GuildWarType)",
    ],
    5602: [10, "seconds between two challenges"],
    5603: [5, "debuffs that a player may use a day"],
    5604: [30, "guild contribution needed to take part"],
    5605: [1, "guild level needed to take part"],
    5606: [5000, "milliseconds between two calls for help"],
    5607: [20, "most entries on the claim screen"],
  },
  adverts: {
    7001: [3, "seconds for each advert"],
  },
  "hall-of-fame recruitment": {
    7401: [7, "days between two resets"],
    7404: [20, "first probability of a hero of group 1, per ten thousand"],
    7405: [40, "first probability of a hero of group 2, per ten thousand"],
    7413: [3, "honour level needed"],
    7417: [1, "consolations a month"],
  },
  championship: {
    9201: [55, "player level at which it opens"],
    9207: [3, "free entries a day"],
    9209: [1000, "score at the start"],
  },
  shops: {
    3001: [[10505, 10510], "heroes shown with the first recharge"],
    10001: [[16001, 16005], "first and last text of the shopkeeper"],
    31701: [300, "bargain: seconds before the day's offer is asked for"],
    31702: [[300, 500, 600], "bargain: seconds left at which the offer shows again"],
    70002: [40511, "hero of the programme of a server's second week"],
    32901: [19, "daily reward of the secretary"],
  },
  "non-paying trial": {
    11103: [120, "factor of the expedition reward"],
    11104: [90, "factor of the cost in intel points"],
    11105: [5, "extra quick battles"],
  },
  "ace recruitment": {
    13101: [20, "reputation from which the shop's button moves"],
    13102: [20, "full bar of reputation"],
    13103: [
      { item: 20009, num: 5, costItem: 1001, costNum: 7500, sales: 3, limit: 1 },
      "offer of the privilege shop; sales is the price in tenths",
    ],
    13104: [[[3, 3, 4500]], "cost of a new offer: type, id, count"],
    13105: [7, "days after which the offer renews itself"],
    13106: [6, "most purchases after a renewal with privilege"],
  },
  "fog tower": {
    15401: [100, "most free shovels"],
    15402: [300, "seconds for a shovel"],
    15403: [3, "resets a season"],
    15404: [[200, 300, 500], "gold bars for each reset of a season"],
    15405: [byFloor(900, 1200, 1800), "seconds of a diamond mine on each floor"],
    15406: [byFloor(1800, 2400, 3600), "seconds of a gold-bar mine on each floor"],
    15407: [10, "levels gained by an advancement card"],
    15408: [2077, "item whose icon flies into the bag when soil is dug"],
  },
  player: {
    20501: [{ num: 2, zs: 500 }, "free changes of name, then gold bars for each"],
    83001: [999, "gift for following the game"],
    130001: [[1002, 1001, 1014, 1015, 1018, 1042], "currencies shown in the player info"],
    150005: ["30000_2065_25", "VIP experience for new players"],
    180001: [300, "player level below which level-ups and new functions are not announced"],
    180002: [8, "player level below which nothing flies in"],
    200001: [600, "seconds between two shares"],
  },
  rankings: {
    20101: [50, "most entries shown"],
  },
  throne: {
    21001: [1, "minutes before a player who took a seat can challenge again"],
    21002: [1, "minutes for which a new holder is protected"],
    21003: [4, "quality from which a crowning is announced"],
  },
  instructors: {
    21101: [5, "factor of the items of a visit"],
    21102: [5, "most stored visits"],
    21103: [1, "satisfaction of a visit"],
    21104: [2, "hours for a new visit"],
  },
  "hero contract": {
    22101: [
      Object.fromEntries(heroesOfContracts.map((hero) => [hero, 150])),
      "gold bars for each day, by hero; every week offers others of them",
    ],
    22102: [
      [301, 302, 501, 603, 701, 1002, 1000],
      "fights in which heroes under contract fight as themselves",
    ],
    22103: [[101, 602, 1000], "fights whose lineups are not pledged"],
    22104: [1, "contracts a week, at most 3"],
  },
  "red packets": {
    30101: [80, "percent of strong snatches that succeed"],
    30102: [10, "percent of an invited player's recharge that comes back"],
    30103: [10, "percent of packets for an invited player's level and power"],
    30104: [20, "percent of packets for an invited player's recharge"],
    30105: [8, "most packets opened at once"],
    30106: [10, "packets shown after a refresh"],
    30107: [500, "packets in the pool below which the system adds its own"],
    30108: [50, "packets that the system adds"],
    30109: [10, "snatches a day"],
    30110: [50, "percent of robberies after which the robbed player gets a strong snatch"],
    30111: [1, "refreshes a day"],
    30112: [10, "opening time of an invitation packet in percent of the main one's"],
    30113: [1, "worth of a gold bar when cashed out"],
  },
  "cross-server boss": {
    50900: [[50, 80, 100, 120, 150, 200, 250, 300, 350, 400], "gold bars for a revival, counted"],
    50901: [1, "prizes in the pool"],
    50902: [30, "seconds before a free revival"],
    50903: ["fighting01_png", "icon of the cheer"],
    50904: [200, "gold bars in the pool"],
    50905: [0.5, "fee of the pool in percent"],
    50906: [211, "drop of the pool's lottery"],
    50907: [212, "drop of a challenge"],
  },
  "career recruitment": {
    80001: [3, "days between two ten-draws at half price"],
    80002: [1, "ten-draws at half price"],
    80003: [2, "more of them with the privilege"],
    80004: [
      [10510, 10511, 20509, 20510, 30509, 30511, 40509, 40511, 50504, 50506, 60504, 60509],
      "heroes that are shown",
    ],
    80005: [6, "seconds for which each hero is shown"],
  },
  arena: {
    90001: [10, "challenges of a round after which battles can be skipped"],
  },
  "theme boss": {
    90401: [20, "score of a challenge"],
    90402: [3, "challenges a day"],
  },
  chat: {
    110001: [60, "most characters of a message"],
    110002: [24, "player level needed to speak"],
    110003: ["#fe7676", "colour of the kings' messages"],
  },
  "battle pass": {
    120002: [2000, "more experience a week with the privilege"],
    120004: ["60000_20510_1", "hero shown on the first picture"],
    120005: [totalsInPass(1001, 20009, 20005, 20002), "gifts shown on the second one"],
    120006: ["30000_20314_1", "bloodline item shown on the third one"],
    120007: [4, "days of the discount"],
    120107: [14, "days of the short pass"],
  },
  "world boss": {
    140003: [11127, "title of the rank mail (text)"],
    140004: [11128, "body of the rank mail (text)"],
    140007: [1000, "challenges between two guaranteed drops"],
    140101: [72000, "second of the day at which the lottery is drawn"],
    140102: [2000, "weight of a lottery ticket among the drops, per ten thousand"],
  },
  "space-time illusion": {
    160001: [3, "place where the player's figure stands"],
  },
  tutorial: {
    150001: [[80, 100], "volume of music and of sounds, in percent"],
    150002: [[10, 50], "the same during the tutorial"],
    150003: [9000, "step from which 150001 holds"],
    150004: [600, "step before which the home city stays hidden"],
    170001: [1, "1 switches the tutorial on"],
    190001: [9000, "step before which a battle must end before another screen opens"],
    190002: [9000, "step before which no offer pops up"],
    190003: [1806, "step in which the lineup is arranged by dragging only"],
    190004: [tutorialFight, "report of the first fight"],
    190005: [tutorialReward, "what the first fight earns"],
    190006: [shortComments, "comments that run over the tutorial"],
  },
  "sky war": {
    190101: [[3, 5], "honour level for automatic fighting, for fighting while offline"],
    190102: [[30, 50, 80], "percent of the boss's health at which a roll starts"],
    190103: [304001, "drop of a roll"],
    190106: [[1111, 1112, 1113], "drops for the damage of ranks 1 to 3"],
    190107: [3, "places to hold for the map reward"],
    190108: [[501, 502], "titles rewarded to the leader and the members of the best guild"],
    190109: [5, "seconds over which the damage of a fight drains the boss"],
    190110: [500, "players in one room"],
    190111: [30, "seconds between two challenges"],
    190112: [[50, 100, 150, 200, 200], "gold bars to challenge at once, counted"],
    190113: [[3, 304004], "cheers that a player may send in a scene, their drop"],
    190114: [[50, 304005], "gold bars for a cup, its drop"],
    190115: [[666, 304006], "gold bars for a rocket, its drop"],
    190116: [[72000, 75600], "seconds of the day between which it is open"],
    190117: [30, "seconds between a boss's death and the next boss"],
    190118: [[500, 501], "titles worn by the leader and the members of the best guild"],
    190119: [10, "seconds of a roll"],
    190120: [[1, 15, 200], "popularity of a cheer, a cup and a rocket"],
  },
  chapters: {
    200101: [{ 2: "video2", 4: "video3" }, "video before a chapter"],
  },
  "contract commission": {
    601001: [2010, "record of the progress"],
    601002: [[2010, 1], "item shown, and its count"],
    601003: [9, "drop of the reward"],
  },
};

/**
 * Returns a value for each of the 21 floors of the fog tower. `low` is for the floors 1 to 7, `middle` for 8 to 15,
 * and `high` for 16 to 21.
 */
function byFloor(low: number, middle: number, high: number): number[] {
  // `floor` counts from 0 here, so the value for floor n is at index n − 1. For 15405 the indexes
  // 0 to 6 hold 900, 7 to 14 hold 1200, and 15 to 20 hold 1800, which makes 7 + 8 + 6 = 21
  // entries. `features` calls this function further up, while the module loads. That works because
  // function declarations are hoisted; as a `const` arrow function in this place it would throw a
  // ReferenceError.
  return Array.from({ length: 21 }, (_, floor) => (floor < 7 ? low : floor < 15 ? middle : high));
}

/**
 * The entry 1001 under `battle` becomes `{ id: 1001, common: 10, info: "battle", desc: … }`.
 * `Object.entries` returns keys as strings, so without `Number` the `===` in `constant` would
 * never match. Each entry is a pair of value and description, so a value that is itself a list
 * needs its own brackets, as in 14001; otherwise its second element would be taken for the
 * description. Features keep their written order, but ids within one come out ascending: 32901
 * precedes 70002 although it is written after it.
 */
export const common = table(
  "common",
  ["id"],
  Object.entries(features).flatMap(([info, rows]) =>
    Object.entries(rows).map(([id, [value, desc]]) => ({ id: Number(id), common: value, info, desc })),
  ),
);

/** The value of a constant. */
export const constant = <Value = number>(id: number): Value =>
  common.rows.find((row) => row.id === id)!.common;
