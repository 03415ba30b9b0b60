/*
 * Shows the beta core's present stage beside the next one and lets the player raise it.
 * `updateView` reads everything from `GodWeaponService`, once on loading and again at each core
 * update event. The button only sends a request, so the new stage appears when that event arrives.
 */
import type { CoreInfoView as layout } from "#assets/ui/GodWeapon/cores.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type CoreRow, GodWeaponService } from "./GodWeaponService.ts";

const [atTheEnd, cannotFollow] = [212, 895];

/** Describes the beta core, which follows the three others from stage to stage. */
export class CoreInfoView extends windowOf<typeof layout, "resourceItem">(
  "GodWeapon/CoreInfoView",
  "DIALOG",
) {
  resourceItem = onChild(MoneyCostLabel);

  override onLoad(): void {
    this.on(GameEvent.GODWEAPON_CORE_UPDATE, this.updateView);
    this.addClickListener(this.levelUpBtn, this.levelUpHandler);
    this.updateView();
  }

  override addRed(): void {
    RedMgr.register("V_BETA", this.levelUpBtn, this);
  }

  private get row(): CoreRow | undefined {
    // `betaLevel` counts stages, not table levels. The service returns the row that ends this
    // stage.
    return GodWeaponService.ins().getBetaConfigByLevel(GodWeaponService.ins().betaLevel);
  }

  private updateView(): void {
    const { row } = this;
    if (!row) return;
    const service = GodWeaponService.ins();
    const next = service.getBetaConfigByLevel(row.order + 1);
    // Attributes are looked up by the row's `level`, while the stage is its `order`. Mixing them
    // up would show the values of another row.
    const linesOf = ({ level }: CoreRow) =>
      service.getBetaAttrListByLevel(level).map((attribute) => attribute.toString());
    const nextLines = next ? linesOf(next) : [];
    this.levelText.setVar("value", row.order);
    linesOf(row).forEach((line, index) => {
      // There are four pairs of fields, so a stage can have at most four attributes.
      [this.text1, this.text2, this.text3, this.text4][index]!.text = line;
      const text = [this.nextText1, this.nextText2, this.nextText3, this.nextText4][index]!;
      text.text = nextLines[index] ?? lang(atTheEnd);
    });
    this.pages.full = next ? "no" : "yes";
    this.nextLevelText.text = next ? `${next.order}阶` : lang(atTheEnd);
    if (!next) return;
    // The price stands in the row of the present stage, not in that of the next.
    this.resourceItem.setItemData(row.cost2[0]);
    // A beta core at stage 2 can rise once each of the three cores has reached stage 3.
    const canFollow = service.areCoresBeyond(row.order);
    this.resourceGroup.visible = canFollow;
    this.breakText.visible = !canFollow;
    this.levelUpBtn.enabled = canFollow;
    this.breakText.text = lang(cannotFollow, next.order);
  }

  private levelUpHandler(): void {
    // Without a row there is no price, and nothing is sent.
    const [price] = this.row?.cost2 ?? [];
    if (price && BagService.instance.checkEnough(price[1], price[2], true))
      GodWeaponService.ins().raiseBeta();
  }
}
register("CoreInfoView", CoreInfoView);
