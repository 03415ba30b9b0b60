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

/** What hero cells read of a record, whichever table its hero stands in. */
export interface HeroItem {
  /** The player's own card. */
  id?: number | string;
  /** Whether the hero of a contract is shown in place of the own one: 2, also when missing. */
  constractType?: number;
  skinID?: number;
  /** Until when the skin is worn, in seconds; 0 for ever. */
  skinEffectiveTime?: number;
  isGray?: boolean | number;
  count?: number;
  level?: number;
  /** The level that a resonance cell lends. */
  resonancelevel?: number;
  star?: number;
  starMax?: number;
}

/** What the table of a cell says of its hero. */
export interface HeroLook {
  /** The number in the name of the portrait. */
  head?: number | string;
  quality?: number;
  star?: number;
  camp?: number;
}

const white = 0xffffff;
const lentLevelColor = 0x58b1ff;

/** The base of the cells of heroes: portrait or skin, camp, stars, level and count. */
export abstract class HeroItemRender<Item extends HeroItem> extends GListItemRender<Item | null | undefined> {
  frame = onChild(FrameItemRender);
  declare title?: TextField;
  /** What is seen while there is no hero. */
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

  /** Whatever is shown next on the same component may have no level. */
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

/** Heroes without a portrait of their own have one for their stars. */
export const headOfStars = (stars: number) => `_${Math.min(stars, 6)}`;

export const isUnderContract = (card: HeroItem["id"]) =>
  CardService.instance?.heroConstractByIDMap.has(String(card)) === true;

/** The hero that a card shows: that of its contract, if it has one. */
export function shownHero(card: HeroItem["id"], hero: number, kind = 2): number {
  if (!card || kind !== 2 || !isUnderContract(card)) return hero;
  return CardService.instance.getHeroConstractInfo(String(card), hero) || hero;
}
