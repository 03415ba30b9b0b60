import { classIfLoaded } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { isBeforeStep } from "#home/navigation/tutorial.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";

const tutorial = () => classIfLoaded("GuideMgr")?.inst;

/** Whether the tutorial is showing a step. Then a second tap must not remove a hero. */
export const isLed = () => !!tutorial()?.isInGuide && isBeforeStep(Enumcommon.ID_190001);

/** While the tutorial teaches dragging, the player can do nothing else. Tells him so. */
export function mayLeaveLesson(): boolean {
  const isLesson =
    MyConfig.openGuide && tutorial()?.currGuideId === Number(CommonConfig.getData(Enumcommon.ID_190003));
  if (isLesson) TipsViewSystem.show(lang(16_999));
  return !isLesson;
}
