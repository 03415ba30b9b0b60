import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

type Soul = TableRow<"armysoul">;

/** The quality of the highest soul. There is only one of it. */
const highest = 6;

/** The order of the army souls in the hall. */
export class ArmyConfig {
  static getPlayerList(quality: number): readonly Soul[] {
    return JsonTableMgr.getTypeList(ConfigType.armysoul, "quality", quality) ?? [];
  }

  /** Returns the souls for rows of three seats. In the first row, only the middle seat is used. */
  static getSoulList(): (Soul | null)[] {
    const souls = JsonTableMgr.getList(ConfigType.armysoul) ?? [];
    const first = souls.findLast(({ quality }) => quality === highest) ?? null;
    return [null, first, null, ...souls.filter(({ quality }) => quality !== highest)];
  }
}
