import { classNamed } from "#declarations/classes.ts";
import { http } from "#engine/http.ts";
import { runtime } from "#engine/device.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { error } from "#shell/util/log.ts";
import { time_milli } from "#shell/util/serverTime.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import { MyConfig } from "./MyConfig.ts";
import { MyData } from "./MyData.ts";

/** For builds of other operators, which load their servers and tables this way. This game does not call any of it. */

type Callback = (() => void) | null;
const patience = 1000;

/** Loads the list of servers from a file and tries again every second until it succeeds. */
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

/** The content of a JSON file: undefined if the file is empty, null if it cannot be loaded. */
export async function loadFile(address: string): Promise<unknown> {
  try {
    const text = await http.get(runtime() === "web" ? `${address}?V=${Math.random()}` : address);
    return text ? JSON.parse(text) : undefined;
  } catch {
    return null;
  }
}

/** Loads the second set of tables: from one file, or from a file for each table that "json_table_json" lists. */
export function loadJsonTableBySecond(callback?: Callback, owner?: unknown): void {
  const { useClientTables, jsonTableRoot, clientTablesUrl } = MyConfig;
  if (useClientTables)
    return JsonTableMgr.loadBigTable(jsonTableRoot, clientTablesUrl, callback, owner, true);
  const { second = [] } = ResMgr.getRes<{ second?: string[] }>("json_table_json") ?? {};
  JsonTableMgr.load(jsonTableRoot, second, callback, owner, true);
}
