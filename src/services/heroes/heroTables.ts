import { ConfigType } from "#declarations/ConfigType.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

export type CardRow = TableRow<typeof ConfigType.card>;
export type StarRow = TableRow<typeof ConfigType.cardStar>;
export type StepRow = TableRow<typeof ConfigType.cardSteps>;

export const getConfigByDefId = (hero: number) => JsonTableMgr.getByKey(ConfigType.card, hero);
export const getLevelConfigByLvId = (id: number) => JsonTableMgr.getByKey(ConfigType.cardLv, id);
export const getStarConfigByStarId = (id: number) => JsonTableMgr.getByKey(ConfigType.cardStar, id);
export const getStepsConfigByStepId = (id: number) => JsonTableMgr.getByKey(ConfigType.cardSteps, id);
export const getPowerCountConfigById = (attribute: number) =>
  JsonTableMgr.getByKey(ConfigType.powerCount, attribute);
export const getSkillPassiveConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.skillPassive, id);
export const getSkillActiveConfigById = (id: number) => JsonTableMgr.getByKey(ConfigType.skillActive, id);

/** A row and all rows that follow it. */
function chain<Row extends { readonly nextId: number }>(
  rowOf: (id: number) => Row | undefined,
  first: number | undefined,
): Row[] {
  const rows: Row[] = [];
  for (let row = rowOf(first ?? 0); row; row = rowOf(row.nextId)) rows.push(row);
  return rows;
}

const starsOf = (hero: number) => chain(getStarConfigByStarId, getConfigByDefId(hero)?.starBaseDefId);
const stepsOf = (hero: number) => chain(getStepsConfigByStepId, getConfigByDefId(hero)?.stepsDefId);

/** The row of a hero for a star. If the hero cannot have this star, it is the row of the next one that it can have. */
export const getCardStarCfgByStar = (hero: number, star: number) =>
  starsOf(hero).find((row) => row.star >= star);

/** The first step that a hero needs this star for, otherwise the last step. */
export function getMinStepIdByStar(hero: number, star: number): StepRow | undefined {
  const steps = stepsOf(hero);
  return steps.find((row) => row.needStarNum >= star) ?? steps.at(-1);
}

/** The step that a hero has at a level. */
export function getCardStepIdByLevel(hero: number, level: number): StepRow | undefined {
  const steps = stepsOf(hero);
  return steps.find((row) => row.maxLv > level) ?? steps.at(-1);
}

export const getCardMaxStepByDefId = (hero: number) => stepsOf(hero).at(-1)?.steps ?? 0;

/** The highest level of a hero at a star. */
export function getCardMaxLevel(hero: number, star: number): number {
  const step = stepsOf(hero).find((row) => !row.nextId || row.needStarNum === star);
  return Math.max(step?.maxLv ?? 0, getCardStarCfgByStar(hero, star)?.maxLv ?? 0);
}

/** The highest level of a hero before its next step. After the last step, its star sets the limit. */
export function getCardCurrentMaxLevel(hero: Pick<CardInfo, "StepsDefId" | "StarDefId">): number {
  const step = getStepsConfigByStepId(hero.StepsDefId);
  return (step?.nextId ? step.maxLv : getStarConfigByStarId(hero.StarDefId)?.maxLv) ?? 0;
}

/** A skill of a hero. The first is the plain attack, the second the active skill; all others are passive. */
export interface HeroSkill {
  /** Its place. It stays the same if an earlier place is empty. */
  index: number;
  skillId: number;
  /** Whether the hero's present step includes it. */
  isOpen: boolean;
  /** Whether it is the last skill of a great hero. The hero gets it with the next star, but it is shown before. */
  isSpecial: boolean;
}

const lastSkill = 4;

export function getCardSkillsByStarAndStep(starId: number, stepId: number): HeroSkill[] {
  const star = getStarConfigByStarId(starId);
  if (!star) return [];
  const open = getStepsConfigByStepId(stepId)?.skillNum ?? 0;
  const skills: HeroSkill[] = [];
  for (const [index, text] of star.skill.split(",").entries()) {
    const skillId = Number(text);
    if (skillId) skills.push({ index, skillId, isOpen: index < open, isSpecial: false });
    else if (index === lastSkill && firstStarOf(star.cardId) >= 5) {
      const next = Number(getStarConfigByStarId(star.nextId)?.skill.split(",")[index] ?? 0);
      if (next) skills.push({ index, skillId: next, isOpen: false, isSpecial: true });
    }
  }
  return skills;
}

/** The third digit of a hero's number is its first star. */
const firstStarOf = (hero: number) => Number(String(hero)[2]);
