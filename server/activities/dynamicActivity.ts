import { midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { tell } from "#server/services/money.ts";

interface Run<Progress> {
  /** What the client is told of its rules. */
  conf: object;
  /** The present run, in seconds. */
  beginTime(): number;
  endTime(): number;
  /** How far a player is when it begins. */
  start(): Progress;
  /** What comes back with each day. */
  beginDay?(progress: Progress): void;
}

/**
 * An activity that the server runs with a configuration of its own. It is announced by itself, and what a player has done
 * begins anew with each run:
 *
 *     const { progressOf, send } = dynamicActivity(311, { conf, beginTime, endTime, start: () => ({ score: 0 }) });
 */
export function dynamicActivity<Progress extends object>(id: number, run: Run<Progress>) {
  const begun = perPlayer(() => ({ at: 0, day: 0 }));

  function progressOf(player: Player): Progress {
    const all: Record<number, Progress> = (player.json.dynamicActivity ??= {});
    const last = begun(player);
    const present = { at: run.beginTime(), day: midnight(now()) };
    if (last.at !== present.at) all[id] = run.start();
    else if (last.day !== present.day) run.beginDay?.(all[id]!);
    Object.assign(last, present);
    return all[id]!;
  }

  /** Tells the client how far the player is. */
  function send(player: Player): void {
    const change = Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_DYNAMIC_ACTIVITY;
    tell(player, change, JSON.stringify({ [id]: progressOf(player) }));
  }

  function announce(player: Player): void {
    const times = { beginTime: run.beginTime(), endTime: run.endTime() };
    const record = { id, conf: JSON.stringify(run.conf), ...times, rankData: null };
    const jsonActivity = { [id]: JSON.stringify(record) };
    player.push(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST, { jsonActivity });
  }

  onEnter((player) => void progressOf(player), Moment.server);
  onEnter(announce);
  onNewDay((player) => {
    send(player);
    announce(player);
  });
  return { progressOf, send };
}
