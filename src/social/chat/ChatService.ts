import { SdkUtils } from "#bridge/SdkUtils.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ItemBagType, ShowItemType } from "#declarations/items.ts";
import { ChatChannelType } from "#declarations/social.ts";
import { channelSign } from "#home/city/HomeChatItem.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { net } from "#net/net.ts";
import { notSent } from "#net/refusals.ts";
import { Chat_proto } from "#schema/schema.ts";
import type { ChatShareData, HPChatMsg, HPSendChatRet } from "#schema/Chat_proto.ts";
import type { FriendItem } from "#schema/Friend_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPPushNotification } from "#schema/Notification_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagData } from "#services/items/BagData.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded, services } from "#shell/start/services.ts";
import { UserInfoService } from "../userInfo/UserInfoService.ts";
import { hasUnread, markRead } from "./readLetters.ts";
import type { SharedHero } from "./sharedHeroes.ts";
import { openHeroOf } from "../userInfo/otherHeroes.ts";
import { composingForm, plainForm, shownText, textToSend, thingIn } from "./shareTexts.ts";

/** A friend with whom the player has a private chat. The id 0 stands for the link to more friends. */
export type Partner = Pick<FriendItem, "PlayerId"> & Partial<FriendItem>;

/** Events that arrive when the list of friends changes. */
export const friendChanges = [code.FRIEND_LIST_C, GameEvent.UPDATE_FRIENDLIST];

/** This red dot also turns on the one of the whole chat. */
export const lettersDot = `V_CHAT_${ChatChannelType.private}`;

const byTime = (messages: readonly HPChatMsg[]) => messages.toSorted((a, b) => a.m_dtTime - b.m_dtTime);
const { union, system, sytem_Lamp } = ChatChannelType;

/** Stores all messages since the login by channel, and the message that the player is writing. */
export class ChatService extends BaseService {
  static get ins(): ChatService {
    return services.get(this);
  }

  /** The messages of all channels except the private ones. */
  private all: HPChatMsg[] = [];
  private world: HPChatMsg[] = [];
  private union: HPChatMsg[] = [];
  private recruit: HPChatMsg[] = [];
  crossChatArray: HPChatMsg[] = [];
  provinceChatArray: HPChatMsg[] = [];
  /** The guild to which the messages above belong. */
  private guild?: number;

  /** The private messages in both directions, and the ids of the other players, in the order of their messages. */
  personChatArray: HPChatMsg[] = [];
  personHeadIdArray: number[] = [];
  /** The friend whose private chat is open. */
  selectedFirend: Partner | null = null;

  /** Notices that have not been shown on the marquee yet. */
  readonly marqueeArray: HPPushNotification[] = [];

  /** What the player wants to share with the message that is being written, and the text that describes it. */
  shareDataList: ChatShareData[] = [];
  chatMsg = "";

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.PLAYER_CHAT_BLOCK, this.onBlockChat, this);
    for (const change of friendChanges) EventMgr.addEventListener(change, this.onFriends, this);
    EventMgr.addEventListener(GameEvent.unionInfoDataResult, this.onGuild, this);
    const { NEW_CHAT_LIST, GET_PERSONMESSAGE, DELETE_PERSONMESSAGE } = GameEvent;
    for (const event of [NEW_CHAT_LIST, GET_PERSONMESSAGE, DELETE_PERSONMESSAGE])
      EventMgr.addEventListener(event, this.checkRed, this);
  }

  /** After a change of the guild, requests the messages of the new one. The login requests them anyway. */
  private onGuild(): void {
    const { guild: before } = this;
    this.guild = Number(MyData.user.unionID ?? 0);
    if (before !== undefined && before !== this.guild) net.getWorldChat();
  }

  // The channels. A complete list is sorted by time; later messages are added at its end.

  get chatAllArray(): HPChatMsg[] {
    return this.all;
  }
  set chatAllArray(messages: HPChatMsg[]) {
    this.all = byTime(messages);
  }

  get worldChatArray(): HPChatMsg[] {
    return this.world;
  }
  set worldChatArray(messages: HPChatMsg[]) {
    this.world = byTime(messages);
  }

  get unionChatArray(): HPChatMsg[] {
    return this.union;
  }
  set unionChatArray(messages: HPChatMsg[]) {
    this.union = byTime(messages);
  }

  get recruitChatArray(): HPChatMsg[] {
    return this.recruit;
  }
  set recruitChatArray(messages: HPChatMsg[]) {
    this.recruit = byTime(messages);
  }

  updateAllChatArray(message: HPChatMsg): void {
    this.all.push(message);
  }

  updateWorldChatArray(message: HPChatMsg): void {
    this.world.push(message);
  }

  updateUnionChatArray(message: HPChatMsg): void {
    if ([union, system, sytem_Lamp].includes(message.m_nChannle)) this.union.push(message);
  }

  updateCrossChatArray(message: HPChatMsg): void {
    this.crossChatArray.push(message);
  }

  updateProvince(message: HPChatMsg): void {
    this.provinceChatArray.push(message);
  }

  updateMarqueeArray(notice: HPPushNotification): void {
    this.marqueeArray.push(notice);
  }

  getChannelSignUrlByChannel(channel: ChatChannelType): string {
    return channelSign(channel);
  }

  private onBlockChat({ params: player }: Event<number>): void {
    for (const list of [this.all, this.world, this.crossChatArray, this.provinceChatArray, this.union])
      this.deleteChat(list, player);
    EventMgr.dispatch(GameEvent.NEW_CHAT_LIST);
  }

  /** Removes the messages of a player from a list. */
  deleteChat(messages: HPChatMsg[], player: number): void {
    const others = messages.filter(({ m_nPlayerID }) => m_nPlayerID !== player);
    messages.splice(0, Infinity, ...others);
  }

  // Private messages

  sendPersonMessage(m_strMsg: string, m_nType: number, m_nChatObjId: number): void {
    const m_sShareData = this.shareDataList.slice();
    const message = { m_strMsg, m_nType, m_nChannle: ChatChannelType.private, m_nChatObjId, m_sShareData };
    const onRefusal = ({ retCode }: ServerMessageEvent) => {
      // Players who were blocked must not notice it, so their message is shown as usual. The exception is a message
      // that was never sent.
      if (retCode === notSent) return;
      this.addSent(ownLine({ m_strMsg, m_nChatObjID: m_nChatObjId, m_sShareData }));
      // The other player may have ended the friendship.
      serviceIfLoaded("FriendService")?.sendGetFriendList();
    };
    const onReply = ({ params }: ServerMessageEvent<HPSendChatRet>) => this.addSent(params.ChatMsg);
    this.always(code.SEND_CHAT_C, message, onRefusal, onReply);
  }

  private addSent(message: HPChatMsg): void {
    this.personChatArray.push(message);
    this.getPersonHeadList();
    EventMgr.dispatch(GameEvent.SEND_PERSONERRO);
    SdkUtils.submitChat(ChatChannelType.private, message.m_strMsg);
  }

  getPersonHeadList(): number[] {
    for (const { m_nPlayerID, m_nChatObjID } of this.personChatArray)
      this.addPersonChat(m_nPlayerID === MyData.user.id ? m_nChatObjID : m_nPlayerID);
    return this.personHeadIdArray;
  }

  addPersonChat(player: number): void {
    if (!this.personHeadIdArray.includes(player)) this.personHeadIdArray.push(player);
  }

  /** The players with private messages who are friends. */
  getPersonHeadFrendLoArray(): Partner[] {
    const friends = friendsNow();
    return this.personHeadIdArray.flatMap((id) => friends.filter(({ PlayerId }) => PlayerId === id));
  }

  /** Closes the private chat with a player who is no longer a friend. */
  private onFriends(): void {
    const { selectedFirend: partner } = this;
    if (partner?.PlayerId)
      this.selectedFirend = friendsNow().find(({ PlayerId }) => PlayerId === partner.PlayerId) ?? null;
    this.checkRed();
  }

  /** Whether there are unread messages of a friend. */
  isUnread(player: number): boolean {
    return hasUnread(this.personChatArray, player);
  }

  readLettersOf(player: number): void {
    if (!this.isUnread(player)) return;
    markRead(this.personChatArray, player);
    this.checkRed();
  }

  checkRed(): void {
    const friends = this.getPersonHeadFrendLoArray();
    RedMgr.updateValue(
      lettersDot,
      friends.some(({ PlayerId }) => this.isUnread(PlayerId)),
    );
  }

  getPersonMessagesById(player: number): HPChatMsg[] {
    return byTime(this.personChatArray.filter((message) => isWith(message, player)));
  }

  sendDeletePersonChat(player: number, hasMessages: boolean): void {
    const forget = () => {
      this.deleteChatById(player);
      EventMgr.dispatch(GameEvent.DELETE_PERSONMESSAGE);
    };
    if (hasMessages) this.rpc(code.REMOVE_CHAT_MSG_C, { objId: player }, this, forget);
    else forget();
  }

  deleteChatById(player: number): void {
    this.personHeadIdArray = this.personHeadIdArray.filter((id) => id !== player);
    this.personChatArray = this.personChatArray.filter((message) => !isWith(message, player));
    if (this.selectedFirend?.PlayerId === player) this.selectedFirend = null;
  }

  // Shares

  createShareTextString = composingForm;
  createShareTextString2 = plainForm;
  parseShareText = shownText;

  getSendShareText(input: string): string {
    return textToSend(input, this.chatMsg);
  }

  /** Adds something to the message that is being written. Returns the text that stands for it in the input. */
  addShare(share: ChatShareData): string {
    const [kind, id] = [share.m_nType, Number(thingIn(share))];
    this.shareDataList.push(share);
    this.chatMsg += composingForm(kind, id);
    return plainForm(kind, id);
  }

  /** Removes shares whose text the player has deleted from the input. */
  keepSharesOf(input: string): void {
    let rest = input;
    const shares = this.shareDataList.filter((share) => {
      const name = plainForm(share.m_nType, Number(thingIn(share)));
      const at = rest.indexOf(name);
      if (at >= 0) rest = rest.slice(at + name.length);
      return at >= 0;
    });
    if (shares.length === this.shareDataList.length) return;
    this.forgetShares();
    for (const share of shares) this.addShare(share);
  }

  forgetShares(): void {
    this.shareDataList = [];
    this.chatMsg = "";
  }

  /** The heroes that can be shared, starting with the best. Heroes under contract are left out. */
  getHeroShareList(): NewCardData[] {
    const contracts: { sourceCardID: string }[] = Object.values(
      MyData.user.json?.heroContract?.contractMap ?? {},
    );
    const sources = new Set(contracts.map(({ sourceCardID }) => String(sourceCardID)));
    const levelOf = (hero: NewCardData) => hero.resonancelevel || hero.level;
    return NewCardService.instance
      .getNormalCards()
      .filter(({ id }) => !sources.has(String(id)))
      .sort((a, b) => b.star - a.star || levelOf(b) - levelOf(a) || b.camp - a.camp);
  }

  /** The items in the first tab of the bag, starting with the highest quality. */
  getEquipShareList(): ShownItem[] {
    return BagData.inst()
      .GetItemByType(ItemBagType.EQUIP)
      .map(([, { itemID, count }]) => ({ type: ShowItemType.ItemType_2, itemID, count }))
      .sort((a, b) => {
        const [first, second] = [getItemConfig(a.itemID)!, getItemConfig(b.itemID)!];
        return second.color - first.color || second.star - first.star || b.itemID - a.itemID;
      });
  }

  /** Opens a hero that a player has shared in the chat. */
  LookShareHero({ m_nPlayerID }: HPChatMsg, _kind: number, _id: unknown, hero: SharedHero): void {
    openHeroOf(m_nPlayerID, hero);
  }
}

const friendsNow = () => serviceIfLoaded("FriendService")?.friendList ?? [];

const isWith = ({ m_nPlayerID, m_nChatObjID }: HPChatMsg, player: number) =>
  m_nPlayerID === player || m_nChatObjID === player;

/** Makes a private message of the player as if the server had returned it. */
function ownLine(words: Pick<HPChatMsg, "m_strMsg" | "m_nChatObjID" | "m_sShareData">): HPChatMsg {
  const { id, nickname, head, level, vip, json, jsonExt } = MyData.user;
  return {
    ...Chat_proto.HPChatMsg(),
    m_nChannle: ChatChannelType.private,
    m_nPlayerID: id,
    m_strNickname: nickname,
    m_nHead: Number(head),
    m_nLevel: level,
    m_nVip: vip,
    m_nTitle: json.titleInfo?.current_title ?? 0,
    m_nChatColour: jsonExt.chatColour ?? 0,
    chatbox: json.chatBubble?.currBubble ?? 0,
    m_nPicframe: UserInfoService.ins.picframeID,
    m_dtTime: MyData.serverTime,
    ...words,
  };
}

register("ChatService", ChatService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ChatService: typeof ChatService;
  }
}
