import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { findService } from "#shell/start/services.ts";

interface Levels {
  getUserLevelByExp(exp: number): void;
}

/** Counts the experience in some income before the server tells of it. */
export function gainExperience(drop: Drop): void {
  const gained = drop[ShowItemType.ItemType_1]?.[MoneyType.EXP] ?? 0;
  findService<Levels>("UserInfoService")?.getUserLevelByExp(gained);
}
