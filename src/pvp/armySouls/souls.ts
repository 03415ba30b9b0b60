import type { ArmySoulRow } from "#assets/tables/armysoul.ts";
import type { ArmySoulUpgradeRow } from "#assets/tables/armysoulupgrade.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { BagService } from "#services/items/BagService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The player's army souls, with their levels and the prices of the next ones. */

interface ArmySoulBlock {
  /** The levels by the souls' codes. */
  souls: Record<number, number>;
  /** The code of the seat that the player holds (or 0), and the time of the last change. */
  soul: number;
  dtLastPk: number;
  /** 1 for a reward that can be taken, any other number for one that was taken. */
  soulsReward: Record<number, number>;
  /** The states of the daily supplies, as `SupplyItemStatus`. */
  dailyAwardMap: Record<number, number>;
}

/** If the player has no souls, the server may send a list instead of an object. */
const mapOf = (value: unknown): Record<number, number> =>
  Array.isArray(value) || !value ? {} : (value as Record<number, number>);

export function ownSouls(): ArmySoulBlock {
  const { souls, soul = 0, dtLastPk = 0, soulsReward, dailyAwardMap } = MyData.user.json.armySoul ?? {};
  return {
    soul,
    dtLastPk,
    souls: mapOf(souls),
    soulsReward: mapOf(soulsReward),
    dailyAwardMap: mapOf(dailyAwardMap),
  };
}

export const allSouls = (): readonly ArmySoulRow[] => JsonTableMgr.getList(ConfigType.armysoul) ?? [];
export const soulNumbered = (code: number): ArmySoulRow | undefined =>
  JsonTableMgr.getByKey(ConfigType.armysoul, code);
export const levelOf = (code: number): number => ownSouls().souls[code] ?? 0;

/** Undefined for level 0 and above the last level. */
export const rowAt = (soul: ArmySoulRow, level: number): ArmySoulUpgradeRow | undefined =>
  JsonTableMgr.getByKey(ConfigType.armysoulupgrade, `${soul.quality}_${level}`);

export type Cost = [kind: number, item: number, count: number];

/** The price of a level. If the player has no card of the soul, fragments can replace it. */
export function costOf(
  soul: ArmySoulRow,
  { broke, cost_money, cost, cost_debris }: ArmySoulUpgradeRow,
): Cost[] {
  if (broke) return [...cost_money];
  const has = (item: number) => BagService.instance.getItemCount(item) > 0;
  const card = !has(soul.up_cost) && cost_debris && has(cost_debris) ? cost_debris : soul.up_cost;
  return [...cost_money, [1, card, cost]];
}

/** Whether the player can raise the soul or activate it. */
export function canRaise(soul: ArmySoulRow): boolean {
  const next = rowAt(soul, levelOf(soul.code) + 1);
  return (
    next !== undefined &&
    costOf(soul, next).every(([, item, count]) => BagService.instance.getItemCount(item) >= count)
  );
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    armySoul?: Partial<ArmySoulBlock>;
  }
}
