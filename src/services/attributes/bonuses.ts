import { MyData } from "#shell/start/MyData.ts";

/** What raises an attribute: of kind 1 by its value as it stands, of kind 2 by thousandths. */
export interface Bonus {
  attrType: number;
  attrAbs: number;
  attrValue: number;
}
export type Bonuses = readonly Bonus[];

const read = new Map<string, Bonuses>();

/** The bonuses of a text of a table: "201_1_50,202_2_30". Each text is read once. */
export function bonusesIn(text: string | number | null | undefined): Bonuses {
  const key = String(text ?? "");
  let bonuses = read.get(key);
  if (!bonuses) read.set(key, (bonuses = MyData.getAttrArr2(key)));
  return bonuses;
}

const life = 202;
/** Some texts know life by a second number. */
const secondLife = 228;

/** The number by which sources that know only one of life's numbers know an attribute. */
export const firstNumberOf = (attribute: number) => (attribute === secondLife ? life : attribute);

/**
 * Bonuses summed by attribute and kind. Each source is summed by itself and then added to those before it: any other
 * order would round differently.
 */
export class BonusSums {
  private readonly sums = new Map<number, number>();

  /** Some sources know only one number of life and mean both. */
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

  /** The plain value for kind 1, the rate as a fraction for kind 2. */
  get(attribute: number, kind: number): number {
    return this.sums.get(keyOf(attribute, kind)) ?? 0;
  }
}

const keyOf = (attribute: number, kind: number) => attribute * 10 + kind;
const isRate = (key: number) => key % 10 === 2;

function count(sums: Map<number, number>, key: number, value: number): void {
  sums.set(key, (sums.get(key) ?? 0) + value);
}
