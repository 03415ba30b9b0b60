import { type Bonus, type Bonuses, bonusesIn, BonusSums, firstNumberOf } from "../attributes/bonuses.ts";
import type { HeroBonuses } from "./heroBonuses.ts";
import {
  type CardRow,
  getCardSkillsByStarAndStep,
  getPowerCountConfigById,
  getSkillPassiveConfigById,
  type StarRow,
  type StepRow,
} from "./heroTables.ts";

/** How far a hero has grown. */
export interface Growth {
  card: CardRow;
  star: StarRow;
  step: StepRow;
  level: number;
}

/** Attack, life, defence, speed. */
export const baseAttributes = [201, 202, 203, 204] as const;
/** The columns of these attributes: the initial value, and what each level adds. */
const baseColumns = {
  201: ["atk", "atkAdd"],
  202: ["hp", "hpAdd"],
  203: ["def", "defAdd"],
  204: ["speed", "speedAdd"],
} as const;
type BaseAttribute = keyof typeof baseColumns;
const speed = 204;

/** The attributes that are percentages, and their columns. */
const specialColumns = {
  211: "hit",
  212: "dodge",
  213: "crit",
  214: "critDam",
  215: "ctrlHit",
  216: "ctrlDodge",
  217: "dam",
  218: "res",
  219: "cure",
  220: "cured",
  221: "damP",
  222: "damM",
  223: "resP",
  224: "resM",
  225: "critRes",
} as const;
type SpecialAttribute = keyof typeof specialColumns;
export const specialAttributes = Object.keys(specialColumns).map(Number) as SpecialAttribute[];

/**
 * Computes the attributes of a hero at a point of its growth: without bonuses for the handbook, or with all bonuses of
 * an owned hero. The order of the additions matters, because the results are rounded down.
 */
export class HeroAttributes {
  private readonly skills: BonusSums;
  private readonly extra: BonusSums | undefined;
  private readonly stepGains: PlainGains;
  private readonly starGains: PlainGains;

  /** `extra` is an additional bonus for a preview. */
  constructor(
    private readonly growth: Growth,
    private readonly bonuses?: Pick<HeroBonuses, "sums" | "activity" | "research">,
    extra?: Bonus | null,
  ) {
    this.skills = new BonusSums().add(skillBonuses(growth.star.id, growth.step.id));
    this.extra = extra ? new BonusSums().add([extra]) : undefined;
    this.stepGains = gainsIn(growth.step.attrAdd);
    this.starGains = gainsIn(growth.star.attrAdd);
  }

  base(attribute: number): number {
    const { card, star, step, level } = this.growth;
    const number = firstNumberOf(attribute) as BaseAttribute;
    const [first, growing] = baseColumns[number];
    const grown = (card[growing] / 1000) * level * (step[growing] / 1000) * (star[growing] / 1000);
    const own = (card[first] + grown) * (1 + this.skills.get(number, 2)) + this.skills.get(number, 1);
    const plain =
      own +
      this.gain(attribute, 1) +
      this.stepGains[number] +
      this.starGains[number] +
      this.activity(attribute);
    const research = this.bonuses?.research(attribute) ?? 0;
    const rate = this.gain(attribute, 2);
    return Math.floor(attribute === speed ? (plain + research) * (1 + rate) : plain * (1 + research + rate));
  }

  /** An attribute in percent, not rounded. */
  special(attribute: number): number {
    const value =
      this.growth.card[specialColumns[attribute as SpecialAttribute]] / 1000 +
      this.skills.get(attribute, 1) +
      this.skills.get(attribute, 2) +
      this.activity(attribute) / 1000 +
      (this.bonuses?.research(attribute) ?? 0) / 1000 +
      this.gain(attribute, 2) +
      this.gain(attribute, 1);
    return 100 * value;
  }

  value(attribute: number): number {
    return attribute in specialColumns ? this.special(attribute) : this.base(attribute);
  }

  private gain(attribute: number, kind: number): number {
    return (this.bonuses?.sums.get(attribute, kind) ?? 0) + (this.extra?.get(attribute, kind) ?? 0);
  }

  private activity(attribute: number): number {
    return this.bonuses?.activity(attribute) ?? 0;
  }
}

type PlainGains = Record<BaseAttribute, number>;

/** Reads the plain values that a step or star adds. A text with a single part contains none. */
function gainsIn(text: string): PlainGains {
  const gains = text.split(",").map(Number);
  const [hp, atk, def, speed] = gains.length > 1 ? gains : [];
  return { 201: atk ?? 0, 202: hp ?? 0, 203: def ?? 0, 204: speed ?? 0 };
}

/**
 * The bonuses of the passive skills that are open. The first two skills, the plain attack and the active one, give
 * none.
 */
export function skillBonuses(starId: number, stepId: number): Bonuses {
  return getCardSkillsByStarAndStep(starId, stepId)
    .slice(2)
    .flatMap(({ isOpen, skillId }) => (isOpen ? bonusesIn(getSkillPassiveConfigById(skillId)?.attr) : []));
}

/** The fight power for these attributes. Critical damage counts only above the 150 % that everybody has. */
export function fightPower(valueOf: (attribute: number) => number): number {
  const rateOf = (attribute: number) => (getPowerCountConfigById(attribute)?.rate ?? 0) / 1000;
  let power = 0;
  for (const attribute of baseAttributes) power += Math.floor(valueOf(attribute) * rateOf(attribute));
  for (const attribute of specialAttributes) {
    const value = valueOf(attribute) - (attribute === 214 ? 150 : 0);
    power += Math.floor(value * (rateOf(attribute) * 10));
  }
  return power;
}
