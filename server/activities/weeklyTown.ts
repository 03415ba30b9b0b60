/*
 * Gives the inhabitants results in the present contest. When they are settled, they get deeds for
 * the week so far, and from then on a day's worth at each midnight. Now and then one of them also
 * does a single deed. Those who have not opened the module of the deed are left out.
 */
import { taskTypeOf } from "#assets/tables/taskType.ts";
import { day, midnight, monday } from "#declarations/days.ts";
import { Chance } from "#server/battle/Chance.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { isOpen } from "#server/services/modules.ts";
import { did } from "#server/tasks/deeds.ts";
import { presentContest } from "./weeklyBoards.ts";

/** The results of the town's people in the weekly contest. */

const chance = new Chance(111);
const mostInADay = 6;

/** Few of them do much, and many do nothing on a day. */
function spendDays(days: number): void {
  const { deed } = presentContest();
  for (const [index, player] of inhabitants().entries()) {
    if (!isOpen(player, taskTypeOf(deed).open_id)) continue;
    // Zeal depends on the last digit of the index: inhabitants 0, 10 and 20 do nothing here, and
    // number 7 has 0.7. For one day and a chance of 0.5 that gives 6 * 0.7 * 0.5 = 2.1, so 2
    // deeds.
    const zeal = (index % 10) / 10;
    const times = Math.floor(days * mostInADay * zeal * chance.next());
    if (times) did(player, deed, times);
  }
}

function waitForMidnight(): void {
  at(midnight(now()) + day, () => {
    spendDays(1);
    waitForMidnight();
  });
}

onSettled(() => {
  // The present day counts in full: on a Wednesday this is 1 + 2 = 3 days. The next midnight
  // therefore adds only the day that begins then.
  spendDays(1 + (midnight(now()) - monday(now())) / day);
  waitForMidnight();
});

often(20, (player) => {
  const { deed } = presentContest();
  if (isOpen(player, taskTypeOf(deed).open_id)) did(player, deed);
});
