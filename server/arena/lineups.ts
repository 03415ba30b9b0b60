import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { HPGetArenaCardDataRet_ArenaCardInfo as ArenaCardInfo } from "#schema/Arena_proto.ts";
import type { Values } from "#schema/message.ts";
import { Const_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { hasLineup, storedLineup } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { tell } from "#server/services/money.ts";
import { powerOf } from "#server/services/power.ts";

const { HOOK_BATTLE } = FightTypeEnum;

const keyOf = (type: FightTypeEnum) => `${ClientSettingType.FIGHT_LINEUP}_${type}`;

/** The first lineup is that of the main stages, until the player changes it. */
export function arrangeFirstLineups(player: Player, ...types: FightTypeEnum[]): void {
  const { json } = player;
  const settings: Record<string, string> = json.clientSetting ?? {};
  const missing = types.map(keyOf).filter((key) => settings[key] === undefined);
  const usual = settings[keyOf(HOOK_BATTLE)];
  if (!missing.length || !usual) return;
  json.clientSetting = { ...settings, ...Object.fromEntries(missing.map((key) => [key, usual])) };
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SETTING_VALUE, JSON.stringify(json.clientSetting));
}

/** The kind of fight whose lineup is used here for a player. It is never one without heroes. */
export const lineupFor = (player: Player, type: FightTypeEnum): FightTypeEnum =>
  hasLineup(player, type) ? type : HOOK_BATTLE;

/** The heroes on the six places of a lineup, as other players see them. */
export function defendersOf(player: Player, type: FightTypeEnum): Values<ArenaCardInfo>[] {
  const heroes = storedLineup(player, lineupFor(player, type)).slice(0, 6);
  return heroes.map((id) => {
    const hero = heroesOf(player).byId.get(id);
    if (!hero) return { cardId: 0 };
    return {
      cardId: hero.DefId,
      cardLv: hero.LvDefId,
      cardCamp: getConfigByDefId(hero.DefId)!.camp,
      cardStar: getStarConfigByStarId(hero.StarDefId)!.star,
      combat: Uint64.Create(powerOf(player, hero)),
    };
  });
}
