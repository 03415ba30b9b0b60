import type { GuildView as layout } from "#assets/ui/Guild/GuildView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { showBars } from "#home/bars/showBars.ts";
import { HomeChatView } from "#home/city/HomeChatView.ts";
import { onChild } from "#kit/renders/binding.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { GuildMapView } from "./GuildMapView.ts";
import { GuildService } from "./GuildService.ts";

/** The position at which the map is first shown: its middle. */
const middle = 540;

const windowsOfMembers = [
  "GuildView",
  "GuildLobbyView",
  "GuildSkillView",
  "GuildApplyListView",
  "GuildAdventureView",
];

/** The fortress of the player's guild. */
export class GuildView extends windowOf<typeof layout, "homeChat">("Guild/GuildView", "SCREEN", {
  frameRate: 60,
}) {
  /** If set, the map starts at this position, because the player was led to a building. */
  static posX = 0;

  homeChat = onChild(HomeChatView);
  private mapView?: GuildMapView;
  private isFirst = true;

  override onInit(): void {
    super.onInit();
    this.mapView = new GuildMapView();
    this.mapView.skinName = this.map.map;
  }

  override onLoad(): void {
    // Some links in the city open this window without checking for a guild.
    if (!GuildService.instance.isUnionMember) return this.callBackOutGuild();
    for (const event of [code.GUILD_EXIT_C, NetConst.GW_CLIENT_DISMISS_UNION, GameEvent.playerDataResult])
      this.on(event, this.callBackOutGuild);
    this.on(GameEvent.unionInfoDataResult, this.checkRed);
  }

  override onShow(): void {
    showBars();
    GuildService.instance.sendGetMyUnion();
    this.homeChat.onNewChatList();
    if (this.isFirst || GuildView.posX) this.mapView!.scrollTo(GuildView.posX || middle);
    this.isFirst = false;
  }

  private checkRed(): void {
    GuildService.instance.checkRed();
  }

  /** If the player is not a member any more, closes the guild's windows and opens the choice of a guild. */
  private callBackOutGuild(): void {
    if (GuildService.instance.isUnionMember) return;
    for (const name of windowsOfMembers) FairyGUI.close(name);
    this.checkRed();
    FairyGUI.open("GuildCreateView");
  }

  override onResize(): void {
    super.onResize();
    this.mapView?.setSize(MyGame.inst.stageWidth, MyGame.inst.stageHeight);
  }

  override onClose(): void {
    super.onClose();
    GuildView.posX = 0;
  }
}
register("GuildView", GuildView);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuildView: typeof GuildView;
  }
}
