import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

const usualLength = 6;

export const longestName = (): number =>
  Number(JsonTableMgr.getByKey(ConfigType.common, Enumcommon.ID_5101)?.common) || usualLength;

/** Says in words for the player why a guild can't get a name. Undefined if it can. */
export function faultOfName(name: string, price: number): string | undefined {
  if (!name) return lang(191);
  if (GameUtils.checkNameStr(name)) return "不可输入特殊字符";
  return MyData.isEnoughDiamond(price) ? undefined : lang(103);
}
