/*
 * Fills a cell for one frame of the player's head. The base class shows the name and the time,
 * runs the countdown and handles the button that puts the frame on, with the answers it gets from
 * this class. This class adds a preview and a second button, which leads to the place named by the
 * row's jumpid.
 */
import type { FaceKuangRender as layout } from "#assets/ui/UserInfo/UserFaceView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { Button } from "#kit/Button.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimedLookItem } from "./TimedLookItem.ts";
import { UserInfoService } from "./UserInfoService.ts";

/** A frame for the player's head, with a link to where it can be got. */
export class FaceKuangRender extends TimedLookItem<TableRow<"picframe">> {
  head = onChild(FacePanel);
  declare getBtn: Button;

  protected override createChildren(): void {
    // The base method connects the button that puts the frame on. Without this call that button
    // would do nothing.
    super.createChildren();
    this.getBtn.on("touchTap", this.goThere, this);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { id, jumpid } = this.data;
    (this.ui as View<typeof layout>).getController("way").page = jumpid ? "some" : "none";
    // Combines the player's current head with the frame of this row, not with the frame in use, so
    // each cell is a preview.
    this.head.setData({ head: MyData.user.head, level: -1, picframeID: id });
  }

  private goThere(): void {
    // Without a matching row in the table, or while the target isn't open, no jump is carried out.
    const way = JsonTableMgr.getByKey(ConfigType.Jump, this.data?.jumpid);
    if (way && OpenService.instance.checkOpen(way.open_id, true)) Commander.execute(way.jump);
  }

  protected remainingTime(id: number): number {
    return UserInfoService.ins.getPicframeActiveRemainTime(id);
  }

  protected idInUse(): number {
    return UserInfoService.ins.picframeID;
  }

  protected use(id: number): void {
    UserInfoService.ins.sendPicframe(id);
  }

  /** The head then uses the default frame by itself. */
  protected replaceUsed(): void {
    // Only announces the change, whereas the chat bubble cell puts on a default by calling use.
    EventMgr.dispatch(GameEvent.PICFRAME_CHANGE);
  }
}
