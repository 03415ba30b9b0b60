/*
 * Turns a card record into the head, quality, stars and camp that HeroItemRender draws. lookOf
 * first settles which hero is shown, and the table row of that hero then mostly goes before the
 * record's own values.
 */
import { getCardStarCfgByStar, getConfigByDefId } from "#services/heroes/heroTables.ts";
import { headOfStars, type HeroItem, HeroItemRender, type HeroLook, shownHero } from "./HeroItemRender.ts";

export interface CardItem2 extends HeroItem {
  /** The row of the table `card`. */
  defId?: number;
  /**
   * If set, the portrait follows this number of stars, even where the table has a head.
   */
  initStar?: number;
  camp?: number;
}

/** A hero by the table `card`, as the player owns it or at any star. */
export class CardItemRender2 extends HeroItemRender<CardItem2> {
  /**
   * Nine stars give quality min(9, 6) - 1 = 5, while isPaticle 2 gives 6 whatever the stars.
   */
  protected lookOf({ id, defId, constractType, star, starMax, initStar, camp }: CardItem2): HeroLook {
    const hero = id && defId ? shownHero(id, defId, constractType) : defId || Number(id);
    const row = getConfigByDefId(hero);
    const ownHead = (star && defId && getCardStarCfgByStar(hero, star)?.head) || row?.head;
    const stars = (row && (star || row.initStar)) || initStar;
    const isLent = row && this.ui.getController("isConstract")?.selectedIndex;
    return {
      head: initStar ? headOfStars(initStar) : ownHead,
      quality: row?.isPaticle === 2 ? 6 : stars && Math.min(stars, 6) - 1,
      star: isLent ? starMax : star,
      camp: row ? Number(row.camp) : camp,
    };
  }
}
