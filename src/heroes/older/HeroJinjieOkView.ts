import type { HeroJinjieOkView as layout } from "#assets/ui/HeroCultivate/older.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Promotion {
  /** The index of the hero in the older list. */
  cardIndex: string;
  /** Its star before the promotion. */
  star: number;
}

/** Shows the result of a promotion in the older list of heroes. Today heroes are raised in `HeroDetailUpstarPage`. */
export class HeroJinjieOkView extends windowOf<typeof layout>("HeroCultivate/HeroJinjieOkView", "TIPS") {
  override onShow(): void {
    const { cardIndex, star } = this.data as Promotion;
    const hero = CardService.instance.getCardByIndex(cardIndex);
    const [before, after] = [valuesOf(hero, star), valuesOf(hero, star + 1)];
    if (!hero || !before || !after) return this.close();
    const shown = [this.typeData1, this.typeData2, this.typeData3, this.typeData4, this.typeData5];
    const next = [this.typeDataT1, this.typeDataT2, this.typeDataT3, this.typeDataT4, this.typeDataT5];
    for (const [index, value] of [hero.level, ...before.values].entries()) shown[index]!.text = String(value);
    for (const [index, value] of [after.highest, ...after.values].entries())
      next[index]!.text = String(value);
  }
}
register("HeroJinjieOkView", HeroJinjieOkView);

/** The attack, defence, life and speed of a hero at a star, and its highest level there. */
export function valuesOf(hero: { heroID: number; level: number } | undefined, star: number) {
  const base = JsonTableMgr.getByKey(ConfigType.hero, hero?.heroID)?.base_hero;
  const growth = JsonTableMgr.getByKey(ConfigType.heroGrow, base);
  const promotion = JsonTableMgr.getByKey(ConfigType.heroPromotion, star);
  if (!hero || !growth || !promotion) return undefined;
  const valueOf = (name: "atk" | "def" | "hp" | "speed") => {
    const plain = growth[name] + (hero.level - 1) * growth[`${name}Grow`];
    return Math.floor((plain * promotion[`${name}Pro`]) / 10_000);
  };
  return {
    highest: promotion.maxlv,
    values: [valueOf("atk"), valueOf("def"), valueOf("hp"), valueOf("speed")],
  };
}
