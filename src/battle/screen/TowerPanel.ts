import type { FightView as layout, TowerState } from "#assets/ui/FightView/FightView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import type { BattleInfoNew } from "#schema/Battle_proto.ts";
import type { EndlessTowerInfo } from "#schema/EndlessTower_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { Common } from "#shell/util/Common.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

type Parts = Pick<Children<typeof layout>, "frameItem" | "descTxt" | "imgRed" | "clickLoader" | "descCom">;

/** Shows the player's progress in the endless tower, and the reward of the next floor that has one. */
export class TowerPanel {
  private readonly reward = new ShowItemRender();
  private readonly tower = serviceNamed("VacantService");

  constructor(private readonly parts: Parts) {
    this.reward.enableTips = false;
    this.reward.skinName = parts.frameItem;
  }

  private get info(): Partial<EndlessTowerInfo> {
    return MyData.endLessTowerInfo ?? {};
  }

  private get next() {
    return this.tower.getNextReachReward(this.info.ingAwardId ?? 0);
  }

  /** Called when the fight begins. Only the floor of this very fight can be a new record. */
  show(): void {
    const battle: Partial<BattleInfoNew> = MyData.Endless_BattleData ?? {};
    const floor = battle.fbId ?? 0;
    this.showReward((reward) => this.isReached(reward) && floor > reward);
    this.showState(this.parts.descCom, battle, floor);
  }

  /** Called when the server has reported a new floor or a claimed reward. */
  update(): void {
    this.showReward((reward) => this.isReached(reward));
  }

  private isReached(floor: number): boolean {
    return floor <= (this.info.highTowerId ?? 0);
  }

  private showReward(isWaiting: (floor: number) => boolean): void {
    const { next } = this;
    const { frameItem, descTxt, imgRed, clickLoader } = this.parts;
    frameItem.visible = descTxt.visible = clickLoader.visible = Boolean(next);
    imgRed.visible = next ? isWaiting(next.floor) : false;
    // It always looks the same. With a group for each deed, a late second tap on the last reward opens no list.
    clickLoader.tapGroup = imgRed.visible ? "claim" : "list";
    if (!next) return;
    this.reward.data = readDropText(next.items)[0];
    descTxt.text = `${next.floor}关达成奖励`;
  }

  private showState(state: View<typeof TowerState>, battle: Partial<BattleInfoNew>, floor: number): void {
    const skill = JsonTableMgr.getByKey(ConfigType.endlessTowerBuff, battle.skillIds?.[0] ?? 0);
    const items = battle.RewardInfo?.ShowItems ?? [];
    state.descTxt1.text = `第${floor}关`;
    state.descTxt2.text = skill ? skill.desc : "通过几关后可以选择增益";
    state.getController("c1").page = items.length ? "earns" : "waits";
    for (const [index, cost] of [state.costM1, state.costM2].entries()) {
      const item = items[index];
      cost.icon = item ? (R.getMoneyIcon(item.ItemId) ?? "") : "";
      cost.title = item ? Common.overLength(item.ItemCount) : "";
    }
    const highest = this.info.highTowerId ?? 0;
    const left = highest ? highest - floor + 1 : 1;
    state.descTxt3.text = `再过${left}关开始计算(今日至第${highest || 1}关)`;
  }

  /** Claims a waiting reward, or shows all rewards. */
  onTap(): void {
    const { next } = this;
    if (next && this.parts.imgRed.visible) this.tower.requestGetReward(next.floor);
    else FairyGUI.open(WindowType.VacantRewardView);
  }
}
