import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { CommonBaseListTipeView } from "#home/tips/CommonBaseListTipeView.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const { text_quality_green: green } = Color.dark;

/** A value as the player reads it: plain for kind 1, else from tenths of a percent. */
export const valueText = (kind: number, value: number) => (kind === 1 ? String(value) : `${value / 10}%`);

/** Adds a suit to some tips: how many pieces there are, and what they give or would give. */
export function addSuit(tips: CommonBaseListTipeView, suit: number, count: number, missing: number): void {
  const row = JsonTableMgr.getByKey(ConfigType.bloodSuit, suit);
  if (!row) return;
  const steps = row.num.split(",").map(Number);
  const all = steps[1]!;
  const addText = (pieces: number, text: string) =>
    tips.addItemTipsTextRender().setData(` ${pieces}套装：${text}`, count >= pieces ? green : missing);

  tips.addItemTipsIconRender().setData(`${row.name}(${count}/${all})`, green, 2);
  for (const [index, { attrType, attrAbs, attrValue }] of bonusesIn(row.attr).entries()) {
    const name = AttributeIdType.getAttrNameById2(attrType);
    if (attrType) addText(steps[index]!, `${name} +${valueText(attrAbs, attrValue)}`);
  }
  const skill = row.skillId && JsonTableMgr.getByKey(ConfigType.skillPassive, row.skillId);
  if (skill) addText(all, skill.desc);
}
