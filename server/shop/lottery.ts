import { activity316Base, activity316Gift } from "#assets/tables/lottery.ts";
import { redNewType } from "#declarations/activities.ts";
import { day, monday } from "#declarations/days.ts";
import type { HPGetActivity316Info } from "#schema/Activity_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { everyWeek, runActivity } from "#server/activities/activities.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perWeek } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants, often } from "#server/inhabitants/inhabitants.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { sendMail } from "#server/social/mail.ts";
import { sell } from "./payments.ts";

/**
 * Players get tickets with packs. The more tickets the whole server buys, the more of them win on the last day of the
 * week.
 */

const { ACTIVITY_316_GET_AWARD, ACTIVITY_316_INFO } = HP_proto.code;

const [most, firstWinners, step, moreWinners, prize] = activity316Base.rows.map(({ value }) => value);
const lastDay = 6 * day;
/**
 * In seconds: the time between two tickets of the town's people while no player is online, and between their purchases
 * otherwise.
 */
const [pace, paceNow] = [900, 240];

interface Week {
  begin: number;
  /** The owners of the tickets. The numbers of the tickets are the positions, starting at 1. */
  tickets: Player[];
  /** The winning tickets, after the draw. */
  winners?: number[];
  /** The players who have got their prizes. */
  served: Set<Player>;
}

let week: Week = { begin: 0, tickets: [], served: new Set() };
/** Tickets that are paid for after the draw. They count for the next week. */
let early: Player[] = [];

function present(): Week {
  const begin = monday(now());
  if (week.begin !== begin) {
    // The town's people also buy tickets while no player is online.
    const sold = Math.floor(Math.min(now() - begin, lastDay) / pace);
    const opened: Week = {
      begin,
      served: new Set(),
      tickets: [...early, ...Array.from({ length: sold }, someone)],
    };
    week = opened;
    early = [];
    // On the last day, the red dot is on for players who log in, even if no player was online at midnight.
    at(begin + lastDay, present);
    at(begin + 7 * day, () => sendPrizes(opened));
  }
  if (!week.winners && now() >= begin + lastDay) week.winners = draw(week.tickets.length);
  return week;
}

function someone(): Player {
  const people = inhabitants();
  return people[Math.floor(Math.random() * people.length)]!;
}

/** Players who were not online on the last day get their prizes by mail. */
function sendPrizes({ tickets, winners = [], served }: Week): void {
  for (const ticket of winners) {
    const owner = tickets[ticket - 1]!;
    const text = `您的抽奖券${ticket}号中奖了！奖品随信送到。`;
    if (!served.has(owner)) sendMail(owner, { title: "幸运彩票", text, goods: prize });
  }
}

/** All tickets have the same chance. Each can only win once. */
function draw(sold: number): number[] {
  const count = Number(firstWinners) + Math.floor(sold / Number(step)) * Number(moreWinners);
  const left = Array.from({ length: sold }, (_, index) => index + 1);
  const take = () => left.splice(Math.floor(Math.random() * left.length), 1);
  return Array.from({ length: Math.min(count, sold) }, take)
    .flat()
    .toSorted((a, b) => a - b);
}

/** How many of each pack a player has bought. */
const boughtBy = perWeek(() => new Map<number, number>());

/** How many of the player's tickets have won. */
function winsOf(player: Player): number {
  const { begin, tickets, winners = [] } = week;
  return begin === monday(now()) ? winners.filter((ticket) => tickets[ticket - 1] === player).length : 0;
}

function infoOf(player: Player): HPGetActivity316Info {
  const { tickets, winners, served } = present();
  return {
    // The last pack always contains all its tickets, and two players may buy it at the same time. So there may be a
    // few too many.
    totalLottery: Math.min(tickets.length, Number(most)),
    playerLottery: tickets.flatMap((owner, index) => (owner === player ? index + 1 : [])),
    activity316Gift: [...boughtBy(player)].map(([giftId, num]) => ({ giftId, num })),
    inAwardData: (winners ?? []).map((lotteryId) => ({
      lotteryId,
      playerName: tickets[lotteryId - 1]!.info.name,
    })),
    state: winners ? 2 : 1,
    isGetAward: Number(served.has(player)),
  };
}

const tell = (player: Player) => player.push(ACTIVITY_316_INFO, infoOf(player));

for (const { goodsId, price, award: goods, ticket, limit } of activity316Gift.rows) {
  sell(goodsId, {
    price,
    goods,
    left(player) {
      const { tickets, winners } = present();
      if (winners || tickets.length >= Number(most)) return 0;
      return limit ? limit - (boughtBy(player).get(goodsId) ?? 0) : Infinity;
    },
    deliver(player) {
      const { tickets, winners } = present();
      const bought = boughtBy(player);
      bought.set(goodsId, (bought.get(goodsId) ?? 0) + 1);
      (winners ? early : tickets).push(...Array.from({ length: ticket }, () => player));
      everybody().forEach(tell);
    },
  });
}

runActivity(316, everyWeek);
// The draw and the next week start at midnight.
onNewDay(tell);
onRedDot(redNewType.activity316, (player) => !week.served.has(player) && winsOf(player) > 0);
inform(ACTIVITY_316_INFO, infoOf);
answer(ACTIVITY_316_GET_AWARD, (player) => {
  const wins = winsOf(player);
  if (!wins) refuse(ReturnCode.notYet);
  if (week.served.has(player)) refuse(ReturnCode.alreadyTaken);
  week.served.add(player);
  show(player, give(player, prize!, wins));
  tell(player);
});

/** The people of the town buy tickets too. */
often(paceNow, (inhabitant) => {
  const [, ...packs] = activity316Gift.rows;
  const { goodsId } = packs[Math.floor(Math.random() * packs.length)]!;
  if (!present().winners) act(inhabitant, HP_proto.code.SHOP_ORDER_C, { GoodsId: String(goodsId) });
});
