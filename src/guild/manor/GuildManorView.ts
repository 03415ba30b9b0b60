/*
 * Draws the manor window from what SkyWarService holds and sends the player's taps back to it.
 * Setup builds the map and wires the buttons once; loading then subscribes to the service's two
 * update events, draws what is already known and asks for fresh data, whose arrival triggers the
 * same drawing methods again. The chosen territory lives in the service, not here, so a redraw can
 * restore it. Troops and morale also change between messages, so a timer redraws them each second.
 */
import type {
  GuildManorView as layout,
  ManorReserve as reserveLayout,
} from "#assets/ui/Guild/GuildManorView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { prefix0 } from "#shell/util/dates.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { buyMorale, buyTroops } from "./buying.ts";
import { GuildManorMap } from "./GuildManorMap.ts";
import { arrangeLineup, hasLineup } from "./lineup.ts";
import { type ReserveKind, reserveOf } from "./reserves.ts";
import { SkyWarService } from "./SkyWarService.ts";

const helpRow = 61;

/** Converts a time to "minutes:seconds", or minutes to "hours:minutes". */
const clock = (units: number) => `${prefix0(Math.floor(units / 60), 2)}:${prefix0(units % 60, 2)}`;

class ManorReserve extends renderOf<typeof reserveLayout>() {
  /**
   * Reading through reserveOf also applies any recovery that is due, so calling this repeatedly is
   * enough to make the numbers grow. Before the player's record arrives, the count and the waiting
   * time are both 0.
   */
  show(kind: ReserveKind): void {
    const { name, count, most, secondsToNext } = reserveOf(kind);
    this.countTxt.text = `${name}：${count}/${most}`;
    this.timeTxt.visible = secondsToNext > 0;
    this.fullTxt.visible = count === most;
    // With 250 seconds to go, clock splits the time into 4 minutes and 10 seconds.
    this.timeTxt.text = `将在${clock(secondsToNext)}后恢复1${name}`;
  }
}

/** The guild's manor: a map of territories, and the player's troops, morale and earnings. */
export class GuildManorView extends windowOf<typeof layout, "troops" | "energy">(
  "Guild/GuildManorView",
  "FULL",
  { packages: ["GuildManor"], screen: true, frameRate: 60 },
) {
  troops = onChild(ManorReserve);
  energy = onChild(ManorReserve);
  /**
   * Assigned in onInit. The optional call in onResize covers a resize that happens before that.
   */
  private land!: GuildManorMap;

  override onInit(): void {
    super.onInit();
    this.land = new GuildManorMap();
    this.land.skinName = this.map.land;
    // The map only reports the tap. The choice takes effect in select, which then marks the
    // territory on the map.
    this.land.onChoose = (territory) => this.select(territory);
    // The new map has no size yet, so it is given the stage's size here without waiting for a
    // resize.
    this.onResize();
    this.awardBar.titleOf = () => "";
    const { instance } = SkyWarService;
    // "as const" keeps each row a pair, so the loop below gets a button and a function rather than
    // a mix of both.
    const taps = [
      [this.btnView, () => this.viewChosen()],
      [this.btnGetAward, () => this.hasEarned(instance.userData?.awardNum) && instance.net_getAward()],
      [this.btnAward, () => this.showYield()],
      [this.btnAddTroops, buyTroops],
      [this.btnAddEnergy, buyMorale],
      [this.btnRecord, () => openScreen(WindowType.GuildManorRecordView)],
      [this.btnLineUp, arrangeLineup],
      [this.btnHelp, () => openScreen(WindowType.HelpTipsView, helpRow)],
      [this.btnClose, () => openScreen(WindowType.ArenaMainView)],
    ] as const;
    // The wrapper calls each function without the touch event and ignores what it returns.
    for (const [button, deed] of taps) button.on("touchTap", () => void deed(), this);
  }

  /**
   * The listeners are added before net_getData is called, so its answer cannot be missed. Until
   * then the window shows what the service kept from earlier.
   */
  override onLoad(): void {
    const { instance } = SkyWarService;
    this.on("SkyWarUserUpdate", this.drawPlayer);
    this.on("SkyWarCitysUpdate", this.drawMap);
    this.drawMap();
    this.drawPlayer();
    instance.net_getData();
    if (!instance.userData?.ingMineId) TipsViewSystem.show("您当前还没有入驻领地，赶快入驻获取奖励吧！");
    const timers = TimerManager.ins();
    timers.doTimer(1000, 0, this.drawReserves, this);
    // The timer belongs to a shared manager, so it must be removed with the same method and owner,
    // or it would go on drawing a window that is over.
    this.whenOver(() => timers.remove(this.drawReserves, this));
  }

  override onShow(): void {
    // A choice of 0 means none, hence "||" and not "??": the map then scrolls to the territory
    // where the player has settled.
    this.land.scrollTo(
      SkyWarService.instance.selectedCity || SkyWarService.instance.userData?.ingMineId || 0,
    );
  }

  override addRed(): void {
    // The key is the one that checkSkyWarRed updates when the store is full.
    RedMgr.register("V_SKY_REWARD", this.btnGetAward, this);
  }

  override onResize(): void {
    super.onResize();
    this.land?.setSize(MyGame.inst.stageWidth, MyGame.inst.stageHeight);
  }

  // The map

  private drawMap(): void {
    this.land.draw();
    // Selecting again brings back the mark and the details after the map has been redrawn.
    this.select(SkyWarService.instance.selectedCity);
  }

  /**
   * Stores the choice before anything else, because viewChosen, onShow and drawMap read it from
   * the service. An id without a table row, such as 0 for no choice, switches to the "no" page and
   * leaves the old texts untouched.
   */
  private select(territory: number): void {
    const { instance } = SkyWarService;
    instance.selectedCity = territory;
    this.land.select(territory);
    const row = instance.getConfig(territory);
    this.pages.selected = row ? "yes" : "no";
    if (!row) return;
    this.choiceIcon.url = `${row.icon}_png`;
    this.choiceTxt.text = row.name;
    this.yieldTxt.text = row.desc;
  }

  private viewChosen(): void {
    // Reads the choice when it runs, which may be after the question below has been answered.
    const look = () =>
      openScreen(WindowType.GuildManorInfoView, { mineId: SkyWarService.instance.selectedCity });
    if (hasLineup()) return look();
    const content = "您还没有设置天启之战的阵容，是否去设置阵容？";
    // Declining to set a lineup still opens the territory.
    openScreen(WindowType.ConfirmView, { content, onConfirm: arrangeLineup, onCancel: look });
  }

  // The player's troops, morale and earnings

  private drawPlayer(): void {
    const { awardNum = 0 } = SkyWarService.instance.userData ?? {};
    const { fullStore, CD_AWARD } = SkyWarService.instance;
    this.drawReserves();
    this.land.draw();
    this.awardBar.max = fullStore;
    this.awardBar.value = awardNum;
    // Payments times seconds per payment, divided by 60, gives minutes, which clock turns into
    // hours and minutes. With 60 seconds per payment, 90 payments are 90 minutes, shown as 1 hour
    // and 30 minutes.
    this.timeTxt.text = awardNum ? clock(Math.floor((awardNum * CD_AWARD) / 60)) : "";
  }

  private drawReserves(): void {
    this.troops.show("troops");
    this.energy.show("energy");
  }

  /**
   * Both the test and the message: a missing count is treated like 0, and the caller only has to
   * stop on false.
   */
  private hasEarned(count: number | undefined): boolean {
    if (!count) TipsViewSystem.show("没有可领取的奖励");
    return Boolean(count);
  }

  private showYield(): void {
    const earned = SkyWarService.instance.userData?.awardInfo ?? [];
    if (!this.hasEarned(earned.length)) return;
    const items = earned.map(({ itemType, itemId, itemCount }) => ({
      type: itemType,
      itemID: itemId,
      count: itemCount,
    }));
    openScreen(WindowType.BoxTipView, items);
  }
}
register("GuildManorView", GuildManorView);
