import { classNamed } from "#declarations/classes.ts";
import { serviceNamed } from "#shell/start/services.ts";

interface Attribute {
  value: number;
}

type Parameters = readonly [p0: number, p1: number, p2: number];

const attributesOf = (text: string) => classNamed("Attribute").list(text);

/** How much the talents of an instructor are worth: p0 × level² + p1 × level + p2 at each level. */
export class Formula {
  /** The power of a hero of the older list. */
  static getCardIndexPower(index: string): number | undefined {
    const list = serviceNamed("CardService");
    return list.getCardByIndex(index)?.battlePower;
  }

  /** A talent's attributes with their values at a level. */
  static parseTeacherTalentAttr(
    text: string,
    level: number | undefined,
    [p0, p1, p2]: Parameters,
  ): Attribute[] {
    const attributes = attributesOf(text);
    const at = level ?? 0;
    for (const attribute of attributes) attribute.value = p0 * at ** 2 + p1 * at + p2;
    return attributes;
  }

  /** The same with the sum of all levels up to this one. Below level 1, the values from the text can be kept. */
  static parseTeacherTalentSumAttr(
    text: string,
    level: number,
    [p0, p1, p2]: Parameters,
    keepBase = true,
  ): Attribute[] {
    const attributes = attributesOf(text);
    if (level <= 0 && keepBase) return attributes;
    const squares = (level * (level + 1) * (2 * level + 1)) / 6;
    const sum = level > 0 ? p0 * squares + (p1 * level * (level + 1)) / 2 + p2 * level : 0;
    for (const attribute of attributes) attribute.value = sum;
    return attributes;
  }
}
