import { MyData } from "#shell/start/MyData.ts";

/** Raises an attribute: kind 1 adds the value itself, kind 2 adds a rate in thousandths. */
export interface Bonus {
  attrType: number;
  attrAbs: number;
  attrValue: number;
}
export type Bonuses = readonly Bonus[];

const read = new Map<string, Bonuses>();

/** Reads the bonuses from a table's text such as "201_1_50,202_2_30". The result is kept for the next call. */
export function bonusesIn(text: string | number | null | undefined): Bonuses {
  const key = String(text ?? "");
  let bonuses = read.get(key);
  if (!bonuses) read.set(key, (bonuses = MyData.getAttrArr2(key)));
  return bonuses;
}

const life = 202;
/** Some texts use a second number for life. */
const secondLife = 228;

/** Some sources know life only by its first number. Returns the number under which they have an attribute. */
export const firstNumberOf = (attribute: number) => (attribute === secondLife ? life : attribute);

/**
 * Sums bonuses by attribute and kind. Each source is summed separately before it is added, because another order would
 * be rounded differently.
 */
export class BonusSums {
  private readonly sums = new Map<number, number>();

  /** Adds a source. With `meansBothLives`, a bonus for life counts for both of its numbers. */
  add(source: Bonuses, meansBothLives = false): this {
    if (!source.length) return this;
    const own = new Map<number, number>();
    for (const { attrType, attrAbs, attrValue } of source) {
      count(own, keyOf(attrType, attrAbs), attrValue);
      if (meansBothLives && attrType === life) count(own, keyOf(secondLife, attrAbs), attrValue);
    }
    for (const [key, sum] of own) count(this.sums, key, isRate(key) ? sum / 1000 : sum);
    return this;
  }

  /** The sum: a plain value for kind 1, a fraction for kind 2. */
  get(attribute: number, kind: number): number {
    return this.sums.get(keyOf(attribute, kind)) ?? 0;
  }
}

const keyOf = (attribute: number, kind: number) => attribute * 10 + kind;
const isRate = (key: number) => key % 10 === 2;

function count(sums: Map<number, number>, key: number, value: number): void {
  sums.set(key, (sums.get(key) ?? 0) + value);
}
