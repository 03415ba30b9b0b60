import { table } from "#declarations/tables.ts";
import { baseOf, maxStarOf } from "./heroes/growth.ts";
import { figures, type OtherCard, spirits } from "./heroes/otherCards.ts";
import { type HeroPlan, heroes, traitTextOf } from "./heroes/roster.ts";
import { skeletonOf, starId, stepId } from "./heroes/rowIds.ts";
import { skillsOf } from "./heroes/skillIds.ts";

/** A hero that players can own, or another card in the bag or in fights. */
export interface CardRow {
  id: number;
  name: string;
  /** 0 means that the card fits every camp. */
  camp: number;
  race: number;
  /** The occupation. It is 0 for cards that are not heroes. */
  type: number;
  /** The initial number of stars. */
  initStar: number;
  star: number;
  maxStar: number;
  /** The quality. */
  color: number;
  /** 1 for the best hero of a camp, 2 for its legend. */
  isPaticle: number;
  /** 0 for the front row, 1 for the back row. */
  location: number;
  /** 0 hides the card in the handbook. */
  isShow: number;
  /** The text about its special trait. */
  desc1: number;
  head: number;
  dragonBones: string;
  skeleton: string;
  /** The sound with its voice, "0" for none. */
  as: string;
  /** The hero that stands for it in bonds. */
  base_hero: number;
  /** The group of its skins. */
  shin_id: number;
  starBaseDefId: number;
  stepsDefId: number;
  /** The skills at the first star. */
  skills: string;
  /** The first nodes of its trainings. */
  holdId: string;

  atk: number;
  hp: number;
  def: number;
  speed: number;
  /** The increase with each level, in thousandths. */
  atkAdd: number;
  hpAdd: number;
  defAdd: number;
  speedAdd: number;

  // The special attributes, in thousandths
  hit: number;
  dodge: number;
  crit: number;
  critDam: number;
  ctrlHit: number;
  ctrlDodge: number;
  dam: number;
  res: number;
  cure: number;
  cured: number;
  damP: number;
  damM: number;
  resP: number;
  resM: number;
  critRes: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    card: CardRow;
  }
}

const attributes = {
  hit: 1000,
  dodge: 20,
  crit: 50,
  critDam: 1500,
  ctrlHit: 0,
  ctrlDodge: 50,
  dam: 0,
  res: 0,
  cure: 0,
  cured: 0,
  damP: 0,
  damM: 0,
  resP: 0,
  resM: 0,
  critRes: 0,
};
/** The values of some occupations differ from the defaults. */
const specialities: Partial<typeof attributes>[] = [
  {},
  { crit: 120 },
  { ctrlHit: 150, ctrlDodge: 100, res: 50 },
  { cure: 100, cured: 50 },
  { crit: 180, dodge: 80 },
  { crit: 80, dam: 50 },
];

/** Heroes with these weapons stand in the front row. */
const close = ["sword", "axe", "shield"];

function otherRow({ id, name, camp, star }: OtherCard): CardRow {
  return {
    id,
    name,
    camp,
    race: camp,
    type: 0,
    initStar: star,
    star,
    maxStar: star,
    color: star - 1,
    isPaticle: 0,
    location: 0,
    isShow: 0,
    desc1: 0,
    head: id,
    dragonBones: skeletonOf(id),
    skeleton: skeletonOf(id),
    as: "0",
    base_hero: 0,
    shin_id: 0,
    starBaseDefId: figures.some((figure) => figure.id === id) ? 0 : starId(id, star),
    stepsDefId: 0,
    skills: "0,0,0,0,0",
    holdId: "0",
    atk: 0,
    hp: 0,
    def: 0,
    speed: 0,
    atkAdd: 0,
    hpAdd: 0,
    defAdd: 0,
    speedAdd: 0,
    ...attributes,
  };
}

function heroRow(hero: HeroPlan): CardRow {
  const { id, job, star, rank, weapon } = hero;
  return {
    ...otherRow(hero),
    type: job,
    maxStar: maxStarOf(hero),
    color: rank === 2 ? 6 : star - 1,
    isPaticle: rank,
    location: close.includes(weapon) ? 0 : 1,
    isShow: 1,
    desc1: traitTextOf(id),
    base_hero: id,
    shin_id: id,
    stepsDefId: stepId(star, 0),
    skills: skillsOf(hero, star).join(),
    holdId: "10000,20000",
    ...baseOf(hero),
    ...specialities[job],
  };
}

export const card = table(
  "card",
  ["id"],
  [...heroes.map(heroRow), ...[...spirits, ...figures].map(otherRow)],
);
