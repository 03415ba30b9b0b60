/*
 * Lists the super weapons with the locked ones marked, keeps the player's choice, and hands it to
 * the opener's callback on confirmation. Loading rebuilds the list and takes the present weapon as
 * the first choice. Taps change only `chosen`, and the list's selection is then derived from it,
 * so the two cannot drift apart.
 */
import type { SelectWeaponItem, SelectWeaponView as layout } from "#assets/ui/FightReady/dialogs.ts";
import type { ArtifactUnLockRow } from "#assets/tables/artifactUnLock.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";

/** The player wins the weapons in this order. */
const unlockedWeapons = () => serviceNamed("NewGodWeaponService").getUnLockGodWeaponsCount();

interface Choice {
  /** The present weapon; "0" or −1 for none. */
  weaponID: number | string;
  /**
   * Called on confirmation only, before the window closes; closing it otherwise reports nothing.
   */
  onSelected(weapon: number): void;
}

interface Weapon {
  row: ArtifactUnLockRow;
  locked: boolean;
}

/** Lets the player choose the super weapon of a lineup. */
export class SelectWeaponView extends windowOf<typeof layout>("FightReady/SelectWeaponView", "DIALOG") {
  private weapons: Weapon[] = [];
  private chosen = 0;

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = SelectWeaponListRender;
    this.list.on("itemTap", this.onWeapon, this);
    this.confirmBtn.on("touchTap", this.confirm, this);
  }

  override onLoad(): void {
    const unlocked = unlockedWeapons();
    this.weapons = (JsonTableMgr.getList(ConfigType.artifactUnLock) ?? []).map((row, index) => {
      // With 3 weapons unlocked, indexes 0 to 2 are open and the rest locked, so the order of the
      // table rows matters.
      return { row, locked: index >= unlocked };
    });
    // The id may be a string, but `showChosen` compares strictly with the row ids, hence the
    // conversion.
    this.chosen = Number((this.data as Choice | undefined)?.weaponID ?? 0);
    this.list.data = this.weapons;
    this.showChosen();
  }

  private showChosen(): void {
    // Without a matching row the index is -1, so nothing is selected.
    this.list.selectedIndex = this.weapons.findIndex(({ row }) => row.id === this.chosen);
  }

  private onWeapon({ data }: EngineEvent<ItemTap>): void {
    const { row, locked } = data.data as Weapon;
    if (locked) TipsViewSystem.show("该超级武器还未激活");
    else this.chosen = row.id;
    // Needed after a refused tap too: it moves the mark from the locked weapon back to the chosen
    // one.
    this.showChosen();
  }

  private confirm(): void {
    // With nothing unlocked there is nothing to choose, so the button just closes the window
    // instead of asking for a choice.
    if (!unlockedWeapons()) return this.close();
    if (!(this.chosen > 0)) return TipsViewSystem.show("没有选择任何超级武器");
    (this.data as Choice).onSelected(this.chosen);
    this.close();
  }
}

/** A super weapon. Its button for details shows what it does but does not choose it. */
class SelectWeaponListRender extends cellOf<typeof SelectWeaponItem, Weapon | null>() {
  protected override createChildren(): void {
    this.ui.btnDetail.on("touchTap", (event) => {
      // Keeps the tap from reaching the list, which would take it as a choice.
      event.stop();
      // The data are read at the tap, because the cell may show another weapon by then.
      FairyGUI.open([WindowType.SuperWeaponTipsView, { weaponID: this.data!.row.id }]);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, locked } = this.data;
    const view = this.ui;
    view.getController("clock").page = locked ? "yes" : "no";
    view.icon = row.weaponPicture;
    view.iconTitle.url = row.namePic;
    view.title = row.name;
    view.lblDesc.text = row.desc;
  }
}

register(WindowType.SelectWeaponView, SelectWeaponView);
