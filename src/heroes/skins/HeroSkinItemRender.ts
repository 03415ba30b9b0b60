/*
 * Fills one cell of the skin list from its table row, and asks HeroSkinService whether the skin is
 * owned and whether it is the newest one. A cell without data keeps what it showed before.
 */
import type { SkinCell as layout } from "#assets/ui/NewHeroBagView/NewHeroBagView.ts";
import { register } from "#declarations/classes.ts";
import type { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { HeroSkinService } from "./HeroSkinService.ts";
import { skinAttributes } from "./skinAttributes.ts";

export type SkinRow = TableRow<typeof ConfigType.Skin>;

/** A skin in the list of all skins. */
export class HeroSkinItemRender extends cellOf<typeof layout, SkinRow | null | undefined>() {
  protected override dataChanged(): void {
    const { data, attr, bg, imgRed } = this;
    if (!data) return;
    const { heroSkinIsNew: fresh } = HeroSkinService.instance;
    attr.text = skinAttributes(data)
      .map((attribute) => attribute.toString("+", false))
      .join("\n");
    // An expired skin also counts as active, because the service's map keeps it.
    this.pages.active = HeroSkinService.instance.checkIsActive(data.id) ? "yes" : "no";
    bg.url = `${data.scene}_png`;
    imgRed.visible = fresh.isNew && fresh.skinId === data.id;
  }
}
register("HeroSkinItemRender", HeroSkinItemRender);
