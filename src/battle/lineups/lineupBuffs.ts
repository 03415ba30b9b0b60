import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { LineupCard } from "./records.ts";

/** Rows of `skillBuff`: bonuses from the super weapon, from the army souls, and from the camps of the chosen soul. */
const [fromWeapon, fromSouls, fromCamp] = [1001, 1002, 1003];

/** The permanent bonuses of one of the player's heroes in a lineup. */
export function buffsOf({ camp }: LineupCard, hasWeapon: boolean): number[] {
  const { souls, soul } = MyData.user.json.armySoul ?? {};
  const camps: readonly number[] = (soul && JsonTableMgr.getByKey(ConfigType.armysoul, soul)?.race) || [];
  const buffs = [];
  if (hasWeapon) buffs.push(fromWeapon);
  if (souls && Object.keys(souls).length) buffs.push(fromSouls);
  if (camp && camps.includes(camp)) buffs.push(fromCamp);
  return buffs;
}
