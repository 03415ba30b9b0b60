/*
 * Turns attributes into the texts and colours of list cells. Each renderer maps its data to an
 * object whose keys name children of the layout, or a property of a child as in "icon.url", and
 * `plainCell` makes the cell from it. They share no state.
 */
import type { AttributeLine, AttributePair } from "#assets/ui/HeroSkin/views.ts";
import type { RateRow } from "#assets/ui/HeroManagement/dialogs.ts";
import type { AttributeItem } from "#assets/ui/HeroCultivate/pages.ts";
import type { AttributeRow } from "#assets/ui/HeroCultivate/dialogs.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import type { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";

/** The cells of a list of attributes: the name of each and its value. */

interface Bonus {
  attrType: number;
  /** 1 for a plain value, anything else for a percentage. */
  attrAbs: number;
  attrValue: number;
}

/**
 * `Number` removes the zeros that `toFixed` adds: 12.3456 becomes 12.35, and 3 becomes 3.00 and
 * then 3.
 */
export const HeroAttItem = plainCell<typeof AttributeRow>()(({ attrType, attrAbs, attrValue }: Bonus) => ({
  title: AttributeIdType.getAttrNameById2(attrType),
  valTxt: `${Number(attrValue.toFixed(2))}${attrAbs === 1 ? "" : "%"}`,
}));

export const AttrItemRender = plainCell<typeof AttributeItem>()(
  ({ icon, title }: { icon: string; title: string }) => ({
    title,
    "icon.url": icon,
  }),
);

export const HeroManagementHighAttrItemRender = plainCell<typeof RateRow>()((attribute: Attribute) => ({
  attrNameTxt: attribute.toNameString(),
  preTxt: `${attribute.value}%`,
}));

export const skinWearAttrItem = plainCell<typeof AttributeLine>()((attribute: Attribute) => ({
  attr: attribute.toString("", false),
}));

/**
 * One colour applies to both texts of the pair.
 */
export const MilestoneAttrRender = plainCell<typeof AttributePair>()(
  ({ attr1, attr2, color }: { attr1: string; attr2: string; color: number }) => ({
    attr1,
    attr2,
    "attr1.color": color,
    "attr2.color": color,
  }),
);
