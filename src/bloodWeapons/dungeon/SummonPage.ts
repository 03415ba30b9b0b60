import type { ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { View } from "#kit/layout/layout.ts";
import type { SummonOne } from "#assets/ui/HeavenZone/cells.ts";
import { MyClient } from "#net/MyClient.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { BloodWeaponService } from "../weapons/BloodWeaponService.ts";
import { HeavenService } from "./HeavenService.ts";
import type { Heavenstage } from "./Heavenstage.ts";

const [white, red] = [0xffffff, 0xff5a4e];

/** The data about a wish in the description of a weapon. */
export interface WishChange {
  /** The id of the weapon. */
  id: number;
  type: WishStep;
}

export enum WishStep {
  choose = 1,
  remove,
}

type DrawButton = View<typeof SummonOne>;

/**
 * Whether a summon is waiting for its answer. A second tap would pay again. Wishes use the same message but cost
 * nothing.
 */
const isDrawing = () =>
  MyClient.inst.underWay(code.DRAW_C).some(({ drawType }) => drawType === DrawType.GOD_EQUIP);

/** The second page of the dungeon's window. It summons blood weapons and has four places for wishes. */
export class SummonPage {
  /** The currencies for the summon. */
  static readonly resources = [20_045, MoneyType.DIADOM];
  /** The place that the player has tapped last. Places start at 1. */
  private selectAddRateIndex = 1;

  constructor(private readonly view: Heavenstage) {}

  private get slots() {
    const { equipCom1, equipCom2, equipCom3, equipCom4 } = this.view;
    return [equipCom1, equipCom2, equipCom3, equipCom4];
  }

  /** Stores the present wishes. Chances for a new wish are compared with them. */
  private keepWishes(): void {
    const wished = this.slots.flatMap(({ data }, index) => (data ? [[index + 1, data.equipmentId]] : []));
    HeavenService.ins.bloodAddRate = Object.fromEntries(wished);
  }

  updateQIYuanData(): void {
    const { view } = this;
    this.keepWishes();
    const ways = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, DrawType.GOD_EQUIP)?.costOrder);
    this.getQYCost(view.qyBtn1, ways, 1);
    this.getQYCost(view.qyBtn2, ways, 10);
    const boxes = HeavenService.ins.getDrawBloodWeaponBoxData();
    view.bxList2.data = boxes;
    view.bxProgress2.max = boxes.at(-1)?.max ?? 1;
    view.bxProgress2.value = boxes[0]?.cur ?? 0;
    for (const [index, drawId] of (MyData.DrawInfo?.godEquipIds ?? []).entries()) {
      const service = BloodWeaponService.instance;
      const row = service.getBloodSummonCfgByDrawId(drawId);
      const slot = this.slots[index];
      if (slot) slot.data = row && service.getBloodDataToView(row.id, WishStep.remove);
    }
  }

  /** A summon costs tickets if the player has enough for all draws, otherwise money. */
  private getQYCost(button: DrawButton, [ticket, money]: readonly ShowItem[], draws: number): void {
    if (!ticket || !money) return;
    const has = ({ itemID, count }: ShowItem) => BagService.instance.checkEnough(itemID, count * draws);
    const cost = has(ticket) ? ticket : money;
    button.data = cost;
    button.icon = R.getMoneyIcon(cost.itemID) ?? "";
    button.cost.text = String(cost.count * draws);
    button.cost.color = has(cost) ? white : red;
  }

  onDrawBloodEquip(button: DrawButton): void {
    const cost: ShowItem | undefined = button.data;
    if (!cost) return;
    const draws = button === this.view.qyBtn1 ? 1 : 10;
    if (isDrawing()) return;
    if (!BagService.instance.checkEnough(cost.itemID, cost.count * draws, true, Shortage.tell)) return;
    BloodWeaponService.instance.onBloodWeaponDraw(DrawType.GOD_EQUIP, draws);
  }

  /** Shows the summoned items. Returns false if there are none, because wishes are sent as draws too. */
  onGetDrawReward({ RewardInfo }: HPDrawRet): boolean {
    const items = RewardInfo?.ShowItems ?? [];
    if (items.length) FairyGUI.open([WindowType.GainitemView, dropOf(items)]);
    return items.length > 0;
  }

  // Wishes

  onClickQYAddRate(index: number): void {
    this.selectAddRateIndex = index + 1;
    const wished: ShownBloodEquip | null | undefined = this.slots[index]!.data;
    const ids = this.slots.flatMap(({ data }) => (data ? Number(data.equipmentId) : []));
    if (!wished) return FairyGUI.open([WindowType.SelectAddRateEquipView, ids]);
    const record = BloodWeaponService.instance.getBloodDataToView(wished.equipmentId, WishStep.remove);
    FairyGUI.open([WindowType.BloodEquipTipsView, record]);
  }

  onSelectAddRateBloodEquip(change: WishChange): void {
    this.keepWishes();
    this.updateQYAddRateEquip(change);
    const wishes = this.slots.map(({ data }) => {
      const row = data && JsonTableMgr.getByKey(ConfigType.bloodSummon, data.equipmentId);
      return row?.drawId ?? 0;
    });
    BloodWeaponService.instance.onBloodWeaponDraw(DrawType.GOD_EQUIP_CHOOSE, 0, wishes.join());
  }

  private updateQYAddRateEquip({ id, type }: WishChange): void {
    const isChosen = type === WishStep.choose;
    this.slots[this.selectAddRateIndex - 1]!.data = isChosen
      ? BloodWeaponService.instance.getBloodDataToView(id, WishStep.remove)
      : undefined;
  }
}
