import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The VIP right that unlocks double speed before the usual level. */
const vipRight = 1;

/** The player's last choice: "1" for double speed, "0" for normal speed, undefined if he has not chosen yet. */
export const chosenSpeed = () => MyData.getSetting(ClientSettingType.FIGHT_TIMESCALE_2);

export function keepSpeed(isDouble: boolean): void {
  MyData.saveSetting(ClientSettingType.FIGHT_TIMESCALE_2, isDouble ? "1" : "0");
}

/** Whether the player can use double speed. If not, he can be told what is missing. */
export function checkCanSpeed(tell: boolean): boolean {
  const level = CommonConfig.getData(Enumcommon.ID_1001);
  if (MyData.user.level >= level || Vip.getRightNew(vipRight) === 1) return true;
  if (tell) NoticeService.instance?.warn(lang(30, level, Vip.getLvNew(vipRight)));
  return false;
}
