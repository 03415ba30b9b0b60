import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { ChatItem } from "./ChatItem.ts";
import { isOfSystem } from "./links.ts";
import { SystemChatItem } from "./SystemChatItem.ts";

/** A row of the chat. What the system says looks unlike the lines of players. */
export class ChatBaseItem extends GListItemRender<HPChatMsg | null> {
  private row: ChatItem | SystemChatItem | null = null;

  protected override dataChanged(): void {
    const { data, ui } = this;
    // The list keeps a component for the same kind of row.
    if (data && !this.row) {
      this.row = isOfSystem(data) ? new SystemChatItem() : new ChatItem();
      this.row.skinName = ui;
    }
    if (data) ui.width = ui.parent?.width ?? ui.width;
    if (this.row) this.row.data = data;
  }
}
