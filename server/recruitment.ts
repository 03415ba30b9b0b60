import { Draw_proto, HP_proto } from "#schema/schema.ts";
import { onEnter } from "./core/answers.ts";
import { perPlayer } from "./core/Player.ts";

/** The state of each player's draws. The first of the day are free. */
export const drawsOf = perPlayer(() => ({ ...Draw_proto.DrawInfo(), ordinaryFree: 1, advancedFree: 1 }));

onEnter((player) => player.push(HP_proto.code.DRAW_INFO_SYNC_S, { DrawInfo: drawsOf(player) }));
