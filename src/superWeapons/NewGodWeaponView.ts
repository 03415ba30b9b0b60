/*
 * Shows one selected weapon at a time and sends the player's requests to raise or reset it. A
 * selection passes through onPageSelected, which stores a new Weapon and calls updateView. The
 * server's pushes and the game events lead to updateView as well, so the requests themselves
 * change nothing on screen. While a weapon is still locked, updateView ends with the tasks.
 * Afterwards it goes on to the celebration and to the tab from growthTabs, which supplies the
 * texts, the price and the request for the one shared button.
 */
import type { NewGodWeaponView as layout } from "#assets/ui/GodWeapon/NewGodWeaponView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TaskState } from "#declarations/tasks.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { SkillItemRender } from "#home/cells/SkillItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GodWeaponTaskItem, PropertyItem, WeaponItem } from "./cells.ts";
import { NewGodWeaponService, weaponCount } from "./NewGodWeaponService.ts";
import { type GrowthTab, growthTabs } from "./growthTabs.ts";
import { Weapon } from "./Weapon.ts";

/** The messages that raise a weapon. */
const growth = [code.ARTIFACT_UP_C, code.ARTIFACT_SKILL_UP_C, code.ARTIFACT_REFINE_UP_C] as const;
/**
 * A text id for lang, shown when the price of the current tab is empty.
 */
const atTheEnd = 212;
/** The number of the effect with the text "升级成功". */
const risen = 5;

type Renders =
  | ("frame" | "weaponImg" | "powerInfoText" | "hpInfoText" | "refineInfoItem1" | "refineInfoItem2")
  | ("skillItem" | "resourceItem" | "expItem");
/**
 * The window of the super weapons. Until all of them are unlocked, each shows its tasks. Afterwards the player can
 * raise their levels, skills and refinements here.
 */
export class NewGodWeaponView extends windowOf<typeof layout, Renders>("GodWeapon/NewGodWeaponView", "FULL") {
  weaponImg = onChild(DBGraphRender);
  powerInfoText = onChild(PropertyItem);
  hpInfoText = onChild(PropertyItem);
  refineInfoItem1 = onChild(PropertyItem);
  refineInfoItem2 = onChild(PropertyItem);
  skillItem = onChild(SkillItemRender);
  resourceItem = onChild(MoneyCostLabel);
  expItem = onChild(MoneyCostLabel);
  /** Null until the first weapon is selected. */
  weapon: Weapon | null = null;
  /** The highest levels of the weapon and its skill that were shown. Higher ones are celebrated. */
  private highest: readonly [level: number, skill: number] | null = null;

  override onInit(): void {
    super.onInit();
    this.weaponList.itemRenderer = WeaponItem;
    this.taskList.itemRenderer = GodWeaponTaskItem;
    this.bg.url = "ui_di_cjwu_dipan_001_jpg";
    this.weaponList.on("itemTap", this.onWeapon, this);
    // Changing the tab redraws only the tab, because the weapon stays the same.
    this.ui.getController("type").on("changed", this.showTab, this);
  }

  override onLoad(): void {
    this.addClickListener(this.levelUpBtn, this.levelUpHandler);
    this.addClickListener(this.leftBtn, () => this.turn(-1));
    this.addClickListener(this.rightBtn, () => this.turn(1));
    // The handlers read this.weapon when they are tapped, not when they are added, so they act on
    // the weapon that is shown by then.
    this.addClickListener(this.detailBtn, () =>
      openScreen(WindowType.SuperWeaponTipsView, { weaponID: this.weapon!.id }),
    );
    this.addClickListener(this.coreIcon, () => openScreen("CoreView"));
    this.addClickListener(this.changeBtn, this.rebuildWeapon);
    this.on(GameEvent.GODWEAPON_TASKRECIVE, this.onReciveReward);
    this.on(GameEvent.GODWEAPON_CHANGE, this.updateView);
    this.on(GameEvent.OPEN_GODWEAPON, this.openWeapon);
    this.on(code.ARTIFACT_SYNC_S, this.updateView);
    this.on("SORTTASKLIST_ALL", this.updateView);
    const unlocked = this.unlocked;
    // Opens at the weapon whose tasks are due. With 3 unlocked this is number 4, and with all 5 it
    // is number 1.
    this.showWeapons(unlocked < weaponCount ? unlocked + 1 : 1);
  }

  override addRed(): void {
    // The keys count from 1 like the weapons, the cells from 0. The service sets the values under
    // the same keys.
    for (let number = 1; number <= weaponCount; number++)
      RedMgr.register(`V_GODWEAPON_${number}`, this.weaponList.cellAt(number - 1), this, ModuleId.GODWEAPON);
    RedMgr.register("V_GODWEAPON_INFO", this.infoBtn, this);
    RedMgr.register("V_GODWEAPON_SKILL", this.skillBtn, this);
    RedMgr.register("V_GODWEAPON_REFINE", this.refineBtn, this);
    RedMgr.register("V_CORE", this.coreIcon, this);
  }

  /**
   * Without a weapon, updateView returns at once. Without the highest levels, the next opening
   * starts a new comparison instead of celebrating what was raised in the meantime.
   */
  override onHide(): void {
    this.highest = null;
    this.weapon = null;
  }

  private get unlocked(): number {
    return NewGodWeaponService.instance.getUnLockGodWeaponsCount();
  }

  private get isAllOpen(): boolean {
    return this.unlocked >= weaponCount;
  }

  // Selection

  private showWeapons(number: number): void {
    // The service gives the first five rows until all weapons are unlocked and the whole table
    // afterwards, so the list is filled again before a cell is chosen.
    this.weaponList.data = NewGodWeaponService.instance.getGodWeaponList();
    this.choose(number);
  }

  /**
   * Marks the cell and then passes the number through the same check as a tap.
   */
  private choose(number: number): void {
    this.weaponList.addSelection(number - 1, true);
    this.onPageSelected({ id: number });
  }

  private onWeapon({ data }: EngineEvent<ItemTap>): void {
    this.onPageSelected(data.data as TableRow<"artifactUnLock">);
  }

  onPageSelected({ id }: { readonly id: number }): void {
    // Callers pass a number, while a tapped row carries its id. The two can't be confused, as ids
    // are far above weaponCount: 1_000_002 becomes 3.
    const number = id > weaponCount ? NewGodWeaponService.instance.convertsId(id)! : id;
    // The first locked weapon may be opened too, since its tasks are shown. With 2 unlocked,
    // number 3 passes and number 4 is refused.
    if (number - 1 > this.unlocked) {
      TipsViewSystem.show(lang(20_110));
      // The tap has already moved the selection, so it is put back on the weapon that is still
      // shown, or on the first cell if there is none.
      this.weaponList.selectedIndex = (this.weapon?.number ?? 1) - 1;
      return;
    }
    // Cleared, so that the higher level of another weapon is not celebrated.
    if (number !== this.weapon?.number) this.highest = null;
    this.weapon = new Weapon(number);
    this.updateView();
  }

  /**
   * Stops at both ends instead of going round, and never leads to a locked weapon.
   */
  private turn(by: 1 | -1): void {
    const number = this.weapon!.number + by;
    if (number >= 1 && number <= this.unlocked) this.choose(number);
  }

  /**
   * Answers the button of GodWeaponOpenView. The list is filled again because it may now show more
   * rows.
   */
  private openWeapon(): void {
    this.showWeapons(1);
  }

  // What is shown

  updateView(): void {
    if (!this.weapon) return;
    // A Weapon keeps the record it found when it was made, and a sync puts a new record in the
    // service. Without a new Weapon, the old levels would stay on screen.
    this.weapon = new Weapon(this.weapon.number);
    // The sync of the weapons is not among the events that make the service check its red dots, so
    // new levels are checked here.
    NewGodWeaponService.instance.checekGodWeaponRed();
    this.pages.lock = this.isAllOpen ? "open" : "locked";
    // The rows stay the same, but the state of each cell depends on how many weapons are unlocked,
    // so the cells are drawn again.
    this.weaponList.invalidateData();
    this.updateBase();
    const { number } = this.weapon;
    this.leftBtn.visible = this.isAllOpen && number > 1;
    this.rightBtn.visible = this.isAllOpen && number < this.unlocked;
    // Levels can't be raised yet, so the celebration and the tabs are left out.
    if (!this.isAllOpen) return this.updateLockView();
    this.celebrate();
    this.showTab();
  }

  private updateBase(): void {
    const { row, level } = this.weapon!;
    if (!row) return;
    this.nameImg.url = row.namePic;
    this.nameText.text = row.name;
    this.traitText.text = row.desc;
    this.descLoader.url = row.banner;
    this.levelText.setVar("level", level);
    this.weaponImg.load(row.dragonBones);
    this.weaponImg.setAction("attack", 0);
  }

  /**
   * The first call for a weapon compares its levels with themselves and shows nothing. With [10,
   * 3] stored, level 11 shows the effect and stores [11, 3]. After a reset the maximum remains, so
   * the effect returns only above 11, or once the selection or the window has changed. Refinements
   * are not compared.
   */
  private celebrate(): void {
    const { level, skillLevel } = this.weapon!;
    const [highestLevel, highestSkill] = this.highest ?? [level, skillLevel];
    if (level > highestLevel || skillLevel > highestSkill)
      PopupLabelService.instance.showSuccessEffect(risen);
    this.highest = [Math.max(level, highestLevel), Math.max(skillLevel, highestSkill)];
  }

  /**
   * The pages of the "type" controller must be in the order of growthTabs, since the index is used
   * directly.
   */
  private get tab(): GrowthTab {
    return growthTabs[this.ui.getController("type").selectedIndex]!;
  }

  private showTab(): void {
    // The controller can change before a weapon is chosen or while the tabs are not in use.
    if (!this.weapon || !this.isAllOpen) return;
    this.tab.show(this, this.weapon);
    const price = this.tab.priceOf(this.weapon);
    this.resourceGroup.visible = price.length > 0;
    this.maxText.visible = !price.length;
    // The first entry goes to resourceItem and the second to expItem. Further entries would not be
    // shown, although levelUpHandler checks them.
    [this.resourceItem, this.expItem].forEach((label, index) => {
      const entry = price[index];
      if (entry) label.setItemData([entry.type, entry.itemID, entry.count]);
    });
  }

  private updateLockView(): void {
    const { id, number } = this.weapon!;
    const tasks = NewGodWeaponService.instance.getUnlockTaskByGodWeaponId(id);
    const claimed = tasks.filter(({ sData }) => sData.state === TaskState.claimed).length;
    // A claimed last task counts as done even before the unlocked weapon has arrived. The check of
    // the length matters because 0 claimed of 0 tasks would also be equal.
    const isDone = number <= this.unlocked || (tasks.length > 0 && claimed === tasks.length);
    this.taskList.data = tasks;
    this.taskProgress.max = tasks.length || 1;
    this.taskProgress.value = claimed;
    this.taskList.visible = !isDone;
    this.lockText.visible = isDone;
    this.lockPanel.visible = isDone;
  }

  /**
   * After its last task, a weapon is unlocked. Its new powers are presented first, and then the message that all
   * weapons are unlocked.
   */
  private onReciveReward(): void {
    const { id, number } = this.weapon!;
    const tasks = NewGodWeaponService.instance.getUnlockTaskByGodWeaponId(id);
    if (tasks.every(({ sData }) => sData.state === TaskState.claimed)) {
      // Opened in reverse: the window that is opened last is seen first. The service must already
      // hold the fifth weapon for this message to open.
      if (this.isAllOpen) openScreen("GodWeaponOpenView");
      openScreen("GodWeaponLockView", number);
    }
    this.updateView();
  }

  // What the player can do

  private levelUpHandler(): void {
    // Ignores a second tap, which would pay the next price before it is shown.
    if (growth.some((id) => MyClient.inst.underWay(id).length)) return;
    const price = this.tab.priceOf(this.weapon!);
    const canPay = ({ itemID, count }: { itemID: number; count: number }) =>
      BagService.instance.checkEnough(itemID, count, true, Shortage.tell);
    // An empty price means the last level. Otherwise every entry must be covered, and the check
    // stops at the first one that is not.
    if (!price.length) TipsViewSystem.show(lang(atTheEnd));
    else if (price.every(canPay)) this.tab.raise(this.weapon!.id);
  }

  private rebuildWeapon(): void {
    const { level, skillLevel, number } = this.weapon!;
    // Only the level and the skill decide whether there is something to reset. Both start at 1.
    if (level === 1 && skillLevel === 1) return TipsViewSystem.show(lang(209));
    openScreen(WindowType.ConfirmView, {
      title: lang(20_109),
      content: lang(210),
      // The number is the one from when the dialog was opened. The reply dispatches the event that
      // makes this window update itself.
      onConfirm: () => net.godWeaponReset(number, () => EventMgr.dispatch(GameEvent.GODWEAPON_CHANGE)),
    });
  }
}
register("NewGodWeaponView", NewGodWeaponView);
