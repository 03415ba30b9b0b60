import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { FrameItemRender } from "./FrameItemRender.ts";

/** The fields that hero cells use, for all tables of heroes. */
export interface HeroItem {
  /** The id of the player's own card. */
  id?: number | string;
  /** Whether the hero of a contract is shown instead of the player's own: 2 means yes, which is also the default. */
  constractType?: number;
  skinID?: number;
  /** The end of the skin in seconds; 0 for never. */
  skinEffectiveTime?: number;
  isGray?: boolean | number;
  count?: number;
  level?: number;
  /** The level that a resonance cell gives to the hero. */
  resonancelevel?: number;
  star?: number;
  starMax?: number;
}

/** The look of a hero, from the table that the cell uses. */
export interface HeroLook {
  /** The number in the portrait's name. */
  head?: number | string;
  quality?: number;
  star?: number;
  camp?: number;
}

const white = 0xffffff;
const lentLevelColor = 0x58b1ff;

/** The base class of cells for heroes: portrait or skin, camp, stars, level and count. */
export abstract class HeroItemRender<Item extends HeroItem> extends GListItemRender<Item | null | undefined> {
  frame = onChild(FrameItemRender);
  declare title?: TextField;
  /** Shown while there is no hero. */
  declare empty?: DisplayObject;

  protected abstract lookOf(item: Item): HeroLook;

  setData(item: Item | null | undefined): void {
    this.data = item;
  }

  protected override dataChanged(): void {
    const { data, title, empty } = this;
    if (empty) empty.visible = !data;
    const level = data?.resonancelevel || data?.level;
    if (title) {
      title.text = level ? String(level) : "";
      title.color = data?.resonancelevel ? lentLevelColor : white;
    }
    this.frame.data = data && this.frameOf(data);
  }

  /** The next hero on the same component may have no level. */
  override dispose(): void {
    if (this.title) this.title.text = "";
    super.dispose();
  }

  private frameOf(item: Item) {
    const { head, quality, star, camp } = this.lookOf(item);
    const shownHead = skinHead(item) ?? head;
    const { count = 0 } = item;
    return {
      icon: shownHead ? R.getCardHeadURL(shownHead) : "",
      left: R.getCardRaceIconURL(camp!),
      star,
      isGray: item.isGray,
      color: quality,
      bottom: count > 1 ? count : "",
    };
  }
}

function skinHead({ skinID, skinEffectiveTime }: HeroItem): number | undefined {
  if (!skinID || (skinEffectiveTime && skinEffectiveTime <= MyData.serverTime)) return undefined;
  return JsonTableMgr.getByKey(ConfigType.Skin, skinID)?.head;
}

/** Heroes without a portrait of their own have one that depends on their stars. */
export const headOfStars = (stars: number) => `_${Math.min(stars, 6)}`;

export const isUnderContract = (card: HeroItem["id"]) =>
  CardService.instance?.heroConstractByIDMap.has(String(card)) === true;

/** The hero that a card shows. If the card has a contract, this is the hero of the contract. */
export function shownHero(card: HeroItem["id"], hero: number, kind = 2): number {
  if (!card || kind !== 2 || !isUnderContract(card)) return hero;
  return CardService.instance.getHeroConstractInfo(String(card), hero) || hero;
}
