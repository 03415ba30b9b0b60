/*
 * Edits the stored lineup of one fight type at a time. The `jump` of the chosen `formation` row
 * serves as the fight type for the scene, the cards and the stored positions. Changes stay on the
 * board until the save button passes their ids to FightService, which also remembers the type
 * shown last for the next opening.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { FormationRow } from "#assets/tables/formation.ts";
import type { FightReadyPreviewView as layout } from "#assets/ui/FightReady/FightReadyPreviewView.ts";
import { FightReadyTeamType } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { titleCell } from "#home/cells/plainCell.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FightService } from "../fights/FightService.ts";
import { FightUtils } from "../fights/FightUtils.ts";
import { idsOf, LineupScreen } from "./LineupScreen.ts";
import { isManned } from "./records.ts";

/** The place from which the screen was opened. The back button returns there. */
enum Origin {
  heroes = 1,
  manor,
}

interface PreviewData {
  type: Origin;
  /** The row of `formation` that is shown first. */
  index?: number;
}

const FightReadyPreviewItemRender = titleCell(({ formation }: { formation: string }) => formation);

/** Lets the player change the lineups for all types of fights, outside of a fight. */
export class FightReadyPreviewView extends fromLayout<typeof layout, LineupScreen>(LineupScreen) {
  private formations: readonly FormationRow[] = [];
  private formation: FormationRow | undefined;

  constructor() {
    super(WindowType.FightReadyPreviewView);
    this.option.screen = true;
  }

  override onInit(): void {
    super.onInit();
    this.teamList.itemRenderer = FightReadyPreviewItemRender;
    this.teamList.on("itemTap", ({ data }) => this.onTeamClick(data.data), this);
    this.btnSave.on("touchTap", this.on_btnSave, this);
  }

  override onLoad(): void {
    const { index } = (this.data ?? {}) as PreviewData;
    // Compared with undefined, so that an index of 0 is looked up too. Without an index or a
    // matching row, the remembered type is used.
    const asked = index === undefined ? undefined : JsonTableMgr.getByKey(ConfigType.formation, index);
    const type = asked?.jump ?? FightService.instance.fightPreviewType;
    this.formations = FightUtils.getTeamList();
    this.teamList.data = this.formations;
    // The wanted type may be missing from the team list; then the first row is shown. With an
    // empty list, loading ends here.
    const formation = this.formations.find(({ jump }) => jump === type) ?? this.formations[0];
    if (!formation) return;
    this.teamList.selectedIndex = this.formations.indexOf(formation);
    this.teamList.scrollToItem(this.teamList.selectedIndex);
    this.showFormation(formation);
  }

  private onTeamClick(formation: FormationRow): void {
    // Showing the present row again would reload its stored lineup and lose the changes on the
    // board.
    if (formation !== this.formation) this.showFormation(formation);
  }

  /** Unsaved changes of the last formation are dropped. */
  private showFormation(formation: FormationRow): void {
    const { jump } = formation;
    this.formation = formation;
    // Remembered as soon as the row is shown, not on saving, so merely looking at a formation
    // changes where the next opening starts.
    FightService.instance.fightPreviewType = jump;
    const { bg, music } = FightService.instance.getBattleSceneConfig(jump);
    this.showLand(bg);
    this.option.screen_bgm = music;
    // A constant 0 means not locked, whatever `lock` the card itself carries.
    this.showCards(undefined, jump, { onIsLock: () => 0 });
    this.showHeroes(FightService.instance.loadFightPos(jump), false);
    this.commitProperties();
  }

  private on_btnSave(): void {
    const lineup = this.board.entriesOf(FightReadyTeamType.HERO);
    if (!this.formation) return;
    // An unmanned lineup is refused before the request, so the stored one stays as it was.
    if (!isManned(lineup)) return TipsViewSystem.show(lang(20_122));
    FightService.instance.saveFightPos(this.formation.jump, idsOf(lineup), () =>
      TipsViewSystem.show(lang(20_241)),
    );
  }

  protected override on_btnBack(): void {
    // Read before closing, so the way back doesn't depend on what `close` does with `data`.
    // Without a `type` the screen just closes; 2 opens the guild manor.
    const { type } = (this.data ?? {}) as PreviewData;
    this.close();
    if (type === Origin.heroes) FairyGUI.open([WindowType.NewHeroBagView]);
    if (type === Origin.manor) FairyGUI.open([WindowType.GuildManorView]);
  }
}

register(WindowType.FightReadyPreviewView, FightReadyPreviewView);
