/*
 * Draws one place of a team selection, either with a hero and its lock or with a plus sign. Both
 * kinds of data arrive in the same field and are told apart by `id`.
 */
import type { GuildWarSelectItem as layout } from "#assets/ui/GuildWar/teams.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import type { LockedHero } from "./warHeroes.ts";

/** A hero of the player, or an empty place. */
export class GuildWarSelectItemRender extends cellOf<
  typeof layout,
  LockedHero | { showAdd: 1 } | null,
  "hero"
>() {
  hero = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const hero = "id" in data ? data : undefined;
    this.pages.jiahao = hero ? "hero" : "plus";
    this.pages.lock = hero?.lock ? "locked" : "open";
    const own = hero && NewCardService.instance.getCardDataById(hero.id);
    // The order matters: fields of the selected hero replace those of the stored card.
    this.hero.setData(hero && { ...own, ...hero });
  }
}
