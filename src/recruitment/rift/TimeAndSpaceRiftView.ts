/*
 * Runs the page of the rift: it lists the offered heroes and the boxes, and sends draws and
 * refreshes to the server. Points and offers live in MyData and are read anew when an event asks
 * for an update; the page itself remembers the selected place. A tap on a hero comes back as the
 * event TIME_SPACE_SELECT and changes the price in gold. Both draw buttons lead to one method, and
 * the server's answer goes to showDrawn while the page is listening.
 */
import type { TimeAndSpaceRiftView as layout } from "#assets/ui/RecruitmentView/rift.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Button } from "#kit/Button.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { amountOf } from "#services/money/accounts.ts";
import { riftPrice } from "#services/money/drawCosts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Common } from "#shell/util/Common.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { isDrawing, RecruitmentService } from "../RecruitmentService.ts";
import { showDrawn } from "../result/showDrawn.ts";
import { pointsOnBar } from "./points.ts";
import { type RiftHeroEntry, TimeAndSpaceRiftListItemRender } from "./TimeAndSpaceRiftListItemRender.ts";
import { TimeAndSpaceRiftRewardItemRender } from "./TimeAndSpaceRiftRewardItemRender.ts";

const rules = 40;
const baseRow = 9;
const boxKind = 29;
const boxWidth = 78;
const rechargePage = 2;
const refreshPrice = 100;

/** The kinds of payment for a draw. The numbers are used in the request. */
enum Payment {
  /**
   * The values also pick the question in `draw`, so a new kind of payment needs a text there too.
   */
  letters,
  gold,
}

/**
 * A function rather than a constant, so that a replaced DrawInfo is seen at the next call. The
 * result is undefined while there is no draw info.
 */
const rift = () => MyData.DrawInfo?.specialDrawInfo;
const neededVip = () => Number(CommonConfig.getData(Enumcommon.ID_7413));

/**
 * The page of the rift, which offers six heroes each week. Each draw gives one of them. It also raises the chance of
 * the selected one.
 */
export class TimeAndSpaceRiftView extends pageOf<typeof layout, "rift">(
  "RecruitmentView/TimeAndSpaceRiftView",
) {
  rift = onChild(DBGraphRender);
  /** The position of the selected hero, or −1. */
  nID = -1;

  protected override createChildren(): void {
    this.heroList.itemRenderer = TimeAndSpaceRiftListItemRender;
    this.rewardlist.itemRenderer = TimeAndSpaceRiftRewardItemRender;
    this.rift.load("ui_shikongliefeng");
    this.rift.setAction("ui_shikongliefeng");
    this.helpBtn.on("touchTap", this.on_Help, this);
    this.btnSure.on("touchTap", this.on_Sure, this);
    this.btnSure2.on("touchTap", this.on_Sure2, this);
    this.btnrefresh.on("touchTap", this.onRefresh, this);
    this.btnismovie.on("touchTap", this.onMovie, this);
  }

  override onShow(): void {
    // Registers each handler with the page as its owner, which lets onHide remove them all in one
    // call.
    const listen = (event: EventName, handler: (event: any) => void) =>
      EventMgr.addEventListener(event, handler, this);
    listen(GameEvent.rechargeDataResult, this.updateSureState);
    listen(GameEvent.TIME_SPACE_SELECT, this.on_List);
    listen(GameEvent.TIME_SPACE_CRACK, this.updateHeroList);
    listen(code.DRAW_C, showDrawn);
    for (const event of [
      GameEvent.REFRESH_DRAWINFO,
      GameEvent.updateItems,
      GameEvent.updateItem,
      code.DATA_NOTIFY_S,
    ])
      listen(event, this.update);
    showResources(WindowType.RecruitmentMainView, [MoneyType.intro, MoneyType.DIADOM]);
    this.update();
  }

  /**
   * The selected place in nID is kept, so the next onShow marks the same hero again through
   * updateHeroList.
   */
  override onHide(): void {
    this.heroList.clearSelection();
    EventMgr.removeEvents(this);
  }

  // What is shown

  update(): void {
    this.showBoxes();
    // The button shows the opposite of the flag: it is selected while the movie is off.
    this.btnismovie.selected = !MyData.isMovie;
    const [letters] = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, baseRow)?.costOrder);
    // Without a price in the base row, the boxes are up to date, but the costs and the heroes stay
    // as they were.
    if (!letters) return;
    this.costIcon.url = R.getMoneyIcon(letters.itemID) ?? "";
    this.costTxt.text = Common.overLength(amountOf(letters.itemID));
    showPrice(this.btnSure, letters);
    this.updateHeroList();
  }

  /** Distributes the boxes evenly above the bar. The first cell is empty. */
  private showBoxes(): void {
    const boxes = (JsonTableMgr.getList(ConfigType.awardBase) ?? []).filter(({ type }) => type === boxKind);
    const { rewardlist, pro } = this;
    // With the empty cell there is one cell more than there are boxes, and as many gaps as boxes.
    // For a width of 600 and 5 boxes, (600 − 78) / 5 − 78 is 26.4, so the gap is 26. Rounding down
    // keeps the row from growing wider than the list.
    rewardlist.gap = [Math.floor((rewardlist.width - boxWidth) / boxes.length - boxWidth), 0];
    rewardlist.data = [{}, ...boxes];
    const needed = boxes.map(({ params }) => Number(params));
    pro.getController("showText").page = "none";
    // The last row sets the end of the bar, so the table has to list the boxes by rising points.
    pro.max = needed.at(-1) ?? 0;
    // The boxes stand at equal distances although their thresholds don't, so the raw points would
    // miss them. With thresholds of 3, 5, 10, 15 and 20, 4 points lie halfway between the first
    // two boxes and give 20 × 1.5 / 5 = 6.
    pro.value = pointsOnBar(rift()?.drawIntegral ?? 0, needed);
  }

  updateHeroList(): void {
    const offered: { drawId: number; drawPro: number }[] = rift()?.drawPro ?? [];
    if (!offered.length) return;
    // The first hero is selected by default. A later update keeps the player's choice, because nID
    // is then no longer negative.
    if (this.nID < 0) this.nID = 0;
    this.heroList.data = offered.map(({ drawId, drawPro }, place): RiftHeroEntry => ({
      heroID: drawId,
      posID: place,
      num: 0,
      per: drawPro,
      nID: this.nID,
    }));
    // Runs after the new data is set, so that the index refers to the new cells. It also brings
    // the price in gold up to date.
    this.choose(this.nID);
  }

  /**
   * Keeps nID, the marked cell and the price together, so a change of the selection should go
   * through here. If there is no price for the place, the button keeps its former one.
   */
  private choose(place: number): void {
    this.nID = place;
    this.heroList.selectedIndex = place;
    const price = this.getgoldcost();
    if (price) showPrice(this.btnSure2, price);
  }

  /** The price of a draw for the selected hero in gold bars. It rises with each draw. */
  getgoldcost(): ShowItem | undefined {
    return riftPrice(this.nID);
  }

  updateSureState(): void {
    const isOpen = MyData.user.vip >= neededVip();
    this.btnSure.confirm.text = isOpen ? lang(175) : lang(624, neededVip());
    this.btnSure.enabled = isOpen;
  }

  // Taps

  on_List({ params }: EngineEvent & { params: number }): void {
    // The event carries the `posID` of the tapped cell, which is the index in `drawPro` and not
    // the id of a row.
    this.choose(params);
  }

  on_Help(): void {
    openScreen(WindowType.HelpTipsView, rules);
  }

  on_Sure(): void {
    this.draw(Payment.letters);
  }

  on_Sure2(): void {
    this.draw(Payment.gold);
  }

  /**
   * Each check that fails ends the draw with its own notice or question, and nothing is sent. The
   * request goes out only after the check of the cost.
   */
  private draw(payment: Payment): void {
    if (isDrawing()) return TipsViewSystem.show(lang(3003));
    if (!hasHeroRoom(1)) return;
    // Undefined if no draw info is there or if nID is still −1, so both cases end in the notice
    // below.
    const chosen = rift()?.drawPro[this.nID];
    if (!chosen) return TipsViewSystem.show("请选择要提升获取机率的英雄");
    const closed = ["名人堂需荣耀3级开启，是否前往充值", "荣耀等级不足，是否前往充值"][payment]!;
    if (!hasVip(closed)) return;
    if (!MoneyService.instance.CanDrawTimeAndSpaceRift(payment, this.nID))
      return TipsViewSystem.show("道具不足");
    // Set before the request, because showDrawn reads the career type from the service when the
    // answer arrives.
    RecruitmentService.instance.careerType = SUMMON_TYPE.INTRO;
    // The server gets the id of the row, while the check of the cost above works with the place in
    // the list.
    net.GetSpecialCard(SUMMON_TYPE.INTRO, 0, chosen.drawId, payment);
  }

  /** Replaces the offered heroes for gold bars. */
  private onRefresh(): void {
    if (!hasVip("名人堂需荣耀3级开启，是否前往充值")) return;
    openScreen(WindowType.ConfirmView, {
      title: "提示",
      content: "刷新会重置英雄和抽取概率，是否确定要刷新？",
      // The balance is checked when the player confirms, so anything spent while the question was
      // open is taken into account.
      onConfirm: () => {
        if (BagService.instance.checkEnough(MoneyType.DIADOM, refreshPrice, true, 3))
          net.RefreshSpecialDraw();
      },
    });
  }

  private onMovie(): void {
    // The flag lives in MyData, so the choice outlasts this page.
    MyData.isMovie = !MyData.isMovie;
    this.btnismovie.selected = !MyData.isMovie;
  }
}
register("TimeAndSpaceRiftView", TimeAndSpaceRiftView);

/** Whether the player's VIP level is high enough for the rift. If not, the recharge screen is offered. */
function hasVip(question: string): boolean {
  if (MyData.user.vip >= neededVip()) return true;
  openScreen(WindowType.ConfirmView, {
    title: "提示",
    content: question,
    onConfirm: () => openScreen(WindowType.RechargeView, rechargePage),
  });
  // The caller stops here even if the player goes on to recharge; the action has to be started
  // again afterwards.
  return false;
}

function showPrice(button: Button, { itemID, count }: ShowItem): void {
  button.icon = R.getMoneyIcon(itemID) ?? "";
  button.title = String(count);
  // White if the player can pay, red if not. Having exactly the price is enough.
  button.titleColor = Number(amountOf(itemID)) >= count ? 0xffffff : 0xff5a4e;
}
