/*
 * Trains a hero's attack or life along a chain of nodes, by one step or by up to ten at once. The
 * getters derive the track, its progress and the wanted steps from the controls and the hero at
 * each use, so no copy can go stale. commitProperties draws both bars and ends with updateCost,
 * which also runs alone when only the track or tenBtn changes. updateCost chooses between the
 * highest, capped and open pages, and onTrain works out the steps again before it sends them.
 */
import type { HeroDetailTrainPage as layout, TrainButton } from "#assets/ui/HeroCultivate/pages.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { heroPageOf } from "./HeroPage.ts";
import { levelOfNode, nodeOf, possibleSteps, priceOfSteps, type Training } from "./training.ts";

/** The two kinds of training, in the order of their buttons. */
const tracks = [
  { type: 201, name: "攻击" },
  { type: 202, name: "生命" },
] as const;
/**
 * This is what the player asks for; possibleSteps has the last word on how many steps are sent.
 */
const manySteps = 10;
/**
 * From this level on the bar is drawn full, whatever progress the record holds.
 */
const highestLevel = 8;
/** The colour of the bar changes at each sixth. */
const stages = 6;

/** The page with the trainings that raise a hero's attack and life. */
export class HeroDetailTrainPage extends heroPageOf<typeof layout, "txt_cost">(
  "HeroCultivate/HeroDetailTrainPage",
) {
  txt_cost = onChild(MoneyCostLabel);

  private get controllers() {
    const ui = this.ui;
    return { select: ui.getController("ctrl_select"), type: ui.getController("ctrl_type") };
  }

  protected override createChildren(): void {
    this.controllers.select.on("changed", this.updateCost, this);
    // The toggle affects the price but not the progress, so the bars needn't be redrawn.
    this.tenBtn.on("touchTap", this.updateCost, this);
    this.trainBtn.on("touchTap", this.onTrain, this);
    this.resetBtn.on("touchTap", this.onReset, this);
    this.searchBtn.on("touchTap", () => openScreen(WindowType.SoulDengjieInfoView, this.heroId), this);
    this.tupoBtn.on("touchTap", () => EventMgr.dispatch("GoCultivate"), this);
  }

  /**
   * The listeners are added with the page as their owner, which lets onHide remove them together
   * without naming each event.
   */
  override onShow(): void {
    for (const event of [GameEvent.CARD_UPDATE, code.CHIP_RESET])
      EventMgr.addEventListener(event, this.invalidateProperties, this);
    RedMgr.register("V_HERO_TRAIN_201", this.attackBtn, this);
    RedMgr.register("V_HERO_TRAIN_202", this.hpBtn, this);
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
  }

  /**
   * An index outside the list, such as -1 for no selection, falls back to the attack track.
   */
  private get track() {
    return tracks[this.controllers.select.selectedIndex] ?? tracks[0];
  }
  /**
   * Undefined if there is no hero of the player's own or no record for the track. Missing numbers
   * become 0, so the step calculations needn't deal with gaps.
   */
  private get training(): Training | undefined {
    const hold = this.own?.holdDatas[this.track.type];
    return hold && { holdId: hold.holdId ?? 0, holdLv: hold.holdLv ?? 0 };
  }
  private get wantedSteps(): number {
    return this.tenBtn.selected ? manySteps : 1;
  }

  // Drawing

  protected override commitProperties(): void {
    const { own: hero } = this;
    if (!hero) return;
    // The buttons must stand in the same order as `tracks`, because the index alone pairs them.
    for (const [index, button] of [this.attackBtn, this.hpBtn].entries())
      this.setProgressData(button as unknown as View<typeof TrainButton>, hero, tracks[index]!);
    this.updateCost();
  }

  private setProgressData(
    button: View<typeof TrainButton>,
    hero: NewCardData,
    { type, name }: (typeof tracks)[number],
  ): void {
    const hold = hero.holdDatas[type];
    const node = nodeOf(hold?.holdId ?? 0);
    if (!hold || !node) return;
    const level = levelOfNode(node.id);
    // The next node supplies both the coming gain and the steps needed to reach it. At the end of
    // the chain it is missing, and the text shows just the current gain.
    const next = nodeOf(node.nextId);
    const gain = hold.attr?.value ?? 0;
    button.title = `${name}\nLv.${level}`;
    // The third part of the next node's `attr` is the amount it adds. With a gain of 120 and a
    // third part of 30, the text ends in +120 → +150.
    button.labAttr.text = next
      ? `${name}+${gain} → +${gain + Number(next.attr.split("_")[2])}`
      : `当前：${name}：+${gain}`;
    const { pgb } = button;
    const isFull = level >= highestLevel;
    // The share of the steps towards the next node. The fallback to 1 prevents a division by zero
    // if there is no next node or it needs no steps.
    const done = isFull ? 1 : (hold.holdLv ?? 0) / (next?.exp || 1);
    // Turns the share into a stage from 0 to 5. A half gives floor(0.5 * 6) = 3; a full bar would
    // give 6, which the minimum brings back to 5.
    const stage = Math.min(Math.floor(done * stages), stages - 1);
    pgb.getController("ctrl_color").selectedIndex = stage;
    // Each stage has a bar of its own, bar0 to bar5, and only the current one is filled. The cast
    // merely gives the compiler a literal name to check.
    pgb[`bar${stage as 0}`].fillAmount = done;
    pgb.title = isFull ? "已满级" : `${hold.holdLv ?? 0}/${next?.exp ?? 0}`;
  }

  private updateCost(): void {
    const { own: hero, training, controllers, track } = this;
    const node = nodeOf(training?.holdId);
    if (!hero || !training || !node) return;
    // The better of the two levels counts, so resonance can open a node that the hero's own level
    // wouldn't.
    const level = Math.max(hero.level, hero.resonancelevel);
    // Hidden up front, because only the open page with a known price may show it again.
    this.imgRed.visible = false;
    // The limit belongs to the present node. With a limitLv of 40, a hero of level 35 and
    // resonance level 42 may go on if there is a next node.
    const isOpen = node.nextId > 0 && level >= node.limitLv;
    const price = isOpen ? priceOfSteps(training, this.wantedSteps, level) : undefined;
    this.showResources(price ? [price.itemID] : []);
    if (!node.nextId) controllers.type.page = "highest";
    else if (!isOpen) {
      // The page has to be read before the next line overwrites it. The pause thus applies just to
      // the change from open to capped, and later redraws of a capped page don't block the button
      // again.
      if (controllers.type.page === "open") this.holdBack();
      controllers.type.page = "capped";
      this.txt_tupo_name.text = `${track.name}特训已达当前上限`;
      this.txt_Limit_upper.text = `突破需求英雄等级[color=#3dff46]${node.limitLv}[/color]级`;
    } else {
      controllers.type.page = "open";
      if (!price) return;
      this.txt_cost.setItemData([price.type, price.itemID, price.count]);
      this.imgRed.visible = BagService.instance.checkEnough(price.itemID, price.count);
    }
  }

  /**
   * Disables the button for a moment. It appears where the player has been tapping quickly, and leads to another page.
   */
  private holdBack(): void {
    this.tupoBtn.touchable = false;
    TimerManager.ins().doTimer(800, 1, () => (this.tupoBtn.touchable = true), this);
  }

  // Taps

  private onTrain(): void {
    const { own: hero, training } = this;
    const node = nodeOf(training?.holdId);
    if (!hero || !training) return;
    if (!node?.nextId) return TipsViewSystem.show("已到最大值");
    const { steps } = possibleSteps(training, this.wantedSteps, Math.max(hero.level, hero.resonancelevel));
    // The cost of the next node is for a single step, so 5 of an item over 10 steps needs 50.
    // `every` stops at the first item that falls short, and a node without a cost passes.
    const canPay = () =>
      readDropText(nodeOf(node.nextId)?.cost).every(({ itemID, count }) =>
        BagService.instance.checkEnough(itemID, count * steps, true, Shortage.tell),
      );
    if (hero.level >= node.limitLv && !canPay()) return;
    NewCardService.instance.onCardTrainLevelUp(hero.id, this.track.type, steps);
  }

  private onReset(): void {
    const { training } = this;
    // A reset needs some progress: either a level above 0 or at least one step towards the first
    // level.
    if (!training || (!levelOfNode(training.holdId) && !training.holdLv))
      return TipsViewSystem.show("当前特训无需重置");
    openScreen(WindowType.SoulTupoResetView, { id: this.heroId, type: this.track.type });
  }
}
register("HeroDetailTrainPage", HeroDetailTrainPage);
