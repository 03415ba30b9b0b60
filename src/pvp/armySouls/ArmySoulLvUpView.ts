import type { ArmySoulLvUpView as layout } from "#assets/ui/ArmySoul/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArmyCardItemRender } from "./ArmyCardItemRender.ts";
import { ArmyServices } from "./ArmyServices.ts";
import { showGifts } from "./soulTexts.ts";
import { type Cost, costOf, levelOf, rowAt, soulNumbered } from "./souls.ts";

const [attack, life] = [1, 2];
const firstCap = 10;
const raised = 1;

/** Activates a soul and raises its level. */
export class ArmySoulLvUpView extends windowOf<typeof layout, "card" | "cost0" | "cost1">(
  "ArmySoul/ArmySoulLvUpView",
  "DIALOG",
) {
  override destoryType = 1;
  card = onChild(ArmyCardItemRender);
  cost0 = onChild(MoneyCostLabel);
  cost1 = onChild(MoneyCostLabel);
  private costs: Cost[] = [];

  override onInit(): void {
    super.onInit();
    this.attackIcon.url = R.getAttrIconURL(attack) ?? "";
    this.lifeIcon.url = R.getAttrIconURL(life) ?? "";
    this.upBtn.on("touchTap", this.raiseSoul, this);
  }

  override onLoad(): void {
    this.on(GameEvent.ARMY_SOUL_LVUP, this.onLevel);
    // The player may have got cards or fragments to pay with.
    for (const event of [GameEvent.updateItem, GameEvent.updateItems])
      this.on(event, () => this.invalidateProperties());
    this.invalidateProperties();
  }

  private onLevel(): void {
    PopupLabelService.instance.showSuccessEffect(raised);
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const soul = soulNumbered(this.data);
    if (!soul) return;
    const level = levelOf(soul.code);
    const row = rowAt(soul, level);
    this.frame.title.text = soul.name;
    this.card.data = soul;
    this.card.imgRed.visible = false;
    this.attackTxt.text = ` ${row?.attr[attack] ?? 0}`;
    this.lifeTxt.text = ` ${row?.attr[life] ?? 0}`;
    this.gradeTxt.text = lang(15008, row?.grade ?? 0);
    this.levelTxt.text = lang(15014, level, row?.level_max ?? firstCap);
    this.stateTxt.text = lang(15002, row ? "" : lang(15015));
    showGifts(this, soul);
    this.showNext();
  }

  private showNext(): void {
    const soul = soulNumbered(this.data)!;
    const next = rowAt(soul, levelOf(soul.code) + 1);
    this.pages.level = next ? "rising" : "highest";
    this.costs = next ? costOf(soul, next) : [];
    if (!next) return;
    this.nextAttackTxt.text = String(next.attr[attack]);
    this.nextLifeTxt.text = String(next.attr[life]);
    this.upBtn.title = lang(next.broke ? 15016 : 15017);
    this.cost0.setItemData(this.costs[0]);
    this.cost1.setItemData(this.costs[1]);
  }

  private raiseSoul(): void {
    if (this.costs.length && RedData.checkCostEnough(this.costs, true)) ArmyServices.ins.soulLvUp(this.data);
  }
}
register("ArmySoulLvUpView", ArmySoulLvUpView);
