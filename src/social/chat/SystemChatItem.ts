/*
 * Shows one message of the system and fits the height of the row to it. Taps on links are passed
 * to followLink with the message that the row holds at that moment.
 */
import type { SystemChatItem as layout } from "#assets/ui/ChatView/rows.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { followLink } from "./links.ts";

/** A message of the system. It may contain markup and links. */
export class SystemChatItem extends cellOf<typeof layout, HPChatMsg | null>() {
  protected override createChildren(): void {
    this.systemText.on(
      "link",
      ({ data }: EngineEvent<string>) => this.data && followLink(this.data, data),
      this,
    );
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { systemText, ui } = this;
    systemText.text = this.data.m_strMsg;
    // Must follow the new text, which determines the height. With y = 10 and a text 40 high, the
    // row becomes 60.
    ui.height = systemText.height + 2 * systemText.y;
  }
}
