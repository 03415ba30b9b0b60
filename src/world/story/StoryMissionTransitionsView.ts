import type { StoryMissionTransitionsView as layout } from "#assets/ui/StoryMission/views.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Container } from "#engine/Container.ts";
import { runtime } from "#engine/device.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { lineups, skeletonOf, threeOf } from "../idle/heroes.ts";
import { creatureOf, monsterKinds } from "../idle/waves.ts";
import { chapterAt, StoryMissionService } from "./StoryMissionService.ts";

/** In milliseconds: how long the title of a chapter is shown. */
const duration = 3000;

/** In milliseconds: how long the layout moves the figures until they meet. */
const arrival = 1100;

/**
 * Introduces a new chapter. Its title is shown above a land where heroes and monsters meet. Some chapters then show a
 * film. The tasks follow at the end.
 */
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
    const figures = [
      ...this.march(this.heroes, threeOf(lineups.heroes()).map(skeletonOf), 0),
      ...this.march(this.foes, monsterKinds(MyData.user.getResBarrierID).map(creatureOf), 1),
    ];
    this.ui.getTransition("t0")!.play();
    const timers = TimerManager.ins();
    timers.doTimer(arrival, 1, () => figures.forEach((figure) => figure.setStatus("wait")), this);
    timers.doTimer(duration, 1, () => this.close(), this);
  }

  /** Puts walking figures side by side. The middle one is in front. */
  private march(ground: Container, skeletons: readonly string[], direction: number): CardUIModel[] {
    this.whenOver(() => [...ground.children].forEach((figure) => figure.dispose()));
    return [0, 2, 1].map((column) => {
      const figure = ground.addChild(new CardUIModel());
      figure.setPosition(100 * (column - 1), column === 1 ? 26 : 0);
      figure.setScale(0.9);
      figure.setDirection(direction);
      figure.setStatus("walk");
      figure.load(skeletons[column]);
      return figure;
    });
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    const film: string | undefined = CommonConfig.getData(Enumcommon.ID_200101)?.[this.number];
    const onFinish = () => {
      if (runtime() !== "qqgame") return openScreen(WindowType.StoryMissionMainView);
      serviceNamed("ActivityQQService").onShowRedPackage();
    };
    if (film) openScreen(WindowType.VideoView, { url: `resource/video/${film}.mp4`, onFinish });
    else onFinish();
  }
}
register("StoryMissionTransitionsView", StoryMissionTransitionsView);
