/*
 * Draws one side of a comparison between a chip before and after a change: item, name and
 * attribute lines. With isUnknown set, the side hides its icon and values but still shows how many
 * attributes there will be.
 */
import type { GemSide as layout } from "#assets/ui/HeroCultivate/gems.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { gainLines, type GemData } from "./chips.ts";

interface Side {
  gem: GemData;
  /** Whether the attributes are not known before the change. */
  isUnknown?: boolean;
  /**
   * Colors the attribute lines as an improvement.
   */
  isGain?: boolean;
}

const [plain, better] = [0xffffff, 0x3ecf8e];

/** A chip as it is before or after a change. */
export class GemSide extends cellOf<typeof layout, Side | null, "item">() {
  item = onChild(EquipItemRender);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { gem, isUnknown, isGain } = this.data;
    // Changes the icon on a copy, because the equip object belongs to the caller.
    this.item.data = isUnknown ? { ...gem.equip, icon: "ui_icon_dj_wenhao" } : gem.equip;
    this.nameTxt.text = gem.name;
    this.gains.text = isUnknown ? gem.attrs.map(() => lang(2007)).join("\n") : gainLines(gem.attrs);
    this.gains.color = isGain ? better : plain;
  }
}
