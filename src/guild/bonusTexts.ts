import { ConfigType } from "#declarations/ConfigType.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export const attributeName = (attribute: number): string =>
  JsonTableMgr.getByKey(ConfigType.attrType, attribute)?.name ?? "";

/** Returns a text like "0.5%" or "12%", or a plain number. */
export const bonusValue = ({ attrAbs, attrValue }: Bonus): string =>
  attrAbs === 2 ? `${attrValue / 10}%` : String(attrValue);

/** Returns the value of the first bonus in a text. */
export function firstBonus(text: string): string {
  const [bonus] = bonusesIn(text);
  return bonus ? bonusValue(bonus) : "0";
}
