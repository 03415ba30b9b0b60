/*
 * Looks up the hero's current step and the one after it, then shows the price, the level limit and
 * the attributes that the next step gives. The dialog is filled once on loading. The costs found
 * there are kept for the button, which checks them before it sends the request, and the dialog
 * closes when the answer arrives.
 */
import type { HeroUpStarView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { GiftOffer } from "#home/dialogs/GiftOffer.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { net } from "#net/net.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/**
 * The order of the rows. Both lists are built from it, so each current value stands beside its
 * next one.
 */
const attributes = [201, 203, 202, 204] as const;
const [plainColor, gainColor] = [0xd9e6f6, 0x00dc46];

type Cost = [kind: number, id: number, count: number];

/** The paid pack that contains the missing items. */
const stepOffer = 10;

/** Shows the price of a hero's next step and what it brings. */
export class HeroUpStarView extends windowOf<typeof layout, "labelCost1" | "labelCost2">(
  "HeroCultivate/HeroUpStarView",
  "DIALOG",
) {
  override destoryType = 1;
  labelCost1 = onChild(MoneyCostLabel);
  labelCost2 = onChild(MoneyCostLabel);
  /**
   * Holds the same amounts that the labels show, so the check on the button can't differ from the
   * displayed price.
   */
  private costs: Cost[] = [];
  private readonly offer = new GiftOffer(this);

  override onLoad(): void {
    this.addClickListener(this.btnUpStar, this.on_btnUpStar);
    this.listCur.itemRenderer = this.listNext.itemRenderer = GListLabelRender;
    this.updateCard();
  }

  private updateCard(): void {
    const service = NewCardService.instance;
    const hero = service.getCardDataById(this.data);
    // The server data names the current step, and its nextId leads to the next. A missing ID
    // becomes 0. If the hero or either step isn't found, there is nothing to offer and the dialog
    // closes.
    const step = service.getStepsConfigByStepId(service.getCardServerDataById(this.data)?.StepsDefId ?? 0);
    const next = service.getStepsConfigByStepId(step?.nextId ?? 0);
    if (!hero || !step || !next) return this.close();
    // The order in the cost text matters: the first entry is read as gold, of which only the count
    // is used, and the second as the item. A missing entry costs 0.
    const [gold, item] = readDropText(step.cost);
    this.costs = [
      [0, MoneyType.GOLD, gold?.count ?? 0],
      [0, item?.itemID ?? 0, item?.count ?? 0],
    ];
    this.labelCost1.setItemData(this.costs[0]);
    this.labelCost2.setItemData(this.costs[1]);
    this.labelLevel.text = String(hero.level);
    this.labelMaxLevel.text = String(next.maxLv);
    this.listCur.data = attributes.map((id) => ({
      title: `${AttributeIdType.getAttrNameById2(id)}:${hero[`attr${id}`] ?? 0}`,
      titleColor: plainColor,
      size: 24,
    }));
    this.listNext.data = attributes.map((id) => ({
      title: String(service.getCardBaseAttr(hero.id, id, true)),
      titleColor: gainColor,
      size: 24,
    }));
    this.updateGiftView(hero.star);
  }

  /** If the player lacks items for the step, an offer for them appears below the dialog. */
  private updateGiftView(star: number): void {
    // The items tested here come from the promotion row for the hero's current stars, not from
    // costs. Without such a row no offer is shown.
    const row = JsonTableMgr.getByKey(ConfigType.heroPromotion, star);
    const lacks = row && !BagService.instance.checkEnough(row.item, row.cost);
    this.offer.show(lacks ? stepOffer : null);
  }

  private on_btnUpStar(): void {
    if (!RedData.checkCostEnough(this.costs, true)) return;
    // The effect and the closing wait for the callback, so the dialog stays open until then.
    net.cardUpStar(this.data, () => {
      PopupLabelService.instance.showSuccessEffect(10);
      this.close();
    });
  }
}
register("HeroUpStarView", HeroUpStarView);
