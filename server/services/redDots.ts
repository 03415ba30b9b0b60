import { HP_proto } from "#schema/schema.ts";
import { onEnter } from "#server/core/answers.ts";
import { perPlayer } from "#server/core/Player.ts";

/** The red dots that the server has lit for each player. */
export const redDotsOf = perPlayer(() => new Set<number>());

onEnter((player) => player.push(HP_proto.code.RED_DATA_INFO, { redIds: [...redDotsOf(player)] }));
