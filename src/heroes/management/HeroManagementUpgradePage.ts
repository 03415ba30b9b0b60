/*
 * Shows the heroes that can be composed, lets the player fill the slots of the chosen one with
 * owned heroes, and sends the composition. `onGetCards` builds the targets from the card table,
 * and choosing one loads its groups into `composeList`. The groups are the shared state: the
 * selection window writes the chosen ids into them, `updateComposeList` redraws the slots and the
 * button from them, and `on_btnUpgrade` sorts them into the request. The reply sets a flag, after
 * which `commitProperties` drops the target and rebuilds the list with fresh progress.
 */
import type { ManagedHero } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Flags } from "#kit/renders/FairyRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { type ComposeSlot, HeroDetailUpstarItemRender } from "../detail/HeroDetailUpstarItemRender.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { type ComposeGroup, ComposeGroupType, heroStarParseCompose } from "../rules/materialTexts.ts";
import { fillSlot, getCompose, mainHero, type Progress, progressOf } from "./composition.ts";
import { HeroManagementPage } from "./HeroManagementPage.ts";

/** A hero that can be composed, at the star it will have. */
interface Target {
  id: number;
  card: { defId: number; camp: number; star: number };
  /** How many of the needed heroes the player has. */
  getValue: Progress;
}

/**
 * The key under which the reply of the server marks the page as changed. `commitProperties` looks
 * for the same key to tell a finished composition from any other redraw.
 */
const doneKey = 5;
/** The number of the effect that plays after a hero has gained a star. */
const raisedStar = 9;

/** Lists all heroes that the player could compose, and raises heroes of four or five stars by consuming others. */
export class HeroManagementUpgradePage extends HeroManagementPage<Target> {
  /**
   * The cell class is declared further down in the module, so a page can be created only after the
   * module has been evaluated.
   */
  protected readonly cell = HeroManagementUpgradeListRender;
  protected override readonly selectMode = "single";
  /**
   * Guards against callbacks that arrive while the page is hidden, such as the closing of the
   * selection window.
   */
  private isView = false;
  private target: Target | undefined;
  private composeList: ComposeGroup[] = [];
  private mcHero: CardUIModel | null = null;

  override onShow(): void {
    super.onShow();
    this.isView = true;
    this.mcHero = this.graphHero.addChild(new CardUIModel());
    this.listCostCard.itemRenderer = HeroManagementUpgradeCostListRender;
    this.listCostCard.on("itemTap", this.on_listCostCard, this);
    this.btnUpgrade.on("touchTap", this.on_btnUpgrade, this);
    this.tipBtn.on("touchTap", this.on_heroInfo, this);
    this.btnHelp.on("touchTap", this.on_Help, this);
    // Stays disabled until `updateComposeList` finds every group filled.
    this.btnUpgrade.enabled = false;
  }

  override onHide(): void {
    super.onHide();
    this.isView = false;
    HeroCultivateData.upHero = null;
    this.mcHero?.dispose();
    this.mcHero = null;
    for (const part of [this.listCostCard, this.btnUpgrade, this.tipBtn, this.btnHelp]) part.offAll(this);
  }

  protected override commitProperties(flags: Flags): void {
    // Must come before the call of the base class. `updateCards` keeps an existing target and its
    // old groups, and picks the first entry anew only when there is none.
    this.target = undefined;
    super.commitProperties(flags);
    if (!flags[doneKey]) return;
    // The message may be left out if a change of the player's power is shown at the moment. The effect always plays.
    TipsViewSystem.show(lang(2002));
    PopupLabelService.instance.showSuccessEffect(raisedStar);
  }

  // Targets

  protected onGetCards(): Target[] {
    return (JsonTableMgr.getList(ConfigType.card) ?? [])
      .filter(({ type, isShow, initStar }) => type && isShow === 1 && (initStar === 4 || initStar === 5))
      .map(({ id, camp, initStar }): Target => {
        // The target is shown one star above its initial one: a hero that starts with 4 stars
        // appears with 5.
        const card = { defId: id, camp, star: initStar + 1 };
        return { id, card, getValue: progressOf(getCompose(id)) };
      })
      .sort(cardProSort);
  }
  protected campOf({ card }: Target): number {
    return card.camp;
  }

  protected override updateCards(): void {
    if (!this.isView) return;
    super.updateCards();
    const targets: readonly Target[] = this.listCard.data;
    // With a camp that has no entries the list is empty, but the hero chosen earlier stays visible
    // and can still be raised.
    this.heroInfoGroup.visible = targets.length > 0 || !!this.target;
    if (this.target || !targets.length) return;
    this.selectedCardIndexMap = new Map([[targets[0]!.id, true]]);
    this.listCard.selectedIndex = 0;
    // The choice is made by code here, so the map, the mark in the list and the details are each
    // set by hand instead of through `on_listCardClick`.
    this.selectCardByCardDefId(targets[0]!);
  }

  protected override updateSelection(): void {
    super.updateSelection();
    const [target] = this.chosen;
    if (target) this.selectCardByCardDefId(target);
  }

  private selectCardByCardDefId(target: Target): void {
    this.target = target;
    this.composeList = getCompose(target.id);
    this.updateComposeList();
    const { defId, camp, star } = target.card;
    const row = getConfigByDefId(defId)!;
    this.imgCamp.url = R.getCardRaceBigIconURL(camp);
    this.labelName.text = row.name;
    this.labelName.color = R.getHeroNameColor(star - 1);
    this.imgStar.url = R.getStarIconURL(star);
    this.iconJob.url = R.getCardJobIconURL(row.type);
    this.bgLoader.url = `ui_di_hero_00${camp}_jpg`;
    this.loaderBG.url = `ui_di_hero_pan_00${camp}_png`;
    this.mcHero?.unload();
    this.mcHero?.loadByData2({ defId, star } as never);
    this.mcHero?.setAction("wait");
  }

  // The heroes that are consumed

  private updateComposeList(): void {
    this.listCostCard.data = this.composeList.map((group, index): ComposeSlot => {
      const requirement = heroStarParseCompose(group.composeData);
      const candidates = fillSlot(this.composeList, index);
      // Leaves out heroes already chosen in any slot, this one included, so that none counts
      // twice. The slot's own choice comes back through `cur`: with 3 needed, 1 chosen and 2 free,
      // the sum is 3 and `isRed` is true.
      const free = candidates.filter((id) => !this.composeList.some(({ selected }) => selected.includes(id)));
      const cur = group.selected.length;
      return {
        ...requirement,
        index,
        cur,
        needCount: group.needCount,
        isGray: !cur,
        initStar: requirement.defId < 0 ? requirement.star : 0,
        isRed: free.length + cur >= group.needCount,
      };
    });
    const isFull = this.composeList.every(({ selected, needCount }) => selected.length >= needCount);
    // `every` is true for an empty array, so without the check of the length a target without
    // groups would enable the button.
    this.btnUpgrade.enabled = isFull && this.composeList.length > 0;
    this.btnUpgrade.grayed = !this.btnUpgrade.enabled;
  }

  private on_listCostCard({ data }: EngineEvent<ItemTap>): void {
    const group = this.composeList[data.index]!;
    openScreen(WindowType.HeroItemSelectView, {
      targetStar: this.target!.card.star - 1,
      multiple: group.needCount,
      indexs: fillSlot(this.composeList, data.index),
      selection: group.selected,
      listCostSelectedIndex: data.index,
      // Writes into the group captured at the tap, not into whatever target is shown at closing.
      // The ids are stored even if the page is hidden by then, but nothing is redrawn.
      onClose: ({ data: chosen }: { data: string[] }) => {
        group.selected = chosen;
        if (this.isView) this.updateComposeList();
      },
    });
  }

  private on_btnUpgrade(): void {
    const chosen = (type: number) =>
      this.composeList.filter((group) => group.type === type).flatMap(({ selected }) => selected);
    // The raised hero has a group of its own, and its first id is sent apart from the three kinds
    // of consumed heroes.
    const [main = ""] = chosen(mainHero);
    const hero = NewCardService.instance.getCardDataById(main);
    if (!hero) return;
    // A shallow copy taken before the request, so replacing top-level values on the original
    // object doesn't alter it. `onHide` clears it again.
    HeroCultivateData.upHero = { ...hero };
    net.cardCompose(
      main,
      chosen(ComposeGroupType.cardCost),
      chosen(ComposeGroupType.otherCostSame),
      chosen(ComposeGroupType.otherCostUnSame),
      () => this.invalidateProperties(doneKey),
    );
  }

  private on_heroInfo(): void {
    if (this.target) openScreen(WindowType.HeroManagementHeroInfo, { ...this.target.card });
    else TipsViewSystem.show(lang(768));
  }

  private on_Help(): void {
    openScreen(WindowType.HelpTipsView, 1);
  }
}
register("HeroManagementUpgradePage", HeroManagementUpgradePage);

/** Heroes that can be composed now come first. */
const cardProSort = (a: Target, b: Target) => {
  const isReady = ({ getValue: { cur, max } }: Target) => Number(cur === max);
  // Among equally ready targets the lower star comes first, then the lower id. A ready target with
  // 6 stars still precedes an unready one with 5.
  return isReady(b) - isReady(a) || a.card.star - b.card.star || a.id - b.id;
};

class HeroManagementUpgradeListRender extends cellOf<
  typeof ManagedHero,
  Target | null | undefined,
  "frame"
>() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data, frame, pgbNum } = this;
    // An empty cell clears its frame and leaves the rest as it was.
    if (!data) return void (frame.data = null);
    const { cur, max } = data.getValue;
    const isFull = cur >= max;
    frame.data = data.card;
    frame.ui.child("imgRed")!.visible = isFull;
    this.pages.ctype = "compose";
    // The cell may have shown one of the player's heroes before.
    this.pages.lock = "free";
    this.pages.isFight = "no";
    pgbNum.max = max;
    // Keeps the bar within its range: 7 owned heroes of 5 needed give 5.
    pgbNum.value = Math.max(0, Math.min(cur, max));
    pgbNum.getController("showFull").page = isFull ? "yes" : "no";
  }
}
register("HeroManagementUpgradeListRender", HeroManagementUpgradeListRender);

/** Marks the hero that is raised. */
class HeroManagementUpgradeCostListRender extends HeroDetailUpstarItemRender {
  protected override dataChanged(): void {
    super.dataChanged();
    // Relies on the index that `updateComposeList` gives each slot. The first slot is marked, and
    // a cell without data is not.
    this.pages.main = this.data?.index === 0 ? "yes" : "no";
  }
}
register("HeroManagementUpgradeCostListRender", HeroManagementUpgradeCostListRender);
