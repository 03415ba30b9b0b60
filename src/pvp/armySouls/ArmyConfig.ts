import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

type Soul = TableRow<"armysoul">;

/** The quality of the one soul that sits above all others. */
const highest = 6;

/** The army souls as the hall seats them. */
export class ArmyConfig {
  static getPlayerList(quality: number): readonly Soul[] {
    return JsonTableMgr.getTypeList(ConfigType.armysoul, "quality", quality) ?? [];
  }

  /** A first row of three seats, of which only the middle one is taken, then everybody else. */
  static getSoulList(): (Soul | null)[] {
    const souls = JsonTableMgr.getList(ConfigType.armysoul) ?? [];
    const first = souls.findLast(({ quality }) => quality === highest) ?? null;
    return [null, first, null, ...souls.filter(({ quality }) => quality !== highest)];
  }
}
