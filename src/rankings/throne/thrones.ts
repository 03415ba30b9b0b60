import { ConfigType } from "#declarations/ConfigType.ts";
import { getMonsterGroupMap } from "#battle/fights/enemies.ts";
import type { FacePanel } from "#home/widgets/FacePanel.ts";
import type { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { HPPushSealKingInfo, playerInfo } from "#schema/SealKing_proto.ts";
import {
  getCardStarCfgByStar,
  getConfigByDefId,
  getStarConfigByStarId,
} from "#services/heroes/heroTables.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Data and functions that the windows of the thrones share. */

/** The thrones, as last received. */
export const throneRecord = (): HPPushSealKingInfo | null => MyData.SealkingInfo;

/** The player who holds a throne, or the monster that guards it. */
export interface Holder {
  name: string;
  power: string;
  level?: number;
  head?: number;
  frame?: number;
  /** The skeleton of the holder's hero. */
  figure?: string;
}

export const holderOf = (player: playerInfo): Holder => ({
  name: player.name,
  power: String(player.combat),
  level: player.lv,
  head: player.head,
  frame: player.picframeID,
  figure: getStarConfigByStarId(player.cardStarId)?.dragonBones,
});

export const guardsOf = (group: number) =>
  (JsonTableMgr.getByKey(ConfigType.monsterGroup, group)?.monsterId ?? [])
    .map((id) => (id ? JsonTableMgr.getByKey(ConfigType.monster, id) : undefined))
    .filter((guard) => guard !== undefined);

/** Makes the holder for a group of monsters. The last monster is shown. */
export function guardOf(group: number): Holder {
  const power = String(getMonsterGroupMap(group).enemyPower);
  const guard = guardsOf(group).at(-1);
  if (!guard) return { name: "", power };
  const hero = getConfigByDefId(guard.heroID);
  return {
    name: hero?.name ?? "",
    power,
    head: hero?.head,
    level: JsonTableMgr.getByKey(ConfigType.monsterGroup, group)?.lv,
    figure: getCardStarCfgByStar(guard.heroID, guard.star)?.dragonBones,
  };
}

export function showHolder(
  face: FacePanel,
  model: HeroGraphRender,
  { level, head, frame, figure }: Holder,
): void {
  face.setData({ level, head: head ?? "", picframeID: frame });
  if (!figure) return model.unload();
  model.load(figure);
  model.setScale(0.7);
  model.setAction("wait");
}

// Times

/** The seconds until a time on the server. The server sends it in milliseconds. */
export const secondsUntil = (milliseconds: Uint64): number =>
  Math.floor(Number(milliseconds) / 1000) - MyData.serverTime;

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    SealkingInfo: HPPushSealKingInfo | null;
  }
}
