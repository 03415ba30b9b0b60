import type { HomeView as layout } from "#assets/ui/Home/HomeView.ts";
import { classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { HomeIconListType } from "#declarations/screens.ts";
import { runtime } from "#engine/device.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Button } from "#kit/Button.ts";
import type { List } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedConsts } from "#services/redDots/RedConsts.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { showBars } from "../bars/showBars.ts";
import { HomeIconRender, type IconEntry } from "../icons/HomeIconRender.ts";
import { HomeLimitIconRender, HomeLimitIconRender2 } from "../icons/HomeLimitIconRender.ts";
import { NewIconService } from "../icons/NewIconService.ts";
import { isBeforeStep } from "../navigation/tutorial.ts";
import { openScreen } from "../navigation/ways.ts";
import { loadResults } from "../rewards/resultPackages.ts";
import { offerCommands } from "./commandButton.ts";
import { HomeChatView } from "./HomeChatView.ts";
import { offersOfCity } from "./offers.ts";
import { HomeMapView } from "./HomeMapView.ts";
import { LimitGiftButton } from "./LimitGiftButton.ts";
import { ModulePreview } from "./ModulePreview.ts";
import { StoryButton } from "./StoryButton.ts";

const { listIcon0, listIcon1 } = HomeIconListType;

/** The free height between the offers and the chat, so that the names of the lowest buildings are visible. */
const roomForNames = 40;
/** Where the highest roofs of the city begin, as a share of the screen's height. */
const roofs = 0.39;
/** Collects the dots of the offers that do not fit beside the map. */
const moreOffers = "M_MORE_OFFERS";

/** The width of an icon in the menu, with its gap. */
const iconStep = 82;

/** Functions that the player needs every day, and functions that he needs now and then. */
const functions: IconEntry[] = [
  {
    name: "好友",
    icon: "ui_icon_zjm_caidan_hy_png",
    click: "view:NewFriendView",
    open: ModuleId.FRIEND,
    red: "M_FIREND_BTN",
  },
  {
    name: "任务",
    icon: "ui_icon_zjm_caidan_rw_png",
    click: "view:NewDailyTaskView",
    open: 191,
    red: "M_ACTIVE_504",
  },
];
const moreFunctions: IconEntry[] = [
  { name: "公告", icon: "ui_icon_zjm_gonggao_png", click: "view:GameNoticeView", red: "M_GAME_NOTICE" },
  { name: "邮件", icon: "ui_icon_zjm_caidan_yj_png", click: "view:MailMainView", red: "M_MAIL_BTN" },
  {
    name: "排行",
    icon: "ui_icon_zjm_caidan_ph_png",
    click: "view:NewDIfRankView",
    open: ModuleId.RANK,
    red: "M_RANK_BTN",
  },
  {
    name: "里程碑",
    icon: "ui_icon_zjm_caidan_lcb_png",
    click: "view:AchievementView",
    open: 205,
    red: "M_ACHIEVEMENT_RED",
  },
];

type Renders = "limitBtn" | "storyBtn" | "openBtn" | "homeChat";
/** The home city, with which the game begins: the map, and icons for activities and functions around it. */
export class HomeView extends windowOf<typeof layout, Renders>("Home/HomeView", "SCREEN", {
  frameRate: 60,
  needed: true,
}) {
  override destoryType = 1;
  homeChat = onChild(HomeChatView);
  limitBtn = onChild(LimitGiftButton);
  storyBtn = onChild(StoryButton);
  openBtn = onChild(ModulePreview);
  private _mapView?: HomeMapView;
  private firstShow = true;

  override onInit(): void {
    super.onInit();
    this._mapView = new HomeMapView();
    this._mapView.skinName = this.map.map;
    this.listIcon0.itemRenderer = this.listIcon1.itemRenderer = HomeLimitIconRender;
    this.listIcon4.itemRenderer = this.offerMenu.offerList.itemRenderer = HomeLimitIconRender2;
    this.listIcon5.itemRenderer = this.menu.listIcon3.itemRenderer = HomeIconRender;
    this.listIcon5.data = functions;
    this.menu.listIcon3.data = moreFunctions;
    this.menu.width = 2 * this.menu.listIcon3.x + iconStep * moreFunctions.length;
    this.switchListIcon2.selected = true;
    this.switchListIcon2.on("changed", this.onFold, this);
    this.switchListIcon5.on("changed", () => this.showMenus(this.moreOffers), this);
    this.moreOffers.on("changed", () => this.showMenus(this.switchListIcon5), this);
  }

  override onLoad(): void {
    this.visible = !isBeforeStep(Enumcommon.ID_150004);
    this.touchable = Boolean(MyData.user);
    this.addClickListener(this.heroYokeBtn, () => openScreen("HeroYokeRequestView"));
    this.on(GameEvent.LOGINED, () => (this.touchable = true));
    this.on(GameEvent.LOADINGICON, this.showIcons);
    this.on(GameEvent.playerLevelDataResult, this.showIcons);
    this.on(GameEvent.ACTIVITY_ICON_UPDATE, ({ params: { id } }) => {
      if (JsonTableMgr.getByKey(ConfigType.iconInfo, id)?.position === listIcon0) this.showActivities();
      else this.showIcons();
    });
    this.on(GameEvent.ACTIVITY_QQ_UPDATE, this.showOffers);
    this.on(GameEvent.HERO_YOKE, () => this.showBonds());
    this.on(GameEvent.HERO_YOKE_REQUEST, () => (this.heroYokeBtn.visible = true));
    if (runtime() === "qqgame") serviceIfLoaded("OpenDataService")?.postMessage({ command: "loadRes" });
  }

  override onShow(): void {
    this.changeScroll(true);
    const { map } = this;
    if (this.firstShow) {
      map.scrollPane!.posX = map.width / 2 + 50;
      loadResults();
    }
    this.firstShow = false;
    this.showIcons();
    this.showBonds();
    this.homeChat.onNewChatList();
    if (RedData.hasStart) {
      classNamed("HeroManagementService").upCompseRed();
      BagService.updateBagItemRed();
    }
    if (this.visible) showBars();
    offerCommands();
  }

  override addRed(): void {
    RedMgr.register("M_MORE_FUNCTIONS", this.switchListIcon5, this);
    RedMgr.register("M_ICON_LIST1", this.switchListIcon2, this);
    RedMgr.register(moreOffers, this.moreOffers, this);
  }

  /** Also called when a phone's browser shows its address bar. The icons have to fit into the space above the chat. */
  override onResize(): void {
    super.onResize();
    if (!this._mapView) return;
    this._mapView.setSize(MyGame.inst.stageWidth, MyGame.inst.stageHeight);
    this.onFold();
    this.showOffersOfCity();
  }

  /** Whether the player can scroll the map. The tutorial turns this off while it points at a building. */
  changeScroll(isOn = true): void {
    this._mapView?.changeScroll(isOn);
  }

  // Icons

  private showIcons(): void {
    this.showActivities();
    this.showOffers();
    this.showOffersOfCity();
  }

  /**
   * Shows as many offers as fit into one column. A second column would hide the buildings, so the others are in a
   * menu.
   */
  private showOffersOfCity(): void {
    const { listIcon4: list, homeChat, offerMenu } = this;
    const offers = offersOfCity();
    const height = homeChat.ui.y - roomForNames - list.y;
    const room = (fold: number) => Math.floor((height - fold) / list.layout.usual.height);
    const isFull = offers.length > room(0);
    const places = isFull ? room(this.moreOffers.height) : offers.length;
    list.data = offers.slice(0, places);
    list.resizeToFit();
    const others = offers.slice(places);
    RedConsts.addMap(
      moreOffers,
      others.flatMap(({ red = [] }) => red),
    );
    this.moreOffers.visible = isFull;
    this.moreOffers.selected &&= isFull;
    offerMenu.offerList.data = others;
    offerMenu.offerList.resizeToFit();
    offerMenu.height = offerMenu.offerList.height + 24;
    this.showMenus();
  }

  /** Shows only one of the two menus, since they would cover each other. */
  private showMenus(closed?: Button): void {
    const { moreOffers: button, offerMenu } = this;
    if (closed) closed.selected = false;
    this.menu.visible = this.switchListIcon5.selected;
    offerMenu.visible = button.selected;
    offerMenu.y = button.y + button.height - offerMenu.height;
  }

  /** Folds both menus, so that they cover nothing of the map. */
  foldMenus(): void {
    this.moreOffers.selected = false;
    this.showMenus(this.switchListIcon5);
  }

  private showActivities(): void {
    this.fill(this.listIcon0, listIcon0);
    this.listIcon0.resizeToFit();
    EventMgr.dispatch("INIACTIVITYTASKTRED");
  }

  private showOffers(): void {
    this.fill(this.listIcon1, listIcon1);
    this.onFold();
  }

  private fill(list: List, type: HomeIconListType): void {
    const icons = MyData.user ? NewIconService.instance.getIconListCollection(type) : [];
    // `activity` and `iconInfo` use the same numbers for different rows, so modules of `iconInfo` must not close these
    // icons.
    list.data = icons.map((icon) => ({ ...icon, open: 0 }));
  }

  /**
   * Folds the list to its first icon, or unfolds it as far as the roofs stay visible. The other icons can be scrolled
   * to.
   */
  private onFold(): void {
    const { listIcon1: list, switchListIcon2: fold } = this;
    fold.visible = list.numItems > 1;
    const [, top] = list.scrollPane!.margin;
    const step = list.layout.usual.height;
    const room = Math.floor((roofs * MyGame.inst.stageHeight - list.y - top - fold.height) / step);
    const icons = Math.min(fold.selected ? room : 1, list.numItems);
    list.scrollPane!.touchable = fold.selected && icons < list.numItems;
    stopTweens(list);
    tween(list).to({ height: top + step * icons }, 100, ease.quadOut);
  }

  private showBonds(): void {
    this.heroYokeBtn.visible = Boolean(MyData.user?.json?.yoke?.reqLightList?.length);
  }
}

register("HomeView", HomeView);
