/*
 * Shows the player's three teams, each with its heroes, its hold and what it has earned so far.
 * Updates of the teams or the holds make the window assign the list again, and each cell then
 * reads the current state from `GuildWarData`. Only an active team gets the running count of its
 * earnings; the buttons pass its hold on to the map or to a dialog.
 */
import type {
  GuildWarTeamItem as itemLayout,
  GuildWarTeamView as layout,
} from "#assets/ui/GuildWar/teams.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { Question } from "./attacks.ts";
import { countHeld } from "./countHeld.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";
import type { Hold, Team } from "./records.ts";

/** Team 0 holds a place of its own, teams 1 and 2 help others. */
const teams = [0, 1, 2];

/** Shows where the player's teams are and what they earn. */
export class GuildWarTeamView extends windowOf<typeof layout>("GuildWar/GuildWarTeamView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.teamList.itemRenderer = GuildWarTeamItem;
  }

  override onLoad(): void {
    const draw = () => (this.teamList.data = teams);
    this.on(GameEvent.GUILD_WAR_UPDATE, draw);
    // A hold may change its owner before the data of the player's team arrives.
    this.on(GameEvent.GUILD_WAR_TARGET_UPDATE, draw);
    draw();
  }
}

class GuildWarTeamItem extends cellOf<typeof itemLayout, number | null>() {
  /**
   * Stays 0 until `showGains` stores the hold of an active team. Both buttons read it.
   */
  private hold = 0;

  protected override createChildren(): void {
    this.heroList.itemRenderer = CardItemRender2;
    this.btnGo.on("touchTap", this.onGo, this);
    this.btnBack.on("touchTap", this.onBack, this);
  }

  protected override dataChanged(): void {
    const { data: id, timeTxt } = this;
    // Compared with null because 0 is a valid team.
    if (id === null) return;
    // Has to come before the check for an active team, since an inactive one never reaches
    // `showGains` and would keep its old timer.
    TimerUtils.removeTime(timeTxt);
    this.title.text = id ? lang(4128, id) : lang(4156);
    this.tipTxt.text = lang(id ? 4155 : 4154);
    this.btnBack.title = lang(id ? 4158 : 4157);
    this.btnBack.visible = id > 0;
    const team = GuildWarData.getTeam(id);
    const isActive = GuildWarData.isActive(team);
    this.pages.teamState = isActive ? "stands" : "empty";
    this.heroList.data = isActive ? GuildWarData.getHeroList(team.upCardArr) : [];
    // An active team's hold must already be among the loaded holds, because `showGains` gets it
    // without a check.
    if (isActive) this.showGains(team, GuildWarData.getTargetData(team.holdID)!);
  }

  private showGains({ id, holdID }: Team, hold: Hold): void {
    this.hold = holdID;
    this.holdTxt.text = strongholdOf(holdID)!.des;
    const stars = GuildWarData.getHelpStar(id);
    countHeld(hold, this, (seconds) => {
      // Team 0 earns by time and hold alone. For teams 1 and 2 the stars of the helping heroes
      // count too; they are read once, before the counting starts.
      const earned = id
        ? GuildWarData.getHelpReward(seconds, holdID, stars)
        : GuildWarData.getTargetReward(seconds, holdID);
      this.rewardTxt.text = lang(20197, earned);
    });
  }

  private onGo(): void {
    EventMgr.dispatch(GameEvent.GUILD_WAR_GO_TARGET, this.hold);
    FairyGUI.close(WindowType.GuildWarTeamView);
  }

  private onBack(): void {
    // Sends no request itself; it only opens the dialog with the question.
    openScreen(WindowType.GuildWarBackTips, { type: Question.withdraw, targetId: this.hold });
  }
}

register("GuildWarTeamView", GuildWarTeamView);
