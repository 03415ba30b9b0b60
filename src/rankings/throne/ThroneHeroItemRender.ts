import type { ThroneHeroItem as layout } from "#assets/ui/Throne/dialogs.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";

export interface Fighter {
  /** The id, if it is a hero of the player. */
  id?: string;
  defId: number;
  star: number;
  level: number;
}

/** A hero in a lineup for a throne. */
export class ThroneHeroItemRender extends cellOf<typeof layout, Fighter | null, "hero">() {
  hero = onChild(CardItemRender2);

  protected override dataChanged(): void {
    this.hero.data = this.data && { id: "", ...this.data };
  }
}
