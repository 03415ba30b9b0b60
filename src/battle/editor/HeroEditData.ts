import {
  BattleEffectSpeedType,
  BattleEffectStartType,
  BattleEffectType,
  BattleHeroMoveType,
  BattleHitEffectType,
  BattleSkillMovieType,
} from "#declarations/battle.ts";
import type { BattleEvent, BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import type { SkillConfig } from "../replay/ActionPlayer.ts";

/** How a skill looks, by the names of the places in its movie data. */
interface MovieData {
  times: number;
  action: number | string;
  moveType: number;
  effectType: number;
  effectSpeed: number;
  effectMultiple: number;
  effectStart: number;
  effectEnd: number;
  effectRes: string;
  hitAni: string;
  hitAniType: number;
  shake: number;
  preEffect: string;
  preMovie: string;
  black: number;
}

/** The skill that is tried out: who uses it against whom, and how it looks. */
export interface HeroEditData extends MovieData {
  /** The skeleton for all fighters on the attacker's side. */
  actorDB: string;
  skillID: number;
  team: number;
  pos: number;
  atkTeamID: number;
  targets: number[];
  power: number;
}

const ownSetting = (): HeroEditData => ({
  actorDB: "hero_zcb",
  skillID: 1101,
  team: 1,
  pos: 3,
  atkTeamID: 2,
  targets: [3],
  power: 100,
  times: 0,
  action: 1,
  moveType: BattleHeroMoveType.STAND,
  effectType: BattleEffectType.FLY,
  effectSpeed: BattleEffectSpeedType.NORMAL,
  effectMultiple: 0,
  effectStart: BattleEffectStartType.USER_ATTACK,
  effectEnd: BattleEffectStartType.TARGET_BODY,
  effectRes: "effect_atk2_001",
  hitAni: "effect_atk3_001",
  hitAniType: BattleHitEffectType.BODY,
  shake: 0,
  preEffect: "",
  preMovie: "",
  black: 0,
});

/** The skills by side. Only those of side 1 are played. */
export const firstSettings = (): Record<number, HeroEditData[]> => ({
  1: [ownSetting()],
  2: [
    {
      ...ownSetting(),
      team: 2,
      power: 1,
      times: -1,
      effectSpeed: BattleEffectSpeedType.FAST,
      hitAni: "",
    },
  ],
});

const casts = 100;

const dummy = (pos: number): ReportUnit => ({
  skinID: 0,
  heroID: 10_301,
  hp: 10_000,
  hpMax: 10_000,
  level: 100,
  power: 0,
  race: 0,
  look: 1,
  pos,
});

/** A report with six fighters on each side and no events. */
export function testReport(): BattleReport {
  const side = () => Array.from({ length: 6 }, (_, pos) => dummy(pos));
  return { roleArr1: side(), roleArr2: side(), eventArr: [], winTeamID: 0, rounds: 0, endHp: [] };
}

/** A report in which the skill is used again and again. */
export function castsOf({ skillID, team, pos, atkTeamID, targets, power }: HeroEditData): BattleEvent[] {
  const hits = targets.map((target) => [target, power, 0, 0, 0, 0]);
  return Array.from({ length: casts }, () => {
    return ["skill", skillID, team, pos, atkTeamID, hits] satisfies BattleEvent;
  });
}

/** The setting, in the form of a row of `skillActive`. */
export function createTempSkill(setting: HeroEditData): SkillConfig {
  const movie: unknown[] = [];
  for (const name of Object.keys(setting) as (keyof HeroEditData)[]) {
    const place = BattleSkillMovieType[name as keyof typeof BattleSkillMovieType];
    if (place !== undefined) movie[place] = setting[name];
  }
  return { movie: [movie] };
}
