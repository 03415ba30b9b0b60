import type { FogTowerEffectView as layout } from "#assets/ui/FogTower/events.ts";
import { FogTowerEventType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { Skeleton } from "#engine/skeleton/Skeleton.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const animation = "sd_gxfx";

/** The slot of the animation that shows each kind of find. */
const slots: Readonly<Record<number, string>> = {
  [FogTowerEventType.KEY]: "yaoshi",
  [FogTowerEventType.MONEY]: "kuangshan",
  [FogTowerEventType.DIAMOND]: "zuanshi",
};

/** Shows that the player has found a key or a mine. */
export class FogTowerEffectView extends windowOf<typeof layout, "db">(
  "FogTower/FogTowerEffectView",
  "DIALOG",
) {
  db = onChild(DBGraphRender);

  override onLoad(): void {
    const event: FogTowerEventType = this.data;
    const slot = slots[event];
    if (!slot) return this.close();
    this.descTxt.text = `恭喜获得${JsonTableMgr.getByKey(ConfigType.shadiaotype, event)?.name ?? ""}`;
    this.db.load(animation);
    this.db.setAction(animation);
    const showOne = (skeleton: Skeleton) => {
      for (const name of Object.values(slots)) skeleton.slot(name)!.visible = name === slot;
    };
    const anim = this.db.anim!;
    anim.ready(showOne, this);
    // If there are two finds at once, the second replaces the first.
    if (anim.display) showOne(anim.display);
    this.closeOnTap();
  }
}
register("FogTowerEffectView", FogTowerEffectView);
