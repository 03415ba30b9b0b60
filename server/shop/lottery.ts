import { activity316Base, activity316Gift } from "#assets/tables/lottery.ts";
import { redNewType } from "#declarations/activities.ts";
import { day, monday } from "#declarations/days.ts";
import type { HPGetActivity316Info } from "#schema/Activity_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { everyWeek, runActivity } from "#server/activities/activities.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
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

/** Packs bring tickets, and the more the whole server has bought, the more of them win on the last day of the week. */

const { ACTIVITY_316_GET_AWARD, ACTIVITY_316_INFO } = HP_proto.code;

const [most, firstWinners, step, moreWinners, prize] = activity316Base.rows.map(({ value }) => value);
const lastDay = 6 * day;
/** Seconds between two tickets of the town while nobody is there, and between two of its purchases now. */
const [pace, paceNow] = [900, 240];

interface Week {
  begin: number;
  /** Their owners; the numbers are their places from 1. */
  tickets: Player[];
  /** The tickets that win, once they are drawn. */
  winners?: number[];
  /** Who has taken his prize. */
  served: Set<Player>;
}

let week: Week = { begin: 0, tickets: [], served: new Set() };
/** What is paid for after the draw belongs to the next week. */
let early: Player[] = [];

function present(): Week {
  const begin = monday(now());
  if (week.begin !== begin) {
    // The town has bought tickets while nobody was there.
    const sold = Math.floor(Math.min(now() - begin, lastDay) / pace);
    const opened: Week = {
      begin,
      served: new Set(),
      tickets: [...early, ...Array.from({ length: sold }, someone)],
    };
    week = opened;
    early = [];
    // Whoever comes on the last day finds his dot lit, also when nobody was there at midnight.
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

/** Whoever was not there on the last day gets his prize by mail. */
function sendPrizes({ tickets, winners = [], served }: Week): void {
  for (const ticket of winners) {
    const owner = tickets[ticket - 1]!;
    const text = `您的抽奖券${ticket}号中奖了！奖品随信送到。`;
    if (!served.has(owner)) sendMail(owner, { title: "幸运彩票", text, goods: prize });
  }
}

/** Every ticket has the same chance, and wins once. */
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
    // The last pack brings all its tickets, and two may pay for it at once.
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
// The draw and the next week come at a midnight.
onNewDay(tell);
onRedDot(redNewType.activity316, (player) => !week.served.has(player) && winsOf(player) > 0);
answer(ACTIVITY_316_INFO, infoOf);
answer(ACTIVITY_316_GET_AWARD, (player) => {
  const wins = winsOf(player);
  if (!wins) refuse(ReturnCode.notYet);
  if (week.served.has(player)) refuse(ReturnCode.alreadyTaken);
  week.served.add(player);
  show(player, give(player, prize!, wins));
  tell(player);
});

/** The people of the town try their luck, too. */
often(paceNow, (inhabitant) => {
  const [, ...packs] = activity316Gift.rows;
  const { goodsId } = packs[Math.floor(Math.random() * packs.length)]!;
  if (!present().winners) act(inhabitant, HP_proto.code.SHOP_ORDER_C, { GoodsId: String(goodsId) });
});
