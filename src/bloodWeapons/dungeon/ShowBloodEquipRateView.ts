/*
 * Lists what a summon can give, with the likeliest first. The rows come from the draw table,
 * limited to the type for blood weapons, and are turned into an award and a rate when the window
 * loads. An award is either a weapon or an ordinary item, and this decides both how its frame is
 * drawn and which description a tap opens.
 */
import type { ShowBloodEquipRateView as layout, RateCell } from "#assets/ui/HeavenZone/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { BagType, ShowItemType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { type FrameItem, FrameItemRender } from "#home/cells/FrameItemRender.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import type { ItemTap } from "#kit/List.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BloodWeaponService } from "../weapons/BloodWeaponService.ts";
import { framedWeapon } from "../weapons/framed.ts";

interface Chance {
  award: ShowItem;
  /** In percent. */
  rate: string;
}

const isWeapon = ({ type }: ShowItem) => type === ShowItemType.ItemType_5;
const weaponOf = (id: number) => BloodWeaponService.instance.getBloodDataToView(id);

/**
 * Weapons get their frame from the weapon service. If that finds no record for the id, the award
 * is looked up as an ordinary item.
 */
function frameOf(award: ShowItem): FrameItem {
  const { itemID, count } = award;
  const weapon = isWeapon(award) && weaponOf(itemID);
  if (weapon) return framedWeapon(weapon);
  const row = getItemConfig(itemID);
  // An item without a row in the tables gets an empty frame, so its rate is still listed.
  if (!row) return {};
  // The frame takes the colour as one less than the table has it: 4 in the row is passed as 3.
  return {
    star: row.star,
    icon: R.getItemIconURL(row.img),
    color: row.color - 1,
    bottom: count,
    left: row.race ? R.getCardRaceIconURL(row.race) : "",
    right: row.bagtype === BagType.piece ? "ui://common/ui_icon_suipian" : "",
  };
}

const ShowBloodEquipRateItemRender = plainCell<typeof RateCell>()(({ award, rate }: Chance) => ({
  ...framed(FrameItemRender, frameOf(award)),
  labRate: `${rate}%`,
}));

/** Lists the chances of everything in the summon. */
export class ShowBloodEquipRateView extends windowOf<typeof layout>(
  "HeavenZone/ShowBloodEquipRateView",
  "DIALOG",
) {
  override onLoad(): void {
    this.onDisplayEvent(this.listEquips, "itemTap", this.onTapEquips);
    this.listEquips.itemRenderer = ShowBloodEquipRateItemRender;
    // Only the first entry of awards is shown for each row. Rates are text and are compared as
    // numbers, because as text "9" would come before "10" in this falling order. Filtering makes a
    // new array, so sorting leaves the table's own order alone.
    this.listEquips.data = (JsonTableMgr.getList(ConfigType.Draw) ?? [])
      .filter(({ type }) => type === DrawType.GOD_EQUIP)
      .map(({ awards, rate }): Chance => ({ award: readEntry(awards.split(",")[0]!), rate }))
      .sort((a, b) => Number(b.rate) - Number(a.rate));
  }

  private onTapEquips({ data: { data } }: EngineEvent<ItemTap>): void {
    const { award }: Chance = data;
    // Uses the same test as the frame, so a weapon opens the description for weapons and not the
    // one for items.
    if (isWeapon(award)) FairyGUI.open([WindowType.BloodEquipTipsView, weaponOf(award.itemID)]);
    else FairyGUI.open([WindowType.ItemTipsView, award.itemID, 0]);
  }
}
register("ShowBloodEquipRateView", ShowBloodEquipRateView);
