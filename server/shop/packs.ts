/*
 * Puts the packs from the tables on shelves and connects each shelf to the requests, red dots and
 * player data that need it. A shelf gets its packs and a function for the time until which
 * purchases count, and then tells what a player has bought, what is left and whether something is
 * free. The kinds in `gifts` share one loop that registers the activity, the info answer and the
 * claim. The super packs and the packs of a new server are connected separately after it.
 */
import {
  activity106,
  activity111,
  activity303,
  activity304,
  activity305,
  type NewServerPackRow,
  superPacks,
} from "#assets/tables/packs.ts";
import { redNewType } from "#declarations/activities.ts";
import { day, endOfWeek, midnight, nextMonth } from "#declarations/days.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { runActivity } from "#server/activities/activities.ts";
import { answer, inform } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { Place, searchTokens } from "#server/tasks/commission.ts";
import { addBlock } from "#server/tasks/counts.ts";
import { onSmallClaim } from "#server/tasks/smallClaims.ts";
import { Shelf } from "./Shelf.ts";

/**
 * Packs for money, some of them free. Each can be bought a few times until the end of a day, week, month or activity.
 */

const { code } = HP_proto;

const begin = ({ info }: Player) => midnight(info.genTime);
const forEver = () => -1;
/** How many days a new player can buy the packs for new players. */
const [newPlayer, newServer] = [7, 14];
/**
 * The day of creation counts in full: a role created at 15:00 on the 1st keeps these packs until
 * the midnight that begins the 8th.
 */
const endOfNew = (player: Player) => begin(player) + newPlayer * day;

const endOfDay = (_: Player, time: number) => midnight(time) + day;
const untilMonday = (_: Player, time: number) => endOfWeek(time);
const endOfMonth = (_: Player, time: number) => nextMonth(time);

/**
 * `endOf` says until when purchases count against a limit, `runs` how long the activity itself
 * lasts. For 106 both are the same, so its limits are not renewed while it runs.
 */
const gifts = [
  {
    activity: 303,
    rows: activity303.rows,
    endOf: endOfDay,
    runs: forEver,
    info: code.SUPER_GIFTS_DAY_INFO_C,
    reward: code.SUPER_GIFTS_DAY_REWARD_C,
    dot: undefined,
  },
  {
    activity: 304,
    rows: activity304.rows,
    endOf: untilMonday,
    runs: forEver,
    info: code.SUPER_GIFTS_WEEK_INFO_C,
    reward: code.SUPER_GIFTS_WEEK_REWARD_C,
    dot: redNewType.activity304,
  },
  {
    activity: 305,
    rows: activity305.rows,
    endOf: endOfMonth,
    runs: forEver,
    info: code.SUPER_GIFTS_MONTH_INFO_C,
    reward: code.SUPER_GIFTS_MONTH_REWARD_C,
    dot: redNewType.activity305,
  },
  {
    activity: 106,
    rows: activity106.rows,
    endOf: endOfNew,
    runs: endOfNew,
    info: code.ACTIVITY_TIME_GIFT_NIFO_C,
    reward: code.ACTIVITY_TIME_GIFT_AWARD_C,
    dot: redNewType.activity106,
  },
] as const;

for (const { activity, rows, endOf, runs, info, reward, dot } of gifts) {
  // The price must be a number, because the text "0" would count as true where free packs are told
  // from paid ones below. `||` passes over limits of zero: a row with limitDay 0 and limitWeek 3
  // gets the limit 3.
  const packs = rows.map(({ id, price, goodsid, reward: goods, ...limits }) => ({
    id,
    price: Number(price),
    goodsId: goodsid,
    reward: goods,
    limit: limits.limitDay || limits.limitWeek || limits.limitMonth,
  }));
  // The window of the daily shop sells all packs except those for new players
  const search = activity !== 106 && ((player: Player) => searchTokens(player, Place.dailyPacks));
  const shelf = new Shelf(packs, endOf, search || undefined);
  runActivity(activity, runs);
  if (dot) onRedDot(dot, (player) => shelf.hasFree(player));
  // The client gets what is left as text: pack 12 with three purchases left and pack 13 with none
  // become "12_3,13_0".
  inform(info, (player) => {
    const bought = packs.filter(({ id }) => shelf.bought(player).has(id));
    return {
      isGotRewardId: bought.filter(({ price }) => !price).map(({ id }) => id),
      isBuyId: bought.filter(({ price }) => price).map(({ id }) => id),
      leftIdTimes: packs.map((pack) => `${pack.id}_${shelf.left(player, pack)}`).join(),
    };
  });
  answer(reward, (player, values) => shelf.claim(player, (values as { id: number }).id));
}

const shelfOf = (packs: readonly NewServerPackRow[], endOf: (player: Player, time: number) => number) =>
  new Shelf(
    packs.map(({ award: reward, ...row }) => ({ ...row, reward })),
    endOf,
  );

// There is no request for these packs. What the player has bought this week is in the player's record
const superShelf = shelfOf(superPacks, untilMonday);
addBlock({
  name: "limitActivity",
  change: Const_proto.UpdatePlayerAttrType.UPDATE_LIMIT_ACTVITY_DATA,
  state: (player) => ({ packs: Object.fromEntries(superShelf.bought(player)) }),
});

// The packs of a new server

const endOfServer = (player: Player) => begin(player) + newServer * day;
const serverShelf = shelfOf(activity111.rows, endOfServer);
runActivity(111, endOfServer);

// Purchases are counted under the id of the pack, but the client knows a pack by its goods id, as
// a number. Packs that were not bought are left out.
inform(code.ACTIVITY_111_INFO, (player) => ({
  activity111GiftInfo: serverShelf.packs
    .map(({ id, goodsId }) => ({ giftId: Number(goodsId), num: serverShelf.bought(player).get(id) ?? 0 }))
    .filter(({ num }) => num),
  value: 0,
}));
onSmallClaim(5, (player, id) => serverShelf.claim(player, id));
