import { NetConst } from "#net/older/NetConst.ts";
import { inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";

/** The fights of the players who were the first to win each floor of the endless tower. */

const placesOfFloor = 5;

interface Record {
  player: Player;
  /** The report as text. */
  infos: string;
}

/** The index is the number of the record. */
const records: Record[] = [];
const byFloor = new Map<number, number[]>();

export function keepRecord(player: Player, floor: number, infos: string): void {
  const kept = byFloor.get(floor) ?? [];
  if (kept.length === placesOfFloor) return;
  byFloor.set(floor, [...kept, records.push({ player, infos }) - 1]);
}

/** The request has a route, but the tower only has one. */
inform(NetConst.GW_CLIENT_QUERY_VACANT_TOP_REPORT, (_player, { stage }) => ({
  jsonInfo: (byFloor.get(stage) ?? []).map((id) => {
    const { name: nickname, head: header, level, picframeID } = records[id]!.player.info;
    return { id, nickname, header, level, picframeID };
  }),
}));

inform(NetConst.GW_CLIENT_QUERY_VACANT_REPORT, (_player, { id }) => ({
  jsonInfo: JSON.parse((records[id] ?? refuse(ReturnCode.failed)).infos),
}));
