import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { lockText } from "./lockTexts.ts";
import { toast } from "./OpenService.ts";

/**
 * The older check whether a module is open, from before `OpenService`. It considers only the player's level. Modules
 * whose opening was already shown on this device stay open.
 */
export class GameSystem {
  static isSysOpen(id: number, showTip = false): boolean {
    const row = JsonTableMgr.getByKey(ConfigType.open, id);
    if (!row || MyData.user.level >= row.level || shown()[id]) return true;
    if (showTip) toast(lockText(row, "text"));
    return false;
  }
}

/** The ids of these modules. Each id is both key and value. */
const shown = (): Record<number, number> =>
  JSON.parse(GameLocalStorage.load(GameLocalStorage.systemOpenIdGroup) ?? "{}");

register("GameSystem", GameSystem);
