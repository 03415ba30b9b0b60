import { assaultLottery } from "#assets/tables/assaultLottery.ts";
import { day, midnight } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { HP_proto } from "#schema/schema.ts";
import { inform } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { at, justBefore, now } from "#server/core/time.ts";
import { inhabitants, onSettled } from "#server/inhabitants/inhabitants.ts";
import { isOpen } from "#server/services/modules.ts";
import { publicRecordOf } from "#server/social/lookup.ts";
import { sendMail } from "#server/social/mail.ts";

/** The lottery of the world boss. Players get numbers in challenges, and three numbers win each evening. */

const ticketItem = 107;
const chance = 0.3;
const hour = 20;
const [wonMail, lostMail] = [110, 111];
const firstNumber = 100_000;
const numbers = 900_000;

interface Win {
  player: Player;
  number: number;
}

/** The owners of the numbers, until the next draw. */
let tickets = new Map<number, Player>();
let winners: Win[] = [];
/** How many challenges there were on the whole server since the last draw. */
let challenges = 0;

/** The tickets for a number of challenges, as items that can be shown. */
export function luckyTickets(player: Player, times: number): string {
  challenges += times;
  const count = Array.from({ length: times }).filter(() => Math.random() < chance).length;
  for (let left = count; left > 0;) {
    const number = firstNumber + Math.floor(Math.random() * numbers);
    if (tickets.has(number)) continue;
    tickets.set(number, player);
    left--;
  }
  return count ? `30000_${ticketItem}_${count}` : "";
}

const nextDraw = () => {
  const today = midnight(now()) + 3600 * hour;
  return today > now() ? today : today + day;
};

function draw(): void {
  const pool = [...tickets].map(([number, player]): Win => ({ player, number }));
  winners = assaultLottery.rows.flatMap(() => pool.splice(Math.floor(Math.random() * pool.length), 1));
  for (const [index, { player, number }] of winners.entries()) {
    const { drop, drop2, time } = assaultLottery.rows[index]!;
    sendMail(player, { template: wonMail, values: [number], goods: challenges > time ? drop2 : drop });
  }
  const won = new Set(winners.map(({ player }) => player));
  const values = [winners.map(({ number }) => number).join("、")];
  for (const player of new Set(tickets.values()))
    if (!won.has(player)) sendMail(player, { template: lostMail, values });
  tickets = new Map();
  challenges = 0;
}

const planDraw = (time: number) =>
  at(time, () => {
    draw();
    planDraw(time + day);
  });

inform(HP_proto.code.WORLD_BOSS_LUCKY_TICKETS_INFO_C, (player) => ({
  ticketNums: [...tickets].filter(([, holder]) => holder === player).map(([number]) => number),
  lotteryDrawRemainSec: nextDraw() - now(),
}));

inform(HP_proto.code.WORLD_BOSS_LAST_LOTTERY_WINNER_LIST_C, () => ({
  items: winners.map(({ player, number }, index) => ({
    playerId: player.info.PlayerId,
    playerInfo: publicRecordOf(player),
    rank: index + 1,
    luckyTicketNum: number,
  })),
  fightAmountTimes: challenges,
}));

// The people of the town

/**
 * Each hour, half of those who may challenge the boss do so. This only counts for the lottery: the boss would not
 * survive thousands of real fights a day.
 */
function challengeBefore(time: number): void {
  justBefore(time, () => {
    for (const one of inhabitants())
      if (isOpen(one, ModuleId.SOLDIER) && Math.random() < 0.5) luckyTickets(one, 1);
    challengeBefore(time + 3600);
  });
}

/** The first player already finds the winners of the last draw, and all challenges since then. */
onSettled(() => {
  const last = nextDraw() - day;
  planDraw(last);
  challengeBefore(last - day + 3600);
});
