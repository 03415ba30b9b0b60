import type { BloodSuitRow } from "#assets/tables/bloodSuit.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { CommonBaseListTipeView } from "#home/tips/CommonBaseListTipeView.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const { text_quality_green: green } = Color.dark;

/** The text for a value: a plain number for kind 1, otherwise a percentage. Percentages are stored in tenths. */
export const valueText = (kind: number, value: number) => (kind === 1 ? String(value) : `${value / 10}%`);

/** A bonus of a suit, and how many pieces it needs. */
export function suitBonuses(row: BloodSuitRow): { pieces: number; text: string }[] {
  const steps = row.num.split(",").map(Number);
  return bonusesIn(row.attr).flatMap(({ attrType, attrAbs, attrValue }, index) => {
    const name = AttributeIdType.getAttrNameById2(attrType);
    return attrType ? { pieces: steps[index]!, text: `${name} +${valueText(attrAbs, attrValue)}` } : [];
  });
}

/** Adds the rows about a suit to a description: how many pieces the hero wears, and the bonuses. */
export function addSuit(tips: CommonBaseListTipeView, suit: number, count: number, missing: number): void {
  const row = JsonTableMgr.getByKey(ConfigType.bloodSuit, suit);
  if (!row) return;
  const all = Number(row.num.split(",")[1]);
  const addText = (pieces: number, text: string) =>
    tips.addItemTipsTextRender().setData(` ${pieces}套装：${text}`, count >= pieces ? green : missing);

  tips.addItemTipsIconRender().setData(`${row.name}(${count}/${all})`, green, 2);
  for (const { pieces, text } of suitBonuses(row)) addText(pieces, text);
  const skill = row.skillId && JsonTableMgr.getByKey(ConfigType.skillPassive, row.skillId);
  if (skill) addText(all, skill.desc);
}
