import type { ChatColorRankItem as layout } from "#assets/ui/ChatView/ChatView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** A colour for the player's messages. It is gray until the player has won it. */
export class ChatColorRankItem extends cellOf<typeof layout, TableRow<"kingTitle"> | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { id } = this.data;
    this.iconImg.url = `ui://ChatView/ui_text_liaotian_yanse_00${id}`;
    this.iconImg.grayed = !MyData.user.jsonExt.rankking1?.includes(id);
  }
}
