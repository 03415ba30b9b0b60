/*
 * Shows the sign-in rewards of the current month and lets the player claim today's. `draw` joins
 * the server's answer with the month's rows into `days`, and the list, the button and the red dot
 * follow from the statuses in it. Taps on a cell and on the button meet in `onDay`, which shows
 * the item, asks for a payment or sends the claim. Until `days` is filled, such a tap has no
 * effect.
 */
import type {
  SignInActivityView as layout,
  SignListItem as cellLayout,
} from "#assets/ui/ActivityWonderfulView/signIn.ts";
import { SignInStatus, redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { daysOfMonth, monthOf } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPSigninInfo } from "#schema/Activity_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { NewActivityService } from "../NewActivityService.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { Second, statusOf } from "./signInDays.ts";

/** A day in the calendar. */
interface Day {
  prop: TableRow<"activity202">;
  status: SignInStatus;
}

class SignListItem extends cellOf<typeof cellLayout, Day | null, "frame">() {
  frame = onChild(ShowItemBaseRender);

  protected override dataChanged(): void {
    // A cell without data keeps what it showed before.
    if (!this.data) return;
    const { prop, status } = this.data;
    this.dayTxt.text = `第${prop.day}天`;
    this.frame.data = readEntry(prop.reward);
    // Status 1 selects page 0, so the order of the statuses and the order of the controller's
    // pages must stay the same.
    this.ui.getController("type").selectedIndex = status - 1;
  }
}

/** The days of a month. They are taken in order: one each day, and a second reward after a payment. */
export class SignInActivityView extends activityPageOf<typeof layout, HPSigninInfo, "floor" | "heroModel">(
  "ActivityWonderfulView/SignInActivityView",
) {
  protected override readonly question = net.GetSignInfo;
  floor = onChild(DBGraphRender);
  heroModel = onChild(HeroGraphRender);
  private days: Day[] = [];
  /**
   * The id of the hero on show, or 0 before the first one is drawn.
   */
  private hero = 0;

  protected override createChildren(): void {
    this.itemList.itemRenderer = SignListItem;
    // The day is looked up at the moment of the tap, because `draw` replaces the array each time.
    this.itemList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.onDay(this.days[data.index]), this);
    this.starList.itemRenderer = HeroStarRender;
    this.descBtn.on("touchTap", this.showHero, this);
    this.signBtn.on("touchTap", () => this.onDay(this.today), this);
  }

  override onShow(): void {
    super.onShow();
    // The server reports payments by itself.
    for (const event of [GameEvent.SIGNIN_RECEIVE, GameEvent.REFRESH_SIGN])
      EventMgr.addEventListener(event, this.invalidateProperties, this);
  }

  protected override draw(info: HPSigninInfo): void {
    // One reading of the clock serves the month, the statuses and the number of days, so they
    // agree even around midnight.
    const now = MyData.serverTime;
    const rows = NewActivityService.instance.getMonthAward(monthOf(now));
    // The place in the list decides the status, so the rows must come in the order of the days.
    // With `monthTimes` 1 and no sign-in today, place 0 is received, place 1 can be received and
    // place 2 cannot yet.
    this.days = rows.map((prop, place) => ({ prop, status: statusOf(place, info, now) }));
    this.itemList.data = this.days;
    this.monthTxt.text = `${monthOf(now) + 1}月英雄`;
    this.countTxt.text = `${info.monthTimes}/${daysOfMonth(now)}`;
    this.drawHero(rows[0]?.dragonBones);
    this.drawButton(info);
  }

  private drawHero(id = 0): void {
    const row = getConfigByDefId(id);
    // An unknown id leaves the present hero in place, and an unchanged id does not load the model
    // again at every update.
    if (!row || id === this.hero) return;
    this.hero = id;
    this.floor.load("ui_1_zm_dizuo_001");
    this.heroModel.loadByData3({ heroID: id });
    this.campIcon.url = R.getCardRaceBigIconURL(row.camp);
    this.nameTxt.text = row.name;
    this.starList.data = GameUtils.parseStarList(row.initStar);
  }

  private drawButton({ isRecharge }: HPSigninInfo): void {
    const isNew = this.today?.status === SignInStatus.canReceive;
    // After today's sign-in, `isRecharge` 0 gives false and disables the button, while 1 gives
    // true and offers the second claim. The red dot below uses the same value.
    const isLeft = isRecharge !== Second.taken && (isNew || isRecharge === Second.open);
    this.signBtn.title = isNew ? "签到" : isLeft ? "再领一次" : "今日已签到";
    this.signBtn.enabled = isLeft;
    this.lightDot(redNewType.activity202, isLeft);
  }

  /** The day whose first or second reward comes next. */
  private get today(): Day | undefined {
    const { canReceive, receiveAgain } = SignInStatus;
    // `statusOf` gives these two statuses to one place at most, so the first match is the only
    // one. Nothing matches once both rewards are taken or the month has no further row.
    return this.days.find(({ status }) => status === canReceive || status === receiveAgain);
  }

  private onDay(day: Day | undefined): void {
    if (!day) return;
    const { prop, status } = day;
    // A day that cannot be claimed shows its reward instead.
    if (status === SignInStatus.received || status === SignInStatus.cantReceive) {
      const { itemID, count } = readEntry(prop.reward);
      return void openScreen(WindowType.ItemTipsView, itemID, count);
    }
    // The status says only that the second reward is not taken yet. Whether it was paid for is
    // looked up at the tap.
    if (status === SignInStatus.receiveAgain && MyData.Activity202info?.isRecharge === Second.missing)
      return void TipsViewSystem.show("请先充值达到60金条");
    this.claim(net.GetSignReward);
  }

  private showHero(): void {
    if (this.hero) openScreen(WindowType.NewHeroDetailView, { defId: this.hero, id: null, isBag: false });
  }
}
register("SignInActivityView", SignInActivityView);
