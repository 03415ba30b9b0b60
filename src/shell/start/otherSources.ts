import { classNamed } from "#declarations/classes.ts";
import { http } from "#engine/http.ts";
import { runtime } from "#engine/device.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { error } from "#shell/util/log.ts";
import { time_milli } from "#shell/util/serverTime.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import { MyConfig } from "./MyConfig.ts";
import { MyData } from "./MyData.ts";

/** Where builds of another operator take their servers and tables from. The game itself asks for none of it. */

type Callback = (() => void) | null;
const patience = 1000;

/** The list of servers from a file, asked for each second until it comes. */
export async function getServerList(callback?: Callback, owner?: unknown): Promise<void> {
  const waiting = classNamed("PreloadSystem").inst;
  waiting.showSmallLoading(true);
  for (;;) {
    try {
      MyData.serverList = JSON.parse(await http.get(`${MyConfig.serverListJsonUrl}?${time_milli()}`));
      break;
    } catch (reason) {
      error("getServerList error", reason);
      await new Promise((resolve) => setTimeout(resolve, patience));
    }
  }
  waiting.showSmallLoading(false);
  callback?.call(owner);
}

/** What a JSON file holds: nothing for an empty one, null for one that cannot be had. */
export async function loadFile(address: string): Promise<unknown> {
  try {
    const text = await http.get(runtime() === "web" ? `${address}?V=${Math.random()}` : address);
    return text ? JSON.parse(text) : undefined;
  } catch {
    return null;
  }
}

/** The second set of tables: from one file, or from one for each table that "json_table_json" names. */
export function loadJsonTableBySecond(callback?: Callback, owner?: unknown): void {
  const { useClientTables, jsonTableRoot, clientTablesUrl } = MyConfig;
  if (useClientTables)
    return JsonTableMgr.loadBigTable(jsonTableRoot, clientTablesUrl, callback, owner, true);
  const { second = [] } = ResMgr.getRes<{ second?: string[] }>("json_table_json") ?? {};
  JsonTableMgr.load(jsonTableRoot, second, callback, owner, true);
}
