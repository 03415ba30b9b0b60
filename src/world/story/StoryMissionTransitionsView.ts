import type { StoryMissionTransitionsView as layout } from "#assets/ui/StoryMission/views.ts";
import { findClass, register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { runtime } from "#engine/device.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { findService } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { chapterAt, StoryMissionService } from "./StoryMissionService.ts";

/** Milliseconds for which the title of a chapter stands. */
const duration = 3000;

/** A chapter begins: its title, for some a film, and then its tasks. */
export class StoryMissionTransitionsView extends windowOf<typeof layout>(
  "StoryMission/StoryMissionTransitionsView",
  "DIALOG",
) {
  private get number(): number {
    return StoryMissionService.instance.curChapter - 1;
  }

  override onLoad(): void {
    const { bgs, task_id } = chapterAt(this.number + 1)!;
    this.bgLoader.url = bgs;
    this.titleTxt.text = lang(task_id);
    this.numTxt.text = String(this.number).padStart(2, "0");
    this.ui.getTransition("t0")!.play();
    TimerManager.ins().doTimer(duration, 1, () => this.close(), this);
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    const film: string | undefined = CommonConfig.getData(Enumcommon.ID_200101)?.[this.number];
    const onFinish = () => {
      if (runtime() !== "qqgame") return openScreen(WindowType.StoryMissionMainView);
      findService<{ onShowRedPackage(): void }>("ActivityQQService")?.onShowRedPackage();
    };
    if (film && findClass(WindowType.VideoView))
      openScreen(WindowType.VideoView, { url: `resource/video/${film}.mp4`, onFinish });
    else onFinish();
  }
}
register("StoryMissionTransitionsView", StoryMissionTransitionsView);
