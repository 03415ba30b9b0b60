/*
 * Fills a cell for one chat bubble. The base class shows the name and the time, runs the countdown
 * and handles the button; it asks this class for the remaining time, the bubble in use and the way
 * to put one on. This class adds the picture, a text colour and the tone.
 */
import type { ChatBubbleItemRender as layout } from "#assets/ui/UserInfo/UserFaceView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { View } from "#kit/layout/layout.ts";
import type { Loader } from "#kit/Loader.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { colorOf, TimedLookItem } from "./TimedLookItem.ts";
import { UserInfoService } from "./UserInfoService.ts";

/**
 * The first row of the table counts as the bubble for everybody, so the order of the rows matters.
 * Gives 0 if there are no rows.
 */
const everybodys = () => JsonTableMgr.getList(ConfigType.chatbox)?.[0]?.id ?? 0;

/** A bubble for the player's messages in the chat. */
export class ChatBubbleItemRender extends TimedLookItem<TableRow<"chatbox">> {
  declare bubble: Loader;
  protected override timeFormat = 3;

  protected override dataChanged(): void {
    super.dataChanged();
    // The early return of the base method for an empty cell ends only that method, so the data is
    // checked here again.
    if (!this.data) return;
    const { id, img, descolor } = this.data;
    this.bubble.url = `${img}_png`;
    this.gain.color = colorOf(descolor);
    (this.ui as View<typeof layout>).getController("tone").page = id === everybodys() ? "light" : "dark";
  }

  protected remainingTime(id: number): number {
    return UserInfoService.ins.getChatBubbleActiveRemainTime(id);
  }

  protected idInUse(): number {
    return MyData.user.json.chatBubble?.currBubble ?? 0;
  }

  protected use(id: number): void {
    UserInfoService.ins.sendChatBubble(id);
  }

  protected replaceUsed(): void {
    this.use(everybodys());
  }
}
