import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { beforeModules, RedData } from "#services/redDots/RedData.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { signal } from "#shell/sound/signal.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { openScreen } from "../navigation/ways.ts";
import { NoticeService } from "../notices/NoticeService.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";

/** Windows with rewards. A new level is shown after them, followed by modules that have opened meanwhile. */
const beforeLevels: readonly string[] = [WindowType.HookGainitemView, "FightSettlementExpCopyView"];

/** Milliseconds between two checks whether a new level can be shown. */
const calm = 700;

/** Shows news that had to wait until the player has seen his rewards. */
export class HomeService extends BaseService {
  override onStart(): void {
    EventMgr.addEventListener(GameEvent.closeUI, ({ params }) => this.onClosed(params), this);
    EventMgr.addEventListener(GameEvent.playerLevelDataResult, this.tellLevelSoon, this);
  }

  private onClosed(window: string): void {
    if (beforeLevels.includes(window)) this.showLevel();
    if (beforeModules.includes(window)) RedData.showOpen();
    // A window that the closed one opens comes before the waiting news of a level.
    if (TimerManager.ins().isExists(this.tellLevel, this)) this.tellLevelSoon();
  }

  private showLevel(): void {
    const { user, oldLv } = MyData;
    const from = CommonConfig.getData(Enumcommon.ID_180001) ?? 1;
    if (user.level >= from && oldLv && oldLv !== user.level) openScreen(WindowType.PlayerUpgradView);
  }

  /**
   * Announces new levels. Low levels have no window of their own and are announced as soon as the player is not
   * looking at anything else.
   */
  private tellLevel(): void {
    const { user, oldLv } = MyData;
    const from = CommonConfig.getData(Enumcommon.ID_180001) ?? 1;
    if (user.level >= from || oldLv === user.level) return;
    const isBusy = [WindowType.FightView, ...beforeModules].some((name) => FairyGUI.isOpenUI(name));
    if (isBusy || NoticeService.instance.isMiddleTaken) return this.tellLevelSoon();
    MyData.oldLv = user.level;
    signal("player_up");
    TipsViewSystem.show(`指挥官升到了${user.level}级！`);
  }

  private tellLevelSoon(): void {
    TimerManager.ins().doTimer(calm, 1, this.tellLevel, this);
  }
}

register("HomeService", HomeService);
declare module "#declarations/classes.ts" {
  interface Classes {
    HomeService: typeof HomeService;
  }
}
