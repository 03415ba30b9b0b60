/*
 * Rewards players who raise a hero to certain stars while the activity runs, and sells them a pack
 * for each such star. A raised hero marks its row as reached, which opens both the free reward and
 * the order of the pack. A payment marks the pack as bought, and a claim then hands out its
 * contents. Four sets of row ids per player and run hold this progress, and whatever is unclaimed
 * at the end goes out by mail.
 */
import { activity401, type StarUpRow } from "#assets/tables/activity401.ts";
import { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { onStarUp } from "#server/heroes/heroGrowth.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { sell } from "#server/shop/payments.ts";
import { sendMail } from "#server/social/mail.ts";
import { activityRun } from "./calendar.ts";
import { sendLeft } from "./leftRewards.ts";

const { ACTIVITY_401_INFO, ACTIVITY_401_GET_AWARD } = HP_proto.code;
/** The reward of a star. Any other claim is about its pack. */
const ofStar = 1;

/**
 * sendRest is a function declaration, so it can be named here before its definition.
 */
const run = activityRun(401, { settle: sendRest });
/**
 * The ids of rows: reached during the activity, with a reward that was taken, with a pack that was bought, and with
 * one that was opened.
 */
const stateBy = run.perRun(() => ({
  reached: new Set<number>(),
  taken: new Set<number>(),
  bought: new Set<number>(),
  opened: new Set<number>(),
}));

/**
 * Returns the row objects of the table itself, which is why the shop below can look for a row with
 * includes.
 */
const reachedBy = (player: Player) => activity401.rows.filter(({ id }) => stateBy(player).reached.has(id));
/**
 * Meant for rows that were reached: the reward is still there, or the pack is paid but not opened.
 */
const waits = (player: Player, { id }: StarUpRow) => {
  const { taken, bought, opened } = stateBy(player);
  return !taken.has(id) || (bought.has(id) && !opened.has(id));
};

// Stars without a row in the table are ignored, and so are stars reached while the activity is
// off. They are not made up for later.
onStarUp((player, star) => {
  const row = activity401.rows.find(({ starLv }) => starLv === star);
  if (row && run.isOn()) stateBy(player).reached.add(row.id);
});

/** Sends unclaimed rewards and packs by mail. */
function sendRest(player: Player): void {
  // Only reached rows can have an unclaimed reward, but a pack counts by its purchase alone.
  // Rewards go together in one mail, packs in one mail each.
  const { taken, bought, opened } = stateBy(player);
  const left = reachedBy(player).filter(({ id }) => !taken.has(id));
  sendLeft(player, 401, left.map(({ drop }) => drop).join());
  for (const row of activity401.rows) if (bought.has(row.id) && !opened.has(row.id)) sendPack(player, row);
}
const sendPack = (player: Player, { gift: goods }: StarUpRow) =>
  sendMail(player, { title: "培养升星礼包", text: "活动已经结束，您购买的礼包随信送到。", goods });

for (const row of activity401.rows) {
  const { goodsId, price, id } = row;
  sell(goodsId, {
    price,
    // The stock is 1 or 0. It is 0 before the star is reached, after the purchase and outside the
    // activity, so the order is then refused as sold out.
    left: (player) =>
      Number(run.isOn() && reachedBy(player).includes(row) && !stateBy(player).bought.has(id)),
    deliver(player, ordered) {
      // A payment can arrive later than its order. If the activity has ended, or a new run has
      // begun since the order, the pack goes by mail, so that the purchase is not lost and does
      // not count in the new run.
      if (run.isOn() && ordered >= run.begin()) stateBy(player).bought.add(id);
      else sendPack(player, row);
    },
  });
}

onRedDot(
  redNewType.activity401,
  (player) => run.isOn() && reachedBy(player).some((row) => waits(player, row)),
);

// Lists reached rows only, with the sets turned into 0 or 1 for the client.
inform(ACTIVITY_401_INFO, (player) => {
  const { taken, bought, opened } = stateBy(player);
  return {
    stageId: 1,
    info: reachedBy(player).map(({ id }) => ({
      id,
      basicAward: Number(taken.has(id)),
      isBuyRmb: Number(bought.has(id)),
      rmbAward: Number(opened.has(id)),
    })),
  };
});

answer(ACTIVITY_401_GET_AWARD, (player, { getAwardId, index }) => {
  run.mustBeOn();
  // An id that is not in the table gets the same answer as a star that was not reached.
  const row = reachedBy(player).find(({ id }) => id === getAwardId) ?? refuse(ReturnCode.notYet);
  const { taken, bought, opened } = stateBy(player);
  // The reward needs just the star, while the pack also needs its payment.
  if (index !== ofStar && !bought.has(row.id)) refuse(ReturnCode.notYet);
  const claimed = index === ofStar ? taken : opened;
  if (claimed.has(row.id)) refuse(ReturnCode.alreadyTaken);
  // Marked before the goods are given, in the set that belongs to the kind of claim, so taking the
  // reward leaves the pack open.
  claimed.add(row.id);
  show(player, give(player, index === ofStar ? row.drop : row.gift));
});
