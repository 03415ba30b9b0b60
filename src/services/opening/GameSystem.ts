import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { lockText } from "./lockTexts.ts";
import { toast } from "./OpenService.ts";

/**
 * The older way to ask whether a module is open, from before `OpenService`: by the player's level alone. What an earlier
 * version has shown to him on this device stays open.
 */
export class GameSystem {
  static isSysOpen(id: number, showTip = false): boolean {
    const row = JsonTableMgr.getByKey(ConfigType.open, id);
    if (!row || MyData.user.level >= row.level || shown()[id]) return true;
    if (showTip) toast(lockText(row, "text"));
    return false;
  }
}

/** The ids, each under itself. */
const shown = (): Record<number, number> =>
  JSON.parse(GameLocalStorage.load(GameLocalStorage.systemOpenIdGroup) ?? "{}");

register("GameSystem", GameSystem);
