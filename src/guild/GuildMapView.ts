/*
 * Describes the fortress to ScrolledMap, which takes the table of buildings and the road as
 * overrides. GuildView creates the map, gives it a skin and size, and scrolls it when the window
 * shows.
 */
import type { Fortress as layout } from "#assets/ui/Guild/GuildView.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { type Buildings, ScrolledMap } from "#home/city/ScrolledMap.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";

/** The buildings, by the names of their places on the map. Those without a command are not built yet. */
const buildings: Buildings = {
  icon1: { red: "V_GUILD_PATROL" },
  icon2: { open: ModuleId.GUILD_COMMAND, click: "view:GuildLeague", red: "V_GUILD_COMMAND" },
  icon3: { click: "view:GuildSkillView", red: "V_GUILD_RESEARCH" },
  icon4: { click: "view:GuildAdventureView", red: "V_GUILD_TRAINING" },
  icon5: { click: "view:ShopMainView,5" },
  icon6: { click: "view:GuildDonateView", red: "V_GUILD_DONATE" },
  icon7: { click: "view:GuildRedpacket" },
  icon8: { click: "view:GuildGuardView", red: "V_GUILD_GUARD" },
  icon9: {},
  icon10: {},
  icon11: { click: "view:GuildLobbyView", red: "V_GUILD_HERDQUARTERS" },
};

/** The map of the guild's fortress. */
export class GuildMapView extends fromLayout<typeof layout, ScrolledMap>(ScrolledMap) {
  protected override readonly buildings = buildings;
  protected override readonly road = {
    y: 908,
    walks: [
      [560, 800],
      [1160, 900],
      [300, 470],
    ],
  } as const;

  /**
   * Moves the map horizontally and leaves its height alone. The frame must have a scroll pane
   * here. GuildView passes 540 at first, or its posX if that is set: 300 puts the left edge at
   * 300.
   */
  scrollTo(position: number): void {
    this.frame.scrollPane!.posX = position;
  }
}
