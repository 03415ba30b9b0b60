/*
 * Puts a record's two picture addresses into loaders and turns its star count into the data of a
 * list.
 */
import type { List } from "#kit/List.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";

/** A picture with a sign in its corner and a row of stars. */
export class BaseItemRender extends GListItemRender<{ icon?: string; left?: string; star?: number } | null> {
  declare icon: Loader;
  declare iconLeft: Loader;
  declare listStar: List;

  protected override createChildren(): void {
    this.listStar.itemRenderer = HeroStarRender;
  }

  protected override dataChanged(): void {
    // Without data both addresses become undefined and the stars are those for 0, so nothing stays
    // from an earlier record.
    this.icon.url = this.data?.icon;
    this.iconLeft.url = this.data?.left;
    this.listStar.data = GameUtils.parseStarList(this.data?.star ?? 0);
  }
}
