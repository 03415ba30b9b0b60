/*
 * Keeps the social lists of the player in memory and turns taps into requests to the server. Most
 * actions change nothing here until the reply arrives; then the affected list is requested again
 * and an event tells the views to redraw. The exception is an application, which is marked as sent
 * at once and unmarked if it fails. Lists are replaced through setters that drop duplicates, so
 * code that reads them can rely on one entry per player. The first requests go out when the player
 * enters the game, and later ones make up for changes that the server does not push.
 */
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { ChatChannelType, FRIEND_OPT } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { done, question, record } from "#net/requests/forms.ts";
import { getFriend } from "#net/requests/social.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import type { FriendItem } from "#schema/Friend_proto.ts";
import type { FriendRecommendItem } from "#schema/FriendRecommend_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

// The two options in requests about applications and the block list.
const [yes, no] = [1, 2];

/**
 * The strings name the fields of a request, filled in order from the leading arguments of the
 * call: answer(5, 1) sends TargetId 5 and Option 1. The callback for success follows them. The two
 * entries made with record are those whose callbacks here read the reply.
 */
const requests = {
  apply: done(code.FRIEND_APPLY_C, ["TargetId"]),
  answer: record(code.FRIEND_ADD_C, ["TargetId", "Option"]),
  block: done(code.FRIEND_BLACK_C, ["TargetId", "Option"]),
  remove: done(code.FRIEND_DELETE_C, ["TargetId"]),
  give: done(code.FRIEND_SEND_GIFT_C, ["PlayerId"]),
  accept: done(code.FRIEND_RECEIVE_GIFT_C, ["PlayerId"]),
  giveAll: done(code.FRIEND_SEND_GIFT_ALL_C),
  acceptAll: done(code.FRIEND_RECEIVE_GIFT_ALL_C),
  applications: question(done(code.FRIEND_APPLY_LIST_C_VALUE)),
  blocked: question(record(code.FRIEND_BLACK_LIST_C_VALUE)),
  recommended: question(done(code.RECOMMEND_FRIEND_LIST_C)),
};

/** Sent when the player has applied to someone for a friendship, or the application has failed. */
export const askedChanged = "ALLAPPLY";

type Known = Pick<FriendItem, "PlayerId">;

/**
 * Stores the player's friends, the applications, the recommended players and the blocked ones, and sends the requests
 * about them.
 */
export class FriendService extends BaseService {
  static get ins(): FriendService {
    return services.get(this);
  }

  /**
   * These three are assigned as whole arrays and not changed in place, so a caller that still
   * loops over an older array is not disturbed when a reply replaces the list.
   */
  private friends: readonly FriendItem[] = [];
  private applications: readonly FriendItem[] = [];
  private blocked: readonly FriendItem[] = [];
  recommendList: readonly FriendRecommendItem[] = [];
  /** The friends selected for deletion. */
  selectedFriendList: number[] = [];
  /** The players to whom the player has applied since the last recommendations. */
  private readonly asked = new Set<number>();

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.initList, this);
    // The server does not push new applications, so they are requested whenever the player opens the home screen.
    EventMgr.addEventListener(`${GameEvent.openUI}${WindowType.HomeView}`, this.onHome, this);
    EventMgr.addEventListener(GameEvent.NEW_CHAT, this.onLine, this);
  }

  /** The server also does not push accepted applications. Someone who sends a private message may be a new friend. */
  private onLine({ params: { channle, data } }: Event<{ channle: number; data: HPChatMsg }>): void {
    // Messages from known friends cost no request. Only a private message from someone outside the
    // list suggests that the list is out of date.
    if (channle === ChatChannelType.private && !this.getFriendById(data.m_nPlayerID))
      this.sendGetFriendList();
  }

  private onHome(): void {
    // Until the friends module is open for the player, coming home requests nothing.
    if (OpenService.instance.checkOpen(ModuleId.FRIEND)) this.sendGetApplyList();
  }

  initList(): void {
    this.sendGetFriendList();
    this.sendGetApplyList();
    this.sendGetBlackList();
    this.sendGetRecommendList();
  }

  // The lists. They are filled when the server's data arrives

  get friendList(): readonly FriendItem[] {
    return this.friends;
  }
  set friendList(friends: readonly FriendItem[]) {
    // With the own id 7, the players 7, 3, 4, 3 become 3, 4. While there is no user yet, the id is
    // undefined, which equals no player's id, so nobody is dropped as the player himself.
    this.friends = eachOnce(friends).filter(({ PlayerId }) => PlayerId !== MyData.user?.id);
  }

  get applyList(): readonly FriendItem[] {
    return this.applications;
  }
  set applyList(players: readonly FriendItem[]) {
    this.applications = eachOnce(players);
  }

  get blackList(): readonly FriendItem[] {
    return this.blocked;
  }
  set blackList(players: readonly FriendItem[]) {
    this.blocked = eachOnce(players);
  }

  getFriendById(player: number): FriendItem | undefined {
    return this.friends.find(({ PlayerId }) => PlayerId === player);
  }

  isFriendInBlackList(player: number): boolean {
    return this.blocked.some(({ PlayerId }) => PlayerId === player);
  }

  isAsked(player: number): boolean {
    return this.asked.has(player);
  }

  delFriendList(player: number): void {
    this.friends = this.friends.filter(({ PlayerId }) => PlayerId !== player);
  }

  // Requests for the lists

  sendGetFriendList(): void {
    getFriend(() => EventMgr.dispatch(GameEvent.GET_FRIENDLIST));
  }

  sendGetApplyList(): void {
    // This callback stores no players. The red dot is computed from what applyList holds when the
    // callback runs, so the list has to be filled before that.
    requests.applications(() => {
      EventMgr.dispatch(GameEvent.GET_APPLYLIST);
      this.checkFriendRed();
    });
  }

  sendGetBlackList(): void {
    requests.blocked(({ FriendItem: players }) => {
      // Stored before the event is sent, because listeners read the list from this service while
      // they handle it.
      this.blackList = players;
      EventMgr.dispatch(GameEvent.GET_BLACKLIST);
    });
  }

  sendGetRecommendList(): void {
    requests.recommended(() => {
      // The server does not recommend players who have not answered yet.
      this.asked.clear();
      EventMgr.dispatch(GameEvent.GET_RECOMMENDLIST);
    });
  }

  checkFriendRed(force = false): void {
    // With force, the dot lights even if there are no applications.
    RedMgr.updateValue("V_FIREND_APPLY", force || this.applications.length > 0);
  }

  // Actions for a player

  private readonly operations: { readonly [operation in FRIEND_OPT]: (player: number) => void } = {
    // The mapped type demands an entry for each member of FRIEND_OPT, so a new operation without a
    // handler fails to compile.
    [FRIEND_OPT.FRIEND_OPT_REQUEST]: (player) => this.apply(player),
    [FRIEND_OPT.FRIEND_OPT_AGREE]: (player) => this.answer(player, yes),
    [FRIEND_OPT.FRIEND_OPT_REFUSE]: (player) => this.answer(player, no),
    [FRIEND_OPT.FRIEND_OPT_BLACK]: (player) => this.block(player, yes, () => this.onBlocked(player)),
    // Takes a player off the block list; it does not end a friendship. That is done by
    // sendBatchFriendOpt, with a different request.
    [FRIEND_OPT.FRIEND_OPT_REMOVE]: (player) => this.block(player, no, () => this.onUnblocked()),
    [FRIEND_OPT.FRIEND_OPT_GIVE]: (player) => requests.give(player, () => this.onGift(lang(218))),
    [FRIEND_OPT.FRIEND_OPT_RECV]: (player) => requests.accept(player, () => this.onGift(lang(219))),
  };

  private block(player: number, option: number, blocked: () => void): void {
    ignoreSecondTap();
    requests.block(player, option, blocked);
  }

  sendFriendOperating(operation: FRIEND_OPT, player: number): void {
    this.operations[operation](player);
  }

  private apply(player: number): void {
    // Marked before the request is sent, so that the row changes at once. The last argument is the
    // callback for failure, which takes the mark back and lets the player apply again.
    this.asked.add(player);
    EventMgr.dispatch(askedChanged);
    requests.apply(player, null, this, () => this.forgetAsked(player));
  }

  private forgetAsked(player: number): void {
    // Blocking also leads here, possibly for someone who was never asked. Deleting an absent id
    // does nothing, and the event then just causes a harmless redraw.
    this.asked.delete(player);
    EventMgr.dispatch(askedChanged);
  }

  private answer(player: number, option: number): void {
    requests.answer(player, option, ({ TargetId }) => {
      EventMgr.dispatch("REFRESHFRIENDNUM", TargetId);
      // An answered application has to leave the list after a refusal too, so this request does
      // not depend on the option.
      this.sendGetApplyList();
      // The chat and the number of friends must include the new friend.
      if (option === yes) this.sendGetFriendList();
    });
  }

  private onBlocked(player: number): void {
    TipsViewSystem.show(lang(20315));
    this.forgetAsked(player);
    // Looked up before delFriendList, which would make the friend impossible to find. A blocked
    // stranger is not among the friends, so nothing moves here, and he appears only with the list
    // requested below.
    const friend = this.getFriendById(player);
    if (friend) {
      this.blackList = [...this.blocked, friend];
      this.delFriendList(player);
    }
    // Sent after both lists have changed, so that views already show the friend as blocked while
    // the server's list is on its way.
    EventMgr.dispatch(GameEvent.UPDATE_FRIENDLIST);
    this.sendGetBlackList();
  }

  private onUnblocked(): void {
    TipsViewSystem.show("已将玩家移出黑名单");
    EventMgr.dispatch(GameEvent.UPDATE_FRIENDLIST);
    // No list was changed here, so the player stays in blackList until this request is answered.
    this.sendGetBlackList();
  }

  private onGift(success: string): void {
    TipsViewSystem.show(success);
    // Whether a gift was sent is stored in the friend's own entry, so the entries are fetched
    // again.
    this.sendGetFriendList();
  }

  // Actions for many players

  sendAllGift(): void {
    requests.giveAll(refreshFriends);
  }

  ReciveAllGift(): void {
    requests.acceptAll(refreshFriends);
  }

  /** Ends some friendships. */
  sendBatchFriendOpt(_operation: FRIEND_OPT, players: readonly number[]): void {
    // Ids of 0 are skipped. Each player gets a request of his own, and each success fetches the
    // friends again: deleting three friends can fetch the list three times.
    for (const player of players.filter(Boolean)) requests.remove(player, () => this.sendGetFriendList());
  }
}
register("FriendService", FriendService);
declare module "#declarations/classes.ts" {
  interface Classes {
    FriendService: typeof FriendService;
  }
}

/**
 * Sends a different event from sendGetFriendList. As a constant below the class it can be used
 * there, because the methods read it only when they run, after the module has loaded.
 */
const refreshFriends = () => getFriend(() => EventMgr.dispatch("REFRESH_FRIENDLIST"));

/**
 * Keeps the first entry for each id, in the given order, and returns a new array. For 3, 4, 3 the
 * last entry is dropped, because findIndex returns 0 for it and not its own index 2.
 */
const eachOnce = <Player extends Known>(players: readonly Player[]): Player[] =>
  players.filter(
    ({ PlayerId }, index) => players.findIndex((player) => player.PlayerId === PlayerId) === index,
  );
