import type { BattleReport } from "#declarations/BattleReport.ts";
import { findClass } from "#declarations/classes.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { findService } from "#shell/start/services.ts";
import type { LineupCard } from "../lineups/records.ts";
import type { BossInfo } from "./records.ts";

/** What fights ask of the features that send their requests. Each of them may not be there. */

type Answer<More extends unknown[] = []> = (report: BattleReport, drop: Drop | null, ...more: More) => void;

interface Services {
  ActivityService: { openFirstRechargeView(): void };
  ActivityGroupService: { net_402Fight(id: number, answer: Answer, owner: unknown): void };
  CrossBossService: { sendFightCrossBoss(ids: string[], answer: Answer, owner: unknown): void };
  HeavenService: { sendBloodFight(node: number, answer: Answer<[node: unknown]>, owner: unknown): void };
  SkyWarService: {
    net_fight(mine: number, player: number, answer: Answer<[troops: object]>, owner: unknown): void;
  };
  SpaceCopyServices: { onSendChallenge(card: number, answer: Answer, owner: unknown): void };
  TrialService: { heroicBattleId: number; yinglingFightBattle(answer: Answer, owner: unknown): void };
  VacantService: { requestFight(): void };
}

export const service = <Name extends keyof Services>(name: Name) => findService<Services[Name]>(name);

interface Data {
  FriendData: {
    curChallengeBoss?: { playerid: number; monsterGroupID: number };
    GetBossMP(): number;
  };
  GuildWarData: { getHeroListByType(camp: number, mode: number): LineupCard[] };
  SuperBossData: {
    totalStar: number;
    copyId: number;
    getHeroList(): LineupCard[];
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
