import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** One continuous movement of the experience bar. */
export type Segment = [from: number, to: number, max: number];

/** The player's data before he takes an idle income, so that the window can show how he has grown. */
export class GainitemData {
  static readonly instance = new GainitemData();

  oldLv = 0;
  oldExp = 0;
  /** The duration of the idle income in seconds. */
  hookTime = 0;
  expArr: Segment[] = [];

  /** Must be called right before the request. A quick exploration gives the income of a fixed time. */
  setOldData(level: number, exp: number, quick = false): void {
    Object.assign(this, { oldLv: level, oldExp: exp });
    const exploration = classIfLoaded("ExplorationData")?.inst;
    this.hookTime = quick
      ? Number(JsonTableMgr.getByKey(ConfigType.barrierConfig, 1)?.fastTime ?? 0)
      : Math.min(exploration?.GetTime() ?? 0, exploration?.GetMaxTime() ?? 0);
  }

  /** The movements of the bar for a gain of experience: one for each level. */
  getExpArr(gain: number): Segment[] {
    const { oldLv, oldExp } = this;
    const { level, exp } = MyData.user;
    const neededAt = (at: number) => JsonTableMgr.getByKey(ConfigType.playerLv, at)?.exp ?? 0;
    if (level <= oldLv) {
      // The server may not have sent the new amount yet.
      const to = exp === oldExp ? oldExp + gain : exp;
      return (this.expArr = [[oldExp, to, neededAt(oldLv)]]);
    }
    this.expArr = [];
    let rest = gain;
    for (let at = oldLv; at <= level; at++) {
      const from = at === oldLv ? oldExp : 0;
      const needed = neededAt(at);
      this.expArr.push([from, at === level ? rest : needed, needed]);
      rest -= needed - from;
    }
    return this.expArr;
  }
}

register("GainitemData", GainitemData);
declare module "#declarations/classes.ts" {
  interface Classes {
    GainitemData: typeof GainitemData;
  }
}
