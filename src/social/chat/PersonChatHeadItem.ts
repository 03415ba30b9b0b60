/*
 * Shows one row of the private chat list, refilled each time its data changes. A partner with a
 * PlayerId gets a name and a face, and an entry without one becomes the add button. Deleting goes
 * through ChatService, and this class decides whether the player is asked first.
 */
import type { PersonChatHeadItem as layout } from "#assets/ui/ChatView/rows.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ChatService, type Partner } from "./ChatService.ts";

/** A friend with whom the player has a private chat. The last entry leads to more friends. */
export class PersonChatHeadItem extends cellOf<typeof layout, Partner | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.deleteBtn.on("touchTap", this.forget, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { PlayerId, Name = "", Level, head, picframe } = this.data;
    this.pages.type = PlayerId ? "partner" : "add";
    this.imgRed.visible = ChatService.ins.isUnread(PlayerId);
    // The add entry ends here, so its name and face keep their former values.
    if (!PlayerId) return;
    this.nameText.text = Name;
    this.face.setData({ level: Level, head: head ?? 0, picframeID: picframe });
  }

  private forget(event: EngineEvent): void {
    // The button lies inside the row, so the tap must not travel on to it.
    event.stop();
    const { PlayerId, Name = "" } = this.data!;
    const { ins } = ChatService;
    const hasMessages = ins.getPersonMessagesById(PlayerId).length > 0;
    const onConfirm = () => ins.sendDeletePersonChat(PlayerId, hasMessages);
    // Without stored messages nothing can be lost, so the chat is deleted without a question.
    if (!hasMessages) return onConfirm();
    const content = `确定删除与${escapeMarkup(Name)}的聊天记录吗？`;
    openScreen(WindowType.ConfirmView, { title: "删除聊天", content, onConfirm });
  }
}
