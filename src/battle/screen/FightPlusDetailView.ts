/*
 * Fills a dialog with two lists of bonuses, one from the god weapon in the fight report and one
 * from the rank of the player in MyData. Both sources are turned into the same pairs of title and
 * value, so one cell draws both lists. When the dialog loads, the throne bonuses are computed
 * first, because they also decide whether the note for an empty list appears.
 */
import type { BonusRow, FightPlusDetailView as layout } from "#assets/ui/FightView/details.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightReadyPosType } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const firstWeapon = 1_000_000;
const lastThrone = 10;

interface Bonus {
  title: string;
  value: string;
}

const BonusItem = plainCell<typeof BonusRow>()(({ title, value }: Bonus) => ({ title, value }));

/** The bonuses that the god weapon of side 1 gives to all heroes. */
function weaponBonuses({ roleArr1 }: BattleReport): Bonus[] {
  const weapon = roleArr1.find(({ pos }) => pos === FightReadyPosType.POS6);
  // Weapon hero IDs count from 1,000,000, while the service counts weapons from 1, so 1,000,002
  // asks for weapon 3.
  const bonus =
    weapon &&
    serviceNamed("NewGodWeaponService").getGodWeaponAttrByLevel(
      weapon.heroID - firstWeapon + 1,
      weapon.level,
    );
  // Without a weapon both bonuses are 0, and the list still has its two rows.
  const { atk = 0, hp = 0 } = bonus ?? {};
  return [Attribute.create(AttributeIdType.TEAM_ATK, atk), Attribute.create(AttributeIdType.TEAM_HP, hp)].map(
    (attribute) => ({ title: attribute.toNameString(), value: attribute.toValueString() }),
  );
}

/** A rate of 150 is written as 15 %, and 125 as 12.5 %. */
const shareText = (kind: number, value: number) => (kind === 1 ? String(value) : `${value / 10}%`);

/** The bonuses of the player's place on the throne. */
export function throneBonuses(rank: number): Bonus[] {
  // Ranks outside 1 to 10, such as the 0 of a player without a place, find no row and give an
  // empty list.
  const row =
    rank >= 1 && rank <= lastThrone ? JsonTableMgr.getByKey(ConfigType.ThroneRank, rank) : undefined;
  // A later attribute of the same type replaces an earlier one; their values are not added.
  const byType = new Map(
    MyData.getAttrArr2(row?.SkillId).map((attribute) => [attribute.attrType, attribute] as const),
  );
  return [...byType.values()]
    .sort((a, b) => a.attrType - b.attrType)
    .map(({ attrType, attrAbs, attrValue }) => ({
      title: JsonTableMgr.getByKey(ConfigType.attrType, attrType)?.name ?? "",
      value: shareText(attrAbs, attrValue),
    }));
}

/** Lists the bonuses of a whole side: from its god weapon, and from its player's place on the throne. */
export class FightPlusDetailView extends windowOf<typeof layout>("FightView/FightPlusDetailView", "DIALOG") {
  override onLoad(): void {
    const throne = throneBonuses(Number(MyData.PlayerInfo?.sealkingId ?? 0));
    this.list1.itemRenderer = this.list3.itemRenderer = BonusItem;
    this.list1.data = weaponBonuses(this.data.report);
    this.list3.data = throne;
    this.none.visible = !throne.length;
  }
}

register("FightPlusDetailView", FightPlusDetailView);
