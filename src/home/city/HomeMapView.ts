import { renderOf } from "#kit/renders/fromLayout.ts";
import type { City as layout } from "#assets/ui/Home/city.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import type { Component } from "#kit/Component.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import type { CardUIModel } from "../widgets/CardUIModel.ts";
import { type Building, HomeMapIconRender } from "./HomeMapIconRender.ts";
import { letHeroesStroll, sendHome } from "./strollers.ts";

/** The buildings by the names of their places on the map. */
const buildings: Readonly<Record<string, Building & { red?: string }>> = {
  icon1: { click: "view:RecruitmentMainView", red: "M_CAREER_RECRUITMENT" },
  icon2: { open: ModuleId.ARENA, click: "view:ArenaMainView", closeHome: true, red: "M_ARENA" },
  icon3: { open: 120, click: "view:QuarterBoxView", closeHome: true, red: "M_BTN_BLACK_MARKET" },
  icon4: { open: ModuleId.SMITHY, click: "view:SmithyListView", red: "M_SMITHY" },
  icon5: { open: 100, click: "view:ShopMainView,4", tellsFirst: true },
  icon6: { open: ModuleId.HERO_MANAGEMENT, click: "view:HeroManagementView", red: "M_HERO_MANAGeMENT" },
  icon7: { open: 220, click: "view:InheritanceRoomMainView", closeHome: true, red: "M_INHERITANCE_ROOM" },
  icon8: { open: ModuleId.ARMY_SOUL, click: "view:Thoneview", red: "M_BTN_ARMY" },
  icon9: { open: 74, click: "view:RecruitmentMainView,2" },
  icon10: { open: ModuleId.COPY, click: "view:TrialView", closeHome: true, red: "M_BTN_COPY" },
  icon11: { open: 130, click: "view:RecruitmentMainView,1" },
  icon12: { open: ModuleId.FOG_TOWER, closeHome: true, red: "M_BTN_FOGTOWER" },
  icon13: { open: ModuleId.KING_RANK, click: "view:NewDIfRankView", red: "M_BTN_KING_RANK" },
  icon14: { open: ModuleId.TEACHER, click: "view:ArmyView,1", red: "M_TEACHER_PAGE" },
  icon999: { click: "view:FindTreasureView", closeHome: true },
};

/** How far the two layers behind the ground move, from one end of the map to the other. */
const sway = { bg2: 500, bg3: 600 };

/** Heroes come out when everything else stands. */
const arrival = 1200;

/** The home city: a map that is as high as the screen and scrolled sideways. */
export class HomeMapView extends renderOf<typeof layout>() {
  private readonly icons: HomeMapIconRender[] = [];
  private readonly strollers: CardUIModel[] = [];

  /** What the map is seen through. */
  private get frame(): Component {
    return this.ui.parent as Component;
  }

  protected override createChildren(): void {
    for (const [name, building] of Object.entries(buildings)) {
      const icon = new HomeMapIconRender();
      icon.skinName = this.ui.child(name) as Component;
      icon.data = building;
      this.icons.push(icon);
    }
    this.frame.on("scroll", this.onScroll, this);
  }

  override onShow(): void {
    this.addRed();
    this.onScroll();
    TimerManager.ins().doTimer(arrival, 1, this.fillRoads, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().removeAll(this);
    sendHome(this.strollers.splice(0));
  }

  private fillRoads(): void {
    this.strollers.push(...letHeroesStroll(this.ui));
  }

  addRed(): void {
    for (const [name, { red, open }] of Object.entries(buildings)) {
      RedMgr.register(red, this.ui.child(name), this, open);
    }
  }

  /** Fits the map to the height. Buildings shrink far less than the land, or thumbs would miss them. */
  setSize(_width: number, height: number): void {
    const scale = height / this.ui.height;
    this.ui.setScale(scale);
    for (const { ui } of this.icons) ui.setScale(2 - scale);
    this.onScroll();
  }

  changeScroll(isOn = true): void {
    this.frame.scrollPane!.touchable = isOn;
  }

  private onScroll(): void {
    const { posX, maxX } = this.frame.scrollPane!;
    const share = maxX ? posX / maxX - 0.5 : 0;
    this.bg2.x = sway.bg2 * share;
    this.bg3.x = sway.bg3 * share;
  }
}
