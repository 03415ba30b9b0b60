import { FightTypeEnum } from "#declarations/battle.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import type { Enumcommon } from "#declarations/Enumcommon.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Whether a tutorial is on that has not come to a step yet; the step is a row of the table `common`. */
export function isBeforeStep(step: Enumcommon): boolean {
  const dates = classIfLoaded("GuideDates");
  return (
    MyConfig.openGuide && dates !== undefined && (dates.doneId ?? 0) < Number(CommonConfig.getData(step))
  );
}

/** Whether the tutorial leads the player just now. */
export function isInTutorial(): boolean {
  const tutorial = classIfLoaded("GuideMgr");
  return Boolean(tutorial?.inst?.isInGuide);
}

/** The step that the tutorial shows just now, or 0. */
export function tutorialStep(): number {
  const tutorial = classIfLoaded("GuideMgr");
  return isInTutorial() ? tutorial!.inst!.currGuideId : 0;
}

/** The step with the first fight, whose reward is the money that a player begins with. */
const firstFight = 701;

/** Whether a new player has not seen the result of his first fight yet. */
export function awaitsFirstWin(): boolean {
  const { level = 1, barrierID = 1 } = MyData.user ?? {};
  if (!MyConfig.openGuide || level > 1 || barrierID > 1) return false;
  const done = Number.parseInt(MyData.getSetting(ClientSettingType.GUIDE_IDS) ?? "", 10) || 0;
  const isInIt =
    FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType === FightTypeEnum.GUIDE_BATTLE;
  return done < firstFight || isInIt;
}

/** The last step of the tutorial in which results and new levels are still looked at. */
const lastLook = 9000;

/** Whether the tutorial leads the player past what windows have to say of results and levels. */
export function isPastLessons(): boolean {
  const dates = classIfLoaded("GuideDates");
  return isInTutorial() && (dates?.doneId ?? 0) >= lastLook;
}
