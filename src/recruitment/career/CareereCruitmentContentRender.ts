/*
 * Draws one panel of the career recruitment: background, hero, two draw buttons with prices, and
 * the marks of the high kind. dataChanged fills in all of this and can run many times for the same
 * hero, for example after a price change. Taps on the draw buttons go to beginCareerDraw with the
 * kind held in `data`.
 */
import type { RecruitPanel as layout } from "#assets/ui/RecruitmentView/career.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { Button } from "#kit/Button.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { amountOf } from "#services/money/accounts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { careerPrice } from "../drawPrices.ts";
import { beginCareerDraw } from "./beginCareerDraw.ts";
import { type Career, high } from "./kinds.ts";

export interface CareerPanel extends Career {
  /** The name of the hero's skeleton. */
  db: string;
}

const fading = 300;
const heroScale = 1.35;

/** A kind of the career recruitment: the heroes that the player may get, and two buttons with their prices. */
export class CareereCruitmentContentRender extends cellOf<
  typeof layout,
  CareerPanel | null,
  "mcBG" | "mode"
>() {
  mcBG = onChild(DBGraphRender);
  mode = onChild(HeroGraphRender);
  /**
   * The skeleton last asked for, set as soon as its fade begins, so that a repeated dataChanged
   * does not restart the fade.
   */
  private shownHero = "";

  protected override createChildren(): void {
    this.btnSingle.on("touchTap", () => this.data && beginCareerDraw(this.data.single), this);
    this.btnMultipy.on("touchTap", () => this.data && beginCareerDraw(this.data.ten), this);
    this.btnismovie.on("touchTap", this.onMovie, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return stopTweens(this.mode.ui);
    // Kinds are told apart by list index, so the panels must stay in the order that `high` counts
    // in.
    const isHigh = this.index === high;
    this.showHero(data.db);
    this.mcBG.load(data.bg);
    this.mcBG.setAction("wait");
    this.imgDesc.url = data.desc;
    showPrice(this.btnSingle, data.single);
    showPrice(this.btnMultipy, data.ten);
    RedMgr.register(data.dots?.[1], this.btnSingle, this);
    this.img_1.visible = isHigh;
    this.img_2.visible = isHigh && !Number(amountOf(MoneyType.gaojiheyue));
    this.img_2.title = careerPrice(data.ten)?.isHalf ? "半价" : "九折";
    const isCertain = isHigh && MyData.user.jsonExt.high10NotSpecialDrop;
    this.pages.mustMark = isCertain ? "yes" : "no";
    // Inverted: the button is selected while isMovie is off. onMovie keeps the same rule.
    this.btnismovie.selected = !MyData.isMovie;
  }

  /** Fades out the present hero and fades in another one. */
  private showHero(skeleton: string): void {
    if (!skeleton || skeleton === this.shownHero) return;
    const { mode } = this;
    // A fade still running could load its older skeleton over the new one.
    stopTweens(mode.ui);
    tween(mode.ui)
      .to({ alpha: 0 }, this.shownHero ? fading : 0)
      .call(() => {
        // Loaded at alpha 0, so the exchange is not seen. The first hero has none to replace, so
        // its fade-out takes no time.
        mode.load(skeleton);
        mode.model?.setScale(heroScale);
      })
      .to({ alpha: 1 }, fading);
    this.shownHero = skeleton;
  }

  private onMovie(): void {
    MyData.isMovie = !MyData.isMovie;
    this.btnismovie.selected = !MyData.isMovie;
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    stopTweens(this.mode.ui);
    // Forgotten so that a returning cell loads and fades in its hero again, even the same one; the
    // stopped fade may have left it half transparent.
    this.shownHero = "";
  }
}

function showPrice(button: Button, kind: number): void {
  const price = careerPrice(kind);
  // Without a price the button keeps what it showed before.
  if (!price) return;
  button.icon = R.getMoneyIcon(price.id) ?? "";
  button.title = price.count ? String(price.count) : "免费";
  button.titleColor = price.isEnough ? 0xffffff : 0xff5a4e;
}
