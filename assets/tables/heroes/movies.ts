import {
  BattleEffectSpeedType,
  BattleEffectStartType,
  BattleEffectType,
  BattleHeroMoveType,
  BattleHitEffectType,
  BattleSkillMovieType,
} from "#declarations/battle.ts";

/** The skeletons with the effects of skills. */
export const skillEffects = [
  "effect_bullet",
  "effect_arrow",
  "effect_orb",
  "effect_grenade",
  "effect_rocket",
  "effect_drone",
  "effect_beam",
  "effect_blast",
  "effect_lightning",
  "effect_ice",
  "effect_seal",
  "effect_quake",
  "effect_heal",
  "effect_hit_blade",
  "effect_hit_shot",
  "effect_hit_magic",
] as const;
export type SkillEffect = (typeof skillEffects)[number];

/** The sounds of skills. Each is a resource with "_mp3" after its name. */
export const skillSounds = [
  "skill_blade",
  "skill_shot",
  "skill_arrow",
  "skill_magic",
  "skill_blast",
  "skill_thunder",
  "skill_heal",
] as const;
type SkillSound = (typeof skillSounds)[number];

/** The look of a skill. The keys are the names of the positions in the movie data. */
interface Movie extends Partial<Record<keyof typeof BattleSkillMovieType, unknown>> {
  se?: SkillSound;
  hitSE?: SkillSound;
  effectRes?: SkillEffect;
  hitAni?: SkillEffect;
}

const { STAND, FLY_ANGLE, THROW_ANGLE, LINK } = BattleEffectType;
const { USER_ATTACK, TARGET_BODY, TARGET_BOTTOM } = BattleEffectStartType;
const { TARGET, AREA_CENTER, TARGET_AREA_CENTER } = BattleHeroMoveType;

const shot: Movie = {
  effectType: FLY_ANGLE,
  effectSpeed: BattleEffectSpeedType.FAST,
  effectZ: 1,
  effectStart: USER_ATTACK,
  effectEnd: TARGET_BODY,
  hitAni: "effect_hit_shot",
};
const bullet: Movie = { ...shot, effectRes: "effect_bullet", se: "skill_shot" };
const arrow: Movie = { ...shot, effectRes: "effect_arrow", se: "skill_arrow" };
const orb: Movie = { ...shot, effectRes: "effect_orb", se: "skill_magic", hitAni: "effect_hit_magic" };
const thrown: Movie = { ...shot, effectType: THROW_ANGLE, effectSpeed: BattleEffectSpeedType.NORMAL };
const blade: Movie = { moveType: TARGET, hitAni: "effect_hit_blade", hitSE: "skill_blade" };

/** An effect that rises from the feet of every target. */
const upon = (effectRes: SkillEffect, se: SkillSound): Movie => ({
  effectType: STAND,
  effectStart: TARGET_BOTTOM,
  effectEnd: TARGET_BOTTOM,
  effectRes,
  se,
});

/** The looks of skills. `action` is the number of the attack animation; 9 is the plain attack. */
const movies = {
  shot: { ...bullet, action: 9 },
  arrow: { ...arrow, action: 9 },
  orb: { ...orb, action: 9 },
  blade: { ...blade, action: 9 },

  bullets: { ...bullet, action: 1 },
  snipe: { ...bullet, action: 3, effectType: LINK, effectRes: "effect_beam", shake: 1 },
  arrows: { ...arrow, action: 2 },
  orbs: { ...orb, action: 1 },
  grenade: { ...thrown, action: 0, effectRes: "effect_grenade", se: "skill_blast", shake: 2 },
  rockets: { ...thrown, action: 2, effectRes: "effect_rocket", se: "skill_blast", shake: 2 },
  drones: { ...shot, action: 2, effectRes: "effect_drone", se: "skill_shot" },

  strike: { ...blade, action: 3, shake: 2 },
  combo: { ...blade, action: 2, shake: 1 },
  sweep: { ...blade, action: 1, moveType: AREA_CENTER, shake: 1 },
  whirl: { ...blade, action: 1, moveType: TARGET_AREA_CENTER, shake: 1 },

  blast: { ...upon("effect_blast", "skill_blast"), action: 3, shake: 3 },
  lightning: { ...upon("effect_lightning", "skill_thunder"), action: 3, shake: 2 },
  ice: { ...upon("effect_ice", "skill_magic"), action: 3 },
  seal: { ...upon("effect_seal", "skill_magic"), action: 2 },
  quake: { ...upon("effect_quake", "skill_blast"), action: 3, shake: 3 },
  heal: { ...upon("effect_heal", "skill_heal"), action: 0 },
} satisfies Record<string, Movie>;
export type MovieName = keyof typeof movies;

/** Returns the movie data of a skill. Every skin has the same look. */
export function movieData(name: MovieName, isGreat: boolean): Record<number, unknown[]> {
  const movie: Movie = { hitAniType: BattleHitEffectType.BODY, black: isGreat ? 1 : 0, ...movies[name] };
  const places = BattleSkillMovieType.hitSE + 1;
  return {
    0: Array.from({ length: places }, (_, place) => {
      return movie[BattleSkillMovieType[place] as keyof typeof BattleSkillMovieType] ?? 0;
    }),
  };
}
