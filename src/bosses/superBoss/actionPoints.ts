/*
 * Fills the action point controls of whichever view is passed in, and restarts itself when its
 * countdown ends.
 */
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Button } from "#kit/Button.ts";
import type { Group } from "#kit/Group.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import type { MapInfo } from "./records.ts";

interface Shown {
  costTxt: Button;
  timeGroup: Group;
  timeTxt: TextField;
}

/** Shows the player's action points and the time until the next one. */
export function showActionPoints(view: Shown): void {
  // Without map info both values are 0, which shows no points and no countdown.
  const { actionPower = 0, nextAddTime = 0 }: Partial<MapInfo> = MyData.user.json.superBossMapInfo ?? {};
  view.costTxt.icon = R.getMoneyIcon(MoneyType.SUPER_BOSS_ACTION) ?? "";
  // Rounded down, so 7.6 points show as 7.
  view.costTxt.title = String(Math.floor(actionPower));
  const left = nextAddTime - MyData.serverTime;
  // Times are in seconds: a next time of 1090 at server time 1000 counts down from 90. Nothing is
  // counted once the points reach the configured limit.
  const isComing = actionPower < CommonConfig.getData(Enumcommon.ID_3104) && left > 0;
  view.timeGroup.visible = isComing;
  // The end of the countdown reads the user data again, so a newer nextAddTime starts another
  // round and an old one hides the group.
  if (isComing)
    countDown(view.timeTxt, { seconds: left, format: "words", onEnd: () => showActionPoints(view) });
  else TimerUtils.removeTime(view.timeTxt);
}
