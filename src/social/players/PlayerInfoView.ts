/*
 * Shows the page of another player and offers chat, friendship, blocking and the management of
 * guild members. `setWinData` notes whom to show, and `onLoad` clears the old display and starts
 * `lookUp`. The answer is kept in `found` and dispatched as PLAYINFO_UPDATE, which this window
 * hears itself and draws in `showFound`. The buttons work on `info`, the inner part of `found`,
 * and do nothing before the answer is there.
 */
import type { PlayerInfoView as layout } from "#assets/ui/LookupInfoView/players.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FRIEND_OPT } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPSeeOtherPlayerInfoRet, SnapshotPlayerInfo } from "#schema/Snapshot_proto.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ChatService } from "../chat/ChatService.ts";
import { askedChanged, FriendService } from "../friends/FriendService.ts";
import { UserInfoService } from "../userInfo/UserInfoService.ts";
import { findPlayer, type Player } from "./findPlayer.ts";
import { actionsOn, memberActions, memberButtons, type MemberButton } from "./memberActions.ts";
import { PlayerHeroItem } from "./PlayerHeroItem.ts";
import { showPlayer } from "./playerHead.ts";

/** The module that unlocks private chats, and the number of their channel. */
const privateChat = { module: 235, channel: 4 };
/**
 * Keys for `lang`: the titles of the two buttons and the message about a full blacklist.
 */
const texts = { chat: 22102, befriend: 22103, block: 22104, unblock: 22105, fullBlackList: 20314 };

/** The page of another player, with the player's heroes. Officers of the same guild can manage the member here. */
export class PlayerInfoView extends windowOf<typeof layout, "face" | "figure">(
  "LookupInfoView/PlayerInfoView",
  "DIALOG",
) {
  face = onChild(FacePanel);
  figure = onChild(HeroGraphRender);
  /** The player for whom the window was opened, and whether an officer has opened it to manage the guild. */
  private asked?: Player;
  private isManaged = false;
  /**
   * The last answer about the asked player. It is null until the first one arrives, which is how
   * `lookUp` tells a first failure from a failed refresh.
   */
  private found: HPSeeOtherPlayerInfoRet | null = null;

  /** The player can also be given as an id alone. */
  override setWinData(player?: Player | number, type = 0): void {
    // The number 42 becomes [42] and gets an empty name. Without a player, or with the id 0,
    // `asked` stays undefined and `onLoad` looks nobody up.
    const [id, name = ""] = typeof player === "number" ? [player] : (player ?? []);
    // Each call makes a new array, and `lookUp` relies on that: it compares the arrays themselves,
    // so an answer meant for an earlier opening is dropped even if the player is the same.
    this.asked = id ? [Number(id), name] : undefined;
    this.isManaged = type === 1;
  }

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = PlayerHeroItem;
    this.heroList.on("itemTap", this.onHeroTap, this);
    this.addBtn.on("touchTap", this.onAdd, this);
    this.blackBtn.on("touchTap", this.onBlack, this);
    for (const button of memberButtons) this[button].on("touchTap", () => this.manage(button), this);
  }

  override onLoad(): void {
    this.clear();
    this.on(GameEvent.PLAYINFO_UPDATE, this.showFound);
    // `found` is a snapshot, so the player is looked up again when these events say that something
    // changed. Before the first answer there is nothing to refresh.
    for (const event of [GameEvent.REFRESHPLAYERINFO, GameEvent.GET_BLACKLIST])
      this.on(event, () => this.info && this.lookUp([this.info.PlayerId, this.info.name]));
    this.on(askedChanged, this.showAsked);
    // The note that a request was sent appears only if `showAsked` has hidden the button.
    this.on(code.FRIEND_APPLY_C, () => (this.sentTxt.visible = !this.addBtn.visible));
    if (this.asked) this.lookUp(this.asked);
  }

  override onHide(): void {
    this.found = null;
    this.figure.unload();
  }

  /**
   * Undefined as long as there is no answer, so the methods below check it first.
   */
  private get info() {
    return this.found?.PlayerInfo.PlayerInfo;
  }

  private lookUp(player: Player): void {
    const { asked } = this;
    // By the time of the answer, the window may be closed or show another player.
    const isAwaited = () => this.stage && asked === this.asked;
    const onFound = (found: HPSeeOtherPlayerInfoRet) => {
      if (!isAwaited()) return;
      this.found = found;
      EventMgr.dispatch(GameEvent.PLAYINFO_UPDATE, found);
    };
    // If the first lookup fails, the window has nothing to show and closes. If a refresh fails,
    // the page stays as it was.
    findPlayer(player, onFound, () => isAwaited() && !this.found && this.close());
  }

  // Display

  /** Removes everything about the player who was shown before. */
  private clear(): void {
    const [id, name] = this.asked ?? [];
    this.found = null;
    this.heroList.data = [];
    this.addBtn.visible = true;
    this.sentTxt.visible = false;
    this.showMemberButtons([]);
    // Until the answer comes, the head shows just the id and name with which the window was
    // opened.
    showPlayer(this, { id, name });
  }

  private showFound(): void {
    const { found, info } = this;
    if (!found || !info) return;
    const { PlayerId: id, picframe: frame, combat: power, guildName: guild } = info;
    // The head expects other names for some fields. They stand after the spread, so they win over
    // fields of the same name in `info`.
    showPlayer(this, { ...info, id, frame, power, guild });
    const isBlocked = FriendService.ins.isFriendInBlackList(id);
    this.addBtn.title = lang(found.IsFriend ? texts.chat : texts.befriend);
    this.blackBtn.title = lang(isBlocked ? texts.unblock : texts.block);
    // Managing needs both: the window was opened for it, and `actionsOn` allows something for this
    // member.
    this.showMemberButtons(this.isManaged ? actionsOn(id) : []);
    const heroes = found.PlayerInfo.CardInfo;
    this.heroList.data = heroes;
    const [first] = heroes;
    // The large figure is the first hero of the list. A player without heroes gets none loaded.
    if (first)
      this.figure.loadByData2({ defId: first.DefId, star: getStarConfigByStarId(first.StarDefId)?.star });
  }

  /**
   * An empty list hides all member buttons and switches to the plain page, which `clear` uses as
   * well.
   */
  private showMemberButtons(allowed: readonly MemberButton[]): void {
    this.pages.type = allowed.length ? "officer" : "plain";
    for (const button of memberButtons) this[button].visible = allowed.includes(button);
  }

  // Actions

  private onAdd(): void {
    const { found, info } = this;
    if (!found || !info) return;
    // One button has two uses, in line with the title from `showFound`: it opens the chat with a
    // friend and sends a request to anyone else.
    if (found.IsFriend) return this.talk(info);
    FriendService.ins.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_REQUEST, info.PlayerId);
  }

  /** After a refusal or a block, the player can apply again, so the button comes back. */
  private showAsked(): void {
    const { found, info } = this;
    const isAsked = !!info && !found!.IsFriend && FriendService.ins.isAsked(info.PlayerId);
    this.addBtn.visible = !isAsked;
    // This can hide the note but not show it. Showing it is left to the server's reply to the
    // request.
    this.sentTxt.visible &&= isAsked;
  }

  private talk({ PlayerId, name: Name }: SnapshotPlayerInfo): void {
    if (!OpenService.instance.checkOpen(privateChat.module, true)) return;
    ChatService.ins.addPersonChat(PlayerId);
    // The friend list may have no entry for the player. Then an object with just the id and the
    // name serves the chat.
    ChatService.ins.selectedFirend = FriendService.ins.getFriendById(PlayerId) ?? { PlayerId, Name };
    openScreen(WindowType.ChatView, privateChat.channel);
  }

  private onBlack(): void {
    const { info } = this;
    if (!info) return;
    const service = FriendService.ins;
    // Without a row in the table the limit is Infinity, which no list reaches. With a limit of 30,
    // the player can block someone at 29 entries but not at 30.
    const { blackMax = Infinity } = JsonTableMgr.getList(ConfigType.friend)?.[0] ?? {};
    // Comes before the check of the limit, so a full blacklist doesn't stop the player from
    // lifting a block.
    if (service.isFriendInBlackList(info.PlayerId))
      service.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_REMOVE, info.PlayerId);
    else if (service.blackList.length >= blackMax) TipsViewSystem.show(lang(texts.fullBlackList));
    else service.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_BLACK, info.PlayerId);
  }

  private manage(button: MemberButton): void {
    const { info } = this;
    if (!info) return;
    memberActions[button].run(info.PlayerId, info.name);
    // The guild is requested again only if its service is loaded. The window then closes without
    // waiting for an answer.
    serviceIfLoaded("GuildService")?.sendGetMyUnion();
    this.close();
  }

  private onHeroTap({ data: { data } }: EngineEvent<ItemTap>): void {
    // `info` is set here, because the list has heroes to tap only after `showFound` has filled it
    // from an answer.
    UserInfoService.ins.sendLookHero(data.Id, this.info!.PlayerId, MyData.serverID);
  }
}

register("PlayerInfoView", PlayerInfoView);
