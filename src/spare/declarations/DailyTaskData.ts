/** A daily task or achievement in the form that its list shows. */
export class DailyTaskData {
  id!: number;
  title!: string;
  type!: number;
  needCount!: number;
  finishCount!: number;
  /** The id of the drop that is its reward. */
  rewardId!: number;
  /** The module that has to be open. Only set for daily tasks. */
  open?: number;
  /** 1 when the reward has been claimed. */
  reciveStatus!: () => number;

  /** 1 when enough has been done. */
  get finishStatus(): number {
    return this.finishCount >= this.needCount ? 1 : 0;
  }
}
