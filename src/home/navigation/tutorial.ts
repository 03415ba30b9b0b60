import { classIfLoaded } from "#declarations/classes.ts";
import type { Enumcommon } from "#declarations/Enumcommon.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";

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

/** The last step of the tutorial in which results and new levels are still looked at. */
const lastLook = 9000;

/** Whether the tutorial leads the player past what windows have to say of results and levels. */
export function isPastLessons(): boolean {
  const dates = classIfLoaded("GuideDates");
  return isInTutorial() && (dates?.doneId ?? 0) >= lastLook;
}
