/*
 * Shows the guild's boxes and lets the player open those that are still shut. The league's data
 * give the number of boxes and the content of the opened ones, from which one entry per position
 * is built. A tap on a shut box only sends a request; the reply adds the content to the shared
 * data, plays the opening and then redraws everything. A box that is already open shows a notice
 * and its item's tips instead.
 */
import type { GuildLeaguegift as layout, LeagueBox as boxLayout } from "#assets/ui/Guild/GuildLeaguegift.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { BoxInfo, HPGetGuildFightDataRet, HPGuildGetBoxAwardRet } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";

interface Box extends ShownItem {
  /** The content, if a member has already opened the box. */
  taken?: BoxInfo;
}

/** One of the guild's boxes. A tap opens it. */
class itemSelectRender extends fromLayout<typeof boxLayout, ShowItemRender<Box>, "frame">(
  ShowItemRender<Box>,
) {
  /**
   * The row handles taps itself and calls `showTips` only for a box that has been opened.
   */
  override enableTips = false;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    const { taken } = this.data!;
    this.pages.cover = taken ? "open" : "shut";
    this.nameTxt.text = taken?.playerName ?? "";
    // The item is drawn only for an opened box, because a shut one has nothing but zeros for its
    // item.
    if (taken) super.dataChanged();
  }

  private onTap(event: EngineEvent): void {
    // The row's index is the box's position, as `draw` builds the list in that order.
    if (!this.data!.taken) return GuildService.instance.sendGetGuildFightBXReward(this.index);
    TipsViewSystem.show("宝箱已被领取");
    this.showTips(event);
  }
}

/** The boxes from the latest match. */
export class GuildLeaguegift extends windowOf<typeof layout>("Guild/GuildLeaguegift", "DIALOG") {
  private get league(): HPGetGuildFightDataRet | undefined {
    return MyData.NewGuildGraInfo;
  }

  override onInit(): void {
    super.onInit();
    this.boxList.itemRenderer = itemSelectRender;
  }

  override onLoad(): void {
    this.on(code.GUILD_FIGHT_DATA_C, this.draw);
    this.on(code.GUILD_FIGHT_BOX_AWARD_C, this.onOpened);
    this.draw();
  }

  private draw(): void {
    // Nothing is drawn until the league's data exist; their arrival calls this method again.
    if (!this.league) return;
    const { boxNum, boxInfo } = this.league;
    this.pages.state = boxNum > 0 ? "boxes" : "empty";
    // With three boxes and content for position 1 alone, the list becomes shut, open, shut.
    this.boxList.data = Array.from({ length: boxNum }, (_, pos): Box => {
      const taken = boxInfo.find((box) => box.pos === pos);
      const { itemType: type = 0, itemId: itemID = 0, num: count = 0 } = taken ?? {};
      return { type, itemID, count, taken };
    });
  }

  private onOpened({ params: { boxInfo: box } }: Event<HPGuildGetBoxAwardRet>): void {
    if (!this.league || !box) return;
    // Goes into the data held by MyData, so the box stays open when the list is drawn again.
    this.league.boxInfo.push(box);
    // There may be no cell for that position, or none with this transition; the list is then
    // redrawn without an animation.
    const opening = this.boxList.cellAt(box.pos)?.getTransition("open");
    if (!opening) return this.draw();
    opening.play(() => {
      // Rewound before the redraw, so that the cell does not keep the last state of the animation.
      opening.time = 0;
      this.draw();
    });
  }
}
register("GuildLeaguegift", GuildLeaguegift);
