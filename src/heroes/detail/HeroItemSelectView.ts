/*
 * Shows the candidates in a list and keeps the IDs of the picked ones in chosen, next to the marks
 * that the list itself holds. Each change must touch both, or the counter and the marks disagree.
 * Picks come from taps or from the automatic choice. Closing the window calls the opener's
 * onClose, with the new picks if they were confirmed and with those of the last fill if not.
 */
import type { HeroItemSelectView as layout, SelectHeroCell } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroManagementService } from "../management/HeroManagementService.ts";
import { bondOf, reasonToStay, spareHeroes } from "../rules/spareHeroes.ts";

export interface HeroChoice {
  /** The heroes that can be chosen, in their order. */
  indexs: readonly string[];
  /** The heroes that are already chosen. */
  selection: (string | null | undefined)[];
  /**
   * How many heroes may be chosen at most.
   */
  multiple: number;
  /**
   * Picks the "high" layout from greatStar on and the "low" one below it. Missing counts as 0.
   */
  targetStar?: number;
  /** The index of the group. Group 0 is the hero that is raised itself, which may stand in a lineup. */
  listCostSelectedIndex?: number;
  onClose(answer: { data: string[] }): void;
}

const greatStar = 5;
/** The button for automatic choice never takes heroes with more stars. */
const mostStars = 4;

/** Lets the player choose the heroes that are consumed to raise another one. */
export class HeroItemSelectView extends windowOf<typeof layout>(
  "HeroCultivate/HeroItemSelectView",
  "DIALOG",
) {
  private chosen: string[] = [];
  /**
   * The answer if the window closes without confirmation. Each fill sets it anew.
   */
  private before: string[] = [];
  private isAccepted = false;

  private get choice(): HeroChoice {
    return this.data;
  }

  override onLoad(): void {
    this.list.itemRenderer = SelectCardItemRender;
    this.onDisplayEvent(this.list, "itemTap", this.onListItem_click);
    this.addClickListener(this.btnConfirm, this.sureClick);
    this.addClickListener(this.btnOneKey, this.oneKeyAdd);
    this.addClickListener(this.btnSummon, () => this.goTo(WindowType.RecruitmentMainView));
    this.addClickListener(this.btnHeroMgr, () => this.goTo(WindowType.HeroManagementView));
    // Fills from the current picks, not from the opener's selection, so that choices made in this
    // window survive the change.
    this.on("CardFightStateChanged", () => this.fill(this.chosen));
    this.isAccepted = false;
    this.fill(this.choice.selection);
  }

  /**
   * Leaving this way confirms nothing, so the opener gets the picks of the last fill.
   */
  private goTo(window: string): void {
    this.close();
    openScreen(window);
  }

  private fill(selection: HeroChoice["selection"]): void {
    const { indexs, targetStar = 0 } = this.choice;
    // IDs without hero data are dropped here, so list indexes refer to heroes and not to indexs.
    const heroes = indexs.flatMap((id) => NewCardService.instance.getCardDataById(id) ?? []);
    this.chosen = selection.filter((id): id is string => !!id);
    this.before = [...this.chosen];
    this.list.data = heroes;
    this.list.clearSelection();
    for (const [index, { id }] of heroes.entries())
      if (this.chosen.includes(id)) this.list.addSelection(index);
    this.pages.type = heroes.length ? "some" : "none";
    this.pages.star = targetStar >= greatStar ? "high" : "low";
    this.showCount();
  }

  private showCount(): void {
    this.countTxt.text = `${lang(2015)}${this.chosen.length}/${this.choice.multiple}`;
  }

  private get isFirstSlot(): boolean {
    return this.choice.listCostSelectedIndex === 0;
  }

  /** The list has already switched the mark of the tapped hero. */
  private onListItem_click({ data: { index, data } }: EngineEvent<ItemTap>): void {
    const hero: NewCardData = data;
    // A chosen hero is given back. A new one needs a free place and must not be refused; otherwise
    // the mark that the list has just set is taken off. With 2 of 2 chosen, a third tap changes
    // nothing. The limit is tested first, so a full choice shows no reason.
    if (this.chosen.includes(hero.id)) this.chosen = this.chosen.filter((id) => id !== hero.id);
    else if (this.chosen.length < this.choice.multiple && !this.refuse(hero)) this.chosen.push(hero.id);
    else this.list.removeSelection(index);
    this.showCount();
  }

  /** Tells the player why a hero can't be chosen. Returns whether it is refused. */
  private refuse(hero: NewCardData): boolean {
    if (!this.isFirstSlot) return HeroManagementService.instance.refuseToGive(hero);
    const reason = reasonToStay(hero, true);
    if (reason !== undefined) TipsViewSystem.show(reason);
    return reason !== undefined;
  }

  private oneKeyAdd(): void {
    const heroes = this.list.data as readonly NewCardData[];
    const free = spareHeroes(heroes, this.isFirstSlot).filter(
      ({ id, star }) => !this.chosen.includes(id) && star <= mostStars,
    );
    // Fills just the free places: with 3 of 4 chosen, one hero is added. The lower bound of 0
    // matters because slice would count a negative end from the back of the array.
    for (const hero of free.slice(0, Math.max(0, this.choice.multiple - this.chosen.length))) {
      this.chosen.push(hero.id);
      this.list.addSelection(heroes.indexOf(hero));
    }
    this.showCount();
    // Picks made earlier count too, so the notice appears only if nothing at all is chosen.
    if (!this.chosen.length && heroes.length) TipsViewSystem.show("没有可一键放入的英雄");
  }

  private sureClick(): void {
    const accept = () => {
      // Must come before close, since onClose reads it to decide which answer to give.
      this.isAccepted = true;
      this.close();
    };
    // A hero above level 1 makes the window ask first. Without one, the choice is accepted at
    // once.
    const isRaised = (id: string) => (NewCardService.instance.getCardDataById(id)?.level ?? 0) > 1;
    if (!this.chosen.some(isRaised)) return accept();
    openScreen(WindowType.ConfirmView, { title: lang(992), content: lang(993), onConfirm: accept });
  }

  override onClose(): void {
    super.onClose();
    this.choice.onClose({ data: this.isAccepted ? this.chosen : this.before });
    this.chosen = [];
  }

  override onHide(): void {
    this.list.clearSelection();
  }
}
register("HeroItemSelectView", HeroItemSelectView);

class SelectCardItemRender extends cellOf<typeof SelectHeroCell, NewCardData | null | undefined, "frame">() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data } = this;
    // A cell without a hero empties its frame and leaves the pages as they are.
    if (!data) return void (this.frame.data = null);
    // Shows the player's own hero, not the one whose form it has by contract.
    this.frame.data = { ...data, constractType: 1, isGray: bondOf(data.id) !== undefined };
    this.pages.lock = data.lock ? "locked" : "free";
    this.pages.isFight = data.isFight ? "yes" : "no";
  }
}
register("SelectCardItemRender", SelectCardItemRender);
