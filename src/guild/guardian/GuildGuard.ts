/*
 * Shows what the guild's guardians give together. When the window loads, guardianSums folds the
 * guardians in MyData into one bonus for each attribute and kind, and each sum becomes a line of
 * the list. The sums are taken at loading, so a guardian raised later does not change a window
 * that is already open.
 */
import type {
  GuildGuardAttrItemRenderer as itemLayout,
  GuildGuard as layout,
} from "#assets/ui/Guild/GuildGuardView.ts";
import { register } from "#declarations/classes.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { attributeName, bonusValue } from "../bonusTexts.ts";
import { type Guardian, rowOf } from "./guardians.ts";

/** Adds up the bonuses of all guardians by attribute and kind. */
export function guardianSums(guardians: readonly Guardian[]): Bonus[] {
  const sums = new Map<string, Bonus>();
  for (const guardian of guardians) {
    const [bonus] = bonusesIn(rowOf(guardian).attr);
    // The kind is part of the key because fixed values and percentages can't be added. Attribute
    // 202 can so have two sums, 202_1 and 202_2.
    const key = `${bonus!.attrType}_${bonus!.attrAbs}`;
    const before = sums.get(key)?.attrValue ?? 0;
    // The copy leaves the bonus that was read unchanged. The map keeps the order in which the keys
    // first came up, and the list shows the sums in that order.
    sums.set(key, { ...bonus!, attrValue: before + bonus!.attrValue });
  }
  return [...sums.values()];
}

const GuildGuardAttrItemRenderer = plainCell<typeof itemLayout>()((bonus: Bonus) => ({
  attrName: attributeName(bonus.attrType),
  attrNum: `+${bonusValue(bonus)}`,
}));

/** Lists the bonuses of all guardians together. */
export class GuildGuard extends windowOf<typeof layout>("Guild/GuildGuard", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.listAttr.itemRenderer = GuildGuardAttrItemRenderer;
  }

  override onLoad(): void {
    this.listAttr.data = guardianSums(MyData.myUnionInfo?.guildAttrUpInfo ?? []);
  }
}
register("GuildGuard", GuildGuard);
