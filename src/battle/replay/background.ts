import { FightTypeEnum } from "#declarations/battle.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";

/** The background of a fight: its own, that of its type, or that of the stage. */
export function backgroundOf(fightType: number, won: boolean): string {
  const own = serviceIfLoaded("FightService")?.fightList?.[fightType]?.sceenConfig;
  if (own) return own.bg;
  // After a win, the player's present stage is already the next one.
  const stage =
    fightType === FightTypeEnum.HOOK_BATTLE ? Number(MyData.user?.barrierID) - Number(won) : undefined;
  return serviceIfLoaded("FightService")?.getBattleSceneConfig(fightType, stage).bg ?? "battle_bg_1_jpg";
}
