import type { PacketsLayout } from "#assets/ui/RedPackage/packets.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { refreshesPerDay } from "#declarations/redPackets.ts";
import { frames } from "#engine/frames.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import type { EventName } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { PageWindow } from "#shell/windows/PageWindow.ts";
import { NoticeLine, type Pace } from "./NoticeLine.ts";
import type { OpenReply, PacketService } from "./PacketService.ts";
import type { PacketSlot, ShownPacket } from "./PacketSlot.ts";
import { type Packet, type PacketStore, Whose } from "./PacketStore.ts";

/** In milliseconds: the shortest time between two taps, and between two requests for other packets. */
const pauses = { tap: 500, refresh: 2000 };
const noticesAsked = 5;

/** The windows that belong to this one. */
interface Screens {
  targets: string;
  own: string;
  money: string;
  records: string;
  opened: string;
  help: number;
}

/** The content of a packet, and its owner. */
export interface OpenedPacket extends Pick<Packet, "serverName" | "head" | "picframeID"> {
  val: number;
  isForce: number;
  isMine: boolean;
  quality: number;
  name: string;
  serverId: number;
}

/** The base class of the windows with red packets. The player can rob those of others and take the own ones. */
export abstract class PacketsView extends fromLayout<PacketsLayout, PageWindow>(PageWindow) {
  protected abstract readonly store: PacketStore;
  protected abstract readonly service: PacketService;
  protected abstract readonly Slot: new () => PacketSlot;
  protected abstract readonly screens: Screens;
  protected abstract readonly pace: Pace;
  /** In milliseconds: how often announcements are requested. */
  protected abstract readonly askEvery: number;
  /** The event after changes of the player's counts. */
  protected abstract readonly news: EventName;
  /** In milliseconds: how long a place stays empty after its packet was opened. */
  protected abstract readonly renewal: number;
  protected abstract readonly dots: readonly [others: string, own: string, money: string];
  protected slots: PacketSlot[] = [];
  /** The packets for which a request is running. */
  private readonly asked = new Set<Packet>();
  private lastTap = -Infinity;
  private lastRefresh = -Infinity;
  private notices!: NoticeLine;

  protected abstract invite(): void;
  /** Called if the player wants to force a robbery but has no item for it. */
  protected abstract tellShortage(): void;

  override onInit(): void {
    super.onInit();
    for (let index = 0; this.ui!.child(`item${index}`); index++) {
      const slot = new this.Slot();
      slot.skinName = this.ui!.child(`item${index}`) as Component;
      slot.ui.setPivot(0.5, 0.5);
      slot.ui.on("touchTap", () => this.tapPacket(index), this);
      this.slots.push(slot);
    }
    this.notices = new NoticeLine(this.tipsTxt, () => this.store.mainMsgList, this.pace);
  }

  override addRed(): void {
    const { dots, frame } = this;
    for (const [tab, redot] of dots.slice(0, 2).entries()) frame.updateTabData(tab, { redot });
    RedMgr.register(dots[2], this.moneyBtn, this);
  }

  override onLoad(): void {
    const { screens } = this;
    const open = (screen: string) => () => openScreen(screen);
    this.addClickListener(this.refurshBtn, this.refresh);
    this.addClickListener(this.getBtn, () => this.dropForce() && this.tellShortage());
    this.addClickListener(this.inventBtn, this.invite);
    this.addClickListener(this.taskBtn, open(screens.targets));
    this.addClickListener(this.emptyPage.btnGoto, open(screens.targets));
    this.addClickListener(this.detailBtn, open(screens.own));
    this.addClickListener(this.recordBtn, open(screens.records));
    this.addClickListener(this.moneyBtn, open(screens.money));
    this.addClickListener(this.btnHelp, () => openScreen("HelpTipsView", screens.help));
    this.on(this.news, this.follow);
    this.on(GameEvent.RED_PACKAGE_MONEY_GO, () => this.selectTab(0));
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask);
    this.selectTab(0);
    this.onPageSelected();
    this.store.checkMoneyGet();
    const timers = TimerManager.ins();
    timers.doTimer(this.askEvery, 0, this.askNotices, this);
    this.whenOver(() => {
      timers.remove(this.askNotices, this);
      this.notices.stop();
      for (const { ui } of this.slots) stopTweens(ui);
    });
    this.askNotices();
  }

  // The packets

  protected get whose(): Whose {
    return this.pageIndex === 0 ? Whose.others : Whose.own;
  }

  private get shown(): readonly Packet[] {
    return this.whose === Whose.others ? this.store.robList : this.store.getMyRedList(1);
  }

  override onPageSelected(): void {
    if (this.whose === Whose.others) this.notices.start();
    else this.notices.stop();
    this.fill();
    this.ask();
  }

  private ask(): void {
    const { whose } = this;
    this.service.getRedBag(whose, () => {
      if (this.stage && whose === this.whose) this.fill();
    });
  }

  private fill(): void {
    for (const [index, slot] of this.slots.entries()) {
      stopTweens(slot.ui);
      slot.ui.scaleX = slot.ui.scaleY = 1;
      this.showPacket(index);
      this.settle(slot, index);
    }
    this.dropForce();
    this.drawDetails();
  }

  private showPacket(index: number, packet = this.shown[index]): void {
    const isMine = this.whose === Whose.own;
    this.slots[index]!.data = packet?.createTime ? { ...packet, isMine } : null;
  }

  /** Can move a packet to a position that is not in the layout. */
  protected settle(_slot: PacketSlot, _index: number): void {}

  protected drawDetails(): void {
    const { store } = this;
    this.moneyBtn.title = store.worth(store.gathered);
    this.getCountTxt.text = lang(2601, Math.max(0, store.getRedCount()));
    this.flushTxt.text = lang(2602, Math.max(0, refreshesPerDay - store.state.flushCount));
    this.robotTxt.text = lang(2603, BagService.instance.getItemCount(MoneyType.forceRobot));
    this.pages.empty = store.getMyRedList(1).length ? "no" : "yes";
  }

  /** The player may get the first packet while the page is open. */
  private follow(): void {
    const isFirst = this.pages.empty === "yes" && this.store.getMyRedList(1).length > 0;
    if (isFirst) this.fill();
    else this.drawDetails();
  }

  private refresh(): void {
    if (frames.now - this.lastRefresh < pauses.refresh) return TipsViewSystem.show(lang(2605));
    this.lastRefresh = frames.now;
    this.service.flushRedPackage(() => this.stage && this.fill());
  }

  /** Forcing a robbery needs a robot. If the player has none, turns the option off and returns true. */
  private dropForce(): boolean {
    if (!this.getBtn.selected || BagService.instance.getItemCount(MoneyType.forceRobot)) return false;
    this.getBtn.selected = false;
    return true;
  }

  // Opening a packet

  /** Says why a packet can't be opened, if that is known without a request. */
  protected refusalOf(_packet: Packet): string | undefined {
    return undefined;
  }

  private tapPacket(index: number): void {
    const packet = this.slots[index]!.data;
    if (!packet) return;
    if (frames.now - this.lastTap < pauses.tap) return TipsViewSystem.show(lang(2605));
    this.lastTap = frames.now;
    const refusal = this.refusalOf(packet);
    if (refusal) return TipsViewSystem.show(refusal);
    if (this.asked.has(packet)) return;
    this.asked.add(packet);
    const { whose } = this;
    const isForced = this.getBtn.selected && whose === Whose.others;
    const onOpened = (reply: OpenReply) => {
      this.asked.delete(packet);
      this.celebrate(packet, reply);
      if (!this.stage) return;
      this.dropForce();
      this.drawDetails();
      if (whose === this.whose) this.renew(index, reply.m_structNewRedBag);
    };
    const onRefused = () => {
      this.asked.delete(packet);
      // Another player may have been faster.
      this.ask();
    };
    const { service } = this;
    service.getRedPackage(packet.id, isForced, service.kindOf(whose), onOpened, onRefused, this);
  }

  private celebrate(packet: ShownPacket, { m_nCount, m_nIsForce: isForce }: OpenReply): void {
    const { createPlayerName: name, serverID: serverId, serverName, head, picframeID } = packet;
    const quality = this.store.taskOf(packet)?.quality ?? 2;
    const opened: OpenedPacket = {
      val: m_nCount / this.store.unit,
      isForce,
      isMine: packet.isMine,
      quality,
      name,
      serverId,
      serverName,
      head,
      picframeID,
    };
    openScreen(this.screens.opened, opened);
  }

  /** Shows an empty place for a moment, then the new packet. */
  private renew(index: number, next: Packet): void {
    const slot = this.slots[index]!;
    stopTweens(slot.ui);
    slot.data = null;
    if (!next.createTime) return;
    tween(slot.ui)
      .wait(this.renewal)
      .call(() => this.showPacket(index, next))
      .set({ scaleX: 0.2, scaleY: 0.2 })
      .to({ scaleX: 1, scaleY: 1 }, 800, ease.quartInOut)
      .call(() => this.settle(slot, index));
  }

  // Announcements

  private askNotices(): void {
    if (this.whose !== Whose.others) return;
    this.service.systemNoticeRedBag(noticesAsked, () => this.stage && this.notices.start());
  }
}
