/*
 * Draws a dialog from two sources, the server's answer about the player's payments and the
 * activity314 table, and sends claims for the rewards. The chosen "type" page selects the tier,
 * and the rows of days are worked out again whenever they are needed instead of being stored. New
 * data and a change of tier both invalidate the properties, so commitProperties is the one place
 * that redraws. A claim's reply replaces the stored answer and so takes the same path.
 */
import type {
  FirstRechargeItem as itemLayout,
  FirstRechargeView as layout,
} from "#assets/ui/FirstRecharge/FirstRechargeView.ts";
import { ActivityService } from "#activities/ActivityService.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { OfferStage } from "#home/widgets/OfferStage.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPGetFirstRechargeInfoRet } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const rechargePage = 2;
/** The icon of the offer on the home screen, and the number of its list there. */
const icon = { id: 26, position: 0 };

interface Day {
  row: TableRow<"activity314">;
  state: TaskState;
}

/**
 * Names of the cell's pages, looked up by the numeric TaskState, so their order must follow the
 * values of that enum.
 */
const states = ["ahead", "ready", "taken"] as const;
const isReady = ({ state }: Day) => state === TaskState.finished;

class FirstRechargeItemItemRender extends cellOf<typeof itemLayout, Day | null>() {
  protected override createChildren(): void {
    this.awardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    // A cell without data keeps what it showed before.
    if (!this.data) return;
    const { row, state } = this.data;
    this.title.text = `第${row.day}天`;
    this.awardList.data = readDropText(row.award);
    this.pages.state = states[state]!;
  }
}

/** For the first payments, the player gets a hero and rewards on some days. There are two tiers. */
export class FirstRechargeView extends windowOf<typeof layout, "best">(
  "FirstRecharge/FirstRechargeView",
  "DIALOG",
) {
  best = onChild(OfferStage);
  private info?: HPGetFirstRechargeInfoRet;

  override onInit(): void {
    super.onInit();
    this.dayList.itemRenderer = FirstRechargeItemItemRender;
    // The tier decides the days, the progress and the hero, so a change of page has to redraw them
    // all.
    this.ui!.getController("type").on("changed", () => this.invalidateProperties(), this);
  }

  override onLoad(): void {
    // The page name doubles as a number: hero uses it as an index, and days adds 1 to get the
    // tier.
    this.pages.type = "0";
    // Claims the first ready day. With none ready, find gives undefined, which claim ignores.
    this.addClickListener(this.getBtn, () => this.claim(this.days().find(isReady)));
    this.onDisplayEvent(this.dayList, "itemTap", ({ data }) => this.claim(data.data));
    this.addClickListener(this.rechargeBtn, () => {
      openScreen(WindowType.RechargeView, rechargePage);
      this.close();
    });
    this.addClickListener(this.heroBtn, () =>
      openScreen(WindowType.NewHeroDetailView, { defId: this.hero, id: null, isBag: false }),
    );
    // The server pushes this data after a payment.
    this.on(code.ACTIVITY_314_INFO_C, ({ params }: ServerMessageEvent) => this.take(params));
    // No callback is passed here. The stored answer changes only through take, which the listener
    // above and a claim's reply both call.
    net.GetFirstRechargeInfo();
    this.whenOver(() => this.best.unload());
  }

  override addRed(): void {
    RedMgr.register("V_ACTIVE_314_1", this.tab1, this);
    RedMgr.register("V_ACTIVE_314_2", this.tab2, this);
  }

  override onHide(): void {
    // Runs on hiding, so the icon stays while the dialog is open even if the last reward has just
    // been taken.
    if (!ActivityService.instance.getFirstRechargeStatus()) EventMgr.dispatch(GameEvent.ACTIVITY_END, icon);
  }

  /** Shows the hero of the chosen tier. */
  private get hero(): number {
    return CommonConfig.getData(Enumcommon.ID_3001)[Number(this.pages.type)];
  }

  private take(info: HPGetFirstRechargeInfoRet): void {
    this.info = info;
    this.invalidateProperties();
  }

  /**
   * Joins the table rows of the chosen tier with the player's progress. Before the first answer
   * arrives, no award counts as taken and the day count is 0, so the dialog can already be drawn.
   */
  private days(): Day[] {
    // Page "0" is tier 1 and page "1" is tier 2, as the table and the server count from 1.
    const tier = Number(this.pages.type) + 1;
    const { awardIds = [], fristRechargeData = [] } = this.info ?? {};
    const since = fristRechargeData.find(({ type }) => type === tier)?.day ?? 0;
    const rows = JsonTableMgr.getTypeList(ConfigType.activity314, "type", tier) ?? [];
    return rows.map((row) => ({ row, state: stateOf(awardIds.includes(row.id), since, row.day) }));
  }

  protected override commitProperties(): void {
    const days = this.days();
    const paid = this.info?.rechargeNum ?? 0;
    const max = days[0]?.row.minRmb ?? 0;
    // The bar stops at its maximum while the label shows the full sum: with 30 paid and 6 needed,
    // the bar is at 6 and the text reads 30元/6元.
    Object.assign(this.progress, { max, value: Math.min(paid, max), titleOf: () => `${paid}元/${max}元` });
    // The order of the tests matters: too small a payment wins over any day's state. "taken" is
    // also the result when the remaining days are not ready yet.
    this.pages.recive = paid < max ? "running" : days.some(isReady) ? "ready" : "taken";
    this.dayList.data = days;
    // Scrolls to the first day not yet claimed. When all are claimed, findIndex gives -1, which
    // becomes the first row.
    const next = days.findIndex(({ state }) => state !== TaskState.claimed);
    this.dayList.scrollToItem(Math.max(0, next));
    this.best.showHero(this.hero);
  }

  private claim(day: Day | undefined): void {
    // Both the button and a tap on any row end up here, so days that are not ready are dropped
    // before a request is sent.
    if (!day || !isReady(day)) return;
    net.GetFirstRechargeAward(day.row.id, (info) => {
      this.take(info);
      ActivityService.instance.checkFirstRechargeRed();
    });
  }
}
register("FirstRechargeView", FirstRechargeView);
