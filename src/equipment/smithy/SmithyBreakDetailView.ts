/*
 * Works out the present breakthrough from the level of the last track, then shows its share and
 * attributes beside those of the following one.
 */
import type { SmithyBreakDetailView as layout } from "#assets/ui/Smithy/SmithyBreakView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { levelOf, trackName, tracks } from "./remodelling.ts";

/** The track that is raised last, so all others have at least its level. */
const lastTrack = 4;

/** Shows the bonus of the present breakthrough and that of the next one. */
export class SmithyBreakDetailView extends windowOf<typeof layout>("Smithy/SmithyBreakDetailView", "DIALOG") {
  override onLoad(): void {
    const level = levelOf(MyData.user.json.itemEquipEnchant, lastTrack);
    // The row for this level must exist, as the result is used without a check.
    const number = JsonTableMgr.getByKey(ConfigType.itemEquipEnchant, level)!.up_lv;
    // After the highest breakthrough there is no row for number + 1, so `next` is undefined and
    // the texts below leave out the comparison.
    const [tier, next] = [number, number + 1].map((id) =>
      JsonTableMgr.getByKey(ConfigType.itemEquipEnchantUp, id),
    );
    // The table holds hundredths of a percent: 1500 becomes 15. A missing row counts as 0.
    const [share, nextShare] = [tier, next].map((row) => (row?.enchant_pro ?? 0) / 100);
    this.titleTxt.text = lang(10321, `[color=#00DC46]${number}[/color]`);
    this.addAttTxt.text = nextShare ? lang(20178, lang(10320), share, nextShare) : `${lang(10320)}+${share}%`;
    // Has the same order as `tracks`, which may not have more entries than there are labels.
    const labels = [this.addTxt0, this.addTxt1, this.addTxt2, this.addTxt3];
    for (const [index, track] of tracks.entries()) {
      const attributeIn = (row: typeof tier) => Attribute.to(row?.[`attr_${track}`] ?? {});
      const later = next ? lang(20179, attributeIn(next).toValueString()) : "";
      labels[index]!.text = lang(20180, trackName(track), attributeIn(tier).toString("", false, true), later);
    }
  }
}
register("SmithyBreakDetailView", SmithyBreakDetailView);
