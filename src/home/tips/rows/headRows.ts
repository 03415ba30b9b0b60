/*
 * Fills three kinds of first row: for an item, for a blood weapon and for the passive skill of a
 * blood suit. Each `setData` writes the texts, picks the colour of the name and hands the picture
 * to a child cell. The item and the weapon rows give their light the same colour as the name.
 */
import type {
  ItemTipsBloodSkillTopRender as skillLayout,
  ItemTipsBloodTopRender as bloodLayout,
  ItemTipsTopRender as itemLayout,
} from "#assets/ui/ItemTipsView/tips.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { QualityType, ShowItemType } from "#declarations/items.ts";
import { BloodWeaponItemRender, type BloodWeaponItem } from "#home/cells/BloodWeaponItemRender.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";

/** The first row of tips: the thing and its name, with a light in the colour of its quality. */

export class ItemTipsTopRender extends renderOf<typeof itemLayout, "itemCom">() {
  itemCom = onChild(ShowItemBaseRender);

  setData(itemID: number, count: number): void {
    const row = getItemConfig(itemID);
    if (!row) return;
    const kind = R.getItemTypeName(row.bagtype);
    this.itemCom.data = { id: 0, type: ShowItemType.ItemType_2, itemID, count };
    this.itemname.text = row.name;
    // Table colours count from 1 and the list from 0, so 4 reads index 3. A number outside the
    // list falls back to white.
    this.itemname.color = this.light.color = Color.itemColor[row.color - 1] ?? Color.white;
    this.itemtype.text = kind && lang(20069, lang(776), kind);
  }
}

interface BloodEquipment extends BloodWeaponItem {
  name: string;
  star: number;
  score: number;
}

export class ItemTipsBloodTopRender extends renderOf<typeof bloodLayout, "itemCom">() {
  itemCom = onChild(BloodWeaponItemRender);

  setData(equipment: BloodEquipment): void {
    this.lv.visible = false;
    this.itemname.text = equipment.name;
    // One star reads index 0, and from seven stars on index 6 is used. There is no fallback here,
    // so `star` must be at least 1.
    this.itemname.color = this.light.color = Color.itemColor[Math.min(equipment.star - 1, 6)]!;
    this.score.text = String(equipment.score);
    this.itemCom.data = equipment;
  }
}

export class ItemTipsBloodSkillTopRender extends renderOf<typeof skillLayout, "item">() {
  item = onChild(FrameItemRender);

  setData(suit: number): void {
    const row = JsonTableMgr.getByKey(ConfigType.bloodSuit, suit);
    // The suit's row names the skill, and the skill's row has the icon. If either row is missing,
    // no icon name is passed on.
    const skill = row && JsonTableMgr.getByKey(ConfigType.skillPassive, row.skillId);
    this.itemname.text = row?.name ?? "";
    this.itemname.color = Color.itemColor[0]!;
    this.item.setIcon(skill && `${skill.icon}_png`);
    this.item.setQuality(QualityType.white);
  }
}
