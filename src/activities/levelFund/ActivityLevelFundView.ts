/*
 * Sells the level fund and lists its rewards by level. The server's answer reaches `draw`, which
 * turns each row of the table into a goal. Whether the fund is bought decides what `claim` of a
 * goal does: it takes the reward or starts the purchase. `FundRow` relies on this, so its purchase
 * button needs no access to the page.
 */
import type { ActivityLevelFundView as layout } from "#assets/ui/ActivityWonderfulView/ActivityLevelFundView.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import type { HPFund } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { type Goal, GoalRow } from "../pages/GoalRow.ts";

interface FundGoal extends Goal {
  isBought: boolean;
}

/**
 * As long as the fund is not bought, the row of a reached level leads to the purchase. Only the button above the list
 * is golden.
 */
class FundRow extends GoalRow<FundGoal> {
  protected override createChildren(): void {
    super.createChildren();
    this.guideBtn.title = "购买";
  }

  /**
   * The base class chooses the state of the row first, and only then can a reached but unpaid row
   * be turned from "finished" to "running". Rows that are taken or not yet reached keep their
   * state.
   */
  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data || this.data.isBought || this.pages.type !== "finished") return;
    this.pages.type = "running";
    this.guideBtn.visible = true;
  }

  /**
   * Goals of an unbought fund carry the purchase in `claim`, so this opens the payment and takes
   * no reward.
   */
  protected override onGo(): void {
    this.data.claim();
  }
}

/** The level fund: the player buys it once and gets something at many levels. */
export class ActivityLevelFundView extends activityPageOf<typeof layout, HPFund>(
  "ActivityWonderfulView/ActivityLevelFundView",
) {
  protected override readonly question = net.GetFundLevelInfo;
  protected override readonly news = [code.DATA_NOTIFY_S, GameEvent.playerLevelDataResult];
  private readonly rows = JsonTableMgr.getList(ConfigType.activity302) ?? [];
  /**
   * True from the start of a purchase until an answer says that the fund is bought.
   */
  private isBuying = false;

  protected override createChildren(): void {
    this.itemList.itemRenderer = FundRow;
    this.buyBtn.title = `￥${this.rows[0].price} 购买`;
    this.buyBtn.on("touchTap", this.buy, this);
  }

  override onShow(): void {
    super.onShow();
    UIUtils.addListArrow(this.itemList);
  }

  private buy(): void {
    // The first row holds the price and the goods id for the whole fund.
    const { goodsId, price } = this.rows[0];
    this.isBuying = true;
    net.genPayOrder(goodsId, price, "基金");
  }

  protected override draw({ isBuyId: isBought, isGotRewardId: taken }: HPFund): void {
    // The notice appears once, and only after a purchase started on this page. Opening the page
    // with a fund bought earlier stays silent. The flag must be read here before the next line
    // clears it.
    if (isBought && this.isBuying) TipsViewSystem.show(lang(1172));
    if (isBought) this.isBuying = false;
    const reached = this.rows.filter(({ level }) => level <= MyData.user.level);
    // Comparing the counts is enough because a reward is taken only at a reached level. With goals
    // at 10, 20 and 30, level 30 and two rewards taken, 3 > 2 lights the dot.
    this.lightDot(redNewType.activity302, isBought && reached.length > taken.length);
    this.buyBtn.visible = !isBought;
    this.titleTxt.text = isBought ? "基金已生效" : "一次购买，升级领取";
    this.hintTxt.text = `已领取 ${taken.length}/${this.rows.length}`;
    this.itemList.data = this.rows.map((row) => this.goalOf(row, taken.includes(row.id), isBought));
  }

  private goalOf(
    { id, level, reward }: TableRow<"activity302">,
    isTaken: boolean,
    isBought: boolean,
  ): FundGoal {
    return {
      title: `指挥官达到${level}级`,
      award: reward,
      reached: MyData.user.level,
      max: level,
      isTaken,
      isBought,
      claim: () => (isBought ? this.claim(net.GetFundLevelReward, id) : this.buy()),
    };
  }
}
register("ActivityLevelFundView", ActivityLevelFundView);
