/*
 * Gives typed access to features that are looked up by name at run time. The two tables pair each
 * name with the members that callers may use, and the two lookup functions take their result type
 * from them. The tables exist only for the compiler, so a name or signature that doesn't match the
 * real feature shows up only when the code runs.
 */
import type { BattleReport } from "#declarations/BattleReport.ts";
import { findClass } from "#declarations/classes.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { findService } from "#shell/start/services.ts";
import type { GivenHero } from "../lineups/records.ts";
import type { BossInfo } from "./records.ts";

/** What fights ask of the features that send their requests. Each of them may not be there. */

/** A request for a fight. */
type Ask<Given extends unknown[] = [], More extends unknown[] = []> = (
  ...args: [...Given, answer: (report: BattleReport, drop: Drop | null, ...more: More) => void]
) => void;

interface Services {
  ActivityService: { openFirstRechargeView(): void };
  ActivityGroupService: { net_402Fight: Ask<[id: number]> };
  CrossBossService: { sendFightCrossBoss: Ask<[ids: string[]]> };
  /**
   * The answer comes last in an `Ask`: this one takes a node, then a callback that gets the
   * report, the drop and another node.
   */
  HeavenService: { sendBloodFight: Ask<[node: number], [node: unknown]> };
  SkyWarService: { net_fight: Ask<[mine: number, player: number], [troops: object]> };
  SpaceCopyServices: { onSendChallenge: Ask<[card: number]> };
  TrialService: { heroicBattleId: number; yinglingFightBattle: Ask };
  VacantService: { requestFight(): void };
}

/**
 * The literal name picks the result type, so "TrialService" gives `heroicBattleId` without a cast.
 */
export const service = <Name extends keyof Services>(name: Name) => findService<Services[Name]>(name);

interface Data {
  FriendData: {
    inst: {
      curChallengeBoss?: { playerid: number; monsterGroupID: number };
      GetBossMP(): number;
    };
  };
  GuildWarData: { getHeroListByType(camp: number, mode: number): GivenHero[] };
  SuperBossData: {
    totalStar: number;
    copyId: number;
    getHeroList(): GivenHero[];
    getBossInfo(copy: number, difficulty: number): BossInfo | null;
  };
  ThemeBossData: {
    getComCfgs(): { monster: number[] } | null | undefined;
    getBossInfo(): BossInfo | null;
  };
}

/** Features that keep their state in a class instead of a service. */
export const dataOf = <Name extends keyof Data>(name: Name) =>
  findClass(name) as unknown as Data[Name] | undefined;
