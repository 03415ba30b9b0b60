/*
 * Registers a plain home screen, two bars and a navigation service under the names by which other
 * code asks for them. Navigation leads to `HomeView`, which takes the player's name, server and
 * level from `MyData`.
 */
import type { HomeView as layout } from "#assets/ui/Home/standIn.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Children } from "#kit/layout/layout.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

// Temporary: until the home screen, its bars and the navigation are there, these show that the game has been entered.

interface HomeView extends Children<typeof layout> {}

class HomeView extends GameWindow {
  constructor() {
    super("HomeView", "Home", WindowOptionType.SCREEN);
  }

  override onLoad(): void {
    this.on(GameEvent.ENTER_GAME, this.showPlayer);
    // The texts are also filled here, because the event may have been sent before this window was
    // loaded.
    this.showPlayer();
  }

  private showPlayer(): void {
    const { user, serverName } = MyData;
    this.nameTxt.text = user.nickname;
    this.stateTxt.text = `${serverName} 等级 ${user.level}`;
  }
}

class Bar extends GameWindow {
  constructor() {
    // The two flags stand after the spread, so they win over the values in `VIEW`.
    super("TopView", "Home", { ...WindowOptionType.VIEW, disClose: true, disWindow: true });
  }
}

class NavigationService extends BaseService {
  show(): void {}

  /**
   * The page is ignored, so every destination is the home screen.
   */
  goto(_page: number): void {
    FairyGUI.open("HomeView");
  }
}

register("HomeView", HomeView);
register("TopView", Bar);
register("DownView", Bar);
register("NavigationService", NavigationService);
