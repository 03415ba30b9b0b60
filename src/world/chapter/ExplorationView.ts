import type { ExplorationView as layout } from "#assets/ui/ExplorationView/ExplorationView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Children } from "#kit/layout/layout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { HookWorldScene } from "../idle/HookWorldScene.ts";

/** The world lies higher than the window, so that the heroes walk in its middle. */
const sceneTop = -200;
/** Milliseconds until a lineup that was changed elsewhere is looked at. */
const lineupDelay = 500;

export interface ExplorationView extends Children<typeof layout> {}

/** The heroes roam through the land of the present stage. From here the player fights for the next one. */
export class ExplorationView extends GameWindow {
  override destoryType = 1;
  private scene: HookWorldScene | null = null;

  constructor() {
    super(WindowType.ExplorationView, ["ExplorationView", "BattleUI"], {
      ...WindowOptionType.SCREEN,
      ...{ frameRate: 60, screen_bgm: "hook_mp3" },
    });
  }

  override onLoad(): void {
    this.on(GameEvent.barrierDataResult, this.updataViewInfo);
    this.on(GameEvent.playerLevelDataResult, this.updataViewInfo);
    this.addClickListener(this.btnBoss, () =>
      serviceNamed<{ hookBattle(): void }>("FightService").hookBattle(),
    );
    if (!this.scene) this.enterWorld();
    this.updataViewInfo();
  }

  private enterWorld(): void {
    const scene = new HookWorldScene(this.ui!.width, this.ui!.height);
    this.hookScene.addChild(scene);
    scene.onLoad();
    scene.y = sceneTop;
    this.scene = scene;
  }

  private updataViewInfo(): void {
    const stage = JsonTableMgr.getByKey(ConfigType.mainFb, MyData.user.barrierID);
    if (!stage) return;
    this.names.text = `关卡 ${stage.name}`;
    const income = stage.onHookBaseAwards.split(",").map((entry) => entry.split("_")[2]);
    [this.now0, this.now1, this.now2, this.now3].forEach((field, index) => {
      field.text = `${income[index]}/m`;
    });
    const isReady = MyData.user.level >= stage.lvLimit;
    this.btnBoss.visible = isReady;
    this.btnLv.visible = !isReady;
    this.btnLv.title = `${stage.lvLimit}级开启`;
  }

  override onActivate(): void {
    super.onActivate();
    this.scene?.unfreeze();
    TimerManager.ins().doTimer(lineupDelay, 1, this.followLineup, this);
  }

  private followLineup(): void {
    this.scene?.checkHeroLinesup();
  }

  override onDeactivate(): void {
    super.onDeactivate();
    TimerManager.ins().removeAll(this);
    this.scene?.freeze();
  }

  override onWindowUnload(): void {
    super.onWindowUnload();
    this.scene?.dispose();
    this.scene = null;
  }
}
register(WindowType.ExplorationView, ExplorationView);
