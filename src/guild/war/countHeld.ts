import type { TextField } from "#engine/text/TextField.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { countUp } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { secondsHeld } from "./attacks.ts";
import { strongholdOf } from "./GuildWarData.ts";
import type { Hold } from "./records.ts";

/** Shows how long a hold has been held, until its owner earns nothing more there. `tell` is called every second. */
export function countHeld(
  hold: Hold,
  { timeTxt, timeBar }: { timeTxt: TextField; timeBar: ProgressBar },
  tell: (seconds: number) => void,
): void {
  const { fatiguePeriod } = strongholdOf(hold.id)!;
  const held = () => Math.min(fatiguePeriod, Math.max(0, secondsHeld(hold)));
  timeBar.max = fatiguePeriod;
  const show = () => {
    timeBar.value = held();
    tell(held());
  };
  TimerUtils.removeTime(timeTxt);
  show();
  if (held() < fatiguePeriod) countUp(timeTxt, { from: held(), seconds: fatiguePeriod, onSecond: show });
  else timeTxt.text = "";
}
