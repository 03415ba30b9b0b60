/*
 * Registers three kinds of draw with the dispatcher in recruitment.ts (draws from one camp, the
 * exchange of a hero, the answer to that exchange) and sells contracts at a discount. An exchange
 * needs two requests: the first takes the price and stores the offered hero in the player's draw
 * state, the second applies or drops it. The sale counts down `trumpDrawBuyNum` in the player's
 * record, which is filled at the first entry or new day of a week, filled again by a paid refresh,
 * and raised when the privilege arrives.
 */
import { monday } from "#declarations/days.ts";
import { card } from "#assets/tables/card.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, oneOf, take } from "#server/services/goods.ts";
import { contractOf } from "#server/heroes/heroContracts.ts";
import { heroesOf, heroOf, needRoom, turnInto } from "#server/heroes/heroes.ts";
import { tell } from "#server/services/money.ts";
import { holds, onRight, Right } from "#server/services/rights.ts";
import { drawOne, drawsOf, giveDrawn, onDraw, payDraws } from "./recruitment.ts";
import { did } from "#server/tasks/deeds.ts";
import { constant } from "#server/services/constants.ts";

const { DrawType, UpdatePlayerAttrType: Change } = Const_proto;
const camps = 5;

onDraw(DrawType.CAMP, (player, { campId = 0, isTen }) => {
  // The negated range refuses NaN too. A missing campId becomes 0 and fails here, before anything
  // is paid.
  if (!(campId >= 1 && campId <= camps)) refuse(ReturnCode.failed);
  const draws = isTen ? 10 : 1;
  needRoom(player, draws);
  payDraws(player, DrawType.CAMP, draws);
  const drawn = Array.from({ length: draws }, () => drawOne(DrawType.CAMP, campId));
  did(player, "campDraws", draws);
  return giveDrawn(player, DrawType.CAMP, drawn);
});

// Exchanging a hero for another one of the same camp

const starOf = ({ StarDefId }: CardInfo) => getStarConfigByStarId(StarDefId)!.star;

onDraw(DrawType.CONVERT, (player, { cardId }) => {
  const hero = heroOf(player, cardId);
  if (contractOf(player, hero.Id)) refuse(ReturnCode.hasContract);
  const row = getConfigByDefId(hero.DefId)!;
  const others = card.rows.filter(
    ({ id, type, camp, initStar, isPaticle }) =>
      type && id !== row.id && camp === row.camp && initStar === row.initStar && isPaticle !== 2,
  );
  // Camp 5 can be drawn from but not exchanged. An empty list of candidates must be refused here,
  // because the price is taken next.
  if (![4, 5].includes(starOf(hero)) || row.camp > 4 || !others.length) refuse(ReturnCode.failed);
  payDraws(player, DrawType.CONVERT, 1);
  const { itemID } = oneOf(others.map(({ id }) => ({ type: 0, itemID: id, count: 1 })));
  // The hero stays unchanged for now. The dispatcher sends this state to the client afterwards,
  // and a repeated request overwrites an unanswered offer.
  Object.assign(drawsOf(player), { convertBaseId: hero.Id, convertId: itemID });
});

/** With the hero's own id, the player accepts the offer. Any other id refuses it. */
onDraw(DrawType.CONVERT_CONFIRM, (player, { cardId }) => {
  const draws = drawsOf(player);
  const hero = heroesOf(player).byId.get(draws.convertBaseId);
  if (hero && cardId === hero.Id) turnInto(player, hero, draws.convertId);
  Object.assign(draws, { convertBaseId: "", convertId: 0 });
});

// Tickets at a discount

const offer = constant<Record<"item" | "num" | "costNum" | "sales" | "limit", number>>(13103);
const [[, , refreshPrice]] = constant<[[number, number, number]]>(13104);
const withPrivilege = constant(13106);
const purchasesOf = (player: Player) => (holds(player, Right.contracts) ? withPrivilege : offer.limit);
const bars = (count: number) => `10000_${MoneyType.DIADOM}_${count}`;

function renew(player: Player): void {
  const { json } = player;
  const week = monday(now());
  // This runs at each entry, so without the check a player could restore the purchases by entering
  // again.
  if (json.trumpDrawWeek === week) return;
  Object.assign(json, { trumpDrawWeek: week, trumpDrawBuyNum: purchasesOf(player) });
}
onEnter(renew, Moment.server);
const tellLeft = (player: Player) =>
  tell(player, Change.UPDATE_TRUMP_DRAW_BUY_NUM, player.json.trumpDrawBuyNum);
onNewDay((player) => {
  renew(player);
  tellLeft(player);
});
onRight(Right.contracts, (player) => {
  // Adding the difference keeps earlier purchases counted: with limits of 2 and 5, a player with 1
  // left gets 4, not 5.
  player.json.trumpDrawBuyNum += withPrivilege - offer.limit;
  tellLeft(player);
});

answer(HP_proto.code.BUY_TRUMP_DRAW, (player, { num }) => {
  const { json } = player;
  if (!(num > 0 && num <= json.trumpDrawBuyNum)) refuse(ReturnCode.failed);
  // `sales` is the price in tenths: a costNum of 200 with sales of 8 costs 160 for each purchase.
  take(player, bars((offer.costNum * offer.sales) / 10), num);
  json.trumpDrawBuyNum -= num;
  give(player, `30000_${offer.item}_${offer.num}`, num);
  tellLeft(player);
});

answer(HP_proto.code.REFRESH_TRUMP_DRAW, (player) => {
  if (player.json.trumpDrawBuyNum > 0) refuse(ReturnCode.failed);
  take(player, bars(refreshPrice));
  player.json.trumpDrawBuyNum = purchasesOf(player);
  tellLeft(player);
});
