/*
 * Shows the arenas as a list of buttons and opens the window of the one that is tapped. The rows
 * come from the `arenaInfo` table and are paired with window names on loading, so that a tap
 * already carries all that `enter` needs. `enter` then asks OpenService whether the row's module
 * is open. A second button leads to the arena's shop.
 */
import type { ArenaMainView as layout } from "#assets/ui/ArenaView/ArenaMainView.ts";
import { register } from "#declarations/classes.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { followModules } from "#home/widgets/lockUntilOpen.ts";
import type { ItemTap } from "#kit/List.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArenaButtonItem, type ArenaWay } from "./ArenaButtonItem.ts";
import { ArenaService } from "./ArenaService.ts";

/** The windows of the rows in `arenaInfo`, by their ids. */
const views: Readonly<Record<number, string>> = {
  1: "ArmyFightView",
  2: "ChampionFightView",
  3: "GuildManorView",
};

/** Lists the places where players compete with each other. */
export class ArenaMainView extends windowOf<typeof layout>("ArenaView/ArenaMainView", "SCREEN_NOTOP", {
  fulllsize: true,
}) {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.bg.url = "ui_3_di_jsjj_001_jpg";
    this.buttonList.itemRenderer = ArenaButtonItem;
    // The event's data is the tap, and the tap's data is the row, an ArenaWay.
    this.buttonList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => enter(data.data), this);
    this.shopBtn.on("touchTap", () => openScreen(WindowType.ShopMainView, ShopType.ARENA_SHOP), this);
  }

  override onLoad(): void {
    // Rows whose id has no entry in `views` are left out, so a new arena appears only after its
    // window is added there.
    this.buttonList.data = ArenaService.ins
      .getArenaMainButtonList()
      .filter(({ id }) => views[id])
      .map((data): ArenaWay => ({ view: views[data.id], data }));
    followModules(this, this.buttonList);
    // Brings the dots for the boxes, the free challenge and the worship up to date each time the
    // window loads.
    ArenaService.ins.checkArmyFightRed();
  }
}

/** If an arena is locked, a message says why. */
function enter({ view, data: { moduleId } }: ArenaWay): void {
  // Checked at the tap and not on loading, so a module that opens while the window is shown can be
  // entered.
  if (OpenService.instance.checkOpen(moduleId)) openScreen(view);
  else NoticeService.instance.warn(OpenService.instance.whyClosed(moduleId));
}

register("ArenaMainView", ArenaMainView);
/**
 * Merges the class into the shared interface, so that its registered name has a type.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    ArenaMainView: typeof ArenaMainView;
  }
}
