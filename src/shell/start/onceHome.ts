import { GameEvent } from "#declarations/GameEvent.ts";
import { EventMgr } from "./EventMgr.ts";
import { MyData } from "./MyData.ts";

/**
 * For messages that arrive with the login: calls back when the home screen is open. Windows that open before would be
 * closed with the title.
 */
export function onceHome(call: () => void): void {
  if (MyData.wasHome) call();
  else EventMgr.once(GameEvent.ENTER_HOME, call, {});
}
