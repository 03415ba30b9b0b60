/*
 * Shows the state of the unlimited draw and leads to its other windows. UnlimitDrawService holds
 * the state; this screen copies it to the display on load and again when an event reports a
 * change. The hoped-for hero and the draw button are refreshed separately, since a choice in
 * TargetCardView affects just the hero and a draw just the button.
 */
import type { FreeThreeHundredRecruitView as layout } from "#assets/ui/RecruitmentView/unlimited.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { UnlimitDrawService } from "./UnlimitDrawService.ts";

const herald = "ui_zarvozmjs";
/** The hero that is shown until the player has chosen one to hope for. */
const star = 10_511;

/**
 * The start screen of the unlimited draw. The player draws ten heroes here, or continues with those that were already
 * drawn.
 */
export class FreeThreeHundredRecruitView extends windowOf<
  typeof layout,
  "imgBG" | "mode" | "light" | "targetHero"
>("RecruitmentView/FreeThreeHundredRecruitView", "FULL") {
  light = onChild(DBGraphRender);
  imgBG = onChild(HeroGraphRender);
  mode = onChild(HeroGraphRender);
  targetHero = onChild(CardItemRender2);

  override onLoad(): void {
    this.addClickListener(this.drawBtn, this.onDraw);
    this.addClickListener(this.previewBtn, () =>
      openScreen(WindowType.DrawCardPreviewView, { type: DrawType.INFINITE_DRAW_CONFIRM }),
    );
    this.addClickListener(this.targetHero.ui, () => openScreen(WindowType.TargetCardView));
    this.on(code.INFINITE_DRAW, this.updateDrawBtn);
    this.on(GameEvent.limitActivityDataResult, this.updateView);
    this.on(GameEvent.SelectedTargetHero, this.updateTargetHero);
    this.light.load("ui_1_zm_dizuo_003");
    this.light.setAction("wait");
    this.imgBG.load(herald);
    this.imgBG.setScale(1.15);
    this.updateView();
  }

  private updateView(): void {
    this.updateTargetHero();
    this.updateDrawBtn();
  }

  private updateTargetHero(): void {
    // Renamed because `this.targetHero` is the cell, while the service's field holds the id of the
    // hero or nothing.
    const { targetHero: hero } = UnlimitDrawService.instance;
    this.targetHero.data = hero ? { defId: hero } : null;
    // The cell stays empty without a choice, but the large figure falls back to the default hero.
    this.mode.load(JsonTableMgr.getByKey(ConfigType.card, hero ?? star)?.dragonBones ?? "");
    this.mode.setScale(1.15);
    this.mode.setDirection(1);
  }

  private updateDrawBtn(): void {
    const { isOpen, canDraw, drawNum = 0 } = UnlimitDrawService.instance;
    // Empty unless the player can draw and the number is above 0. The text then serves as the sign
    // of a draw in progress, both for the title and for the background below.
    const count = canDraw && drawNum > 0 ? lang(785) + drawNum : "";
    this.ui.getController("open").selectedIndex = isOpen ? 1 : 0;
    // The order matters: a closed activity wins over a draw that isn't available yet. With an open
    // activity, `canDraw` set and a `drawNum` of 30, the title is text 782.
    this.drawBtn.title = !isOpen ? "活动已关闭" : !canDraw ? "第3天开启" : count ? lang(782) : "无限10连抽";
    this.drawBtn.grayed = !canDraw;
    // Depends on `canDraw` alone, so the button can still be tapped after the activity has closed
    // if `canDraw` holds. onDraw then shows the heroes with type 1.
    this.drawBtn.touchable = canDraw;
    this.cdAndCount.text = count;
    this.cdAndCountBG.visible = count !== "";
  }

  private onDraw(): void {
    const service = UnlimitDrawService.instance;
    // A new draw is requested only if no heroes are waiting. Otherwise the waiting ones are shown,
    // so they aren't replaced without the player's decision.
    if (service.isOpen && !service.drawIds.length) return service.onDraw();
    openScreen(WindowType.SummonThreeHundredView, { type: service.isOpen ? 0 : 1, ids: service.drawIds });
  }
}
register("FreeThreeHundredRecruitView", FreeThreeHundredRecruitView);
