import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export class HelpConfig {
  /** The help text of a screen, empty when there is none. */
  static getHelpTips(id: number | string): string {
    return JsonTableMgr.getByKey(ConfigType.help, id)?.text ?? "";
  }
}
