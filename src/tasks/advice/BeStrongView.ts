/*
 * Shows the recommended lineups of one tab, each with its heroes, and lets the player unfold them.
 * The collection lineups is the state that the window and its cells share: showLineups rebuilds it
 * from the table and the server's records, and unfold changes one entry in it. onLoad first draws
 * what is already known and then asks the server, whose answer updates the red dots and rebuilds
 * the list.
 */
import type {
  BeStrongCampListItem as rowLayout,
  BeStrongView as layout,
} from "#assets/ui/BeStrong/BeStrongView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import type { LightedInfo } from "#schema/StrongLineUp_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BeStrongData } from "./BeStrongData.ts";
import { BeStrongHeroItem } from "./BeStrongHeroItem.ts";

/**
 * A row of the table joined with the server's record, which is undefined if the server sent none
 * for it. isOpen exists only in this window.
 */
interface Lineup {
  row: TableRow<typeof ConfigType.strongLineup>;
  lit: LightedInfo | undefined;
  isOpen: boolean;
}

/** The value in the column `advice` for the lineups of each tab. */
const advices = [1, 0];

/** The lineups that the game recommends. The player can activate their heroes after getting them. */
export class BeStrongView extends windowOf<typeof layout>("BeStrong/BeStrongView", "DIALOG") {
  private lineups = new ArrayCollection<Lineup>();

  override onInit(): void {
    super.onInit();
    // A function instead of the class, because each cell needs a way back to the window, which
    // owns the collection and has to refresh it.
    this.campList.itemRenderer = (_index, cell) =>
      Object.assign(new BeStrongCampListItem(cell), { onOpen: (lineup: Lineup) => this.unfold(lineup) });
    this.ui.getController("index").on("changed", this.showLineups, this);
  }

  override onLoad(): void {
    // This redraws the existing entries, so unfolded lineups stay open.
    this.on(GameEvent.STRONG_UPDATE, () => this.lineups.refresh());
    this.on(code.STRONG_LINE_UP_INFO, () => {
      BeStrongData.checkRed();
      this.showLineups();
    });
    // The argument with which the window was opened selects the tab, and without one it is tab 0.
    // Through advices, tab 0 lists the rows with advice 1, whose red dot is V_STRONG_1.
    this.ui.getController("index").selectedIndex = Number(this.data ?? 0);
    this.campList.data = this.lineups;
    this.showLineups();
    net.GetStrongLineUpInfo();
  }

  override addRed(): void {
    RedMgr.register("V_STRONG_1", this.btnRecommend, this);
    RedMgr.register("V_STRONG_0", this.btnAll, this);
  }

  override onHide(): void {
    EventMgr.dispatch("listIcon5Update");
  }

  private showLineups(): void {
    const advice = advices[this.ui.getController("index").selectedIndex];
    const rows = (JsonTableMgr.getList(ConfigType.strongLineup) ?? []).filter((row) => row.advice === advice);
    const litOf = (lineup: number) => MyData.BeStrongLineUpData.find(({ id }: LightedInfo) => id === lineup);
    // The entries are new each time, so every lineup is folded after a change of tab or an answer
    // from the server.
    this.lineups.replaceAll(rows.map((row) => ({ row, lit: litOf(row.id), isOpen: false })));
  }

  /**
   * The entry is changed in place, which the collection cannot notice, so it is refreshed
   * explicitly.
   */
  private unfold(lineup: Lineup): void {
    lineup.isOpen = !lineup.isOpen;
    this.lineups.refresh();
  }
}

/**
 * The heights of a lineup's cell without and with its advantages.
 */
const [folded, unfolded] = [330, 454];
/**
 * The number of heroes in the front list. Of five heroes, the first two go there and the other
 * three to the list behind.
 */
const inFront = 2;

/** A lineup with its heroes. When it is opened, it also shows its advantages. */
export class BeStrongCampListItem extends cellOf<typeof rowLayout, Lineup | null>() {
  onOpen?: (lineup: Lineup) => void;

  protected override createChildren(): void {
    this.frontList.itemRenderer = this.behindList.itemRenderer = BeStrongHeroItem;
    this.unfoldBtn.on("touchTap", this.onUnfold, this);
  }

  /**
   * The cell does not change isOpen itself. It reports the tap, and the window changes the entry
   * and redraws the list.
   */
  private onUnfold(): void {
    this.onOpen?.(this.data!);
    ignoreSecondTap(this.unfoldBtn);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, lit, isOpen } = this.data;
    // All heroes share the record of the whole lineup, and each hero cell looks for its own card
    // in it.
    const heroes = row.hero.map((defId) => ({ defId, lit }));
    this.titleText.text = row.lineup;
    this.frontList.data = heroes.slice(0, inFront);
    this.behindList.data = heroes.slice(inFront);
    this.descText.setVar("value", row.introduce).flushVars();
    this.pages.button = isOpen ? "unfolded" : "folded";
    this.unfoldBtn.selected = isOpen;
    this.ui.height = isOpen ? unfolded : folded;
  }
}

register(WindowType.BeStrongView, BeStrongView);
