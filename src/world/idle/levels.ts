import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

export type Level = TableRow<typeof ConfigType.hookLevel>;

/** The land of a stage. */
export const landOf = (stage: number): number =>
  Number(JsonTableMgr.getByKey(ConfigType.mainFb, stage)?.landId) || 1;

/** The idle world of a land. Lands after the last one look like the last. */
export function levelOf(land: number): Level {
  const levels = JsonTableMgr.getList(ConfigType.hookLevel)!;
  return (
    levels.find(({ area }) => area === land) ??
    levels.reduce((last, level) => (level.area > last.area ? level : last))
  );
}
