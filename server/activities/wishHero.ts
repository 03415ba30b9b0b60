/*
 * Lets a player choose a hero and draw for it during the run of activity 404. A draw must name the
 * stored choice, then room is checked, the price is paid, the ids are drawn and their rewards are
 * given. Payment uses the free draw of the day, then tokens, then a limited number of draws for
 * gold bars. The count towards the certain hero belongs to the player and outlives a run, while
 * the free draw and the bar limit belong to the day.
 */
import { activity404Base } from "#assets/tables/activity404Base.ts";
import { activity404Draw } from "#assets/tables/activity404Draw.ts";
import { activity404Pick } from "#assets/tables/activity404Pick.ts";
import { activity404Gift } from "#assets/tables/packs.ts";
import { redNewType } from "#declarations/activities.ts";
import { wishPrice } from "#declarations/wishDraws.ts";
import { HP_proto } from "#schema/schema.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { needRoom, withAllHeroes } from "#server/heroes/heroes.ts";
import { amountOf, give, oneOf, take } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { Shelf } from "#server/shop/Shelf.ts";
import { activityRun } from "./calendar.ts";

/**
 * Draws for a hero that the player has chosen. The player gets it by luck, or at the latest after a fixed number of
 * draws.
 */

const { ACTIVITY_404_INFO, ACTIVITY_404_CHOOSE, ACTIVITY_404_DRAW } = HP_proto.code;
const rule = (row: number) => activity404Base.rows.find(({ id }) => id === row)!.value;
/**
 * The first rule must list the token before the bars. Its bar count is the price of a single draw,
 * and the next rule has the price of ten.
 */
const [token, bar] = readDropText(rule(1001)) as [ShowItem, ShowItem];
const prices = { one: bar.count, ten: readDropText(rule(1002))[0]!.count };
const barDrawsPerDay = Number(rule(1003));
const drawsUntilCertain = Number(rule(1004));

const run = activityRun(404);
/** The chosen hero and the number of draws for it. They are kept from one run to the next. */
const wishOf = perPlayer(() => ({ chooseId: 0, drawNum: 0 }));
const todayOf = perDay(() => ({ freeNum: 1, diamondDrawNum: 0 }));

/**
 * The shelf expects the name `reward` where the table has `award`. The end is passed as a
 * function, so it can be read anew for a later run.
 */
const packs = new Shelf(
  activity404Gift.rows.map(({ award: reward, ...row }) => ({ ...row, reward })),
  () => run.end(),
);

onRedDot(redNewType.activity404, (player) => run.isOn() && todayOf(player).freeNum > 0);

inform(ACTIVITY_404_INFO, (player) => ({
  stageId: 1,
  ...wishOf(player),
  ...todayOf(player),
  buyRechargeData: [...packs.bought(player)].map(([id, num]) => ({ id, num })),
}));

answer(ACTIVITY_404_CHOOSE, (player, { chooseId }) => {
  run.mustBeOn();
  if (!activity404Pick.rows.some(({ id }) => id === chooseId)) refuse(ReturnCode.failed);
  // Only the choice changes. After 30 draws for one hero, a player who switches keeps the 30 for
  // the new one.
  wishOf(player).chooseId = chooseId;
  return { chooseId };
});

answer(ACTIVITY_404_DRAW, (player, { chooseId, isTen }) => {
  run.mustBeOn();
  const wish = activity404Pick.rows.find(({ id }) => id === chooseId);
  // The player may have chosen another hero on another device.
  if (!wish || wishOf(player).chooseId !== chooseId) refuse(ReturnCode.failed);
  const draws = isTen ? 10 : 1;
  // Room is checked before the payment, so a player without room loses nothing.
  needRoom(player, draws);
  pay(player, draws);
  const inDrawIds = Array.from({ length: draws }, () => drawFor(player, wish.drawId));
  withAllHeroes(player, () => {
    for (const id of inDrawIds) give(player, rowOf(id).awards);
  });
  return { inDrawIds };
});

function pay(player: Player, draws: number): void {
  const today = todayOf(player);
  // Only a single draw can be free. A ten leaves the free draw for later.
  if (draws === 1 && today.freeNum) return void (today.freeNum = 0);
  const { tokens, bars, forBars } = wishPrice(draws, amountOf(player, token.itemID), prices);
  // Only draws paid with bars count here. With a limit of 20 and 13 used, 7 more are allowed and 8
  // are refused, before anything is taken.
  if (today.diamondDrawNum + forBars > barDrawsPerDay) refuse(ReturnCode.noMoreToday);
  take(
    player,
    [
      { ...token, count: tokens },
      { ...bar, count: bars },
    ].filter(({ count }) => count),
  );
  // Counted after the payment, so a refused one does not use up the limit.
  today.diamondDrawNum += forBars;
}

const rowOf = (draw: number) => activity404Draw.rows.find(({ id }) => id === draw)!;
/**
 * The weights come from the column `pro`, although they are called `rate` here.
 */
const chances = activity404Draw.rows.map(({ id, pro: rate }) => ({ id, rate }));

/** Makes one draw. When the player gets the hero, the count starts again. */
export function drawFor(player: Player, wished: number): number {
  const wish = wishOf(player);
  // The count rises before the comparison. With a limit of 50, draws 1 to 49 are left to luck and
  // the 50th gives the wished hero.
  const drawn = ++wish.drawNum < drawsUntilCertain ? oneOf(chances).id : wished;
  // A lucky hit also starts the count again, not only the certain one.
  if (drawn === wished) wish.drawNum = 0;
  return drawn;
}
