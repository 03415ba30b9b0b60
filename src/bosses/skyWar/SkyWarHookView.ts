/*
 * Lets the player switch on automatic fights for the sky war, both while playing and while away.
 * The switches are loaded from the saved settings in `onLoad`, guarded on each tap by `whyNot`,
 * and written back in `onHide`, however the window was closed. Hiding also tells the server which
 * team fights during an absence.
 */
import type { SkyWarHookView as layout } from "#assets/ui/SkyWar/dialogs.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const lineups = () => serviceNamed("FightService");
const { SKY_WAR_AUTO, SKY_WAR_OFFINE } = ClientSettingType;

/** The settings for automatic fights, also during an absence. */
export class SkyWarHookView extends windowOf<typeof layout>("SkyWar/SkyWarHookView", "DIALOG") {
  /**
   * Pairs each switch with its setting and the VIP level it needs. `onHide` takes the second entry
   * as the offline one, so the order matters.
   */
  private get switches() {
    const [forAuto, forOffline]: [number, number] = CommonConfig.getData(Enumcommon.ID_190101);
    return [
      { control: this.itemAuto, setting: SKY_WAR_AUTO, level: forAuto },
      { control: this.itemOffline, setting: SKY_WAR_OFFINE, level: forOffline },
    ] as const;
  }

  override onInit(): void {
    super.onInit();
    this.itemAuto.title = lang(27002);
    this.itemOffline.title = lang(27003);
    for (const { control, level } of this.switches)
      control.on(
        "touchTap",
        () => {
          const reason = this.whyNot(level);
          if (!reason) return;
          // A refused switch is forced off, so that `onHide` doesn't save it as on.
          control.selected = false;
          TipsViewSystem.show(reason);
        },
        this,
      );
  }

  /** Says why a switch can't be turned on. Empty if it can. */
  private whyNot(level: number): string {
    // The level is checked first, so a player who lacks both the level and a lineup is told about
    // the level.
    if (MyData.user.vip < level) return lang(27016, level);
    return Object.keys(lineups().loadFightPos(FightTypeEnum.SKY_WAR)).length ? "" : lang(805);
  }

  override onLoad(): void {
    for (const { control, setting, level } of this.switches) {
      control.pages.cLock = MyData.user.vip >= level ? "open" : "locked";
      control.lblLock.setVar("value", level);
      // Any value other than "1", including a setting that was never saved, counts as off.
      control.selected = MyData.getSetting(setting) === "1";
    }
  }

  override onHide(): void {
    for (const { control, setting } of this.switches)
      MyData.saveSetting(setting, control.selected ? "1" : "0");
    // Sent after both settings are saved, so listeners read the new values.
    EventMgr.dispatch(GameEvent.SKY_WAR_HOOK_SETTING_UPDATE);
    const [, offline] = this.switches;
    // Without the level or a lineup, nothing is sent to the server.
    if (this.whyNot(offline.level)) return;
    // Switched off, the request still goes out, with an empty team.
    const team = offline.control.selected ? lineups().loadFightPosIds(FightTypeEnum.SKY_WAR) : [];
    net.setCopyOffline(COPY_TYPE.SKY_WAR, team);
  }
}
register("SkyWarHookView", SkyWarHookView);
