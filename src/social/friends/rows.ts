/*
 * Draws the rows for friends, strangers, applications and blocked players, and sends what the
 * player taps. A row receives its player as `data`, and `dataChanged` copies the shared parts to
 * the layout through `showPlayer`. The buttons go through `operate` to FriendService with the id
 * of the player shown at that moment. The selection for deletion and the set of asked players live
 * in FriendService, so the rows read them from there whenever they draw.
 */
import type {
  AddFriendItem as applicationLayout,
  BlackFriendItem as blockedLayout,
  FindFriendItem as strangerLayout,
  FriendItem as friendLayout,
} from "#assets/ui/FriendView/rows.ts";
import { FRIEND_OPT } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { FriendItem as Friend } from "#schema/Friend_proto.ts";
import type { FriendRecommendItem as Stranger } from "#schema/FriendRecommend_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { askedChanged, FriendService } from "./FriendService.ts";
import { friendLimits } from "./limits.ts";

interface PlayerRow {
  ui: DisplayObject;
  face: FacePanel;
  nameText: TextField;
  fightValueText: TextField;
}

/** Shows the parts that all rows have. A tap on the head opens the player's page. */
function showPlayer({ ui, face, nameText, fightValueText }: PlayerRow, player: Friend | Stranger): void {
  const { PlayerId, Level, Name, FightValue, head } = player;
  // When a player disappears from the list after an answer, the row shows the next one.
  ignoreSecondTap(ui, PlayerId);
  face.setLevel(Level);
  face.setHead(head, true, PlayerId, Name);
  // The two message types spell this field differently, and the check for the key also tells
  // TypeScript which of them it has.
  face.setFaceKuang("picFrame" in player ? player.picFrame : player.picframe);
  nameText.text = Name;
  fightValueText.setVar("fightValue", FightValue);
}

/**
 * Needs nothing but a PlayerId, so it takes the data of each kind of row.
 */
const operate = (operation: FRIEND_OPT, { PlayerId }: { PlayerId: number }) =>
  FriendService.ins.sendFriendOperating(operation, PlayerId);

/** A friend. `model` is 1 while the player selects friends for deletion. */
export interface FriendRow extends Friend {
  model: 0 | 1;
}

/** The player's level from which private chats are possible, if the module is unlocked. */
const chatLevel = 10;
const privateChat = 235;
const privateTab = 4;

/**
 * A row of the friend list, with buttons for gifts and chat, or with a checkbox while friends are
 * selected for deletion.
 */
export class FriendItem extends cellOf<typeof friendLayout, FriendRow | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    // The handlers are added once per row but read `this.data` at the tap, so a row that has moved
    // on to another friend acts on the right one.
    this.giveBtn.on("touchTap", () => operate(FRIEND_OPT.FRIEND_OPT_GIVE, this.data!), this);
    this.reciveBtn.on("touchTap", () => operate(FRIEND_OPT.FRIEND_OPT_RECV, this.data!), this);
    this.chatBtn.on("touchTap", this.chat, this);
    this.checkBox.on("changed", this.choose, this);
  }

  protected override dataChanged(): void {
    const friend = this.data;
    // These two lines also run for a row without a friend, which hides the group for a received
    // gift.
    this.giveBtn.enabled = !friend?.SendGift;
    this.reciveGroup.visible = Boolean(friend?.ReceiveGift);
    if (!friend) return void (this.nameText.text = "");
    showPlayer(this, friend);
    this.statusText.text = "";
    // Only the friend's level counts here: 9 disables the button and 10 enables it. The other
    // conditions wait for the tap, where `chat` can tell the player the reason.
    this.chatBtn.enabled = friend.Level >= chatLevel;
    this.pages.model = friend.model ? "choice" : "plain";
    // The row may have been scrolled out of view and back.
    this.checkBox.selected = FriendService.ins.selectedFriendList.includes(friend.PlayerId);
  }

  /**
   * Takes the id out first and appends it again only if the box is checked, so no id is in the
   * list twice. With [4, 7] and friend 7, checking gives [4, 7] and unchecking gives [4].
   */
  private choose(): void {
    const { PlayerId } = this.data!;
    const others = FriendService.ins.selectedFriendList.filter((id) => id !== PlayerId);
    FriendService.ins.selectedFriendList = this.checkBox.selected ? [...others, PlayerId] : others;
  }

  /**
   * Checks the player's level, the friend's level and the module in this order, and the first that
   * fails ends the tap. The chat service gets the person and the selection before the screen
   * opens.
   */
  private chat(): void {
    const friend = this.data!;
    if (MyData.user.level < chatLevel) return TipsViewSystem.show("聊天功能未开启");
    if (friend.Level < chatLevel) return TipsViewSystem.show("对方聊天功能未开启");
    if (!OpenService.instance.checkOpen(privateChat, true)) return;
    const chat = serviceNamed("ChatService");
    chat.addPersonChat(friend.PlayerId);
    chat.selectedFirend = friend;
    openScreen(WindowType.ChatView, privateTab);
  }
}

/**
 * A player to whom a request can be sent. It listens to a global event and therefore has to be
 * disposed.
 */
export class FindFriendItem extends cellOf<typeof strangerLayout, Stranger | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.applyBtn.on("touchTap", this.apply, this);
    EventMgr.addEventListener(askedChanged, this.showAsked, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    showPlayer(this, this.data);
    this.statusText.text = lang(226);
    this.showAsked();
  }

  /**
   * Runs for new data and for each `askedChanged`, because the asked players can change while the
   * row keeps its player. The event may also reach a row without one.
   */
  private showAsked(): void {
    if (this.data) this.pages.c1 = FriendService.ins.isAsked(this.data.PlayerId) ? "asked" : "new";
  }

  private apply(): void {
    const { PlayerId } = this.data!;
    // The limit itself is already full: with a `friendMax` of 50, the player can still apply with
    // 49 friends but not with 50.
    if (FriendService.ins.friendList.length >= friendLimits().friendMax)
      return TipsViewSystem.show(lang(20313));
    if (PlayerId === MyData.user.id) return TipsViewSystem.show("不能添加自己好友哦！");
    operate(FRIEND_OPT.FRIEND_OPT_REQUEST, this.data!);
  }

  override dispose(): void {
    // Event, method and owner must be the same as in `createChildren`, or the listener would stay
    // and keep the row alive.
    EventMgr.removeEventListener(askedChanged, this.showAsked, this);
    super.dispose();
  }
}

/**
 * A request from another player. After an answer the row stays as it is until it gets new data.
 */
export class AddFriendItem extends cellOf<typeof applicationLayout, Friend | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.agreeBtn.on("touchTap", () => operate(FRIEND_OPT.FRIEND_OPT_AGREE, this.data!), this);
    this.refuseBtn.on("touchTap", () => operate(FRIEND_OPT.FRIEND_OPT_REFUSE, this.data!), this);
  }

  protected override dataChanged(): void {
    if (this.data) showPlayer(this, this.data);
  }
}

/**
 * A blocked player. The button lifts the block.
 */
export class BlackFriendItem extends cellOf<typeof blockedLayout, Friend | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.removeBtn.on("touchTap", () => operate(FRIEND_OPT.FRIEND_OPT_REMOVE, this.data!), this);
  }

  protected override dataChanged(): void {
    if (this.data) showPlayer(this, this.data);
  }
}
