import { NetConst } from "#net/older/NetConst.ts";
import { record } from "#net/requests/forms.ts";
import type { Drop } from "#net/requests/rewards.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import type { FirstKill } from "./SoldierAssaultService.ts";

export interface BossRecord {
  hp: Uint64;
  maxhp: Uint64;
  lv: number;
  bossID: number;
  bossName: string;
  bossRace: number;
}

/** One of the challenges that follow each other by themselves. */
export interface Round {
  info: BossRecord | undefined;
  /** Missing until the result is there. */
  jsonDrop?: Drop;
  harm: number;
  /** It has been asked for. */
  fighted: boolean;
  /** 0 while the result is waited for. */
  status: number;
  isKill: boolean;
  lv: number;
  /** When it is asked for, in milliseconds. */
  time: number;
  /** Rounds of the run before this one. */
  count: number;
}

/** What happened to the rounds, as the event tells. */
export enum Change {
  dropped = -1,
  result = 0,
  planned = 1,
}

type Result = Pick<Round, "jsonDrop" | "status" | "lv"> & { isKill: number; harm: Uint64 };
/** Why no further round comes, the player reads. */
const askForRound = record(NetConst.GW_CLIENT_SOLDIER_CHALLENGE, [], { isContinue: 1 });

/** Milliseconds between two challenges. */
export const pause = 1800;

/** Challenges the world boss time after time. */
export abstract class AutomaticFights extends BaseService {
  autoFighting = false;
  /** Rounds that are left, and that were asked for. */
  autoFightCount = 0;
  autoFightMaxCount = 0;
  autoFightBossID = 0;
  /** The rounds by boss. */
  readonly fightMap: Record<number, Round[]> = {};

  abstract readonly historyMap: Record<number, FirstKill[]>;
  abstract getBossInfo(boss: number): BossRecord | undefined;

  private get rounds(): Round[] {
    return (this.fightMap[this.autoFightBossID] ??= []);
  }

  startAutoFight(boss: number, count: number): void {
    this.stopAutoFight();
    this.autoFightBossID = boss;
    this.autoFightCount = this.autoFightMaxCount = count;
    // What falls meanwhile is asked for anew.
    delete this.historyMap[boss];
    this.autoFighting = true;
    this.doAutoFight();
  }

  /** Plans the next round. False when none is left. */
  doAutoFight(): boolean {
    this.autoFighting = this.autoFightCount > 0;
    if (!this.autoFighting) return false;
    // A result that is still on its way brings the next round.
    const last = this.rounds.at(-1);
    if (last?.fighted && !last.status) return true;
    this.rounds.push({
      info: this.getBossInfo(this.autoFightBossID),
      harm: 0,
      fighted: false,
      status: 0,
      isKill: false,
      lv: 0,
      time: Date.now() + pause,
      count: this.autoFightMaxCount - this.autoFightCount,
    });
    this.tell(Change.planned);
    TimerManager.ins().doTimer(pause, 1, this.challenge, this);
    return true;
  }

  private challenge(): void {
    const round = this.rounds.at(-1);
    if (!round) return;
    round.fighted = true;
    // Without tickets, or once the boss has fallen, nothing more can come.
    const refused = () => {
      round.fighted = false;
      this.pauseAutoFight();
    };
    const answered = ({ status, isKill, harm, lv, jsonDrop }: Result) => {
      Object.assign(round, { status, isKill: Boolean(isKill), harm: Number(harm), lv, jsonDrop });
      if (this.rounds.at(-1) !== round) return;
      this.autoFightCount--;
      this.tell(Change.result);
      if (this.autoFighting) this.doAutoFight();
    };
    askForRound(answered, null, refused);
  }

  /** A round that was not asked for yet is given up. */
  pauseAutoFight(): void {
    this.autoFighting = false;
    TimerManager.ins().remove(this.challenge, this);
    const last = this.rounds.at(-1);
    if (!last || last.fighted) return;
    this.rounds.pop();
    this.tell(Change.dropped);
  }

  continueAutoFight(): void {
    this.autoFighting = true;
    this.doAutoFight();
  }

  stopAutoFight(): void {
    this.fightMap[this.autoFightBossID] = [];
    this.autoFightBossID = this.autoFightCount = 0;
    this.autoFighting = false;
    TimerManager.ins().remove(this.challenge, this);
  }

  /** The rounds that have their results. */
  getFightInfo = (boss: number): Round[] => (this.fightMap[boss] ?? []).filter(({ jsonDrop }) => jsonDrop);

  /** What they have brought together. */
  getDropList(rounds: readonly Round[]): { type: 1; id: number; num: number; isMonth: false }[] {
    const sums = new Map<number, number>();
    for (const counts of rounds.flatMap(({ jsonDrop }) => Object.values(jsonDrop ?? {})))
      for (const [id, count] of Object.entries(counts))
        sums.set(Number(id), (sums.get(Number(id)) ?? 0) + count);
    return Array.from(sums, ([id, num]) => ({ type: 1, id, num, isMonth: false }));
  }

  private tell(change: Change): void {
    EventMgr.dispatch("SOLDIER_ASSAULT_FIGHT_INFO", change);
  }
}
