import { register } from "#declarations/classes.ts";
import type { GuildMemberInfo } from "#schema/Guild_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** A member in the list of the headquarters. */
export interface Member {
  id: number;
  enterTime: number;
  job: number;
  nickname: string;
  userInfo: GuildMemberInfo;
}

/** Data that the guild's windows share. */
export class GuildData {
  static readonly inst = new GuildData();

  private selectFlagId = 1;

  /** The emblem of the player's guild, or the one chosen for a new guild. */
  getSelectFlagId(): number {
    return this.selectFlagId;
  }

  setSelectFlagId(flag: number): void {
    this.selectFlagId = flag;
  }

  /** The player's rank: 0 member, 2 deputy, 3 leader. */
  getGuildJob(): number {
    return MyData.myUnionInfo ? (MyData.NewGuildPlayerInfo?.pos ?? 0) : 0;
  }

  /**
   * Sorts the leader first, then the deputies. Among equal ranks, the member with the highest contribution comes
   * first.
   */
  sortMemberMap(members: readonly GuildMemberInfo[]): Member[] {
    return [...members]
      .sort((a, b) => b.pos - a.pos || b.guildContribute - a.guildContribute)
      .map((userInfo) => {
        const { id, joinGuildTime: enterTime, pos: job, name: nickname } = userInfo;
        return { id, enterTime, job, nickname, userInfo };
      });
  }
}
register("GuildData", GuildData);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuildData: typeof GuildData;
  }
}
