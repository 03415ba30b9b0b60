/*
 * Draws one cell of a reward list. On new data it sets the month card mark, lets the base class
 * draw the item, and then adds the name and a light whose colour and page follow from the quality.
 */
import type { GainItem as layout } from "#assets/ui/GainitemView/GainitemView.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { QualityType, ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { BagData } from "#services/items/BagData.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { kindOf } from "#home/cells/showItems.ts";
import { type RewardCell, qualityOf } from "./rewardCells.ts";

const monthCardMarks = ["", "ui://common/ui_text_dj_jiaobiao_yueka"];

/** The names of blood weapons are in a table of their own. */
const nameOf = (kind: number, id: number): string =>
  kind === ShowItemType.ItemType_5
    ? (JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, id)?.name ?? "")
    : BagData.inst().GetNameByTYPEandID(kind, id);

type Parts = Children<typeof layout>;

/** Something that the player has gained, with a light in the colour of its quality. */
export class GainitemListItemRender extends ShowItemRender<RewardCell> {
  /**
   * With `declare` these are types only; real fields would be initialised after the base
   * constructor and could overwrite children assigned there.
   */
  declare halo: Parts["halo"];
  declare rays: Parts["rays"];
  declare nameTxt: Parts["nameTxt"];

  protected override dataChanged(): void {
    const { data } = this;
    // Has to come before the base class draws the cell, so that the mark is already in the data.
    if (data?.isMonth) data.isMark = monthCardMarks;
    super.dataChanged();
    if (!data) return;
    const quality = qualityOf(data);
    const isPrecious = quality >= QualityType.orange;
    this.nameTxt.text = nameOf(kindOf(data.type), data.itemID);
    // White covers a quality without a colour, such as the -1 of an ordinary item that is in no
    // table (0 - 1).
    this.nameTxt.color = this.halo.color = this.rays.color = Color.getColoryByType(quality) || Color.white;
    this.ui.getController("light")!.page = isPrecious ? "precious" : "plain";
    if (isPrecious) this.ui.getTransition("turn")!.play({ times: -1 });
  }
}
