/*
 * Fills the top part of a HeroWindow from a card row and the shown hero, and opens and closes its
 * two explanations. It keeps no state of its own: which explanation is open is read from the
 * visibility of the view's children.
 */
import { Color } from "#declarations/Color.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import type { CardRow } from "#services/heroes/heroTables.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import type { ShownHero } from "./detailRecords.ts";
import type { HeroWindow } from "./HeroWindow.ts";

/** The name, stars, camp and job of the hero. A tap on the camp or the job shows an explanation. */
export class HeroHead {
  constructor(private readonly view: HeroWindow) {}

  listen(): void {
    const { view } = this;
    for (const [button, tips] of [
      [view.imgCamp, "campTips"],
      [view.iconJob, "careerTips"],
    ] as const)
      view.addClickListener(button, (event) => {
        // Otherwise the tap would go on to the listener on the whole view, which hides the
        // explanations again.
        event.stop();
        ignoreSecondTap(button);
        // Read before hideTips, which clears it. Read later, it would be false and a second tap
        // could no longer close the explanation.
        const wasShown = view[tips].visible;
        this.hideTips();
        view[tips].visible = !wasShown;
      });
    view.addClickListener(view.ui!, () => this.hideTips());
  }

  hideTips(): void {
    this.view.campTips.visible = this.view.careerTips.visible = false;
  }

  show(card: CardRow, hero: ShownHero): void {
    const { imgColor, labelName, imgStar, lblStar } = this.view;
    // While a hero waits for its exchange, its highest possible star is shown.
    const isSwap = !!hero.targetHeroID;
    // An index into heroColor, so 5 stars give entry 4. A place outside the table, such as −1 for
    // 0 stars, falls back to the first colour.
    const quality = (isSwap ? card.initStar : (hero.star ?? card.initStar)) - 1;
    const star = (isSwap ? hero.starMax : hero.star) ?? card.initStar;
    imgColor.url = `ui://common/card_color_${card.isPaticle ? 5 + card.isPaticle : card.initStar}`;
    labelName.text = card.name;
    labelName.color = Color.heroColor[quality] ?? Color.heroColor[0]!;
    imgStar.url = R.getStarIconURL(star);
    // Above 10 the number beside the icon counts from 1 again: 12 stars show "2".
    lblStar.text = star > 10 && !isSwap ? String(star - 10) : "";
    this.showKind(card);
  }

  private showKind({ camp, type, desc1 }: CardRow): void {
    const { bgImg, bgPanImg, imgCamp, iconJob, careerTxt, tipsTxt, campTips, careerTips } = this.view;
    bgImg.url = `ui_di_hero_00${camp || 1}_jpg`;
    bgPanImg.url = `ui_di_hero_pan_00${camp || 1}_png`;
    imgCamp.icon = R.getCardRaceBigIconURL(camp);
    iconJob.icon = R.getCardJobIconURL(type);
    careerTxt.text = `职业：${R.getJobName(type)}`;
    tipsTxt.text = lang(2020, lang(desc1));
    campTips.title.text = R.getCardRaceName(camp);
    campTips.desc.text = "同阵营的英雄一起上阵，全队都会变强。";
    careerTips.title.text = careerTxt.text;
    careerTips.desc.text = "不同职业各有所长，搭配得当才能取胜。";
  }
}
