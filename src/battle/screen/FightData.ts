import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Whether a running fight can be skipped. */
export class FightData {
  private static instance?: FightData;

  static inst(): FightData {
    return (this.instance ??= new FightData());
  }

  /** 0 if the fight has no button for skipping. */
  getJumpType(fightType: number): number {
    return JsonTableMgr.getByKey(ConfigType.fightInfo, fightType)?.jumpType ?? 0;
  }

  /** If the fight cannot be skipped, `str` says what is missing. */
  jumpBattleData(fightType: number, vip = 0, level = 0): { canJumpBattle: boolean; str: string } {
    const needed = JsonTableMgr.getByKey(ConfigType.fightInfo, fightType);
    if (!needed) return { canJumpBattle: false, str: "" };
    if (needed.level > level) return { canJumpBattle: false, str: lang(625, needed.level) };
    if (needed.vip > vip) return { canJumpBattle: false, str: lang(624, needed.vip) };
    return { canJumpBattle: true, str: "" };
  }
}

/** Some stages of the chapters can never be skipped. */
export function hasSkipButton(fightType: number): boolean {
  if (!FightData.inst().getJumpType(fightType)) return false;
  const stage = JsonTableMgr.getByKey(ConfigType.mainFb, MyData.user.barrierID);
  return fightType !== FightTypeEnum.HOOK_BATTLE || Boolean(Number(stage?.rapid ?? 1));
}

register("FightData", FightData);
