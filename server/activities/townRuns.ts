import { day } from "#declarations/days.ts";
import type { Player } from "#server/core/Player.ts";
import { at } from "#server/core/time.ts";
import { inhabitants, onSettled } from "#server/inhabitants/inhabitants.ts";
import type { ActivityRun } from "./calendar.ts";

/**
 * Lets the people of the town take part in an activity. The function is called for each of them, once for each day of
 * a run. This includes the days before the server was started.
 */
export function joinedByTown(run: ActivityRun, spendDay: (inhabitant: Player) => void): void {
  function plan(): void {
    const [begin, end] = [run.begin(), run.end()];
    if (!run.isOn()) return;
    for (let time = begin; time < end; time += day)
      at(time, () => {
        if (run.isOn() && run.begin() === begin) inhabitants().forEach(spendDay);
      });
  }
  run.onTurn(plan);
  onSettled(plan);
}
