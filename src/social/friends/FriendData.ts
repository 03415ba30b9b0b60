import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { friendLimits } from "./limits.ts";

/** A boss that a player has found and shares with friends. */
interface FriendBoss {
  playerid: number;
  monsterGroupID: number;
  status: number;
  hp: number | Uint64;
}

const mostPoints = 10;
/** The states of bosses that can't be fought: not found yet, and beaten. */
const absent = [0, 2];

/** The seconds since an event that the server has stored for the player. */
function secondsSince(event: "actionPowerTime" | "searchTreasureTime"): number | undefined {
  const time: number | undefined = MyData.user?.json?.friendSys?.[event];
  return time === undefined ? undefined : MyData.serverTime - time;
}

/** The bosses that friends share: the player's action points for fighting them, and the list of bosses. */
export class FriendData {
  static readonly inst = new FriendData();

  bossmsgs?: readonly FriendBoss[];
  /** The boss that the player fought last. */
  curChallengeBoss?: FriendBoss;

  /** The action points. */
  GetBossMP(): number {
    const seconds = secondsSince("actionPowerTime") ?? 0;
    return Math.min(mostPoints, Math.floor(seconds / friendLimits().cd));
  }

  /** The seconds until the player gets the next action point. */
  getBossMpCd(): number {
    const { cd } = friendLimits();
    return this.GetBossMP() < mostPoints ? cd - ((secondsSince("actionPowerTime") ?? 0) % cd) : 0;
  }

  /** The seconds until the player can search again. */
  GetTime(): number {
    const { treasureTime } = friendLimits();
    return Math.max(0, treasureTime - (secondsSince("searchTreasureTime") ?? treasureTime));
  }

  /** The player's own bosses come first. */
  getFriendBossList(): FriendBoss[] {
    const seen = (this.bossmsgs ?? []).filter(isSeen);
    const isOwn = ({ playerid }: FriendBoss) => playerid === MyData.user.id;
    return [...seen.filter(isOwn).reverse(), ...seen.filter((boss) => !isOwn(boss))];
  }
}
register("FriendData", FriendData);
declare module "#declarations/classes.ts" {
  interface Classes {
    FriendData: typeof FriendData;
  }
}

function isSeen({ status, monsterGroupID, hp }: FriendBoss): boolean {
  if (absent.includes(status) || !monsterGroupID || Number(hp) <= 0) return false;
  const row = JsonTableMgr.getByKey(ConfigType.friendTreasureBoss, monsterGroupID);
  return !row || row.atkLv >= MyData.user.level;
}
