import { classIfLoaded } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { isBeforeStep } from "#home/navigation/tutorial.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";

const tutorial = () => classIfLoaded("GuideMgr")?.inst;

/** Whether the tutorial leads the player just now; then nobody is taken down by a second tap. */
export const isLed = () => !!tutorial()?.isInGuide && isBeforeStep(Enumcommon.ID_190001);

/** While the tutorial teaches how heroes are dragged, nothing else may be done; the player is told so. */
export function mayLeaveLesson(): boolean {
  const isLesson =
    MyConfig.openGuide && tutorial()?.currGuideId === Number(CommonConfig.getData(Enumcommon.ID_190003));
  if (isLesson) TipsViewSystem.show(lang(16_999));
  return !isLesson;
}
