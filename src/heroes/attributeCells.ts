import { plainCell } from "#home/cells/small/plainCell.ts";
import type { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";

/** Lines that name an attribute of heroes and its value. */

interface Bonus {
  attrType: number;
  /** 1 for a plain value, else a share. */
  attrAbs: number;
  attrValue: number;
}

export const HeroAttItem = plainCell(({ attrType, attrAbs, attrValue }: Bonus) => ({
  title: AttributeIdType.getAttrNameById2(attrType),
  valTxt: `${Number(attrValue.toFixed(2))}${attrAbs === 1 ? "" : "%"}`,
}));

export const AttrItemRender = plainCell(({ icon, title }: { icon: string; title: string }) => ({
  title,
  "icon.url": icon,
}));

export const HeroManagementHighAttrItemRender = plainCell((attribute: Attribute) => ({
  attrNameTxt: attribute.toNameString(),
  preTxt: `${attribute.value}%`,
}));

export const skinWearAttrItem = plainCell((attribute: Attribute) => ({
  attr: attribute.toString("", false),
}));

export const MilestoneAttrRender = plainCell(
  ({ attr1, attr2, color }: { attr1: string; attr2: string; color: number }) => ({
    attr1,
    attr2,
    "attr1.color": color,
    "attr2.color": color,
  }),
);
