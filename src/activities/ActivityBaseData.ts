import { OpenService } from "#services/opening/OpenService.ts";

interface ActivityRow {
  id: number;
  startTime: number;
  endTime: number;
  /** The module that it belongs to. */
  openid: number;
}

/** An activity as its row tells it, and whether the player has come far enough for it. */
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

  /** For activities that have more to bring up to date. */
  update(): void {}
}
