import { FogTowerEventType, type FogTowerType } from "#declarations/boards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { type Cell, ownMaze } from "../records.ts";

/** The offsets of the three by three cells around a cell, including itself. */
export const rounds = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => [x, y] as const));

const beside = rounds.filter(([x, y]) => Math.abs(x + y) === 1);

export function getEventInfo(cell: string): Cell | undefined {
  return ownMaze()?.eventMap[cell];
}

/** Whether the hero can stand on a cell. Soil must be dug first, and steel must be broken. */
export function getEnable(cell: string): boolean {
  const record = getEventInfo(cell);
  return !!record && (record.event !== FogTowerEventType.STEEL || record.collected === 1);
}

/** The operation that the cell's event needs, or 0 for none. */
export function getEventDoType(cell: string): FogTowerType | 0 {
  const record = getEventInfo(cell);
  if (!record || record.collected) return 0;
  return JsonTableMgr.getByKey(ConfigType.shadiaotype, record.event)?.eventType ?? 0;
}

/** Whether one of the four neighbouring cells is open. */
export function checkRoundIsOpen(column: number, row: number): boolean {
  return beside.some(([x, y]) => getEnable(`${column + x},${row + y}`));
}

/** The key of the cell with the boss. */
export function getBossInfo(): string | undefined {
  const cells = Object.entries(ownMaze()?.eventMap ?? {});
  return cells.find(([, { event }]) => event === FogTowerEventType.BOSS)?.[0];
}
