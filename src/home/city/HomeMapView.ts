/*
 * Describes the home city as data for ScrolledMap: which feature each building leads to, and the
 * road with its stretches. The class adds no behaviour and only overrides two fields. These are
 * assigned after the base constructor has returned, so code running in that constructor cannot
 * read them yet.
 */
import type { City as layout } from "#assets/ui/Home/city.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { type Buildings, ScrolledMap } from "./ScrolledMap.ts";

/**
 * The fields follow Building in HomeMapIconRender, where closeHome takes effect before the command
 * in `click` runs. A command may end in an argument after a comma: icon1, icon9 and icon11 open
 * the same window, with no argument, 2 and 1. For icon5, tellsFirst is passed to checkOpen and
 * suppresses the separate notice with the reasons.
 */
const buildings: Buildings = {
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
  icon12: {
    open: ModuleId.FOG_TOWER,
    click: "service:FogTowerServices",
    closeHome: true,
    red: "M_BTN_FOGTOWER",
  },
  icon13: { open: ModuleId.KING_RANK, click: "view:NewDIfRankView", red: "M_BTN_KING_RANK" },
  icon14: { open: ModuleId.TEACHER, click: "view:ArmyView,1", red: "M_TEACHER_PAGE" },
  icon999: { click: "view:FindTreasureView", closeHome: true, red: "M_TREASURE" },
};

/** The home city. */
export class HomeMapView extends fromLayout<typeof layout, ScrolledMap>(ScrolledMap) {
  protected override readonly buildings = buildings;
  /** The lowest road between the buildings, so that the heroes hide no names. */
  protected override readonly road = {
    y: 1168,
    walks: [
      [690, 792],
      [1180, 1072],
      [1420, 1560],
    ],
  } as const;
}
