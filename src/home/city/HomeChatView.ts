/*
 * Keeps a short list of chat messages on screen and scrolls it to the newest one. The list is
 * bound to one collection, which is either refilled from the chat service's store or extended by a
 * single arriving message. The chosen channel decides which store is read and which arriving
 * messages are let in. A tap leads to the full chat if its module is open.
 */
import type { HomeChat as layout } from "#assets/ui/Home/chat.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ChatChannelType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { openScreen } from "../navigation/ways.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { HomeChatItem } from "./HomeChatItem.ts";

const chatModule = 202;
/** How many messages the strip keeps. */
const most = 100;
const all = -1;

/** The strip with the latest chat messages, of all channels or of one. */
export class HomeChatView extends renderOf<typeof layout>() {
  private _chatType: number = all;
  private readonly messages = new ArrayCollection<HPChatMsg>();

  protected override createChildren(): void {
    this.listChat.itemRenderer = HomeChatItem;
    this.listChat.data = this.messages;
    this.ui.on("touchTap", this.onTap, this);
    // Many players tap on the input field next, which comes to the same place.
    this.ui.tapGroup = "chat";
  }

  /**
   * Only listens from here on. Messages stored earlier appear once onNewChatList is called, as
   * HomeView does when it is shown.
   */
  override onShow(): void {
    EventMgr.addEventListener(GameEvent.NEW_CHAT, this.onNewChat, this);
    EventMgr.addEventListener(GameEvent.NEW_CHAT_LIST, this.onNewChatList, this);
    RedMgr.register("V_CHAT", this.ui, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // Both calls find their registrations by `this`, the owner passed in onShow.
    EventMgr.removeEvents(this);
    RedMgr.removeAll(this);
  }

  /**
   * Reloads at once, since the collection still holds messages chosen for the previous channel.
   */
  setChatChannel(channel: ChatChannelType): void {
    this._chatType = channel;
    this.onNewChatList();
  }

  /** Reads the messages from the chat's store again. */
  onNewChatList(): void {
    const chat = serviceIfLoaded("ChatService");
    // Until the chat service is loaded, the strip keeps what it has.
    if (!chat) return;
    const stored = this._chatType === ChatChannelType.union ? chat.unionChatArray : chat.chatAllArray;
    // A negative start counts from the end: of 250 messages, those from index 150 on remain, and a
    // shorter store is taken whole.
    this.messages.replaceAll(stored.slice(-most));
    this.showLast();
  }

  private onNewChat({ params: { channle, data } }: { params: { channle: number; data: HPChatMsg } }): void {
    if (this._chatType !== all && this._chatType !== channle) return;
    this.messages.addItem(data);
    this.showLast();
  }

  private showLast(): void {
    // An empty list would give the index -1.
    if (this.messages.length) this.listChat.scrollToItem(this.messages.length - 1);
  }

  private onTap(): void {
    const tab = this._chatType === ChatChannelType.union ? 1 : 0;
    if (OpenService.instance.checkOpen(chatModule)) openScreen(WindowType.ChatView, tab);
    else TipsViewSystem.show(lang(29211));
  }
}
