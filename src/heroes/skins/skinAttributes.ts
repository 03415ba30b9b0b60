import { Attribute } from "#services/attributes/Attribute.ts";

/** What a skin adds to the hero that wears it. Shares are written in thousandths, and shown in percent. */
export function skinAttributes({ attr }: { attr: string }): Attribute[] {
  const attributes = Attribute.list3(attr);
  for (const attribute of attributes) if (attribute.isPercent) attribute.value *= 10;
  return attributes;
}
