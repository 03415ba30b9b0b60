import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";

export class SetUpData {
  static readonly inst = new SetUpData();

  /** How many changes of name are free, and how many gold bars each further one costs. */
  getChangeNameInfo(): { num: number; zs: number } {
    return CommonConfig.getData(Enumcommon.ID_20501);
  }

  /** What the next change costs the player. */
  get nameCost(): number {
    const { num, zs } = this.getChangeNameInfo();
    return (MyData.user.json.modifNicknameCount ?? 0) < num ? 0 : zs;
  }
}

register("SetUpData", SetUpData);
