import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";

export class SetUpData {
  static readonly inst = new SetUpData();

  /** How many changes of the name are free, and the price of each further one in gold bars. */
  getChangeNameInfo(): { num: number; zs: number } {
    return CommonConfig.getData(Enumcommon.ID_20501);
  }

  /** The price of the next change. */
  get nameCost(): number {
    const { num, zs } = this.getChangeNameInfo();
    return (MyData.user.json.modifNicknameCount ?? 0) < num ? 0 : zs;
  }
}

register("SetUpData", SetUpData);
