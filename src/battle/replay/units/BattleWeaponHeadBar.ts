/*
 * Moves a bar to the fighter's current power, capped at 100, once on creation and again whenever
 * an update is requested.
 */
import type { WeaponHeadBar as layout } from "#assets/ui/BattleUI/headBars.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { Hero } from "./Hero.ts";

/**
 * In milliseconds, so the `_duration` in seconds is not needed.
 */
const moveTime = 150;

/** The energy of a god weapon. */
export class BattleWeaponHeadBar extends renderOf<typeof layout>() {
  constructor(private readonly hero: Hero) {
    super();
    this.skinName = { package: "BattleUI", resource: "WeaponHeadBar" };
    this.updateView();
  }

  updateView(): void {
    this.barEn.moveTo(Math.min(this.hero.power, 100), moveTime);
  }

  /** Always takes the same time. */
  updatepower(_duration?: number): void {
    this.updateView();
  }
}
