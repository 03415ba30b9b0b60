/*
 * Runs the scrolling battle map: one `WarHold` for each row of the stronghold table, and around
 * them the timers, the list of holds, the news and the player's own hold. `GuildWarData` supplies
 * the state, and war events trigger the redraws. `createChildren` builds the fixed parts, `onShow`
 * attaches events and timers, and `onUIRemoved` takes them away again. Choosing a hold opens its
 * window, or starts an attack if it is free.
 */
import type { GuildWarCityPage as layout } from "#assets/ui/GuildWar/map.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { ChatChannelType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { HomeChatView } from "#home/city/HomeChatView.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { attack, coolDownLeft, isCoolingDown, protectionLeft } from "./attacks.ts";
import { Guards } from "./Guards.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";
import { GuildWarMsgItem } from "./GuildWarMsgItem.ts";
import { GuildWarTargetItem } from "./GuildWarTargetItem.ts";
import { WarHold } from "./WarHold.ts";
import { WarNews } from "./WarNews.ts";

const tiles = 8;
/** The position on the screen to which a hold is scrolled, and how many milliseconds that takes. */
const sight = { x: 200, y: 350 };
const travel = 500;
/** The largest size of a hold with its name, and how far its roof reaches above it. */
const holdSize = 260;
/**
 * Also widens the visible range at the right and lower edges in `hideFarHolds`.
 */
const roof = 40;

/** The map of the battle with all holds. */
export class GuildWarCityPage extends renderOf<typeof layout, "chat" | "msg1" | "msg2">() {
  chat = onChild(HomeChatView);
  msg1 = onChild(GuildWarMsgItem);
  msg2 = onChild(GuildWarMsgItem);
  /** The holds in the order of the table. */
  private holds: WarHold[] = [];
  /**
   * At most one hold is selected, and `choose` keeps this in step with the selection.
   */
  private chosen: WarHold | undefined;
  private news: WarNews | undefined;
  private guards: Guards | undefined;

  private get rows(): readonly TableRow<"legionWarStronghold">[] {
    return JsonTableMgr.getList(ConfigType.legionWarStronghold) ?? [];
  }

  protected override createChildren(): void {
    const { map } = this.map;
    // Eight tiles share four pictures: tile 5 shows number 2, the same as tile 1.
    for (let tile = 0; tile < tiles; tile++)
      (map.child(`bg${tile}`) as Loader).url = `ui_1_di_jtz_ditu_00${(tile % 4) + 1}_jpg`;
    // The row index names the child of the map and becomes the index in `holds`. `goTo` finds a
    // hold at its id minus 1, so the table must list the ids in order from 1.
    this.holds = this.rows.map((row, index) => {
      const hold = new WarHold();
      hold.skinName = map.child(`item${index}`) as Component;
      hold.data = row;
      hold.ui.on("touchTap", () => this.open(hold), this);
      return hold;
    });
    this.map.on("scroll", this.hideFarHolds, this);
    this.holdList.targetList.itemRenderer = GuildWarTargetItem;
    this.btnTeam.on("touchTap", () => openScreen(WindowType.GuildWarTeamView), this);
    this.btnReward.on("touchTap", () => openScreen(WindowType.GuildWarRewardView), this);
    // The page state tells whether the list is open, so a tap on the button reverses it.
    this.btnList.on("touchTap", () => this.showList(this.pages.list === "folded"), this);
    this.mine.btnGo.on("touchTap", this.goToOwn, this);
  }

  override onShow(): void {
    EventMgr.addEventListener(GameEvent.GUILD_WAR_TARGET_UPDATE, this.drawHolds, this);
    EventMgr.addEventListener(GameEvent.GUILD_WAR_UPDATE, this.refresh, this);
    EventMgr.addEventListener(GameEvent.GUILD_WAR_GO_TARGET, this.onGo, this);
    // Built once for each stay on the page: `onUIRemoved` clears both fields, and a repeated
    // `onShow` keeps what exists.
    this.news ??= new WarNews(this.msg1, this.msg2);
    this.guards ??= new Guards(this.map.map);
    RedMgr.register("V_GUILD_WAR_REWARD", this.btnReward, this, ModuleId.GUILD_COMMAND);
    // Once a second, for the holds that are on the screen.
    TimerManager.ins().doTimer(1000, 0, this.count, this);
    this.refresh();
    this.chat.setChatChannel(ChatChannelType.union);
    this.lookAround();
    // Run once by hand, because otherwise no hold would be hidden until the first scroll event.
    this.hideFarHolds();
  }

  /** The page is over. */
  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // Events, timers and red dots are registered with this page as their owner, so each is removed
    // by owner.
    EventMgr.removeEvents(this);
    TimerManager.ins().removeAll(this);
    RedMgr.removeAll(this);
    this.news?.end();
    this.guards?.end();
    // Cleared, so that the next `onShow` builds new ones.
    this.news = this.guards = undefined;
  }

  /** Scrolls to the hold to which the player was called, to the player's own one, or to the middle. */
  private lookAround(): void {
    const { openTargetId, myTarget } = GuildWarData;
    // Used up at once, or the next visit would jump to the same hold again.
    GuildWarData.openTargetId = 0;
    if (openTargetId > 0) {
      this.goTo(openTargetId);
      openScreen(WindowType.GuildWarCityView, openTargetId);
    } else {
      // Ids start at 1 and the array at 0, so an own hold 7 is `holds[6]`. Without an own hold
      // this takes the first one, and the page itself stands in if the index finds nothing.
      const { x, y } = (this.holds[(myTarget?.id ?? 1) - 1] ?? this).ui;
      this.map.scrollPane!.scrollTo(x - sight.x, y - sight.y);
    }
  }

  // What is shown

  refresh(): void {
    // Draws everything that depends on the state of the war, ending with the holds, so
    // `GUILD_WAR_UPDATE` covers what `GUILD_WAR_TARGET_UPDATE` does.
    const { endTxt, buffTxt } = this.state;
    const { timeLeft, debuffsLeft } = GuildWarData;
    showTimeLeft(endTxt, timeLeft, lang(4140), { none: "00:00:00", over: lang(20205) });
    buffTxt.text = lang(4141, debuffsLeft);
    this.drawHolds();
  }

  private drawHolds(): void {
    for (const hold of this.holds) hold.draw();
    // A folded list isn't filled, as `showList` fills it on opening.
    if (this.pages.list === "open") this.holdList.targetList.data = this.rows;
    this.showCoolDown();
    this.showOwn();
    this.guards?.update();
  }

  private count(): void {
    // Hidden holds are skipped, which is why `hideFarHolds` also saves work here.
    for (const hold of this.holds) if (hold.ui.visible) hold.count();
  }

  /** Hides the holds outside the screen, so that they are neither drawn nor animated. */
  private hideFarHolds(): void {
    const { posX, posY, viewWidth, viewHeight } = this.map.scrollPane!;
    // A hold's position is its upper left corner, so the margin before the view is a whole hold.
    // With a view of 640 from 500, positions between 240 and 1180 are near.
    const isNear = (at: number, from: number, length: number) =>
      at > from - holdSize && at < from + length + roof;
    for (const { ui } of this.holds)
      ui.visible = isNear(ui.x, posX, viewWidth) && isNear(ui.y, posY, viewHeight);
  }

  private showCoolDown(): void {
    const { coolTxt } = this.state;
    showTimeLeft(coolTxt, coolDownLeft(), lang(20201), { none: lang(4142), over: lang(20206) });
  }

  private showOwn(): void {
    const { myTarget } = GuildWarData;
    const { pages, nameTxt, protectTxt } = this.mine;
    // This runs on each redraw, so an earlier countdown has to go before the text is used again.
    TimerUtils.removeTime(protectTxt);
    if (!myTarget) return void (pages.state = "none");
    nameTxt.text = `${strongholdOf(myTarget.id)?.des}[color=#00DC46](我)[/color]`;
    const left = protectionLeft(myTarget);
    pages.state = left > 0 ? "protected" : "open";
    // At the end the whole display is worked out again, which moves the page from "protected" to
    // "open".
    if (left > 0) countDown(protectTxt, { seconds: left, format: "words", onEnd: () => this.showOwn() });
  }

  private showList(isOpen: boolean): void {
    this.pages.list = isOpen ? "open" : "folded";
    this.btnList.selected = isOpen;
    if (isOpen) this.holdList.targetList.data = this.rows;
  }

  // Ways over the map

  private goToOwn(): void {
    if (GuildWarData.myTarget) this.goTo(GuildWarData.myTarget.id);
  }

  private onGo({ params: id }: { params: number }): void {
    this.showList(false);
    this.goTo(id);
  }

  private goTo(id: number): void {
    // An id outside the table is ignored.
    const hold = this.holds[id - 1];
    if (!hold) return;
    const pane = this.map.scrollPane!;
    const [x, y] = [hold.ui.x - sight.x, hold.ui.y - sight.y];
    // Keeps the target within the scroll range: a hold at x 120 would need -80 and gets 0.
    const within = (value: number, most: number) => Math.min(Math.max(value, 0), most);
    // An earlier journey must stop first, or two tweens would pull the pane to different places.
    stopTweens(pane);
    tween(pane, 1).to({ posX: within(x, pane.maxX), posY: within(y, pane.maxY) }, travel, ease.cubicInOut);
    this.choose(hold);
  }

  private choose(hold: WarHold): void {
    if (this.chosen) this.chosen.ui.selected = false;
    this.chosen = hold;
    hold.ui.selected = true;
  }

  /** Opens the window of a hold. If nobody owns it, it is attacked at once. */
  private open(hold: WarHold): void {
    // Selected even if the cool-down then prevents the attack.
    this.choose(hold);
    const { holdId: targetId } = hold;
    // Only a held stronghold has target data. A free one is defended by the monsters of its row,
    // hence player 0 and `isRole` false.
    if (GuildWarData.getTargetData(targetId)) openScreen(WindowType.GuildWarCityView, targetId);
    else if (!isCoolingDown())
      attack({ targetId, playerId: 0, monster: hold.data.censorship, isRole: false });
  }
}

/** Shows the remaining time in a text. `none` stands for it if there is none; at the end the text becomes `over`. */
function showTimeLeft(
  target: TextField,
  seconds: number,
  text: string,
  { none, over }: { none: string; over: string },
): void {
  // Removed in both cases, because a running countdown would overwrite the fixed text as well.
  TimerUtils.removeTime(target);
  // `text` must still contain `${0}`. With no time left only that placeholder is replaced, while
  // at the end of a countdown `over` replaces the whole text.
  if (seconds > 0) countDown(target, { seconds, text, onEnd: () => (target.text = over) });
  else target.text = text.replace("${0}", none);
}

register("GuildWarCityPage", GuildWarCityPage);
