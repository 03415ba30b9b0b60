/*
 * Raises a hero's star by consuming chosen heroes and, for some stars, items. commitProperties
 * finds the row of the next star and builds groups from it; the list, the selection window and the
 * final request all work with these groups. Collecting the candidates for a group may also fill it
 * automatically, so the list does that before it counts. on_btnUpStar checks the player's level,
 * the groups and the items in turn, and sends the chosen heroes sorted by type of group.
 */
import type { HeroDetailUpstarPage as layout } from "#assets/ui/HeroCultivate/pages.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { StarRow } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import {
  type ComposeGroup,
  ComposeGroupType,
  groupsOf,
  heroStarParseCompose,
} from "../rules/materialTexts.ts";
import { candidatesOf, onAutoSetTargetCard } from "../rules/starMaterials.ts";
import { type ComposeSlot, HeroDetailUpstarItemRender } from "./HeroDetailUpstarItemRender.ts";
import { heroPageOf } from "./HeroPage.ts";
import { gainsOfStar } from "./starGains.ts";

/** The items that the bar at the top shows if the star costs no items. */
const usualItems = [MoneyType.GOLD, 20_001];

/** Raises a hero by one star. This consumes other heroes. */
export class HeroDetailUpstarPage extends heroPageOf<typeof layout, "labelCost1" | "labelCost2">(
  "HeroCultivate/HeroDetailUpstarPage",
) {
  labelCost1 = onChild(MoneyCostLabel);
  labelCost2 = onChild(MoneyCostLabel);
  /**
   * Undefined at the end of the chain of stars, in which case on_btnUpStar does nothing.
   */
  private next: StarRow | undefined;
  /**
   * Built by commitProperties from the row of the next star. The heroes chosen so far are held
   * here, in the `selected` list of each group.
   */
  private groups: ComposeGroup[] = [];

  protected override createChildren(): void {
    this.listCardSlot.itemRenderer = HeroDetailUpstarItemRender;
    this.listCardSlot.on("itemTap", this.onListCardSlotClick, this);
    this.btnUpStar.on("touchTap", this.on_btnUpStar, this);
  }

  /**
   * upHero is shared outside the page and would otherwise outlive it.
   */
  override onUnload(): void {
    HeroCultivateData.upHero = null;
  }

  private get controllers() {
    const ui = this.ui;
    return { starMax: ui.getController("starMax"), costCtr: ui.getController("costCtr") };
  }

  // Drawing

  protected override commitProperties(): void {
    const service = NewCardService.instance;
    const hero = service.getCardServerDataById(this.heroId);
    const present = hero && service.getStarConfigByStarId(hero.StarDefId);
    if (!present) return;
    this.next = service.getStarConfigByStarId(present.nextId);
    const { starMax } = this.controllers;
    this.showStar(this.imgStarCurr, this.currStarTxt, present.star);
    // A star is the highest if the chain ends there or if the hero's own maximum is reached.
    // Without a config the maximum is 0, so such a hero counts as finished too.
    const isHighest = !this.next || present.star >= (service.getConfigByDefId(hero.DefId)?.maxStar ?? 0);
    starMax.page = isHighest ? "highest" : "next";
    // With no next star there is nothing to compare, so texts left from an earlier drawing are
    // emptied.
    if (!this.next) {
      this.showResources([]);
      return this.showGains([], "");
    }
    this.showStar(this.imgStarNext, this.nextStarTxt, this.next.star);
    const { pairs, line } = gainsOfStar(present, this.next);
    this.showGains(pairs, line);
    this.showPrice(this.next);
    // updateCardList reads the groups, so they have to be replaced first.
    this.groups = groupsOf(this.next);
    this.updateCardList();
  }

  private showStar(icon: typeof this.imgStarCurr, number: typeof this.currStarTxt, star: number): void {
    icon.url = R.getStarIconURL(star);
    // Above ten the count starts again beside the icon: star 13 shows 3, while star 10 shows no
    // number.
    number.text = star > 10 ? String(star - 10) : "";
  }

  private showGains(pairs: readonly (readonly [string, string])[], line: string): void {
    const labels = [
      [this.labCurTxt1, this.labNextTxt1],
      [this.labCurTxt2, this.labNextTxt2],
      [this.labCurTxt3, this.labNextTxt3],
    ] as const;
    // Goes through all three rows even if there are fewer pairs, so that rows without one lose
    // their old texts.
    for (const [index, [before, after]] of labels.entries()) {
      before.text = pairs[index]?.[0] ?? "";
      after.text = pairs[index]?.[1] ?? "";
    }
    this.labLongDesc.text = line;
  }

  private showPrice({ needPlayerLv, itemCost }: StarRow): void {
    const { costCtr } = this.controllers;
    const [first, second] = readDropText(itemCost);
    // flatMap drops a missing second item, so a star that costs one item puts just that one in the
    // bar.
    const price = first ? [first, second].flatMap((item) => item?.itemID ?? []) : usualItems;
    this.showResources(price);
    // A player's level that is too low takes the place of the price, so the cost labels aren't
    // filled.
    if (needPlayerLv > MyData.user.level) {
      costCtr.page = "level";
      this.labNeedPlayerLv.text = `需要玩家等级达到${needPlayerLv}级`;
      return;
    }
    costCtr.page = second ? "two" : first ? "one" : "none";
    // The labels are filled crosswise: the first item goes to labelCost2 and the second to
    // labelCost1. A single price therefore stands in labelCost2.
    if (first) this.labelCost2.setItemData([0, first.itemID, first.count]);
    if (second) this.labelCost1.setItemData([0, second.itemID, second.count]);
  }

  // The heroes that are consumed

  private updateCardList(): void {
    // A group that needs 2 heroes and has 1 chosen out of 3 candidates gets cur 1, needCount 2,
    // isGray false and redVaL true.
    this.listCardSlot.data = this.groups.map((group, index): ComposeSlot => {
      const requirement = heroStarParseCompose(group.composeData);
      // This has to come before `group.selected` is read below, because it may choose spare
      // copies. Otherwise `cur` and `isGray` would describe the state before that choice.
      const candidates = this.getHeroItems(index);
      return {
        ...requirement,
        index,
        cur: group.selected.length,
        needCount: group.needCount,
        initStar: requirement.defId < 0 ? requirement.star : 0,
        isGray: !group.selected.length,
        redVaL: candidates.length >= group.needCount,
      };
    });
  }

  /**
   * Returns the heroes that can fill a group. If it asks for one particular hero, spare copies are chosen
   * automatically.
   */
  private getHeroItems(index: number): string[] {
    // Changes the groups, so it isn't a plain lookup. The automatic choice comes first, and the
    // candidates are then collected with that choice in place.
    onAutoSetTargetCard(this.groups, this.heroId, index);
    return candidatesOf(this.groups, this.heroId, index);
  }

  private onListCardSlotClick({ data }: EngineEvent<ItemTap>): void {
    // The cells are made from the groups one by one, so the index of the tapped cell is also that
    // of its group.
    const group = this.groups[data.index]!;
    openScreen(WindowType.HeroItemSelectView, {
      targetStar: this.own?.star,
      multiple: group.needCount,
      indexs: this.getHeroItems(data.index),
      selection: group.selected,
      // The choice is stored even if the page has left the stage in the meantime; only the redraw
      // depends on the page still being there.
      onClose: ({ data: chosen }: { data: string[] }) => {
        group.selected = chosen;
        if (this.isOnStage) this.updateCardList();
      },
    });
  }

  private on_btnUpStar(): void {
    const { next, groups } = this;
    if (!next) return;
    if (next.needPlayerLv > MyData.user.level) return TipsViewSystem.show("玩家等级不足");
    if (groups.some(({ selected, needCount }) => selected.length < needCount))
      return TipsViewSystem.show(lang(2023));
    // `every` stops at the first item that falls short, and a star without an item cost passes.
    const canPay = readDropText(next.itemCost).every(({ itemID, count }) =>
      BagService.instance.checkEnough(itemID, count, true, Shortage.tell),
    );
    if (!canPay) return;
    // Joins the choices of all groups of one type: ["a", "b"] and ["c"] become ["a", "b", "c"].
    const chosen = (type: ComposeGroupType) =>
      groups.filter((group) => group.type === type).flatMap(({ selected }) => selected);
    // The three lists have the same type, so the compiler wouldn't notice if they were swapped.
    net.cardCompose(
      this.heroId,
      chosen(ComposeGroupType.cardCost),
      chosen(ComposeGroupType.otherCostSame),
      chosen(ComposeGroupType.otherCostUnSame),
      () => PopupLabelService.instance.showSuccessEffect(9),
    );
  }
}
register("HeroDetailUpstarPage", HeroDetailUpstarPage);
