import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Closes the fight's screen together with the result, unless it is already showing another fight. */
export function closeFightOf(type: number): void {
  const showsOther = FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType !== type;
  if (!showsOther) EventMgr.dispatch(GameEvent.fightCloseUI);
}
