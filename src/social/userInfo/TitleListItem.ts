/*
 * Fills a cell for one title with its badge, its bonuses and the way to get it. The buttons only
 * send a request through the service; the cell's look changes when it gets its data again. Whether
 * the title is worn or new is read from shared state, not from the row.
 */
import type { TitleListItem as layout } from "#assets/ui/UserInfo/UserChengHaoView.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserInfoService } from "./UserInfoService.ts";

type Title = ReturnType<UserInfoService["getTitleList"]>[number];

/** A title. If the player has it, it can be put on; otherwise the cell says how to get it. */
export class TitleListItem extends cellOf<typeof layout, Title | null, "badge">() {
  badge = onChild(UserTitleItem);

  protected override createChildren(): void {
    this.wearBtn.on("touchTap", () => this.wear(this.data?.id), this);
    // Title 0 stands for wearing none.
    this.offBtn.on("touchTap", () => this.wear(0), this);
  }

  private wear(title: number | undefined): void {
    // Compares with undefined because 0 is a valid request. An empty cell sends nothing.
    if (title !== undefined) UserInfoService.ins.sendChangeTitle(title);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, attr, gain, isOpen } = this.data;
    this.pages.lock = isOpen ? "open" : "locked";
    this.pages.selected = id === MyData.user.json.titleInfo?.current_title ? "yes" : "no";
    this.newMark.visible = UserInfoService.ins.newTitleList.includes(id);
    this.badge.id = id;
    // Shows at most two bonuses. If there are fewer, the empty text clears what a reused cell
    // showed before.
    const [first, second] = Attribute.list3(attr).map((bonus) => bonus.toString(" ", false, true));
    this.attr1.text = first ?? "";
    this.attr2.text = second ?? "";
    this.gain.text = gain;
  }
}
