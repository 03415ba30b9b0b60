/*
 * Lists the levels of the first-kill table for the boss given as window data, together with who
 * beat them first and whether the reward was taken. Stored kills are drawn at once, and
 * SOLDIER_ASSAULT_BOSS_HISTORY redraws the list after the requested reply. The service sends the
 * same event after a claim, so a cell changes its state without any work of its own.
 */
import type {
  FirstKillItem as cellLayout,
  SoldierAssaultHistoryView as layout,
} from "#assets/ui/ActivityWonderfulView/worldBossDialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { HPWorldBossFirstKillDrawStatus } from "#schema/WorldBoss_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type FirstKill, SoldierAssaultService } from "./SoldierAssaultService.ts";

const { DRAW_YET } = HPWorldBossFirstKillDrawStatus;

interface Level {
  level: number;
  drop: string;
  /** Undefined until this level was beaten. */
  data?: FirstKill;
  onGet(): void;
}

class SoldierAssaultHistoryListRender extends cellOf<typeof cellLayout, Level>() {
  protected override createChildren(): void {
    this.listItem.itemRenderer = ShowItemRender;
    // The data is read at the moment of the tap. A cell that has meanwhile been given another
    // level therefore claims that level.
    this.btnGet.on("touchTap", () => this.data.onGet(), this);
  }

  protected override dataChanged(): void {
    const { level, drop, data } = this.data;
    this.lblLevel.setVar("lv", level);
    this.listItem.data = readDropText(drop);
    // A missing kill has to be tested first, as only a beaten level has a getStatus.
    this.pages.cStatus = !data ? "alive" : data.getStatus === DRAW_YET ? "claimed" : "waiting";
    this.lblKiller.text = data?.killPlayerName ?? "";
  }
}

/** When a level of a boss is beaten for the first time, all players can take a reward here. */
export class SoldierAssaultHistoryView extends windowOf<typeof layout>(
  "ActivityWonderfulView/SoldierAssaultHistoryView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.listItem.itemRenderer = SoldierAssaultHistoryListRender;
  }

  override onLoad(): void {
    this.on("SOLDIER_ASSAULT_BOSS_HISTORY", this.showLevels);
    this.showLevels();
    SoldierAssaultService.instance.requestHistory();
  }

  private showLevels(): void {
    const boss: number = this.data;
    const kills = SoldierAssaultService.instance.getHistory(boss);
    // The table decides which levels are listed, so levels nobody has beaten appear too. The kills
    // are indexed by level, not by position: the row with id 7 looks up kills[7] and gets
    // undefined if there is no such kill.
    this.listItem.data = (JsonTableMgr.getList(ConfigType.assaultFirstKill) ?? []).map(
      ({ id, reward }): Level => ({
        level: id,
        drop: reward,
        data: kills[id],
        onGet: () => SoldierAssaultService.instance.requestHistoryGift(boss, id),
      }),
    );
  }
}
register("SoldierAssaultHistoryView", SoldierAssaultHistoryView);
