import { Attribute } from "#services/attributes/Attribute.ts";

/**
 * The attributes that a skin adds to the hero that wears it. The table has shares in thousandths; they are shown in
 * percent.
 */
export function skinAttributes({ attr }: { attr: string }): Attribute[] {
  const attributes = Attribute.list3(attr);
  for (const attribute of attributes) if (attribute.isPercent) attribute.value *= 10;
  return attributes;
}
