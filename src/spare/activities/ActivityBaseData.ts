import { OpenService } from "#services/opening/OpenService.ts";

interface ActivityRow {
  id: number;
  startTime: number;
  endTime: number;
  /** The module to which it belongs. */
  openid: number;
}

/** The data of an activity's row, and whether the player's level is high enough for it. */
export class ActivityBaseData {
  id!: number;
  startTime!: number;
  endTime!: number;
  isOpen!: boolean;
  config!: ActivityRow;

  updateBaseInfo(row: ActivityRow): void {
    const { id, startTime, endTime, openid } = row;
    Object.assign(this, { id, startTime, endTime, config: row });
    this.isOpen = OpenService.instance.checkOpen(openid);
  }

  /** For activities that need further updates. */
  update(): void {}
}
