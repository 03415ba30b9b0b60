/*
 * Shows the progress of the sky war on a map and leads the player into the fight against the
 * present boss. Each showing asks for the war record and then for the state of the world, whose
 * answer becomes the window's data. A StateController reacts to that state: the two waiting phases
 * run a countdown, and at its end both requests are sent again. A second window presents a guild
 * and its leader from the same war record.
 */
import type {
  SkyPoint,
  SkyWarBestGuildView as guildLayout,
  SkyWarMapView as mapLayout,
  SkyWarView as layout,
} from "#assets/ui/SkyWar/SkyWarView.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { COPY_FSM } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { NavigationService } from "#home/navigation/NavigationService.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { parseServerID } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { StateController } from "../sharedCopy/StateController.ts";
import { inWords, SkyWarHour } from "./SkyWarHour.ts";
import { askForCopy, askForWar, type Slayer, type WarRecord } from "./requests.ts";

const bosses = 8;
const { READY, PRE_BATTLE, BATTLE, ROLL, END } = COPY_FSM;
/** The index of the page in the bottom bar. */
const explorationPage = 3;
/**
 * Indexed by the fsm number from the server, so the order must match COPY_FSM. A number beyond the
 * list falls back to "unknown" in showCopy.
 */
const pages = ["unknown", "ready", "pause", "battle", "roll", "end"] as const;

/** The map with all bosses: which guild has beaten each of them, and which one is fought now. */
class SkyWarMapView extends renderOf<typeof mapLayout>() {
  /**
   * The listeners look this up at each tap, so the owner may replace it after they were added.
   */
  onMapTap: () => void = () => {};

  private pointOf = (boss: number) => this.ui.child(`map${boss}`) as View<typeof SkyPoint>;

  protected override createChildren(): void {
    for (let boss = 1; boss <= bosses; boss++)
      this.pointOf(boss).eff2.on("touchTap", () => this.onMapTap(), this);
  }

  /**
   * With index 3 and slayers for 1 and 2, the first two points become "beaten", the third
   * "present" and the others "ahead". An empty record matches no boss, so all eight are "ahead".
   */
  updateMaps({ bossKillLegion = {}, index }: WarRecord): void {
    for (let boss = 1; boss <= bosses; boss++) {
      const point = this.pointOf(boss);
      const slayer: Slayer | undefined = bossKillLegion[boss];
      point.pages.status = boss === index ? "present" : slayer ? "beaten" : "ahead";
      if (slayer) point.title.setVar("server", parseServerID(slayer.sid)).setVar("name", slayer.unionName);
    }
  }
}

/**
 * The screen with the map of the sky war. From here the player enters its world. The data is the last record of the
 * world.
 */
export class SkyWarView extends windowOf<typeof layout, "map">("SkyWar/SkyWarView", "SCREEN_NOTOPBOTTOM", {
  fulllsize: true,
  packages: ["Home"],
}) {
  map = onChild(SkyWarMapView);
  private readonly copyStateControl = new StateController<COPY_FSM>();
  private countdown = 0;

  override onInit(): void {
    super.onInit();
    const wait = () => this.wait();
    this.copyStateControl.list([
      { name: READY, onEnter: wait },
      { name: PRE_BATTLE, onEnter: wait },
      { name: END, onEnter: () => this.showEnd() },
    ]);
    this.frame.btnClose.on("touchTap", () => NavigationService.instance.goto(explorationPage), this);
    this.map.onMapTap = () => this.enter();
    this.btnEnter.on("touchTap", this.enter, this);
    this.btnReward.on("touchTap", () => openScreen(WindowType.SkyWarBestGuildView), this);
    this.btnHook.on("touchTap", () => openScreen(WindowType.SkyWarHookView), this);
  }

  /**
   * Forgets the last showing, so that the first answer enters its state even if it is the same one
   * as before, and a tap cannot enter with old data.
   */
  override onShow(): void {
    this.data = null;
    this.pages.status = "unknown";
    this.copyStateControl.currentState = undefined;
    this.map.updateMaps({});
    this.refresh();
  }

  /**
   * The two requests run one after the other, so the map from the world's state is drawn last and
   * replaces the one from the war record. Each answer is dropped if the screen has left the stage
   * meanwhile.
   */
  private refresh(): void {
    askForWar((war: WarRecord) => {
      if (!this.stage) return;
      this.map.updateMaps(war);
      askForCopy(
        (copy) => this.stage && this.showCopy(copy),
        null,
        () => TipsViewSystem.show(lang(27019)),
      );
    });
  }

  /**
   * The data must be set before changeStatus, because entering a waiting phase reads fsmLeftTime
   * from it.
   */
  private showCopy(copy: Record<string, any>): void {
    this.data = copy;
    SkyWarHour.instance.note(copy.fsm);
    this.pages.status = pages[copy.fsm] ?? "unknown";
    this.map.updateMaps(copy);
    this.copyStateControl.changeStatus(copy.fsm);
  }

  private wait(): void {
    // A countdown may still run from an earlier answer; without this, two would count and refresh
    // side by side.
    TimerManager.ins().clearCountdown(this.countdown);
    // At least one second, because the server's clock may be a little behind.
    const left = Math.max(1, this.data.fsmLeftTime);
    this.countdown = TimerManager.ins().setCountdown(left, this.count, this);
  }

  private count(left: number): void {
    this.lblReady.setVar("value", inWords(Math.max(0, left)));
    if (left > 0) return;
    // Runs the state again, even if the server still reports the old one.
    this.copyStateControl.currentState = undefined;
    // Leads back to wait if the phase has not changed yet, which then asks again after a second or
    // more.
    this.refresh();
  }

  private showEnd(): void {
    openScreen(WindowType.SkyWarBestGuildView);
    askForWar((war: WarRecord) => this.stage && this.map.updateMaps(war));
  }

  /**
   * Before the first answer the data is null, so fsm is undefined and a tap does nothing. The same
   * holds in all phases but BATTLE and ROLL.
   */
  private enter(): void {
    const { fsm, index } = this.data ?? {};
    if (fsm !== BATTLE && fsm !== ROLL) return;
    FairyGUI.open([WindowType.SkyWarWorldView, { bossID: index }]);
    const fights = serviceNamed("FightService");
    if (fights.isInFight(FightTypeEnum.SKY_WAR)) fights.showFight(FightTypeEnum.SKY_WAR);
  }

  override onHide(): void {
    TimerManager.ins().clearCountdown(this.countdown);
  }
}
register("SkyWarView", SkyWarView);

/** Presents the best guild of the last evening. */
export class SkyWarBestGuildView extends windowOf<typeof guildLayout, "title1" | "title2">(
  "SkyWar/SkyWarBestGuildView",
  "DIALOG",
) {
  title1 = onChild(UserTitleItem);
  title2 = onChild(UserTitleItem);

  override onLoad(): void {
    [this.title1.id, this.title2.id] = CommonConfig.getData(Enumcommon.ID_190118);
    this.pages.known = "no";
    askForWar(({ leaderName, flag = 0, sid = 0, unionName = "" }: WarRecord) => {
      // Without a leader's name there is no guild to show, and the page stays at "no".
      if (!this.stage || !leaderName) return;
      this.pages.known = "yes";
      this.guildFlag.url = R.getGuildIcon(flag);
      this.lblGuildName.setVar("server", `S${parseServerID(sid)}.`).setVar("name", unionName);
      this.lblGuildMaterName.setVar("name", leaderName);
    });
  }
}
register("SkyWarBestGuildView", SkyWarBestGuildView);
