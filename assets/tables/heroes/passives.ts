/*
 * Defines the passive skills and decides which three a hero has. Nothing is stored per hero: his
 * job selects two skills and his camp a third, so heroes with the same job and camp share the same
 * three.
 */
import type { Camp } from "#assets/art/heroLook.ts";
import { JobType } from "#declarations/heroes.ts";

/** The attributes that a passive skill raises. The three values in thousandths are for its three levels. */
interface PassivePlan {
  name: string;
  /**
   * The keys are attribute numbers. Each needs exactly three values, one for each level of the
   * skill.
   */
  attributes: Record<number, [number, number, number]>;
}

/**
 * Because of `satisfies`, the entries are checked against the plan while their exact names survive
 * for `PassiveSkill`. A misspelt name in the records below is therefore a type error.
 */
export const passives = {
  // For the occupations: damage, control, support, assassination, demolition
  blades: { name: "利刃强化", attributes: { 201: [80, 130, 200] } },
  weakSpot: { name: "弱点洞察", attributes: { 213: [60, 100, 150], 214: [100, 180, 300] } },
  armour: { name: "钢铁身躯", attributes: { 202: [100, 160, 240], 203: [60, 100, 150] } },
  pressure: { name: "压制专家", attributes: { 215: [80, 130, 200], 218: [30, 50, 80] } },
  mercy: { name: "医者仁心", attributes: { 219: [100, 160, 240] } },
  endurance: { name: "坚韧生命", attributes: { 202: [100, 160, 240], 220: [50, 80, 120] } },
  agility: { name: "身法如电", attributes: { 204: [40, 60, 90], 212: [50, 80, 120] } },
  lethal: { name: "致命本能", attributes: { 201: [60, 100, 150], 213: [80, 130, 200] } },
  powder: { name: "烈性装药", attributes: { 201: [60, 100, 150], 217: [40, 70, 110] } },
  aim: { name: "精确校准", attributes: { 211: [60, 100, 150], 214: [80, 140, 220] } },

  // For the camps
  drill: { name: "现代·战术训练", attributes: { 201: [50, 80, 120], 211: [50, 80, 120] } },
  fury: { name: "征服·狂战之血", attributes: { 201: [50, 80, 120], 221: [40, 70, 110] } },
  honour: { name: "帝国·骑士荣耀", attributes: { 203: [60, 100, 150], 225: [60, 100, 150] } },
  wisdom: { name: "上古·岁月智慧", attributes: { 222: [40, 70, 110], 216: [60, 100, 150] } },
  hide: { name: "史前·坚厚皮肤", attributes: { 202: [60, 100, 150], 223: [40, 70, 110] } },
  field: { name: "未来·量子护盾", attributes: { 202: [60, 100, 150], 224: [40, 70, 110] } },
} satisfies Record<string, PassivePlan>;
export type PassiveSkill = keyof typeof passives;

/**
 * The order within a pair counts, since the first skill is unlocked before the second. A support
 * hero of camp 4 gets mercy, endurance and then wisdom.
 */
const ofJob: Record<JobType, [PassiveSkill, PassiveSkill]> = {
  [JobType.job_outPut]: ["blades", "weakSpot"],
  [JobType.job_ctl]: ["armour", "pressure"],
  [JobType.job_help]: ["mercy", "endurance"],
  [JobType.job_ass]: ["agility", "lethal"],
  [JobType.job_explode]: ["powder", "aim"],
};
/**
 * The record type demands an entry for each camp, so a new camp does not compile until it has a
 * skill here.
 */
const ofCamp: Record<Camp, PassiveSkill> = {
  1: "drill",
  2: "fury",
  3: "honour",
  4: "wisdom",
  5: "hide",
  6: "field",
};

/** The three passive skills of a hero, in the order in which they are unlocked. */
export const passivesOf = ({ job, camp }: { job: JobType; camp: Camp }) =>
  [...ofJob[job], ofCamp[camp]] as const;
