import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { Const_proto } from "#schema/schema.ts";
import { sideOfPlayer } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { tell } from "#server/services/money.ts";

const { HOOK_BATTLE, JINGJI, JINGJI_DEFENSE } = FightTypeEnum;

const keyOf = (type: FightTypeEnum) => `${ClientSettingType.FIGHT_LINEUP}_${type}`;

/** Whoever comes to the arena has those stand there who fight the stages, until he arranges them anew. */
export function arrangeFirstLineups(player: Player): void {
  const { json } = player;
  const settings: Record<string, string> = json.clientSetting ?? {};
  const missing = [JINGJI, JINGJI_DEFENSE].map(keyOf).filter((key) => settings[key] === undefined);
  const usual = settings[keyOf(HOOK_BATTLE)];
  if (!missing.length || !usual) return;
  json.clientSetting = { ...settings, ...Object.fromEntries(missing.map((key) => [key, usual])) };
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SETTING_VALUE, JSON.stringify(json.clientSetting));
}

/** The kind of fight whose lineup a player has here. Nobody stands without heroes. */
export const lineupFor = (player: Player, type: FightTypeEnum): FightTypeEnum =>
  sideOfPlayer(player, type).combatants.length ? type : HOOK_BATTLE;
