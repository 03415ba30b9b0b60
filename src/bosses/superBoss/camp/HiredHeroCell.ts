/*
 * Draws a hired hero with its level, stars, power and blood suit, and leaves the action of the
 * main button to subclasses. They supply deedName for the button's title and act for its tap, and
 * use position to tell the server which hero is meant. The suit is looked up from the hero's
 * BlSkill both for drawing and for the tap that opens its details.
 */
import type { HiredHero as layout } from "#assets/ui/SuperBoss/camp.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { CardItemRender } from "#home/cells/CardItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import type { HiredHero } from "../records.ts";
import { SuperBossData } from "../SuperBossData.ts";

/** The base class of cells for heroes in the camp. They show the hero's blood suit and have a button. */
export abstract class HiredHeroCell extends cellOf<typeof layout, HiredHero | null, "hero">() {
  hero = onChild(CardItemRender);
  /**
   * A subclass sets this field after the base constructor has finished, so it must not be read in
   * a constructor. dataChanged reads it.
   */
  protected abstract readonly deedName: string;

  protected override createChildren(): void {
    this.bloodBtn.on("touchTap", this.showSuit, this);
    this.deedBtn.on("touchTap", this.act, this);
  }

  /** The position of the hero in requests. Positions start at 1. */
  protected get position(): number {
    // The first cell has index 0 and sends 1.
    return this.index + 1;
  }

  protected abstract act(): void;

  private get suit() {
    return JsonTableMgr.getByKey(ConfigType.bloodEquipSuit, this.data?.BlSkill);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroID, BlSkill } = this.data;
    ignoreSecondTap(this.ui, heroID);
    // Matched by position and not by heroID. Without a match the power is shown as 0.
    const fighter = SuperBossData.getHeroList().find(({ id }) => id === this.position);
    this.hero.data = { heroID, level: SuperBossData.equalLevel };
    this.starTxt.text = `${JsonTableMgr.getByKey(ConfigType.hero, heroID)?.star ?? 0}星`;
    this.powerTxt.text = `战力：${overLength(fighter?.power ?? 0)}`;
    this.deedBtn.title = this.deedName;
    // The page follows BlSkill itself, while the name and the number of pieces need a row in the
    // suit table.
    this.pages.suit = BlSkill > 0 ? "worn" : "none";
    this.bloodBtn.title = this.suit?.name ?? "";
    this.bloodBtn.num.text = this.suit ? `${this.suit.secondSuit.num}件套` : "";
  }

  private showSuit(): void {
    const { suit } = this;
    if (!suit) return;
    openScreen(WindowType.BloodEquipSkillTipsView, { suitID: suit.id, suitNum: suit.secondSuit.num });
  }
}
