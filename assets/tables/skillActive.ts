import { table } from "#declarations/tables.ts";
import {
  actives,
  type ActiveSkill,
  attacks,
  buffOf,
  describe,
  type SkillPlan,
  type SkillTarget,
} from "./heroes/actives.ts";
import { movieData } from "./heroes/movies.ts";
import { weapons } from "./heroes/otherCards.ts";
import { activeId, attackId } from "./heroes/skillIds.ts";
import type { Weapon } from "#assets/art/heroLook.ts";

/** One level of an active skill. */
export interface SkillActiveRow {
  id: number;
  name: string;
  skillLv: number;
  icon: string;
  /** The picture on the banner that announces the skill. */
  skillpose: string;
  desc: string;
  /** The look of the skill, by skin. The key 0 is for all other skins. */
  movie: Record<number, unknown[]>;
  hitAni: string;

  // The effects in a fight
  target: SkillTarget;
  /** The number of targets, for "random". */
  count: number;
  /** The damage to each target and the healing of each target, in thousandths of the attack. */
  hurt: number;
  cure: number;
  /** The effect on the targets: the kind of buff, its number of rounds, and its chance in thousandths. */
  buff: [type: number, rounds: number, chance: number] | null;
  /** The energy that every fighter on the own side gains. */
  energy: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skillActive: SkillActiveRow;
  }
}

function row(id: number, skillLv: number, icon: string, plan: SkillPlan, isGreat = true): SkillActiveRow {
  const movie = movieData(plan.movie, isGreat);
  return {
    id,
    name: plan.name,
    skillLv,
    icon,
    skillpose: isGreat ? icon : "",
    desc: describe(plan),
    movie,
    hitAni: "0",
    target: plan.target,
    count: plan.count ?? 0,
    hurt: plan.hurt ?? 0,
    cure: plan.cure ?? 0,
    buff: buffOf(plan) ?? null,
    energy: plan.energy ?? 0,
  };
}

const raised = (plan: SkillPlan, factor: number): SkillPlan => ({
  ...plan,
  hurt: plan.hurt && Math.round((plan.hurt * factor) / 10) * 10,
  cure: plan.cure && Math.round((plan.cure * factor) / 10) * 10,
});

const attackRows = Object.entries(attacks).map(([weapon, plan]) =>
  row(attackId(weapon as Weapon), 1, `attack_${weapon}`, plan, false),
);
/** The skill of the enemy in quick fights. */
const duelist = row(5201, 1, "attack_axe", attacks.axe, false);
const activeRows = Object.entries(actives).flatMap(([skill, plan]) =>
  [1, 1.25, 1.6].map((factor, index) =>
    row(activeId(skill as ActiveSkill, index + 1), index + 1, `skill_${skill}`, raised(plan, factor)),
  ),
);

/** The skills of the super weapons. They hit a whole side and use the total attack of the lineup. */
const weaponPlans: Omit<SkillPlan, "name">[] = [
  { movie: "blast", target: "all", hurt: 300, status: ["bleeding", 2, 60] },
  { movie: "rockets", target: "all", hurt: 400 },
  { movie: "heal", target: "friends", cure: 260 },
  { movie: "lightning", target: "all", hurt: 280, energy: 30 },
  { movie: "ice", target: "all", hurt: 320, status: ["stun", 1, 40] },
];
const weaponRows = weaponPlans.flatMap((plan, index) =>
  Array.from({ length: 12 }, (_, level) =>
    row(
      (index + 1) * 10_000 + 100 + level,
      level + 1,
      `skill_weapon_${index + 1}`,
      raised({ name: weapons[index]!, ...plan }, 1 + level / 10),
    ),
  ),
);

export const skillActive = table(
  "skillActive",
  ["id"],
  [...attackRows, ...activeRows, duelist, ...weaponRows],
);
