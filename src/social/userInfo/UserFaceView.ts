/*
 * Runs a window with four pages that the layout's controller `page` switches. Both the opening and
 * a change of the controller go through `openPage`, which fills the page now shown; game events
 * refill the frame or bubble list, or update the model page, in between. Frames, bubbles and the
 * player's present choices are read anew from `UserInfoService` and `MyData`. A tapped head stays
 * in `facePage` until the window hides, and only then is it sent.
 */
import type { UserFaceView as layout } from "#assets/ui/UserInfo/UserFaceView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { saveUnseen } from "#shell/util/unseen.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ChatBubbleItemRender } from "./ChatBubbleItemRender.ts";
import { FaceKuangRender } from "./FaceKuangRender.ts";
import { FacePage } from "./FacePage.ts";
import { ModelPage } from "./ModelPage.ts";
import { UserInfoService } from "./UserInfoService.ts";

/**
 * The player chooses a head, a frame, a chat bubble and a figure here. The window is opened with the number of the
 * page.
 */
export class UserFaceView extends windowOf<typeof layout, "facePage" | "modelPage">(
  "UserInfo/UserFaceView",
  "DIALOG",
) {
  facePage = onChild(FacePage);
  modelPage = onChild(ModelPage);

  override onInit(): void {
    super.onInit();
    this.kuangList.itemRenderer = FaceKuangRender;
    this.bubbleList.itemRenderer = ChatBubbleItemRender;
    this.page.on("changed", this.openPage, this);
  }

  override onLoad(): void {
    const { PICFRAME_CHANGE, CHATBOX_CHANGE, JSON_INFO_MODEL_UPDATE } = GameEvent;
    this.on(PICFRAME_CHANGE, this.showFrames);
    this.on(CHATBOX_CHANGE, this.showBubbles);
    this.on(JSON_INFO_MODEL_UPDATE, () => this.modelPage.updateModelInfo());
    // Without data the first page is selected. `openPage` is called directly afterwards, so that
    // filling the page does not depend on whether this assignment changes the index.
    this.page.selectedIndex = Number(this.data ?? 0);
    this.openPage();
    RedMgr.updateValue("V_CHANGE_HEAD", false);
  }

  override addRed(): void {
    RedMgr.register("V_CHANGE_HEAD", this.infoBtn, this);
  }

  /** The head that was tapped last becomes the player's head. */
  override onHide(): void {
    const { chosen } = this.facePage;
    // `chosen` is empty if no head was tapped, and then nothing is sent. The local head changes
    // only in the callback, through `takeHead`.
    if (chosen && chosen !== MyData.user.head) net.changHead(chosen, () => takeHead(chosen));
    // The list must be emptied before `checkUserHeadRed` below, which derives the red dot from its
    // length.
    MyData.recordNewCard = [];
    saveUnseen("NewHead", []);
    UserInfoService.ins.checkUserHeadRed();
  }

  private get page() {
    return this.ui.getController("page");
  }

  private openPage(): void {
    const { picframeID } = UserInfoService.ins;
    switch (this.page.page) {
      case "heads":
        return this.facePage.open();
      case "frames":
        this.showFrames();
        return scrollTo(this.kuangList, picframeID);
      case "bubbles":
        this.showBubbles();
        return scrollTo(this.bubbleList, MyData.user.json.chatBubble?.currBubble);
      case "models":
        return this.modelPage.open();
    }
  }

  private showFrames(): void {
    this.kuangList.data = UserInfoService.ins.getPicframeConfigSort();
  }

  private showBubbles(): void {
    this.bubbleList.data = UserInfoService.ins.getChatBubbleData();
  }
}

/** Waits for the next frame, because the list must know its size. */
function scrollTo(list: List, id: number | undefined): void {
  // The list must have its data before this call. An unknown or undefined id gives −1, and then
  // the list does not scroll.
  const index = (list.data as readonly { id: number }[]).findIndex((row) => row.id === id);
  // The window may be closed before the next frame comes, so the list is checked again there.
  frames.nextFrame(() => !list.disposed && index >= 0 && list.scrollToItem(index));
}

function takeHead(head: number): void {
  MyData.user.head = head;
  EventMgr.dispatch(GameEvent.changeHead);
}

register("UserFaceView", UserFaceView);
