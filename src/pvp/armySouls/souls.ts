import type { ArmySoulRow } from "#assets/tables/armysoul.ts";
import type { ArmySoulUpgradeRow } from "#assets/tables/armysoulupgrade.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { BagService } from "#services/items/BagService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The army souls of the player: their levels, and what the next one takes. */

interface ArmySoulBlock {
  /** Levels by the souls' codes. */
  souls: Record<number, number>;
  /** The seat that the player holds, 0 for none, and since when. */
  soul: number;
  dtLastPk: number;
  /** 1 for a reward that waits, another number for one that was taken. */
  soulsReward: Record<number, number>;
  /** Supplies of the day by their `SupplyItemStatus`. */
  dailyAwardMap: Record<number, number>;
}

/** Without a soul the server may send a list in place of a map. */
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

/** Nothing for level 0, and after the last one. */
export const rowAt = (soul: ArmySoulRow, level: number): ArmySoulUpgradeRow | undefined =>
  JsonTableMgr.getByKey(ConfigType.armysoulupgrade, `${soul.quality}_${level}`);

export type Cost = [kind: number, item: number, count: number];

/** What a level takes. A fragment stands in for the soul's own card when the player has none. */
export function costOf(
  soul: ArmySoulRow,
  { broke, cost_money, cost, cost_debris }: ArmySoulUpgradeRow,
): Cost[] {
  if (broke) return [...cost_money];
  const has = (item: number) => BagService.instance.getItemCount(item) > 0;
  const card = !has(soul.up_cost) && cost_debris && has(cost_debris) ? cost_debris : soul.up_cost;
  return [...cost_money, [1, card, cost]];
}

/** Whether the player can raise a soul, or wake it. */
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
