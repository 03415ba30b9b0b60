import { register } from "#declarations/classes.ts";
import { MyData } from "#shell/start/MyData.ts";
import { AttributeIdType } from "./AttributeIdType.ts";

type Value = number | string | readonly [min: number, max: number];
type AttributeMap = Readonly<Record<number, Value>>;

/** One attribute in the form that screens show. Percentages are stored in hundredths: 1500 is shown as 15 %. */
export class Attribute {
  id!: number;
  value!: number;
  /** The lower and upper end of a range. */
  min!: number;
  max!: number;
  $isPercent!: boolean;
  $name!: string;

  get isPercent(): boolean {
    return this.$isPercent;
  }

  get realValue(): number {
    return this.value;
  }

  static create(id: number | string, value: Value = 0): Attribute {
    return this.parseAttr(new Attribute(), id, value || 0);
  }

  /**
   * Creates an attribute. Kind 2 makes it a percentage and kind 1 a plain value, no matter what the attribute usually
   * is.
   */
  static parseAttr(
    attribute: Attribute,
    id: number | string,
    value: Value,
    kind?: number | string,
  ): Attribute {
    if (typeof value === "object") [attribute.min, attribute.max] = value;
    else attribute.value = Number(value);
    return attribute.become(Number(id), Number(kind ?? 0));
  }

  /** Reads one attribute from a text like "201:50" or "201:10-20". From a map it takes the last one. */
  static to(source: string | AttributeMap): Attribute {
    const attribute = new Attribute();
    if (typeof source === "string") return attribute.parse(source);
    const last = Object.entries(source).at(-1);
    return last ? this.parseAttr(attribute, ...last) : attribute;
  }

  /** Reads the attributes of a text like "201:50;202:300", or of a map. */
  static list(source: string | AttributeMap | null | undefined): Attribute[] {
    if (typeof source !== "string") {
      return Object.entries(source ?? {}).map(([id, value]) => this.create(id, value));
    }
    return source
      .split(";")
      .filter((entry) => entry)
      .map((entry) => this.to(entry));
  }

  static list2 = this.list;

  /** Reads the attributes of a text like "211_2_15,202_1_200": id, kind and value. "0" contains none. */
  static list3(source: unknown): Attribute[] {
    if (typeof source !== "string") return [];
    return source
      .split(",")
      .filter((entry) => entry && entry !== "0")
      .map((entry) => {
        const [id, kind, value] = entry.split("_");
        return this.parseAttr(new Attribute(), id!, value!, kind);
      });
  }

  /** Reads the same text as bonuses. */
  static getAttrArr2 = (text: string | null | undefined) => MyData.getAttrArr2(text);

  parse(text: string): this {
    const [id, value] = text.split(":");
    if (value !== undefined) {
      // A "-" at the beginning is a sign. Elsewhere it separates the ends of a range.
      const ends = value.startsWith("-") ? [value] : value.split("-");
      this.value = Number(ends[0]);
      if (ends.length > 1) [this.min, this.max] = [this.value, Number(ends[1])];
    }
    return this.become(Number(id));
  }

  private become(id: number, kind = 0): this {
    this.id = id;
    this.$isPercent = kind ? kind === 2 : AttributeIdType.isPercentAttr(id);
    this.$name = AttributeIdType.getAttrNameById(id);
    return this;
  }

  toValueString(): string {
    return this.print(this.value);
  }

  toRangeString(): string {
    return `${this.print(this.min)}-${this.print(this.max)}`;
  }

  private print(value: number): string {
    if (!this.isPercent) return String(Math.floor(value));
    return `${Math.floor(value) / 100}%`;
  }

  toNameString(keepSpaces = true): string {
    return keepSpaces ? this.$name : this.$name.replace(/\s/g, "");
  }

  toString(separator = ":", keepSpaces = true, plusSign = false): string {
    return this.toNameString(keepSpaces) + separator + (plusSign ? "+" : "") + this.toValueString();
  }
}

register("Attribute", Attribute);
declare module "#declarations/classes.ts" {
  interface Classes {
    Attribute: typeof Attribute;
  }
}
