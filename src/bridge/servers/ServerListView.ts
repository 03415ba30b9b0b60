/*
 * Shows the game servers in pages and passes on the one that the player taps. The first answer
 * supplies the player's own servers, the newest page and the highest number, from which the page
 * list is computed; other pages are requested when they are tapped. The object in `shown`
 * identifies the selected page and decides whether a late answer may still fill the list. A chosen
 * server goes to the opener's callback or, without one, is stored for the next start.
 */
import type { ServerListView as layout } from "#assets/ui/LoadingUI/ServerListView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { runtime } from "#engine/device.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { insist } from "#shell/resources/insist.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { notice } from "#shell/windows/notice.ts";
import { pageLength, type PlayerServers, type ServerEntry, ServerStatus } from "../operator/servers.ts";
import { platform } from "../platform.ts";
import { ServerData } from "./ServerData.ts";
import { ServerItem } from "./ServerItem.ts";
import { type ServerPage, ServerPageItem } from "./ServerPageItem.ts";

interface Opening {
  /** 2 shows the servers for testers. */
  type?: number;
  /**
   * Its presence makes a choice compulsory: the background no longer closes the window. It also
   * takes precedence over `onChangeServerComp`, which gets the whole entry and leaves the window
   * closable.
   */
  onChangeServer?(sid: number | string): void;
  onChangeServerComp?(server: ServerEntry): void;
}

const complaint = "服务器列表加载失败，请检查网络后重试";

/** The page with the servers on which the player has a role. */
const ownServers = -1;

/**
 * Lets the player choose a game server. The start screen uses the choice at once. In the game, it takes effect at the
 * next start.
 */
export class ServerListView extends windowOf<typeof layout>("LoadingUI/ServerListView", "DIALOG") {
  override destoryType = 1;
  private shown?: ServerPage;
  private recent: ServerEntry[] = [];

  private get opening(): Opening {
    return this.data ?? {};
  }

  override onLoad(): void {
    this.pages.c1 = this.opening.onChangeServer ? "choosing" : "closable";
    this.pageList.itemRenderer = ServerPageItem;
    this.serverList.itemRenderer = ServerItem;
    this.onDisplayEvent(this.pageList, "itemTap", this.onPage);
    this.onDisplayEvent(this.serverList, "itemTap", this.onServer);
    this.addClickListener(this.bgImg, this.onBackground);
    void this.list();
  }

  /**
   * If the player cannot close the window without a choice, loading the list is repeated until it succeeds. Otherwise
   * it is tried again when the window is next opened.
   */
  private async list(): Promise<void> {
    try {
      const getServers = () => this.getServers();
      const servers = await (this.opening.onChangeServer ? insist(getServers, complaint) : getServers());
      if (servers) this.showServers(servers);
      // A page in a browser belongs to a single server.
      else if (!this.opening.onChangeServer) this.showOnly();
    } catch (reason) {
      log("The servers could not be listed:", reason);
      notice(complaint);
      this.close();
    }
  }

  private showOnly(): void {
    const { ui, onlyTxt, hollow, pageList, serverList } = this;
    for (const part of [hollow, pageList, serverList]) part.visible = false;
    onlyTxt.visible = true;
    // Shrinks the window to end 40 below the text: with the text at 200 and a height of 30, it
    // becomes 270 high.
    ui.height = onlyTxt.y + onlyTxt.height + 40;
  }

  /**
   * Returns undefined where there is no list to choose from, which `list` answers with the single
   * text. The mini-game branch relies on `enterMiniGameData` and the mini-game's own list function
   * being set on `platform` beforehand.
   */
  private async getServers(): Promise<PlayerServers | undefined> {
    const type = this.opening.type === 2 ? 2 : 1;
    if (runtime() === "native") return platform.getPlayServerList(platform.getPlayInfo().token, type);
    if (runtime() !== "qqgame") return undefined;
    const servers = await platform.getMiniGamePlayServerList!(
      platform.enterMiniGameData!.type,
      platform.loginData?.token,
    );
    // Keeps the answer on `platform` as well as returning it.
    return (platform.MiniGamePlayServerList = servers);
  }

  private showServers({ maxid = 0, recent = [], lpage = [] }: PlayerServers): void {
    const count = Math.ceil(maxid / pageLength);
    // Newest page first. With a `maxid` of 45 there are 3 pages, named 41-60, 21-40 and 1-20; a
    // page's name covers its full range even if the last servers do not exist yet.
    const pages = Array.from({ length: count }, (_, index): ServerPage => {
      const page = count - index;
      return { page, name: `${(page - 1) * pageLength + 1}-${page * pageLength}服` };
    });
    if (recent.length) {
      pages.unshift({ page: ownServers, name: "已有角色" });
      // The ids become texts because they may arrive as numbers or texts, and `ServerItem` looks
      // them up as texts.
      ServerData.recentIds = new Map(recent.map(({ sid }) => [String(sid), 1]));
    }
    this.recent = recent;
    this.shown = pages[0];
    this.pageList.data = pages;
    this.pageList.selectedIndex = 0;
    // Matches the selected first entry: the player's own servers if there are any, otherwise the
    // newest page, which came with the same answer and needs no further request.
    this.serverList.data = recent.length ? recent : lpage;
  }

  private onPage({ data: { data: page } }: EngineEvent<ItemTap>): void {
    if (page === this.shown) return;
    this.shown = page as ServerPage;
    if (this.shown.page === ownServers) this.serverList.data = this.recent;
    else void this.showPage(this.shown);
  }

  private async showPage(shown: ServerPage): Promise<void> {
    const { page } = shown;
    try {
      const servers = await platform.getServerList(platform.getPlayInfo().token, page, pageLength);
      // The player may have tapped another page while this one was loading. Comparing the page
      // objects drops the outdated answer.
      if (shown === this.shown) this.serverList.data = servers;
    } catch (reason) {
      log(`The page ${page} of the servers could not be listed:`, reason);
      notice(complaint);
      // So that the next tap on this page loads it again.
      if (shown === this.shown) this.shown = undefined;
    }
  }

  private onServer({ data: { data } }: EngineEvent<ItemTap>): void {
    const server = data as ServerEntry;
    const { onChangeServer, onChangeServerComp } = this.opening;
    // Checked before the callbacks, so a server under maintenance cannot be chosen in either use
    // of the window.
    if (server.status === ServerStatus.maintenance) {
      notice("当前服务器正在维护中，请稍等...");
    } else if (onChangeServer || onChangeServerComp) {
      if (onChangeServer) onChangeServer(server.sid);
      else onChangeServerComp!(server);
      this.close();
    } else if (Number(server.sid) === MyData.serverID) {
      notice("你已在当前区服");
    } else {
      this.offerChange(Number(server.sid));
    }
  }

  /** Stores the server, so that the game enters it after a restart. */
  private offerChange(server: number): void {
    const dialog = {
      text: `切换到服务器：${MyData.showServerId(server)}服， 此操作生效需要重新加载游戏`,
      type: 1,
      yesFunc: () => {
        // Must be stored before the reload, since `chooseServer` reads it after the restart and
        // prefers this server to the one played last.
        GameLocalStorage.saveCommon(GameLocalStorage.changeRole, server);
        platform.reload();
      },
    };
    FairyGUI.open([WindowType.AlertTipsView, dialog]);
  }

  private onBackground(): void {
    if (this.pages.c1 === "closable") this.close();
  }
}

register("ServerListView", ServerListView);
