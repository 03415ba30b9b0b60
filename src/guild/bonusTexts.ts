import { ConfigType } from "#declarations/ConfigType.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export const attributeName = (attribute: number): string =>
  JsonTableMgr.getByKey(ConfigType.attrType, attribute)?.name ?? "";

/** "0.5%", "12%", or a plain value. */
export const bonusValue = ({ attrAbs, attrValue }: Bonus): string =>
  attrAbs === 2 ? `${attrValue / 10}%` : String(attrValue);

/** What the first bonus of a text gives. */
export function firstBonus(text: string): string {
  const [bonus] = bonusesIn(text);
  return bonus ? bonusValue(bonus) : "0";
}
