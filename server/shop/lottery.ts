import { activity316Base, activity316Gift } from "#assets/tables/lottery.ts";
import { redNewType } from "#declarations/activities.ts";
import { day, monday } from "#declarations/days.ts";
import type { HPGetActivity316Info } from "#schema/Activity_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { endOfWeek, runActivity } from "#server/activities/activities.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perWeek } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { inhabitants, often } from "#server/inhabitants/inhabitants.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { sell } from "./payments.ts";

/** Packs bring tickets, and the more the whole server has bought, the more of them win on the last day of the week. */

const { ACTIVITY_316_GET_AWARD, ACTIVITY_316_INFO } = HP_proto.code;

const [most, firstWinners, step, moreWinners, prize] = activity316Base.rows.map(({ value }) => value);
const lastDay = 6 * day;
/** Seconds between two tickets of the town before this server was started, and between two of its purchases now. */
const [pace, paceNow] = [900, 240];

/** The owners of the week's tickets, whose numbers are their places from 1, and once they are drawn those that win. */
let week = { begin: 0, tickets: [] as Player[], winners: undefined as number[] | undefined };
/** What is paid for after the draw belongs to the next week. */
let early: Player[] = [];

function present(): typeof week {
  const begin = monday(now());
  if (week.begin !== begin) {
    // The first week has begun without this server.
    const sold = week.begin ? 0 : Math.floor(Math.min(now() - begin, lastDay) / pace);
    week = { begin, tickets: [...early, ...Array.from({ length: sold }, someone)], winners: undefined };
    early = [];
  }
  if (!week.winners && now() >= begin + lastDay) week.winners = draw(week.tickets.length);
  return week;
}

function someone(): Player {
  const people = inhabitants();
  return people[Math.floor(Math.random() * people.length)]!;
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

const shareOf = perWeek(() => ({ bought: new Map<number, number>(), isGetAward: 0 }));
/** How many of the player's tickets have won. */
function winsOf(player: Player): number {
  const { begin, tickets, winners = [] } = week;
  return begin === monday(now()) ? winners.filter((ticket) => tickets[ticket - 1] === player).length : 0;
}

function infoOf(player: Player): HPGetActivity316Info {
  const { tickets, winners } = present();
  const { bought, isGetAward } = shareOf(player);
  return {
    // Two may pay for the last ticket at once: both get one.
    totalLottery: Math.min(tickets.length, Number(most)),
    playerLottery: tickets.flatMap((owner, index) => (owner === player ? index + 1 : [])),
    activity316Gift: [...bought].map(([giftId, num]) => ({ giftId, num })),
    inAwardData: (winners ?? []).map((lotteryId) => ({
      lotteryId,
      playerName: tickets[lotteryId - 1]!.info.name,
    })),
    state: winners ? 2 : 1,
    isGetAward,
  };
}

const tell = (player: Player) => player.push(ACTIVITY_316_INFO, infoOf(player));

for (const { goodsId, price, award: goods, ticket, limit } of activity316Gift.rows) {
  sell(goodsId, {
    ...{ price, goods },
    left(player) {
      const { tickets, winners } = present();
      if (winners || tickets.length + ticket > Number(most)) return 0;
      return limit ? limit - (shareOf(player).bought.get(goodsId) ?? 0) : Infinity;
    },
    deliver(player) {
      const { tickets, winners } = present();
      const { bought } = shareOf(player);
      bought.set(goodsId, (bought.get(goodsId) ?? 0) + 1);
      (winners ? early : tickets).push(...Array.from({ length: ticket }, () => player));
      everybody().forEach(tell);
    },
  });
}

runActivity(316, endOfWeek);
// The draw and the next week come at a midnight.
onNewDay(tell);
onRedDot(redNewType.activity316, (player) => !shareOf(player).isGetAward && winsOf(player) > 0);
answer(ACTIVITY_316_INFO, infoOf);
answer(ACTIVITY_316_GET_AWARD, (player) => {
  const wins = winsOf(player);
  const share = shareOf(player);
  if (!wins) refuse(ReturnCode.notYet);
  if (share.isGetAward) refuse(ReturnCode.alreadyTaken);
  share.isGetAward = 1;
  show(player, give(player, prize!, wins));
  tell(player);
});

/** The people of the town try their luck, too. */
often(paceNow, (inhabitant) => {
  const [, ...packs] = activity316Gift.rows;
  const { goodsId } = packs[Math.floor(Math.random() * packs.length)]!;
  if (!present().winners) act(inhabitant, HP_proto.code.SHOP_ORDER_C, { GoodsId: String(goodsId) });
});
