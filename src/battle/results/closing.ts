import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** With its result a fight leaves the screen, unless that shows another one by now. */
export function closeFightOf(type: number): void {
  const showsOther = FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType !== type;
  if (!showsOther) EventMgr.dispatch(GameEvent.fightCloseUI);
}
