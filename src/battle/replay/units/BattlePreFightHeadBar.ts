import type { PreFightHeadBar as layout } from "#assets/ui/BattleUI/headBars.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import type { Hero } from "./Hero.ts";

/** The number for a weakness to two camps. */
const twoCamps = 4;

/** Shown above a fighter in a preview of a fight: its name, or its weakness. */
export class BattlePreFightHeadBar extends renderOf<typeof layout>() {
  constructor(private readonly hero: Hero) {
    super();
    this.skinName = { package: "BattleUI", resource: "PreFightHeadBar" };
  }

  updateView(): void {
    const { name, isHero, raceWeakness, jobWeakness } = this.hero;
    this.heroNameTxt.text = name;
    this.pages.isHero = isHero ? "yes" : "no";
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
