import type { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { plainCell } from "./plainCell.ts";

/** Lines that name an attribute and its value. */

interface Bonus {
  attrType: number;
  /** 1 for a plain value, else a share. */
  attrAbs: number;
  attrValue: number;
}

const nameOf = (id: number) => AttributeIdType.getAttrNameById2(id);

export const HeroAttItem = plainCell(({ attrType, attrAbs, attrValue }: Bonus) => ({
  title: nameOf(attrType),
  valTxt: `${Number(attrValue.toFixed(2))}${attrAbs === 1 ? "" : "%"}`,
}));

export const MedalWashItem = plainCell(({ title, titleColor }: { title: string; titleColor: number }) => ({
  title,
  "title.color": titleColor,
}));

export const AttrItemRender = plainCell(({ icon, title }: { icon: string; title: string }) => ({
  title,
  "icon.url": icon,
}));

export const HeroManagementHighAttrItemRender = plainCell((attribute: Attribute) => ({
  attrNameTxt: attribute.toNameString(),
  preTxt: `${attribute.value}%`,
}));

export const ShipinUpgradeAttrItem = plainCell((attribute: Attribute) => ({
  attr: attribute.toNameString(true),
  attrValue: `+${attribute.toValueString()}`,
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

export const FreeVipDevelopAttrItemRender = plainCell(({ name, value }: { name: string; value: number }) => ({
  attrNameTxt: `${name}:`,
  attrTxt: `+${value}`,
}));
