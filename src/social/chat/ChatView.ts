/*
 * Shows the chat of one tab at a time, with a line for writing and a panel for sharing heroes and
 * items or choosing a text colour. Messages, the chosen friend and the attached shares live in
 * ChatService; the window keeps only the open tab and whether a message is being sent. Events
 * about messages and friends lead to updateView, directly or after a check that something changed.
 * On the private tab the partner must be settled first, because the messages depend on it. The
 * input text and the store's shares describe the same message, so they have to change together.
 */
import type { ChatView as layout } from "#assets/ui/ChatView/ChatView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ChatShareType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { lockUntilOpen } from "#home/widgets/lockUntilOpen.ts";
import type { ItemTap } from "#kit/List.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { FriendService } from "../friends/FriendService.ts";
import { acceptable, choosePartner, faultOf, mayEnter, modules, say, Tab } from "./channels.ts";
import { ChatBaseItem } from "./ChatBaseItem.ts";
import { ChatColorRankItem } from "./ChatColorRankItem.ts";
import { ChatService, friendChanges, lettersDot, type Partner } from "./ChatService.ts";
import { isOfSystem } from "./links.ts";
import { PersonChatHeadItem } from "./PersonChatHeadItem.ts";
import { shareOfHero } from "./sharedHeroes.ts";
import { isSentWhole } from "./shareTexts.ts";

/**
 * Further taps on the share list are ignored once this number is reached.
 */
const mostShares = 3;
/** The last entry in the list of private chats. It leads to the friends. */
const moreFriends: Partner = { PlayerId: 0 };

/** The distance from the upper and lower edge of the page. */
const margin = 26;

/** The window with the chat of all channels and the private chats. */
export class ChatView extends windowOf<typeof layout>("ChatView/ChatView", "DIALOG") {
  /**
   * Survives closing the window, so a later opening without a tab returns to it.
   */
  private nowIndex = Tab.world;
  /**
   * True while the text is being checked, so that a second tap or submit does not send the message
   * twice.
   */
  private isSending = false;

  private get store(): ChatService {
    return ChatService.ins;
  }

  override onInit(): void {
    super.onInit();
    this.chatList.itemRenderer = ChatBaseItem;
    // The layout is chosen for each message, since system messages, the player's own and those of
    // others use different rows.
    this.chatList.itemProvider = (index) => `ChatView/${rowFor(this.chatList.getDataAt(index))}`;
    this.personHeadList.itemRenderer = PersonChatHeadItem;
    this.personHeadList.on("itemTap", this.selectPerson, this);
    this.shareList.itemRenderer = ShowItemBaseRender;
    this.shareList.on("itemTap", this.shareHandler, this);
    this.colorList.itemRenderer = ChatColorRankItem;
    this.colorList.on("itemTap", this.onColorHandler, this);
    this.ui.getController("type").on("changed", this.selectedHandler, this);
    this.ui.getController("shareType").on("changed", this.showShares, this);
    this.emojiBtn.on("touchTap", this.touchHandler, this);
    this.btnSend.on("touchTap", () => void this.sendMessage(), this);
    this.textInput.on("submit", () => void this.sendMessage(), this);
    this.textInput.on("change", this.onWrite, this);
    this.textInput.companion = this.btnSend;
    this.textInput.tapGroup = "chat";
    lockUntilOpen(this.unionTab, modules[Tab.union]);
    lockUntilOpen(this.privateTab, modules[Tab.private]);
  }

  /** On a taller page, more messages are visible. */
  override onResize(): void {
    // With a stage height of 1280, the page becomes 1280 - 2 * 26 = 1228 high. The ui may still be
    // missing when a resize arrives.
    this.ui?.setSize(this.ui.width, MyGame.inst.stageHeight - 2 * margin);
    super.onResize();
  }

  /**
   * Only stores the tab, which onLoad then applies. A missing tab or 0 keeps the previous one.
   */
  override setWinData(tab?: number): void {
    if (tab) this.nowIndex = tab;
  }

  override onLoad(): void {
    const { GET_PERSONMESSAGE, DELETE_PERSONMESSAGE, SEND_PERSONERRO, NEW_CHAT_LIST } = GameEvent;
    // These events go through onNews, which spares the scroll position; the ones below always
    // redraw the list.
    for (const event of [code.PUSH_CHAT_S, GET_PERSONMESSAGE]) this.on(event, this.onNews);
    for (const event of [DELETE_PERSONMESSAGE, SEND_PERSONERRO, NEW_CHAT_LIST])
      this.on(event, this.updateView);
    for (const change of friendChanges) this.on(change, this.onFriends);
    const tabs = this.ui.getController("type");
    tabs.selectedIndex = this.nowIndex;
    // The tab may be locked for the player.
    this.nowIndex = tabs.selectedIndex;
    // Called explicitly, so that the window is filled even if the controller already stood at this
    // tab.
    this.enterTab();
  }

  override addRed(): void {
    RedMgr.register(lettersDot, this.privateTab, this);
  }

  override onHide(): void {
    // This gives the store a new array instead of emptying the old one, so a message still being
    // checked keeps its shares.
    this.store.forgetShares();
  }

  // Tabs and messages

  private selectedHandler(): void {
    const tabs = this.ui.getController("type");
    const tab: Tab = tabs.selectedIndex;
    // Goes back without an event, so this handler is not run again for the tab that was open
    // before. nowIndex has not changed yet and stays correct.
    if (!mayEnter(tab)) return void tabs.setSilently(tabs.previousIndex);
    this.nowIndex = tab;
    this.enterTab();
  }

  private enterTab(): void {
    // The list of friends may have changed.
    if (this.nowIndex === Tab.private) FriendService.ins.sendGetFriendList();
    this.updateView();
  }

  /** Only updates the list if the new message belongs to the open tab, so that it does not scroll without a reason. */
  private onNews(): void {
    if (this.nowIndex === Tab.private) this.showPartners();
    // If 12 messages are shown and the news belongs to another channel, both counts are 12 and the
    // list stays where the player has scrolled it.
    if (this.messages.length !== this.chatList.numItems) this.updateView();
  }

  private get messages(): readonly HPChatMsg[] {
    const { store } = this;
    switch (this.nowIndex) {
      case Tab.all:
        return store.chatAllArray;
      case Tab.world:
        return store.worldChatArray;
      case Tab.cross:
        return store.crossChatArray;
      case Tab.union:
        return store.unionChatArray;
      case Tab.private:
        return store.getPersonMessagesById(store.selectedFirend?.PlayerId ?? 0);
    }
  }

  updateView(): void {
    // Must come before the messages are read, because it may choose the partner whose messages are
    // shown.
    if (this.nowIndex === Tab.private) this.showPartners();
    // The store adds messages to its own arrays in place. With a copy, the list keeps its old
    // length until the next update, which is how onNews notices the difference.
    const messages = this.messages.slice();
    this.imgNoneMsg.visible = !messages.length;
    this.imgNoneMsg.title = this.isAlone ? "和好友单独聊聊吧" : "还没有人说话";
    this.chatList.data = messages;
    if (messages.length) this.chatList.scrollToItem(messages.length - 1);
    this.textInput.hint = this.hint;
  }

  // Partners

  private showPartners(): void {
    const { store, personHeadList } = this;
    const partners = [...store.getPersonHeadFrendLoArray(), moreFriends];
    // Without a chosen friend, the first one with unread messages is taken, or else the first
    // entry. The list is never empty, because moreFriends is always added.
    if (!store.selectedFirend?.PlayerId)
      store.selectedFirend = partners.find(({ PlayerId }) => store.isUnread(PlayerId)) ?? partners[0]!;
    const { PlayerId } = store.selectedFirend;
    // Showing a chat counts as reading it, which also updates the red dot.
    store.readLettersOf(PlayerId);
    personHeadList.data = partners;
    // Compared by id, because a new list of friends may contain other objects for the same
    // players.
    personHeadList.selectedIndex = partners.findIndex((partner) => partner.PlayerId === PlayerId);
  }

  private onFriends(): void {
    const { store, nowIndex, textInput } = this;
    if (nowIndex !== Tab.private) return;
    // For the same events the store looks up the partner again and sets it to null if the
    // friendship has ended. The entry moreFriends has the id 0 but is not null, so it causes no
    // message below.
    if (store.selectedFirend?.PlayerId) {
      this.onNews();
      textInput.hint = this.hint;
      return;
    }
    // If the friendship has ended, the prepared message must not go to someone else.
    if (!store.selectedFirend) {
      TipsViewSystem.show("你们已经不是好友了");
      store.forgetShares();
      textInput.text = "";
    }
    this.updateView();
  }

  private selectPerson({ data: { data } }: EngineEvent<ItemTap>): void {
    const partner = data as Partner;
    if (partner.PlayerId > 0) {
      this.store.selectedFirend = partner;
      this.updateView();
      return;
    }
    this.close();
    openScreen(WindowType.NewFriendView);
  }

  /** Whether the private tab is open but no friend is chosen. */
  private get isAlone(): boolean {
    return this.nowIndex === Tab.private && !this.store.selectedFirend?.PlayerId;
  }

  private get hint(): string {
    if (this.isAlone) return choosePartner;
    return this.nowIndex === Tab.private ? `对${this.store.selectedFirend?.Name ?? "他"}说…` : "说点什么…";
  }

  // Shares

  private touchHandler(): void {
    const { pages } = this;
    pages.showTip = pages.showTip === "shown" ? "hidden" : "shown";
    ignoreSecondTap(this.emojiBtn);
    // Changing the page triggers showShares through the controller's event. If a page is already
    // chosen nothing changes, so the list has to be refreshed directly.
    if (pages.shareType === "none") pages.shareType = "heroes";
    else this.showShares();
  }

  private showShares(): void {
    const { store, pages } = this;
    // Heroes and items take turns in the same list, while colours have their own.
    if (pages.shareType === "heroes") this.shareList.data = store.getHeroShareList();
    if (pages.shareType === "items") this.shareList.data = store.getEquipShareList();
    if (pages.shareType !== "colors") return;
    this.colorList.data = JsonTableMgr.getList(ConfigType.kingTitle) ?? [];
    this.markColor();
  }

  private shareHandler({ data: { data } }: EngineEvent<ItemTap>): void {
    const { store, textInput } = this;
    if (store.shareDataList.length >= mostShares) return;
    const thing = data as NewCardData | ShownItem;
    // Only heroes have a defId, which tells the two kinds of entries apart.
    const share = "defId" in thing ? shareOfHero(thing) : shareOfItem(thing.itemID);
    // The share is added before the length is checked, because the check needs the store's text
    // including it.
    const line = textInput.text + store.addShare(share);
    if (isSentWhole(line, store.chatMsg)) {
      textInput.text = line;
      return;
    }
    // The old input lacks the name of the new share, so exactly this share is dropped. That also
    // works for a hero shared twice: one name in the input keeps one share.
    store.keepSharesOf(textInput.text);
    TipsViewSystem.show("这一行写满了，放不下更多");
  }

  // The colour of the player's messages

  private markColor(): void {
    // Colour ids count from 1 and list positions from 0, so colour 3 marks position 2. Without a
    // colour the result is -1, which marks nothing.
    this.colorList.selectedIndex = (MyData.user.jsonExt.chatColour ?? 0) - 1;
  }

  private onColorHandler({ data: { index, data } }: EngineEvent<ItemTap>): void {
    const { colorList } = this;
    const { id, name } = data as TableRow<"kingTitle">;
    const service = serviceNamed("KingRankService");
    // The list has already handled the tap. An entry that is no longer selected was the current
    // colour, so the tap turns it off.
    if (!colorList.isSelected(index)) return service.chooseColor(0);
    if (MyData.user.jsonExt.rankking1?.includes(id)) {
      colorList.selectedIndex = index;
      service.chooseColor(id);
      return;
    }
    // The tap has selected a colour that the player has not won, so the mark returns to the one in
    // use.
    this.markColor();
    TipsViewSystem.show(lang(4306, name));
  }

  // Writing

  /** Limits the input to what can be sent completely. */
  private onWrite(): void {
    const { store, textInput } = this;
    // Shares go first, so that the length is measured without those whose names were deleted.
    store.keepSharesOf(textInput.text);
    // Spreading splits by code points, so removing the last letter never leaves half an emoji.
    const letters = [...textInput.text];
    while (!isSentWhole(letters.join(""), store.chatMsg)) letters.pop();
    textInput.text = letters.join("");
  }

  private async sendMessage(): Promise<void> {
    const { store, textInput, nowIndex } = this;
    if (this.isSending) return;
    // Fixed before the wait, like nowIndex, so that a later change of tab or friend does not
    // redirect the message.
    const partner = nowIndex === Tab.private ? (store.selectedFirend?.PlayerId ?? 0) : 0;
    const fault = faultOf(textInput.text, nowIndex, partner);
    if (fault) return TipsViewSystem.show(fault);
    const { shareDataList } = store;
    this.isSending = true;
    const text = await acceptable(store.getSendShareText(textInput.text));
    this.isSending = false;
    // The input and its shares stay, so the player can reword a refused message.
    if (text === undefined) return TipsViewSystem.show(lang(20128));
    // The player may have changed the tab or the message in the meantime. The text is still sent to its original
    // target, with its shares.
    store.shareDataList = shareDataList;
    say[nowIndex](text, partner);
    // Must follow the sending, which reads the shares from the store.
    store.forgetShares();
    // If the window was closed during the check, the message has gone out but there is no input
    // left to clear.
    if (!this.stage) return;
    textInput.text = "";
    this.pages.showTip = "hidden";
  }
}

const shareOfItem = (item: number) => ({
  m_nType: ChatShareType.equip,
  m_nId: String(item),
  extraJson: "",
  extraJson2: "",
});

/**
 * ChatBaseItem makes its content only once per row, so messages of the system must never share a
 * layout with those of players.
 */
function rowFor(message: HPChatMsg): string {
  if (isOfSystem(message)) return "SystemChatItem";
  return message.m_nPlayerID === MyData.user.id ? "MyChatItem" : "OtherChatItem";
}

register("ChatView", ChatView);
