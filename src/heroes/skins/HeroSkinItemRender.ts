import type { SkinCell as layout } from "#assets/ui/NewHeroBagView/NewHeroBagView.ts";
import { register } from "#declarations/classes.ts";
import type { ConfigType } from "#declarations/ConfigType.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { HeroSkinService } from "./HeroSkinService.ts";
import { skinAttributes } from "./skinAttributes.ts";

export type SkinRow = TableRow<typeof ConfigType.Skin>;

export interface HeroSkinItemRender extends Children<typeof layout> {}

/** A skin in the list of all. */
export class HeroSkinItemRender extends GListItemRender<SkinRow | null | undefined> {
  protected override dataChanged(): void {
    const { data, attr, bg, imgRed } = this;
    if (!data) return;
    const { heroSkinIsNew: fresh } = HeroSkinService.instance;
    attr.text = skinAttributes(data)
      .map((attribute) => attribute.toString("+", false))
      .join("\n");
    this.ui.getController("active")!.page = HeroSkinService.instance.checkIsActive(data.id) ? "yes" : "no";
    bg.url = `${data.scene}_png`;
    imgRed.visible = fresh.isNew && fresh.skinId === data.id;
  }
}
register("HeroSkinItemRender", HeroSkinItemRender);
