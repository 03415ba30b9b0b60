/*
 * Works out how a hero's card looks from its row in the hero table, and falls back on the item's
 * own fields where there is no row.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import {
  headOfStars,
  type HeroItem,
  HeroItemRender,
  type HeroLook,
  isUnderContract,
  shownHero,
} from "./HeroItemRender.ts";

interface CardItem extends HeroItem {
  /** The row of the table `hero`. */
  heroID?: number;
  defaultStar?: number;
  race?: number;
}

/** A hero by the table `hero`. */
export class CardItemRender extends HeroItemRender<CardItem> {
  protected lookOf({ id, heroID, constractType, defaultStar, star, starMax, race }: CardItem): HeroLook {
    // An id together with a hero id goes through `shownHero`; otherwise the hero id, or else the
    // id itself, is the key.
    const hero = id && heroID ? shownHero(id, heroID, constractType) : heroID || Number(id);
    const row = JsonTableMgr.getByKey(ConfigType.hero, hero);
    const contract = this.ui.getController("isConstract");
    // This comes before the result because the stars depend on the selected page. A contract
    // without a type still selects page 1.
    if (contract) contract.selectedIndex = isUnderContract(id) ? constractType || 1 : 0;
    return {
      head: defaultStar ? headOfStars(defaultStar) : row?.head,
      quality: row ? (row.color ?? 0) : defaultStar && Math.min(defaultStar, 6) - 1,
      star: !row ? star : contract?.selectedIndex ? starMax : row.star,
      camp: row?.race ?? race,
    };
  }
}
