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

/** What heroes of the same camp or of different camps give to a lineup. The server applies it; here it is only told. */
export const RaceHelpUtils = {
  /** All bonuses by their types, as nobody has earned them. */
  parseLineupConfig(): Record<number, BonusGroup> {
    const groups: Record<number, BonusGroup> = {};
    for (const { id, type, name, icon, attr, text } of JsonTableMgr.getList(ConfigType.lineup) ?? []) {
      groups[type] ??= { isActive: false, name, icon: `${icon}_png`, raceChilds: {} };
      groups[type].raceChilds[id] = { isActive: false, attrs: attr, desc: text };
    }
    return groups;
  },

  /** The same, with those marked that the heroes earn: of each the highest level. */
  getRaceObjs(heroes: readonly (number | undefined)[]): Record<number, BonusGroup> {
    const groups = this.parseLineupConfig();
    for (const { type, id } of FightUtils.getRaceGroupByHeroIds(heroes.map((hero) => hero ?? 0)))
      groups[type].isActive = groups[type].raceChilds[id].isActive = true;
    return groups;
  },
};

/** What all bonuses give together that some heroes earn, with a word before it; also when that is nothing. */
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
