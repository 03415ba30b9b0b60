import { findClass } from "#declarations/classes.ts";
import { findService } from "#shell/start/services.ts";

/** What results ask of other features, each of which may not be there. */

interface Guide {
  inst: { isInGuide: boolean };
}

/** The last step of the tutorial in which results are still looked at. */
const lastLessonWithResults = 9000;

export function isPastLessons(): boolean {
  const guide = findClass("GuideMgr") as unknown as Guide | undefined;
  const dates = findClass("GuideDates") as unknown as { doneId: number } | undefined;
  return Boolean(guide?.inst.isInGuide) && (dates?.doneId ?? 0) >= lastLessonWithResults;
}

interface UserInfo {
  getUserExpByLevel(): number;
  picframeID: number;
}

export const userInfo = () => findService<UserInfo>("UserInfoService");

/** The hero whom the player has sent into the time copy. */
export const spaceCopyCard = () =>
  findService<{ currentCard?: { defId: number } | null }>("SpaceCopyServices")?.currentCard;

interface ArmyData {
  /** The soul that was challenged last. */
  challengeId: number;
  showArmyNotice(): void;
}

export const armyData = () => findClass("ArmyData") as unknown as ArmyData | undefined;
