/*
 * Shows the player's progress in the tower, the next floor reward and the player's rank, and
 * offers the button that starts a run. Everything is drawn by refresh, once on loading and again
 * on each INITENDLESSTOWER; the rank follows later with its own reply. One tap area serves two
 * deeds, claiming a reward or listing the rewards, depending on `claimable` as of the last
 * refresh. The checkbox for automatic buffs is a view of MyData.endLessBuffSelected, which the
 * buff dialog changes too.
 */
import type { VacantView as layout } from "#assets/ui/Vacant/VacantView.ts";
import { driver } from "#battle/fights/challenge.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { net } from "#net/net.ts";
import type { HPProfRankingListRet } from "#schema/ProfRank_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { VacantService } from "./VacantService.ts";

const help = 30;

/** The screen from which the player starts a run through the endless tower. */
export class VacantView extends windowOf<typeof layout>("Vacant/VacantView", "FULL") {
  /** The floor whose reward is claimed by a tap. */
  private claimable?: number;

  override onInit(): void {
    super.onInit();
    this.backLoader.url = "xukongBack_jpg";
    this.rewardList.itemRenderer = ShowItemRender;
  }

  override onLoad(): void {
    this.addClickListener(this.clickLoader, this.onReward);
    this.addClickListener(this.btnFight, () => driver().vacant());
    this.addClickListener(this.btnSelect, () => (MyData.endLessBuffSelected = this.btnSelect.selected));
    this.addClickListener(this.btnRank, () => FairyGUI.open(WindowType.VacantRankView));
    this.addClickListener(this.btnHelp, () => FairyGUI.open([WindowType.HelpTipsView, help]));
    this.addClickListener(this.btnClose, () => this.close());
    this.on(GameEvent.INITENDLESSTOWER, this.refresh);
    // Keeps the checkbox in step when the player changes it in the buff dialog.
    this.on(GameEvent.ENDLESSBUFFAUTO, this.showChoice);
    this.showChoice();
    this.refresh();
  }

  private showChoice(): void {
    this.btnSelect.selected = MyData.endLessBuffSelected;
  }

  private refresh(): void {
    const { endLessTowerInfo: info } = MyData;
    // Nothing can be drawn before the tower data is there. INITENDLESSTOWER calls this again.
    if (!info) return;
    const unit = JsonTableMgr.getByKey(ConfigType.endlessTower, info.ingTowerId)?.unit;
    this.curFloorTxt.setVar("v", info.ingTowerId);
    // A floor without a row or unit shows a power of 0.
    this.fightTxt.setVar("v", unit ? driver().getMonsterGroupMap(unit).enemyPower : 0);
    this.myRecordTxt.text = info.highTowerId
      ? `第[color=#00ff00]${info.highTowerId}[/color]关`
      : "当前没有通关记录";
    this.showReward();
    // The value 0 means that a run is still going on, and then no rank is requested.
    if (MyData.Endless_isOver !== 0) net.getRank(RankType.RANK_TYPE_VACANT_1, this.showRank, this);
  }

  private showRank({ params }: { params: HPProfRankingListRet }): void {
    // The window may be closed by the time the reply comes. A rank of 0 or less means not ranked.
    if (this.stage) this.myRankTxt.text = params.SelfRank > 0 ? `第${params.SelfRank}名` : "未上榜";
  }

  // The next reward

  private showReward(): void {
    const service = VacantService.ins;
    // The next reward is shown even if its floor has not been reached. With floor 10 claimed, 12
    // as the highest floor and the next reward at 20, that reward is drawn, but a tap opens the
    // list.
    const next = service.getNextReachReward(MyData.endLessTowerInfo.ingAwardId);
    this.claimable = service.claimable;
    this.n34.visible = Boolean(next);
    this.imgRed.visible = this.claimable !== undefined;
    this.moreTxt.text = this.imgRed.visible ? "点击领取" : "全部奖励";
    // It always looks the same. With a group for each deed, a late second tap on the last reward opens no list.
    this.clickLoader.tapGroup = this.imgRed.visible ? "claim" : "list";
    // Must come before the return below, so that the red dot also goes out when no reward is left.
    service.checkVacaRed();
    if (!next) return;
    this.rewardTxt.text = `${next.floor}关达成奖励`;
    this.rewardList.data = readDropText(next.items);
  }

  private onReward(): void {
    // Compared with undefined, as in showReward, so that the tap does what the text promised.
    if (this.claimable === undefined) FairyGUI.open(WindowType.VacantRewardView);
    else VacantService.ins.requestGetReward(this.claimable);
  }
}
register("VacantView", VacantView);
