import { arenaConfig } from "#assets/tables/arenaConfig.ts";
import { Frame } from "#assets/tables/picframe.ts";
import { rankAward } from "#assets/tables/rankAward.ts";
import { endOfRound } from "#declarations/arena.ts";
import { day, midnight } from "#declarations/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { at, now } from "#server/core/time.ts";
import { sendMail } from "#server/social/mail.ts";
import { giveFrame } from "#server/social/userInfo.ts";
import { progressOf } from "#server/tasks/deeds.ts";
import { tellStanding } from "./arena.ts";
import { ladder } from "./ladder.ts";

/** The rewards for places, every evening and at the end of a round. */

/** The types in the table `rankAward`, with the mails for their rewards. */
const everyEvening = { type: 1, template: 1 };
const everyRound = { type: 2, template: 2 };
/** How many of the first players get a frame after a round. */
const framed = 10;

function reward({ type, template }: typeof everyEvening): void {
  const bands = rankAward.rows.filter((row) => row.type === type);
  for (const [index, player] of ladder().entries()) {
    // Players without fights have a place too, but get no reward.
    if (!progressOf(player, "arenaFights")) continue;
    const place = index + 1;
    const band = bands.find(({ minRank }) => minRank >= place);
    if (band) sendMail(player, { template, values: [place], goods: band.awardStr });
  }
}

const evening = (arenaConfig.rows[0]!.dailyTime * day) / 24;

function waitForEvening(): void {
  const today = midnight(now()) + evening;
  at(today > now() ? today : today + day, () => {
    reward(everyEvening);
    waitForEvening();
  });
}
waitForEvening();

function waitForEndOfRound(): void {
  at(endOfRound(now()), () => {
    reward(everyRound);
    for (const player of ladder().slice(0, framed)) giveFrame(player, Frame.arena);
    everybody().forEach(tellStanding);
    waitForEndOfRound();
  });
}
waitForEndOfRound();
