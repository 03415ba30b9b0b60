import { findClass } from "#declarations/classes.ts";
import { findService } from "#shell/start/services.ts";

/** What results ask of other features, each of which may not be there. */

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
