/*
 * Adds a row of four skill buttons to the hero level page. The row is built after the base class
 * has created the children, and each commit with both arguments and a hero passes it that hero
 * with a star id and a step id.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { NewHeroDetailCultivatePage as layout } from "#assets/ui/HeroCultivate/pages.ts";
import { register } from "#declarations/classes.ts";
import { HeroDetailCultivatePage } from "./HeroDetailCultivatePage.ts";
import { SkillRow } from "./SkillRow.ts";

/** The page of the hero's level, with its skills. */
export class NewHeroDetailCultivatePage extends fromLayout<typeof layout, HeroDetailCultivatePage>(
  HeroDetailCultivatePage,
) {
  private skills!: SkillRow;

  constructor() {
    super("NewHeroDetailCultivatePage");
  }

  protected override createChildren(): void {
    super.createChildren();
    this.skills = new SkillRow([this.skillItem0, this.skillItem1, this.skillItem2, this.skillItem3]);
  }

  protected override commitProperties(): void {
    super.commitProperties();
    const { args, hero } = this;
    if (!args || !hero) return;
    // With isBag set, the ids come from the hero record, otherwise from the window's arguments. A
    // missing id becomes 0.
    const { starId = 0, stepId = 0 } = args.isBag ? hero : args;
    this.skills.show(hero, starId, stepId);
  }
}
register("NewHeroDetailCultivatePage", NewHeroDetailCultivatePage);
