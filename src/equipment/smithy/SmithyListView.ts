/*
 * Lists the rooms of the smithy and opens the window of the one that is tapped. The rooms array
 * drives both steps: RoomRender draws a board from an entry, and onRoom gets the same entry back
 * with the tap. Both ask OpenService about the module of the room, once for the look of the board
 * and again before the window opens.
 */
import type { RoomBoard, SmithyListView as layout } from "#assets/ui/Smithy/SmithyListView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Room {
  window: string;
  module: ModuleId;
  red: string;
  hint: string;
}

/**
 * The order matters, because RoomRender picks the banner by index: index 0 gives
 * ui_1_textbanner_bgc_001_png, and index 1 gives ui_1_textbanner_bgc_002_png.
 */
const rooms: readonly Room[] = [
  {
    window: WindowType.NewSmithyView,
    module: ModuleId.SMITHY_E_CREATE,
    red: "V_SMITHY",
    hint: "三件装备，锻造成更好的一件",
  },
  {
    window: WindowType.SmithyRefineView,
    module: ModuleId.SMITHY_E_MEDAL,
    red: "V_REFINE",
    hint: "同品质的勋章，精炼出更高品质",
  },
];

/** The start screen of the smithy. */
export class SmithyListView extends windowOf<typeof layout>("Smithy/SmithyListView", "FULL") {
  override onLoad(): void {
    this.frame.title.text = lang(20301);
    this.listItem.itemRenderer = RoomRender;
    this.listItem.data = rooms;
    this.onDisplayEvent(this.listItem, "itemTap", this.onRoom);
  }

  private onRoom({ data }: EngineEvent<ItemTap>): void {
    const { window, module }: Room = data.data;
    // The look of a board dates from when it was drawn, so the module is checked again here. This
    // check decides whether the window opens.
    if (OpenService.instance.checkOpen(module, true)) openScreen(window);
  }
}
register("SmithyListView", SmithyListView);

class RoomRender extends cellOf<typeof RoomBoard, Room | null | undefined>() {
  protected override dataChanged(): void {
    const { data, index } = this;
    // A cell without data keeps what it showed before and registers no red dot.
    if (!data) return;
    const board = this.ui;
    const isOpen = OpenService.instance.checkOpen(data.module);
    board.icon = `ui_1_textbanner_bgc_00${index + 1}_png`;
    board.title = JsonTableMgr.getByKey(ConfigType.open, data.module)?.text ?? "";
    board.hintTxt.text = data.hint;
    board.grayed = !isOpen;
    board.getController("state").page = isOpen ? "open" : "closed";
    RedMgr.register(data.red, board, this);
  }
}
