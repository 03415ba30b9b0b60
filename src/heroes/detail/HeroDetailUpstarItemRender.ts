import type { MaterialCell as layout } from "#assets/ui/common/heroCards.ts";
import { register } from "#declarations/classes.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import type { ComposeRequirement } from "../rules/materialTexts.ts";

/** A group of heroes that the next star consumes. */
export interface ComposeSlot extends ComposeRequirement {
  index: number;
  /** How many heroes are chosen, and how many are needed. */
  cur: number;
  needCount: number;
  /** The star shown on the picture if the group doesn't ask for one particular hero. */
  initStar: number;
  isGray: boolean;
  /** Whether the player has enough heroes for the group. */
  redVaL?: boolean;
  isRed?: boolean;
}

const camps: Record<number, string> = { 1: "现代", 2: "征服", 3: "帝国", 4: "上古", 5: "史前", 6: "未来" };

/** Long names get a smaller font. */
function sizeFor(name: string): number {
  const signs = name.match(/[\u4e00-\u9fa5]/g)?.length ?? 0;
  return signs > 5 ? 14 : signs > 4 ? 16 : 18;
}

function nameOfSlot({ defId, camp, star }: ComposeRequirement): string {
  if (defId > 0) return getConfigByDefId(defId)?.name ?? "";
  return star > 0 ? `${star}星${camps[camp] ?? "任意"}英雄` : "";
}

export class HeroDetailUpstarItemRender extends cellOf<
  typeof layout,
  ComposeSlot | null | undefined,
  "frame"
>() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data, frame, ui } = this;
    if (!data) return void (frame.data = null);
    const { cur, needCount, defId, star, camp, initStar, isGray } = data;
    frame.data = defId > 0 ? { defId, star, isGray } : { initStar, star, camp, isGray };
    this.count.text = `${cur}/${needCount}`;
    this.count.color = cur < needCount ? 0xffffff : 0x3ecf8e;
    this.plus.visible = cur < needCount;
    this.nameTxt.text = nameOfSlot(data);
    this.nameTxt.fontSize = sizeFor(this.nameTxt.text);
    this.imgRed.visible = Boolean(data.isRed || data.redVaL) && cur < needCount;
    ui.getController("full")!.selectedIndex = 1;
  }
}
register("HeroDetailUpstarItemRender", HeroDetailUpstarItemRender);
