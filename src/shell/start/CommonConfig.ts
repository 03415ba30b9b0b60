import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";

/** The game's constants from the table `common`, and random names for players. */
export class CommonConfig {
  private static names?: [first: string[], second: string[]];

  /** A number, a text, a list or a record, as the table holds it. */
  static getData(id: number | string): any {
    return JsonTableMgr.getByKey(ConfigType.common, id)?.common;
  }

  static randomName(): string {
    const [first, second] = (this.names ??= this.readNames());
    return oneOf(first) + oneOf(second);
  }

  private static readNames(): [first: string[], second: string[]] {
    const row = JsonTableMgr.getByKey(ConfigType.name1, 1);
    return [String(row?.name1 ?? "").split(","), String(row?.name2 ?? "").split(",")];
  }
}

function oneOf(list: string[]): string {
  return list[Math.floor(Math.random() * list.length)];
}
