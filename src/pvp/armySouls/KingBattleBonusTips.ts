import type { KingBattleBonusTips as layout, KingBonusRow } from "#assets/ui/FightView/details.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArmyData } from "./ArmyData.ts";

const colors = { own: 0x00ff01, other: 0xd9e6f6 };

const BonusRow = plainCell<typeof KingBonusRow>()(({ score: [from, to], hurt }: TableRow<"skyWarAdd">) => {
  const power = ArmyData.getSoulPower();
  const color = from <= power && power < to ? colors.own : colors.other;
  return {
    title: `${from}-${to}`,
    "title.color": color,
    "value.color": color,
    value: JsonTableMgr.getByKey(ConfigType.skillPassive, hurt)?.desc ?? "",
  };
});

/** Lists the bonuses in a fight for the power of the player's army souls. */
export class KingBattleBonusTips extends windowOf<typeof layout>("FightView/KingBattleBonusTips", "DIALOG") {
  override onLoad(): void {
    this.bonusList.itemRenderer = BonusRow;
    this.bonusList.data = JsonTableMgr.getList(ConfigType.skyWarAdd);
  }
}
register("KingBattleBonusTips", KingBattleBonusTips);
