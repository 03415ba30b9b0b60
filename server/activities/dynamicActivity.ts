import { midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { tell as tellChange } from "#server/services/money.ts";
import type { ActivityRun } from "./calendar.ts";

interface Rules<Progress> {
  /** The rules that the client gets. With a function, they can change from run to run. */
  conf: object | (() => object);
  /** The runs of the activity in the calendar. */
  run: ActivityRun;
  /** The progress of a player at the start of a run. */
  start(): Progress;
  /** Data about other players that everyone gets. Code that changes it must call `announce`. */
  rankData?(): object;
  /** Called when a new day starts. */
  beginDay?(progress: Progress): void;
}

/**
 * An activity with a configuration of its own. It announces itself, and the progress of players is cleared with each
 * run:
 *
 *     const { progressOf, send } = dynamicActivity(311, { run: activityRun(311), conf, start: () => ({ score: 0 }) });
 */
export function dynamicActivity<Progress extends object>(
  id: number,
  { run, conf, start, beginDay, rankData }: Rules<Progress>,
) {
  const begun = perPlayer(() => ({ at: -1, day: 0 }));

  function progressOf(player: Player): Progress {
    const all: Record<number, Progress> = (player.json.dynamicActivity ??= {});
    const last = begun(player);
    const present = { at: run.begin(), day: midnight(now()) };
    if (last.at !== present.at) all[id] = start();
    else if (last.day !== present.day) beginDay?.(all[id]!);
    Object.assign(last, present);
    return all[id]!;
  }

  /** Sends the player's progress to the client. */
  function send(player: Player): void {
    const change = Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_DYNAMIC_ACTIVITY;
    tellChange(player, change, JSON.stringify({ [id]: progressOf(player) }));
  }

  function announce(player: Player): void {
    const times = { beginTime: run.begin(), endTime: run.end() };
    const rules = JSON.stringify(typeof conf === "function" ? conf() : conf);
    const record = { id, conf: rules, ...times, rankData: rankData?.() ?? null };
    // Without a configuration, the client knows that it has ended.
    const jsonActivity = { [id]: run.isOn() ? JSON.stringify(record) : "" };
    player.push(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST, { jsonActivity });
  }

  function tell(player: Player): void {
    send(player);
    announce(player);
  }

  onEnter((player) => void progressOf(player), Moment.server);
  onEnter((player) => run.isOn() && announce(player));
  onNewDay((player) => run.isOn() && tell(player));
  run.onTurn(() => everybody().forEach(tell));
  return { progressOf, send, announce };
}
