import type { BattleReport } from "#declarations/BattleReport.ts";
import type { BattleInfoNew } from "#schema/Battle_proto.ts";
import type { RewardInfo, RewardItem } from "#schema/Reward_proto.ts";

/** Gained items: their counts by kind and id. */
export type Drop = Record<number, Record<number, number>>;

/** Equal items are added up. */
export function dropOf(items: readonly Omit<RewardItem, "ItemStatus">[]): Drop {
  const drop: Drop = {};
  for (const { ItemType, ItemId, ItemCount } of items) {
    const counts = (drop[ItemType] ??= {});
    counts[ItemId] = (counts[ItemId] ?? 0) + ItemCount;
  }
  return drop;
}

/** The report of a fight and what the player has won. Nothing if there was no fight. */
export function outcomeOf(
  battle: BattleInfoNew | null,
): [report: BattleReport, drop: Drop | null] | undefined {
  const report: BattleReport | null = JSON.parse(battle?.infos || "null");
  return report ? [report, earned(report, battle!.RewardInfo)] : undefined;
}

function earned({ winTeamID }: BattleReport, reward: RewardInfo | null): Drop | null {
  return winTeamID === 1 && reward?.ShowItems.length ? dropOf(reward.ShowItems) : null;
}
