import { FightTypeEnum } from "#declarations/battle.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import type { Enumcommon } from "#declarations/Enumcommon.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Whether the tutorial is on and has not yet reached a step. The step is a row of the table `common`. */
export function isBeforeStep(step: Enumcommon): boolean {
  const dates = classIfLoaded("GuideDates");
  return (
    MyConfig.openGuide && dates !== undefined && (dates.doneId ?? 0) < Number(CommonConfig.getData(step))
  );
}

/** Whether the tutorial is showing a step right now. */
export function isInTutorial(): boolean {
  const tutorial = classIfLoaded("GuideMgr");
  return Boolean(tutorial?.inst?.isInGuide);
}

/** The step that the tutorial is showing, or 0. */
export function tutorialStep(): number {
  const tutorial = classIfLoaded("GuideMgr");
  return isInTutorial() ? tutorial!.inst!.currGuideId : 0;
}

/** The step with the first fight. Its reward is the player's initial money. */
const firstFight = 701;

/** Whether a new player has not yet seen the result of his first fight. */
export function awaitsFirstWin(): boolean {
  const { level = 1, barrierID = 1 } = MyData.user ?? {};
  if (!MyConfig.openGuide || level > 1 || barrierID > 1) return false;
  const done = Number.parseInt(MyData.getSetting(ClientSettingType.GUIDE_IDS) ?? "", 10) || 0;
  const isInIt =
    FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType === FightTypeEnum.GUIDE_BATTLE;
  return done < firstFight || isInIt;
}

/** Up to this step of the tutorial, results and new levels still have to be looked at. */
const lastLook = 9000;

/** Whether the tutorial lets the player skip the texts of windows about results and levels. */
export function isPastLessons(): boolean {
  const dates = classIfLoaded("GuideDates");
  return isInTutorial() && (dates?.doneId ?? 0) >= lastLook;
}
