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

/** One challenge of an automatic run. */
export interface Round {
  info: BossRecord | undefined;
  /** Undefined until the result has arrived. */
  jsonDrop?: Drop;
  harm: number;
  /** Whether it was requested. */
  fighted: boolean;
  /** 0 until the result has arrived. */
  status: number;
  isKill: boolean;
  lv: number;
  /** The time at which it is requested, in milliseconds. */
  time: number;
  /** How many rounds of the run came before it. */
  count: number;
}

/** The kinds of changes that the event reports. */
export enum Change {
  dropped = -1,
  result = 0,
  planned = 1,
}

type Result = Pick<Round, "jsonDrop" | "status" | "lv"> & { isKill: number; harm: Uint64 };
/** If the server refuses a round, the player sees the reason. */
const askForRound = record(NetConst.GW_CLIENT_SOLDIER_CHALLENGE, [], { isContinue: 1 });

/** In milliseconds: the time between two challenges. */
export const pause = 1800;

/** Challenges the world boss again and again. */
export abstract class AutomaticFights extends BaseService {
  autoFighting = false;
  /** How many rounds are left, and how many were requested at the start. */
  autoFightCount = 0;
  autoFightMaxCount = 0;
  autoFightBossID = 0;
  /** The rounds, by the index of the boss. */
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
    // Deleted, so that kills during the run are requested again.
    delete this.historyMap[boss];
    this.autoFighting = true;
    this.doAutoFight();
  }

  /** Plans the next round. Returns false if none is left. */
  doAutoFight(): boolean {
    this.autoFighting = this.autoFightCount > 0;
    if (!this.autoFighting) return false;
    // If a result is still missing, the next round is planned when it arrives.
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
    // Without tickets or with a dead boss, further rounds are not possible.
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

  /** Stops the run. A round that was not requested yet is dropped. */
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

  /** The rounds with results. */
  getFightInfo = (boss: number): Round[] => (this.fightMap[boss] ?? []).filter(({ jsonDrop }) => jsonDrop);

  /** The total rewards of some rounds. */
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
