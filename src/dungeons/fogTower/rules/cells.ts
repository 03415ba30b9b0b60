import { FogTowerEventType, type FogTowerType } from "#declarations/boards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { type Cell, ownMaze } from "../records.ts";

/** A block of three by three cells, as steps from the one in its middle. */
export const rounds = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => [x, y] as const));

const beside = rounds.filter(([x, y]) => Math.abs(x + y) === 1);

export function getEventInfo(cell: string): Cell | undefined {
  return ownMaze()?.eventMap[cell];
}

/** Whether the hero can stand on a cell: soil has to be dug and steel broken before. */
export function getEnable(cell: string): boolean {
  const record = getEventInfo(cell);
  return !!record && (record.event !== FogTowerEventType.STEEL || record.collected === 1);
}

/** What is done on a cell, 0 for nothing. */
export function getEventDoType(cell: string): FogTowerType | 0 {
  const record = getEventInfo(cell);
  if (!record || record.collected) return 0;
  return JsonTableMgr.getByKey(ConfigType.shadiaotype, record.event)?.eventType ?? 0;
}

/** Whether one of the four cells around is open. */
export function checkRoundIsOpen(column: number, row: number): boolean {
  return beside.some(([x, y]) => getEnable(`${column + x},${row + y}`));
}

/** The cell of the boss. */
export function getBossInfo(): string | undefined {
  const cells = Object.entries(ownMaze()?.eventMap ?? {});
  return cells.find(([, { event }]) => event === FogTowerEventType.BOSS)?.[0];
}
