/*
 * Shows a piece of equipment in a dialog that grows or shrinks to fit its description. The
 * equipment's item id is looked up in several tables and turned into a flat list of rows, each
 * either a text or a dividing line. The list draws them with one renderer that sets its own height
 * per row, and the dialog then measures the last cell. The renderer therefore has to be set on
 * loading, before the rows are.
 */
import type { EquipTipsRow, HeroEquipDetailTips as layout } from "#assets/ui/HeroCultivate/older.ts";
import { textItemOf } from "#bridge/texts/TextItem.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import type { Equip } from "#services/heroes/EquipService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/**
 * `type` tells the renderer which half of the cell to show; only labels carry a text.
 */
type Row = { type: "label"; text: string; bold?: boolean } | { type: "line" };

const label = (text: string): Row => ({ type: "label", text });

/** The older description of a piece of equipment. The current one is `ItemTipsView`. */
export class HeroEquipDetailTips extends windowOf<typeof layout, "item">(
  "HeroCultivate/HeroEquipDetailTips",
  "DIALOG",
) {
  item = onChild(EquipItemRender);

  override onLoad(): void {
    this.list.itemRenderer = HeroEquipDetailTipsListRender;
  }

  protected override commitProperties(): void {
    const equip = this.data as Equip | undefined;
    // Without data the dialog keeps its present content.
    if (!equip) return;
    this.item.data = equip;
    this.nameTxt.text = equip.name ?? "";
    this.typeTxt.text = lang(671, R.getEquipTypeName(equip.type));
    const rows = rowsOf(equip.itemID);
    this.list.data = rows;
    const last = this.list.cellAt(rows.length - 1);
    // Adds the gap between the end of the last cell and the list's height. If that cell starts at
    // 200 and is 30 high in a list of 180, the dialog grows by 50; if the rows end sooner, it
    // shrinks.
    if (last) this.ui.height += last.y + last.height - this.list.height;
  }
}
register("HeroEquipDetailTips", HeroEquipDetailTips);

/**
 * Equipment with two attributes and a suit gives six rows: heading, two attributes, suit name,
 * line and text. The heading is left out without attributes, and the line and the text row are
 * there even if the tables have no entry.
 */
function rowsOf(id: number): Row[] {
  const row = JsonTableMgr.getByKey(ConfigType.equipment, id);
  const suit = row?.set ? JsonTableMgr.getByKey(ConfigType.equipSuit, row.set) : undefined;
  const attributes = Attribute.list3(row?.attrAdd).map((attribute) => label(attribute.toString("：")));
  const gains: Row[] = attributes.length
    ? [{ type: "label", text: lang(2014), bold: true }, ...attributes]
    : [];
  const text = JsonTableMgr.getByKey(ConfigType.item, id)?.text;
  return [...gains, ...(suit ? [label(suit.name)] : []), { type: "line" }, label(text ?? "")];
}

class HeroEquipDetailTipsListRender extends textItemOf<typeof EquipTipsRow, Row>() {
  protected override dataChanged(): void {
    const { data } = this;
    this.pages.line = data.type === "line" ? "line" : "text";
    // Leaves the same space below the rule as above it: a rule at 8 with a height of 2 makes a row
    // of 18.
    if (data.type === "line") return void (this.ui.height = this.rule.y * 2 + this.rule.height);
    this.title.text = data.text;
    // Set for each label, so a cell that gets new data doesn't stay bold.
    this.title.bold = !!data.bold;
    this.fit(this.title);
  }
}
