import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** A stretch of the experience bar that fills up in one go. */
export type Segment = [from: number, to: number, max: number];

/** The player as he was before an idle income, so that the window of it can show how he has grown. */
export class GainitemData {
  static readonly instance = new GainitemData();

  oldLv = 0;
  oldExp = 0;
  /** The seconds that the income is for. */
  hookTime = 0;
  expArr: Segment[] = [];

  /** To be called right before the request. A quick exploration brings the income of a fixed time. */
  setOldData(level: number, exp: number, quick = false): void {
    Object.assign(this, { oldLv: level, oldExp: exp });
    const exploration = classIfLoaded("ExplorationData")?.inst;
    this.hookTime = quick
      ? Number(JsonTableMgr.getByKey(ConfigType.barrierConfig, 1)?.fastTime ?? 0)
      : Math.min(exploration?.GetTime() ?? 0, exploration?.GetMaxTime() ?? 0);
  }

  /** How the bar moves for so much experience: once through each level that was gained. */
  getExpArr(gain: number): Segment[] {
    const { oldLv, oldExp } = this;
    const { level, exp } = MyData.user;
    const neededAt = (at: number) => JsonTableMgr.getByKey(ConfigType.playerLv, at)?.exp ?? 0;
    if (level <= oldLv) {
      // The new amount may not have come yet.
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
