/*
 * Shows the heads the player can choose from, with a preview of the chosen one. A tap only stores
 * the id in the public field chosen and redraws the preview; the player's data isn't changed here.
 * Each call of open fills the list and the preview again from the current data.
 */
import type { FaceListItem as itemLayout, FacePage as layout } from "#assets/ui/UserInfo/UserFaceView.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { ItemTap } from "#kit/List.ts";
import { renderOf, cellOf } from "#kit/renders/fromLayout.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { UserInfoService } from "./UserInfoService.ts";

type Head = TableRow<"head">;

/** The page on which the player chooses a head. */
export class FacePage extends renderOf<typeof layout, "head">() {
  head = onChild(FacePanel);
  /** The head that was tapped last. */
  chosen: number | undefined;

  protected override createChildren(): void {
    this.faceList.itemRenderer = FaceListItem;
    this.faceList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.choose(data.data), this);
  }

  open(): void {
    const { head, nickname } = MyData.user;
    const heads = UserInfoService.ins.getFaceList();
    // A head tapped earlier wins over the one in use, so the choice survives when the page is
    // opened again. If the id isn't in the list, the index is −1 and the scrolling is left out.
    const index = heads.findIndex(({ id }) => id === (this.chosen ?? head));
    this.faceList.data = heads;
    this.faceList.selectedIndex = index;
    if (index >= 0) this.faceList.scrollToItem(index);
    this.nameTxt.text = nickname;
    this.showHead();
  }

  private choose({ id }: Head): void {
    this.chosen = id;
    this.showHead();
  }

  private showHead(): void {
    // Until a head is tapped, chosen is undefined and the player's current head is shown.
    this.head.setHead(this.chosen ?? MyData.user.head);
    this.head.setLevel("");
    this.head.setFaceKuang(UserInfoService.ins.picframeID);
  }
}

class FaceListItem extends cellOf<typeof itemLayout, Head | null>() {
  protected override dataChanged(): void {
    if (this.data) this.ui.face.url = R.getHeadUrl(this.data.id);
  }
}
