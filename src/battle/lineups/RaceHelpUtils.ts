import { ConfigType } from "#declarations/ConfigType.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { FightUtils } from "../fights/FightUtils.ts";

/** A level of a bonus. */
export interface BonusLevel {
  isActive: boolean;
  attrs: string;
  desc: string;
}

/** A bonus with its levels by their ids. */
export interface BonusGroup {
  isActive: boolean;
  name: string;
  icon: string;
  raceChilds: Record<number, BonusLevel>;
}

/** The bonuses for heroes of the same or of different camps. The server applies them; here they are only described. */
export const RaceHelpUtils = {
  /** All bonuses by type, without any being reached. */
  parseLineupConfig(): Record<number, BonusGroup> {
    const groups: Record<number, BonusGroup> = {};
    for (const { id, type, name, icon, attr, text } of JsonTableMgr.getList(ConfigType.lineup) ?? []) {
      groups[type] ??= { isActive: false, name, icon: `${icon}_png`, raceChilds: {} };
      groups[type].raceChilds[id] = { isActive: false, attrs: attr, desc: text };
    }
    return groups;
  },

  /** The same with the reached bonuses marked. For each, this is the highest level. */
  getRaceObjs(heroes: readonly (number | undefined)[]): Record<number, BonusGroup> {
    const groups = this.parseLineupConfig();
    for (const { type, id } of FightUtils.getRaceGroupByHeroIds(heroes.map((hero) => hero ?? 0)))
      groups[type].isActive = groups[type].raceChilds[id].isActive = true;
    return groups;
  },
};

/** The total effect of all bonuses of some heroes, after a label. It is also shown if there is none. */
export const currentEffect = (heroes: readonly (number | undefined)[]) =>
  lang(614) + (effectsOf(heroes) || lang(615));

export function effectsOf(heroes: readonly (number | undefined)[]): string {
  const sums = new Map<number, Bonus>();
  const levels = Object.values(RaceHelpUtils.getRaceObjs(heroes)).flatMap(({ raceChilds }) =>
    Object.values(raceChilds),
  );
  for (const bonus of levels.filter(({ isActive }) => isActive).flatMap(({ attrs }) => bonusesIn(attrs))) {
    const { attrType, attrValue } = bonus;
    sums.set(attrType, { ...bonus, attrValue: attrValue + (sums.get(attrType)?.attrValue ?? 0) });
  }
  const ordered = [...sums.values()].sort((one, other) => one.attrType - other.attrType);
  return ordered.map(bonusText).join("   ");
}

export function bonusText({ attrType, attrAbs, attrValue }: Bonus): string {
  const value = attrAbs === 1 ? attrValue : `${attrValue / 10}%`;
  return `${AttributeIdType.getAttrNameById2(attrType)}+${value}`;
}
