/*
 * Draws the list entries of the blood weapon page: scored icons, attribute lines, the four slots
 * and the suit chips. The two plain cells turn a record straight into values for the layout, while
 * the two classes react to new data in dataChanged and set controllers themselves. A slot keeps
 * its place in pos apart from its data, so it still shows its numeral when no weapon is worn.
 */
import type {
  PartSlot as slotLayout,
  SuitChip as suitLayout,
  ScoredWeapon,
  AttributeRow,
} from "#assets/ui/BloodWeaponUI/BloodWeaponView.ts";
import type { OwnedBloodEquip } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { BloodWeaponItemRender } from "#home/cells/BloodWeaponItemRender.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import type { Bonus } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { SuitCount } from "./worn.ts";

export const BloodWeaponItemScoreRender = plainCell<typeof ScoredWeapon>()((weapon: OwnedBloodEquip) => ({
  ...framed(BloodWeaponItemRender, weapon),
  score: weapon.score,
}));

/** Percentages are stored in tenths of a percent. */
export const BloodWeaponAttrItemRender = plainCell<typeof AttributeRow>()(
  ({ attrType, attrAbs, attrValue }: Bonus) => ({
    attrName: AttributeIdType.getAttrNameById2(attrType),
    attrNum: attrAbs === 1 ? attrValue : `${attrValue / 10}%`,
  }),
);

/**
 * Parts count from 1, so index 0 is only a filler.
 */
const numerals = ["", "I", "II", "III", "IV"];

/** One of the four parts on which a hero can wear a blood weapon. */
export class BloodWeaponSelectItemRender extends cellOf<
  typeof slotLayout,
  OwnedBloodEquip | null | undefined,
  "itemRender"
>() {
  itemRender = onChild(BloodWeaponItemRender);
  private _pos = 1;

  get pos(): number {
    return this._pos;
  }
  set pos(place: number) {
    this._pos = place;
    this.part.text = numerals[place]!;
  }

  protected override dataChanged(): void {
    this.ui.getController("cFull").selectedIndex = this.data ? 1 : 0;
    // An empty slot passes its empty data on too, rather than leaving the icon with the previous
    // weapon.
    this.itemRender.data = this.data;
  }
}

export class BloodWeaponSuitItemRender extends cellOf<typeof suitLayout, SuitCount | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { suitID, suitNum } = this.data;
    const row = JsonTableMgr.getByKey(ConfigType.bloodSuit, suitID);
    if (row) this.labSuitName.text = row.name;
    this.labSuitCount.text = String(suitNum);
    // One piece gives page 1, two or three give page 2, and four or more give page 3.
    this.ui.getController("c1").selectedIndex = suitNum < 2 ? 1 : suitNum < 4 ? 2 : 3;
  }
}
