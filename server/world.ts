/*
 * Holds each player's progress through the stages, which starts at stage 1 with idle time counted
 * from now, and sends it on entering.
 */
import { HP_proto, MainFb_proto } from "#schema/schema.ts";
import { onEnter } from "./core/answers.ts";
import { perPlayer } from "./core/Player.ts";
import { now } from "./core/time.ts";

/** Where each player stands in the chapters. */
export const chaptersOf = perPlayer(() => ({
  ...MainFb_proto.MainFbInfo(),
  ingFbId: 1,
  lastOnHookTime: now(),
}));

onEnter((player) => player.push(HP_proto.code.MAIN_FB_SYNC_S, { MainFbInfo: chaptersOf(player) }));
