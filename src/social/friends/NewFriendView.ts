/*
 * Shows the social lists on four pages of one window and lets the player act on single rows or on
 * a whole list. Taps send requests through FriendService; its events mark the window as outdated,
 * and commitProperties then fills the current page from the service's lists. The window itself
 * keeps only a search result and the time at which new recommendations may be requested. Switching
 * pages drops the search result and redraws, so a page is filled from current data when it
 * appears.
 */
import type { NewFriendView as layout } from "#assets/ui/FriendView/NewFriendView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { FRIEND_OPT } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import type { FriendRecommendItem } from "#schema/FriendRecommend_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPSeeOtherPlayerInfoRet, PlayerSnapshotInfo } from "#schema/Snapshot_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FriendService } from "./FriendService.ts";
import { friendLimits } from "./limits.ts";
import { AddFriendItem, BlackFriendItem, FindFriendItem, FriendItem, type FriendRow } from "./rows.ts";

/** The events after which one of the lists may have changed. */
const changes = [
  GameEvent.REFRESH_FRIENDLIST,
  GameEvent.fightRpcComplete,
  GameEvent.UPDATE_REQUESTLIST,
  GameEvent.UPDATE_APPLYLIST,
  GameEvent.UPDATE_FRIENDLIST,
  GameEvent.UPDATE_BLACKLIST,
  GameEvent.GET_FRIENDLIST,
  GameEvent.GET_APPLYLIST,
  GameEvent.GET_BLACKLIST,
  code.FRIEND_APPLY_LIST_C_VALUE,
  code.FRIEND_LIST_C,
];

/** How long the player must wait for the next recommendations, in seconds. */
const batchPause = 3;

/** For each page: its list, the field of the service with the players, and the text for an empty list. */
const pages = {
  friends: {
    list: "friendList",
    players: "friendList",
    empty: "还没有好友，去认识几位伙伴吧",
    way: "shown",
  },
  find: {
    list: "findFriendList",
    players: "recommendList",
    empty: "暂时没有新面孔，过会儿再来看看",
    way: "none",
  },
  applications: {
    list: "addFriendList",
    players: "applyList",
    empty: "还没有人申请，主动去打个招呼吧",
    way: "shown",
  },
  blocked: { list: "blackList", players: "blackList", empty: "黑名单是空的", way: "none" },
} as const;

/** The window with friends, recommended players, applications and blocked players. */
export class NewFriendView extends windowOf<typeof layout>("FriendView/NewFriendView", "DIALOG") {
  /** The time from which new recommendations can be requested, in seconds. */
  private nextTime = 0;
  /**
   * The player that was searched for. Shown instead of the recommendations until new ones arrive or the page is left.
   */
  private found: FriendRecommendItem | null = null;

  override onInit(): void {
    super.onInit();
    this.friendList.itemRenderer = FriendItem;
    this.findFriendList.itemRenderer = FindFriendItem;
    this.addFriendList.itemRenderer = AddFriendItem;
    this.blackList.itemRenderer = BlackFriendItem;
    this.loveIcon.url = R.getMoneyIcon(MoneyType.youqingyinji);
    this.nullImg.btnGoto.title = "找好友";
    // Besides dropping the search result, showFound asks for a redraw, and that redraw is what
    // fills the list of the new page.
    this.ui.getController("type").on("changed", () => this.showFound(null), this);

    const friends = FriendService.ins;
    const taps = [
      [this.friendBtn, () => friends.sendGetFriendList()],
      [this.findFriendBtn, () => friends.sendGetRecommendList()],
      [this.addFriendBtn, () => friends.sendGetApplyList()],
      [this.blackListBtn, () => friends.sendGetBlackList()],
      [this.nullImg.btnGoto, this.meetStrangers],
      [this.reciveBtn, this.exchangeGifts],
      [this.delBtn, this.beginChoice],
      [this.delCancelBtn, () => this.showFriends("plain")],
      [this.delConfirmBtn, this.deleteChosen],
      [this.changeBtn, this.fetchBatch],
      [this.applyBtn, this.applyToAll],
      [this.searchBtn, this.search],
      [this.allAgreeBtn, this.agreeToAll],
      [this.allRefuseBtn, this.refuseAll],
    ] as const;
    // The methods in the table are not bound. They work because the window is passed as the last
    // argument.
    for (const [button, action] of taps) button.on("touchTap", action, this);
  }

  override onLoad(): void {
    for (const change of changes) this.on(change, this.invalidateProperties);
    // Kept apart from the other changes, because new recommendations must also replace a player
    // that was searched for.
    this.on(GameEvent.GET_RECOMMENDLIST, () => this.showFound(null));
    // These update the numbers alone. A full redraw of the friends page would end a selection for
    // deletion that the player has begun.
    for (const change of [GameEvent.REFRESHFRIENDNUM, GameEvent.PLAYER_UPDATE_FRIENDVALUE])
      this.on(change, this.showCounts);
    // On a new day the player can give gifts again.
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, () => FriendService.ins.sendGetFriendList());
    this.pages.type = "friends";
    this.showPause();
    FriendService.ins.sendGetFriendList();
    // The server does not push new applications.
    FriendService.ins.sendGetApplyList();
  }

  override addRed(): void {
    RedMgr.register("V_FIREND_APPLY", this.addFriendBtn, this);
  }

  override onHide(): void {
    // The countdown may still be running when the window is hidden, and it would go on updating a
    // button that nobody sees.
    TimerManager.ins().remove(this.showPause, this);
  }

  // The pages

  protected override commitProperties(): void {
    const { type } = this.pages;
    const { list, players, empty, way } = pages[type];
    // The found player replaces the recommendations in everything below, so the empty text and the
    // buttons also follow what is on screen.
    const shown = type === "find" && this.found ? [this.found] : FriendService.ins[players];
    this.showCounts();
    // Friends need rows with a model, which showFriends builds. It also returns the page to its
    // plain state, so a redraw in the middle of a selection ends the selection.
    if (type === "friends") this.showFriends("plain");
    else this[list].data = shown;

    this.nullImg.visible = !shown.length;
    this.nullImg.title = empty;
    this.nullImg.pages.way = way;
    // These buttons belong to different pages but are set together, from the list of the current
    // page. That is enough because each change of page redraws.
    for (const button of [this.delBtn, this.applyBtn, this.allAgreeBtn, this.allRefuseBtn])
      button.enabled = shown.length > 0;
    if (FairyGUI.isUiShow(WindowType.PlayerInfoView)) EventMgr.dispatch(GameEvent.REFRESHPLAYERINFO);
  }

  private showCounts(): void {
    const { friendMax } = friendLimits();
    this.heartCountText.text = String(MyData.user.friendValue);
    this.friendCount.setVar("max", friendMax);
    // Capped, so that the display never exceeds the limit: 51 friends with a limit of 50 are shown
    // as 50.
    this.friendCount.setVar("count", Math.min(FriendService.ins.friendList.length, friendMax));
  }

  private showFriends(choice: "plain" | "choice"): void {
    const model = choice === "choice" ? 1 : 0;
    this.pages.delFriend = choice;
    // The rows are copies, so the model is not written into the service's own entries. The page
    // state and the model are changed together here, to keep the buttons and the rows in step.
    this.friendList.data = FriendService.ins.friendList.map((friend): FriendRow => ({ ...friend, model }));
  }

  // Friends

  private exchangeGifts(): void {
    const { friendList } = FriendService.ins;
    if (!friendList.length) return TipsViewSystem.show("没有可以领取的礼物");
    FriendService.ins.ReciveAllGift();
    // Gifts are sent only if at least one friend has not had one yet. If SendGift is set for all
    // friends, the gifts are still received, and a tip says that there is nobody left to give to.
    if (friendList.some(({ SendGift }) => !SendGift)) FriendService.ins.sendAllGift();
    else TipsViewSystem.show("没有可以赠送的人");
  }

  private beginChoice(): void {
    // Cancelling does not empty the selection. Without this line, friends ticked in a cancelled
    // round would be deleted in the next one.
    FriendService.ins.selectedFriendList = [];
    this.showFriends("choice");
  }

  private deleteChosen(): void {
    const { selectedFriendList } = FriendService.ins;
    // The page stays in selection mode, so the player can still tick someone.
    if (!selectedFriendList.length) return TipsViewSystem.show("未选择删除好友");
    this.pages.delFriend = "plain";
    FriendService.ins.sendBatchFriendOpt(FRIEND_OPT.FRIEND_OPT_REMOVE, selectedFriendList);
  }

  // Recommended players

  private meetStrangers(): void {
    this.pages.type = "find";
    FriendService.ins.sendGetRecommendList();
  }

  private fetchBatch(): void {
    FriendService.ins.sendGetRecommendList();
    this.nextTime = MyData.serverTime + batchPause;
    TimerManager.ins().doTimer(1000, 0, this.showPause, this);
    // Disables the button right away instead of at the first tick of the timer.
    this.showPause();
  }

  private showPause(): void {
    // The wait is computed from the server's time and not by counting ticks, so a late tick does
    // no harm. Just after a tap, 3 seconds are left and the title reads "3秒"; at 0 the button is
    // enabled again and the timer removes itself.
    const left = this.nextTime - MyData.serverTime;
    this.changeBtn.enabled = left <= 0;
    this.changeBtn.title = left > 0 ? left + lang(0) : lang(769);
    if (left <= 0) TimerManager.ins().remove(this.showPause, this);
  }

  private applyToAll(): void {
    // Takes the players from the list on screen. After a search that is the found player alone,
    // and nobody from the hidden recommendations is asked.
    this.operateAll(FRIEND_OPT.FRIEND_OPT_REQUEST, this.findFriendList.data);
  }

  private search(): void {
    const name = this.textInput.text.trim();
    this.textInput.text = "";
    // A name made only of spaces sends no request, although the field is emptied.
    if (name) net.getPlayerbaseInfo(name, this.onFound, this);
  }

  private onFound({ PlayerInfo: found, IsFriend, IsShield }: HPSeeOtherPlayerInfoRet): void {
    // The order decides which text is shown: a player marked both as a friend and as blocked is
    // reported as a friend.
    if (IsFriend) return TipsViewSystem.show("该玩家已经是你的好友了");
    if (IsShield) return TipsViewSystem.show("该玩家已经被你拉黑，请先至黑名单中剔除，再添加好友");
    if (found.PlayerId === MyData.user.id) return TipsViewSystem.show("请查找要添加的其他的玩家");
    // The reply may arrive after the window has closed or the page has changed. The result is then
    // dropped, since it would otherwise turn up on the next visit to the page.
    if (!this.stage || this.pages.type !== "find") return;
    this.showFound(strangerOf(found));
  }

  private showFound(found: FriendRecommendItem | null): void {
    this.found = found;
    this.invalidateProperties();
  }

  // Applications

  private agreeToAll(): void {
    const { applyList, friendList } = FriendService.ins;
    // With 48 friends and a limit of 50, the first two applications are accepted. Math.max matters
    // when the player is above the limit: slice(0, -1) would accept all but the last one. With no
    // room the slice is empty, so the tip needs no return after it.
    const room = Math.max(0, friendLimits().friendMax - friendList.length);
    if (!room) TipsViewSystem.show(lang(20313));
    this.operateAll(FRIEND_OPT.FRIEND_OPT_AGREE, applyList.slice(0, room));
  }

  private refuseAll(): void {
    this.operateAll(FRIEND_OPT.FRIEND_OPT_REFUSE, FriendService.ins.applyList);
  }

  private operateAll(operation: FRIEND_OPT, players: readonly { PlayerId: number }[]): void {
    // Sends one request per player. A reply may replace the service's list while this loop runs,
    // but the loop keeps the array it started with.
    for (const { PlayerId } of players) FriendService.ins.sendFriendOperating(operation, PlayerId);
  }
}

/** Converts a player that was searched for to a row of the recommendations. */
function strangerOf({ PlayerId, PlayerInfo }: PlayerSnapshotInfo): FriendRecommendItem {
  // The reply to a search lacks some fields of a recommendation. PlayerId also serves as the
  // RoleId, the frame and the title become 0, and combat is converted to a plain number.
  const { combat, level: Level, name: Name, VipLevel: vipLv, head } = PlayerInfo;
  return {
    PlayerId,
    RoleId: PlayerId,
    Level,
    Name,
    vipLv,
    head,
    picFrame: 0,
    FightValue: Number(combat),
    TitleId: 0,
  };
}

// Runs when the module is loaded, so importing the file for its side effect is enough to open the
// window by name.
register("NewFriendView", NewFriendView);
