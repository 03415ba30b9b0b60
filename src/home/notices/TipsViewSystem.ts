import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { notSent } from "#net/refusals.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { signal } from "#shell/sound/signal.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";
import type { Flight } from "./flyingIcons.ts";
import { NoticeService } from "./NoticeService.ts";

/** Shows short texts to the player, from anywhere in the game. Before the services exist, nothing is shown. */
export class TipsViewSystem extends FairyGUI {
  static readonly inst = new TipsViewSystem("common");

  override init(): void {
    addPackage("common");
  }

  /** `isRich` has to be set for marked-up texts. Other texts may contain names of players. */
  static show(text: string, isRich = false): void {
    NoticeService.instance?.notice(text, isRich);
  }

  /** Shows the reason why the server has refused something. */
  static errorAt(code: number): void {
    PreloadSystem.inst.showSmallLoading(false);
    // The player already knows that the connection is lost.
    if (code === notSent) return;
    const text = textOf(code);
    log(text);
    NoticeService.instance?.warn(text);
  }

  static power(newPower: number, oldPower: number): void {
    NoticeService.instance?.power(newPower, oldPower);
  }

  static flyImg(keys: readonly string[], mode?: Flight): void {
    NoticeService.instance?.flyImg(keys, mode);
  }

  /** A message that the player has to close. */
  static alert(title: string, text: string): void {
    signal("sound_error");
    FairyGUI.open([WindowType.AlertView, { title, text }]);
  }
}

function textOf(code: number): string {
  const row = () => JsonTableMgr.getByKey(ConfigType.errorcode, code);
  return MyClient.inst.errorMap[code] || row()?.desCN || `未知错误码:${code}`;
}

register("TipsViewSystem", TipsViewSystem);
declare module "#declarations/classes.ts" {
  interface Classes {
    TipsViewSystem: typeof TipsViewSystem;
  }
}
