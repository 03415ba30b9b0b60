/** One daily task or achievement as its list shows it. */
export class DailyTaskData {
  id!: number;
  title!: string;
  type!: number;
  needCount!: number;
  finishCount!: number;
  /** The drop that it rewards. */
  rewardId!: number;
  /** The module that must be open; daily tasks only. */
  open?: number;
  /** 1 when the reward has been claimed. */
  reciveStatus!: () => number;

  /** 1 when enough has been done. */
  get finishStatus(): number {
    return this.finishCount >= this.needCount ? 1 : 0;
  }
}
