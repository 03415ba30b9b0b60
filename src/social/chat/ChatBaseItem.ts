import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { ChatItem } from "./ChatItem.ts";
import { isOfSystem } from "./links.ts";
import { SystemChatItem } from "./SystemChatItem.ts";

/** A row of the chat. Messages of the system look different from those of players. */
export class ChatBaseItem extends GListItemRender<HPChatMsg | null> {
  private row: ChatItem | SystemChatItem | null = null;

  protected override dataChanged(): void {
    const { data, ui } = this;
    // The list reuses a row only for messages of the same kind, so its content is made once.
    if (data && !this.row) {
      this.row = isOfSystem(data) ? new SystemChatItem() : new ChatItem();
      this.row.skinName = ui;
    }
    if (data) ui.width = ui.parent?.width ?? ui.width;
    if (this.row) this.row.data = data;
  }
}
