import type { WeaponHeadBar as layout } from "#assets/ui/BattleUI/headBars.ts";
import type { Children } from "#kit/layout/layout.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import type { Hero } from "./Hero.ts";

const moveTime = 150;

export interface BattleWeaponHeadBar extends Children<typeof layout> {}

/** The energy of a god weapon. */
export class BattleWeaponHeadBar extends FairyRender {
  constructor(private readonly hero: Hero) {
    super();
    this.skinName = { package: "BattleUI", resource: "WeaponHeadBar" };
    this.updateView();
  }

  updateView(): void {
    this.barEn.moveTo(Math.min(this.hero.power, 100), moveTime);
  }

  /** Always at its own speed. */
  updatepower(_duration?: number): void {
    this.updateView();
  }
}
