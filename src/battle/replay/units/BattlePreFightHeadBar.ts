import type { PreFightHeadBar as layout } from "#assets/ui/BattleUI/headBars.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import type { Hero } from "./Hero.ts";

/** A weakness to two camps at once. */
const twoCamps = 4;

export interface BattlePreFightHeadBar extends Children<typeof layout> {}

/** Over a fighter that is looked at before the fight: its name, or what the enemy is weak against. */
export class BattlePreFightHeadBar extends FairyRender {
  constructor(private readonly hero: Hero) {
    super();
    this.skinName = { package: "BattleUI", resource: "PreFightHeadBar" };
  }

  updateView(): void {
    const { name, isHero, raceWeakness, jobWeakness } = this.hero;
    this.heroNameTxt.text = name;
    (this.ui as View<typeof layout>).getController("isHero").page = isHero ? "yes" : "no";
    if (isHero) return;
    this.campTxt.text = lang(803);
    this.jobTxt.text = lang(804);
    this.jobIcon1.url = R.getCardJobIconURL(jobWeakness + 1);
    const isTwo = raceWeakness === twoCamps;
    this.raceIcon1.x = isTwo ? 82 : 95;
    this.raceIcon1.url = R.getCardRaceIconURL(isTwo ? 5 : raceWeakness + 1);
    this.raceIcon2.url = isTwo ? R.getCardRaceIconURL(6) : "";
  }
}
