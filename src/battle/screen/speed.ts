import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The right of VIP levels that opens double speed before its level. */
const vipRight = 1;

/** The choice that the player made before: "1" for double speed, "0" for the usual one, nothing for none yet. */
export const chosenSpeed = () => MyData.getSetting(ClientSettingType.FIGHT_TIMESCALE_2);

export function keepSpeed(isDouble: boolean): void {
  MyData.saveSetting(ClientSettingType.FIGHT_TIMESCALE_2, isDouble ? "1" : "0");
}

/** Whether the player may watch at double speed; if not, it may be said what for. */
export function checkCanSpeed(tell: boolean): boolean {
  const level = CommonConfig.getData(Enumcommon.ID_1001);
  if (MyData.user.level >= level || Vip.getRightNew(vipRight) === 1) return true;
  if (tell) NoticeService.instance?.warn(lang(30, level, Vip.getLvNew(vipRight)));
  return false;
}
