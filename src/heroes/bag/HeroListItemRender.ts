/*
 * Draws one hero as a card for two kinds of source. HeroListItemRender shows either an owned hero
 * or a handbook entry: dataChanged asks NewCardService whether the id is owned, works out quality
 * and head picture, lets the base class draw the card, and then sets red dot, frame and grayness
 * by kind. HeroListItemRender2 shows heroes on offer with the same drawing but simpler rules. The
 * cell's size and its red dot come from HeroBagService.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { type BookEntry, HeroBagService } from "./HeroBagService.ts";
import { HeroCardRender } from "./HeroCardRender.ts";

/**
 * The optional fields let one renderer read both kinds. A missing colId or starId is looked up as
 * 0.
 */
export type HeroListItem = (NewCardData | BookEntry) & {
  colId?: number;
  starId?: number;
  resonancelevel?: number;
  effScale?: number;
};

const lentLevelColor = 5_812_735;
const ownLevelColor = 56_390;
const smallScale = 0.7;
const highestQuality = 5;
const legendFrame = "ui://common/card_color_7";

/** A hero of the player or an entry of the handbook. */
export class HeroListItemRender extends HeroCardRender<HeroListItem | null | undefined> {
  protected override dataChanged(): void {
    const { data, ui, body, imgRed } = this;
    if (!data) return this.removeLight();
    // Hidden before the early return for an unknown defId, which would otherwise leave the dot of
    // the previous data.
    imgRed.visible = false;
    // The scale is read only here, so a change of isSmall shows once the list's data is
    // invalidated.
    ui.setScale(HeroBagService.inst.isSmall ? smallScale : 1);
    body.getController("isConstract").selectedIndex = 0;
    const isOwned = NewCardService.instance.isBagById(data.id);
    this.showLevel(data, isOwned);
    const row = getConfigByDefId(data.defId);
    if (!row) return;
    // Stars start at 1 and qualities at 0, with 5 as the highest: 4 stars give 3, and 9 stars give
    // min(9, 6) - 1 = 5. The hero's initial star steps in when the handbook has no row.
    const quality = Math.min(this.starOf(data, isOwned) ?? row.initStar, highestQuality + 1) - 1;
    ui.getController("isFight")!.selectedIndex = Number(HeroCultivateData.hasInMainStory(data.id));
    const head = getStarConfigByStarId(data.starId ?? 0)?.head ?? row.head;
    this.draw({ row, quality, head, star: data.star, effScale: data.effScale });
    if (isOwned) {
      this.gray(false);
      // Clears the frame that showEntry may have set when the same cell showed a handbook entry.
      body.imgColor.url = "";
      imgRed.visible = HeroBagService.inst.checkHeroRedById(data.id);
    } else this.showEntry(data, row.isPaticle === 2);
  }

  private showLevel({ level, resonancelevel }: HeroListItem, isOwned: boolean): void {
    this.body.getController("isBook").page = isOwned && level ? "no" : "yes";
    const { lvText } = this.body;
    lvText.text = `Lv.${resonancelevel || level}`;
    lvText.color = resonancelevel ? lentLevelColor : ownLevelColor;
  }

  private starOf({ star, colId }: HeroListItem, isOwned: boolean): number | undefined {
    return isOwned ? star : JsonTableMgr.getByKey(ConfigType.cardCollection, colId ?? 0)?.star;
  }

  /** The card is gray until the player has owned the hero, unless a reward can be taken. */
  private showEntry({ colId = 0 }: HeroListItem, isLegend: boolean): void {
    const canTake = HeroBagService.inst.checkHeroIconRewardByHeroID(colId);
    this.body.imgColor.url = isLegend ? legendFrame : "";
    this.imgRed.visible = canTake;
    // An entry whose reward was already taken has no dot but keeps its colours, since its id is
    // still in cardsAwardIds.
    this.gray(!canTake && !(colId in NewCardService.instance.cardsAwardIds));
  }

  private gray(isGray: boolean): void {
    const { heroLoader, nameTxt, raceIcon, posIcon } = this.body;
    for (const part of [this.ground, heroLoader, nameTxt, raceIcon, posIcon]) part.grayed = isGray;
  }
}

register("HeroListItemRender", HeroListItemRender);

/** A hero on offer. It is gray until it can be taken. */
interface Offer {
  defId: number;
  star: number;
  Canget?: boolean | number;
}

export class HeroListItemRender2 extends HeroCardRender<Offer | null | undefined> {
  protected override dataChanged(): void {
    const row = this.data && getConfigByDefId(this.data.defId);
    if (!row) return this.removeLight();
    const { star, Canget } = this.data!;
    this.imgRed.visible = false;
    this.body.getController("isBook").page = "yes";
    this.draw({ row, quality: Math.min(row.initStar - 1, highestQuality), head: row.head, star });
    // Has to follow draw, which writes the part above 10 here: 12 stars would show "2".
    this.starTxt.text = "";
    this.ui.grayed = !Canget;
  }
}

register("HeroListItemRender2", HeroListItemRender2);
