// God weapons, which the wire calls artifacts.
import { repeated, required } from "./message.ts";

/** One artifact. */
export const ArtifactInfo = () => ({
  /** The store is keyed by it. */
  Id: required.int32(1),
  /** Its row in the artifact level table. */
  levelId: required.int32(2),
  /** The experience gathered towards the next level, shown against the level row's requirement. */
  levelExp: required.int32(3),
  /**
   * Its row in the artifact skill table; the skill level is `skillId` minus 1000 times the artifact's number.
   */
  skillId: required.int32(4),
  /** Its row in the artifact refinement table. */
  refineId: required.int32(5),
});
export interface ArtifactInfo extends ReturnType<typeof ArtifactInfo> {}

/** The artifact push. */
export const HPArtifactInfoSync = () => ({
  /** Each listed artifact is added or replaces the one with the same `Id`. */
  artifactInfo: repeated.message(1, ArtifactInfo),
});
export interface HPArtifactInfoSync extends ReturnType<typeof HPArtifactInfoSync> {}

/** Raise an artifact's level. */
export const HPArtifactUp = () => ({
  artifactId: required.int32(1),
  /** The client always sends 0. */
  type: required.int32(2),
});
export interface HPArtifactUp extends ReturnType<typeof HPArtifactUp> {}

/** Raise an artifact's skill. */
export const HPArtifactSkillUp = () => ({
  artifactId: required.int32(1),
});
export interface HPArtifactSkillUp extends ReturnType<typeof HPArtifactSkillUp> {}

/** Raise an artifact's refinement. */
export const HPArtifactRefine = () => ({
  artifactId: required.int32(1),
});
export interface HPArtifactRefine extends ReturnType<typeof HPArtifactRefine> {}
