import type { TextField } from "#engine/text/TextField.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { secondsHeld } from "./attacks.ts";
import { strongholdOf } from "./GuildWarData.ts";
import type { Hold } from "./records.ts";

const clock = 2;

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
  const counted = [null, null, false, null, 0, show, held()] as const;
  if (held() < fatiguePeriod) TimerUtils.updateTime(fatiguePeriod, "${0}", timeTxt, clock, false, ...counted);
  else timeTxt.text = "";
}
